#include "hub/city/CityPirates.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/frame/LayerBase.h"
#include "app/utils/DLStringHelper.h"
#include "app/utils/uiText.h"
#include "content/MgrConst.h"
#include "fight/enemy/MgrEnemy.h"
#include "hub/city/MgrBuilds.h"
#include "pvp/MgrBattlePVP.h"

namespace {

constexpr int piratesBeaten = 27452;  // a text
constexpr int raidSeconds = 1256;     // a constant
constexpr char tick[] = "pirates";

int secondsLeft() { return static_cast<int>(std::max<std::int64_t>(g->_mgrBuilds->pirates.endsAt - wallSeconds(), 0)); }

}  // namespace

void CityPirates::doRespPirate() {
	const RESP_PIRATE& raid = g->_mgrBuilds->pirates;
	if (raid.state == PiratesGone || raid.raid < 1) return leave();
	if (_dying || raid.robot < 1) return;
	if (!_ship) arrive();
	if (!_ship) return;
	if (raid.state == PiratesBeaten) return beaten();
	showRest();
	moveSign();
	_city.every(tick, 1, [this](float) { countDown(); });
}

void CityPirates::arrive() {
	_ship = Skeleton::create("UI_Pirate_Fight");
	Image* sign = Image::create("UI/UI_Pirate_Icon_Bg.png");
	Picture* blood = Picture::file("UI/UI_Pirate_Icon_Blood.png");
	if (!_ship || !sign || !blood) {
		_ship = nullptr;
		return;
	}
	_ship->pos = {500, 850};
	_city.add(_ship, 20001);
	if ((_trail = Picture::file("UI/UI_Pirvate_Line.png"))) {
		_trail->anchor = {1, 1};
		_trail->pos = _ship->pos - Vec2{20, 70};
		_city.add(_trail, 19999);
	}
	_sign = sign;
	_blood = Progress::radial(blood);
	_blood->pos = Vec2{sign->size().width, sign->size().height} * 0.5f;
	sign->add(_blood);
	_time = TextUtils::createWithFont("", FontSmall);
	_time->pos = {sign->size().width / 2, -14};
	sign->add(_time);
	sign->touchEnabled = true;
	sign->onClick([] { openScreen(TypeLayerPirate); });
	_city.add(sign, 20000);
}

void CityPirates::showRest() {
	_ship->playIndex(0);
	_blood->percent = static_cast<float>(g->_mgrEnemy->raidBosses.getBossBloodPrecent(RaidPirates, true));
}

void CityPirates::countDown() {
	if (secondsLeft() >= 1) return moveSign();
	_city.stopTimer(tick);
	if (g->_mgrBuilds->pirates.state != PiratesComing) leave();
}

// On an arc, from the ship to the city.
void CityPirates::moveSign() {
	const int whole = std::max(g->_mgrConst->integer(raidSeconds, 0), 5);
	const float passed = std::clamp(1 - static_cast<float>(secondsLeft()) / static_cast<float>(whole), 0.0f, 1.0f);
	const float angle = (90 + 130 * passed) * std::numbers::pi_v<float> / 180;
	_sign->pos = {180 + std::sin(angle) * 300, 750 + std::cos(angle) * 150};
	_time->set(DLStringHelper::getTimeHMSBySeconds(secondsLeft()));
}

void CityPirates::removeSign() {
	_city.stopTimer(tick);
	if (_sign) _sign->removeFromParent();
	if (_trail) _trail->removeFromParent();
	_sign = nullptr;
	_trail = nullptr;
	closeScreen(TypeLayerPirate);
}

void CityPirates::beaten() {
	LayerTip::OpenDialog(piratesBeaten);
	_dying = true;
	removeSign();
	g->_mgrBuilds->clearPirateInfo();
	_ship->play("End", -1, 0);
	_ship->run(act::seq({act::delay(1), act::call([this] {
		                     _ship->removeFromParent();
		                     _ship = nullptr;
		                     _dying = false;
		                     doRespPirate();
	                     })}));
}

void CityPirates::leave() {
	if (!_ship || _dying) return;
	removeSign();
	const Ptr<Skeleton> ship = std::exchange(_ship, nullptr);
	ship->run(act::seq({act::moveTo(1.5f, {-100, ship->pos.y}), act::removeSelf()}));
}

#include "hub/city/LayerUpgradeEffect.h"

#include <algorithm>
#include <cstdlib>

#include "app/Global.h"
#include "app/utils/uiText.h"
#include "content/MgrString.h"
#include "heroes/MgrTalent.h"

using act::Ease;

void LayerUpgradeEffect::onEnter() {
	LayerBase::onEnter();
	pictures::loadSheet("UI/UpgradeEffect.plist", "UI/UpgradeEffect.pvr.ccz");
	const auto frame = [](const char* name) { return Picture::frame(name); };

	if (Picture* shield = put(frame("Game_shield_1.png"), {0, 0}, 5)) {
		shield->setScale(0.1f);
		shield->run(act::all({act::fadeTo(0.2f, 255),
		                      act::seq({act::ease(Ease::bounceIn, act::scaleTo(0.5f, 1.2f)), act::scaleTo(0.3f, 1)})}));
		shield->run(act::seq({act::delay(0.8f), act::ease(Ease::bounceOut, act::moveTo(0.2f, {10, 0})),
		                      act::ease(Ease::bounceOut, act::moveTo(0.2f, {-10, 0}))}));
	}
	for (const int side : {-1, 1}) {
		if (Picture* sword = put(frame("Game_sword1.png"), {150.f * side, 150}, side < 0 ? 4 : 3)) {
			sword->scaleX = static_cast<float>(side);
			const Vec2 place{side < 0 ? -30.f : 20.f, 30};
			sword->run(act::seq({act::delay(0.8f), act::all({act::fadeTo(0.2f, 255),
			                                                 act::ease(Ease::backInOut, act::moveTo(0.5f, place))})}));
		}
		if (Picture* wing = put(frame("Game_Wing.png"), {side < 0 ? -20.f : 0, 20}, side < 0 ? 3 : 1)) {
			wing->scaleX = static_cast<float>(side);
			wing->anchor = {0, 0.5f};
			wing->rotation = 90.f * side;
			wing->run(act::seq({act::delay(1.2f), act::all({act::fadeTo(0.2f, 255), act::rotateTo(0.5f, 0)})}));
		}
	}
	if (Picture* flash = put(frame("Game_light2.png"), {0, 0}, 6)) {
		flash->setScale(0.1f);
		flash->run(act::seq({act::delay(1.5f),
		                     act::all({act::fadeTo(0.2f, 255), act::ease(Ease::bounceOut, act::scaleTo(0.6f, 3.5f))}),
		                     act::ease(Ease::backOut, act::scaleTo(0.3f, 0.5f)), act::fadeTo(0.2f, 0)}));
	}
	if (Picture* banner = put(Picture::file("UI/Game_success.png"), {0, 0}, 6)) {
		banner->setScale(1.6f);
		banner->run(act::seq({act::delay(2),
		                      act::all({act::fadeTo(0.1f, 255), act::ease(Ease::bounceOut, act::scaleTo(0.4f, 0.7f))}),
		                      act::scaleTo(0.2f, 1)}));
	}
	if (Picture* halo = put(frame("Game_light2.png"), {0, 0}, 0)) {
		halo->opacity = 255;
		halo->setScale(3);
		halo->run(act::forever(act::rotateBy(0.1f, 5)));
	}
	if (Particles* sparks = Particles::file("UI/Lobby.plist")) {
		sparks->removeWhenDone = true;
		sparks->setScale(0.05f);
		sparks->run(act::seq({act::delay(2), act::scaleTo(0.5f, 1)}));
		add(sparks);
	}
}

Picture* LayerUpgradeEffect::put(Picture* picture, Vec2 place, int z) {
	if (!picture) return nullptr;
	picture->pos = place;
	picture->opacity = 0;
	add(picture, z);
	return picture;
}

void LayerUpgradeEffect::createTitle(int level) {
	const PlayerLV* opened = g->_mgrTalent->getPlayerUpgradeByLv(level);
	for (const std::string& id : uiGlobalStringSplit(opened ? opened->FunctionId : "", ",")) {
		const int title = std::atoi(id.c_str());
		if (title > 0 && std::ranges::find(_titles, title) == _titles.end()) _titles.push_back(title);
	}
	if (std::exchange(_titled, true)) return;  // several levels at once
	_titles.empty() ? closeIn(4) : popTitle();
}

void LayerUpgradeEffect::popTitle() {
	if (_titles.empty()) return closeIn(2);
	TextBox* title = TextBox::create(text(_titles.front()), 35);
	_titles.pop_front();
	title->outline({13, 34, 78, 255}, 2);
	add(title, 1000);
	title->run(act::seq({act::moveTo(1.5f, {0, 150}), act::removeSelf()}));
	after(1, [this] { popTitle(); });
}

void LayerUpgradeEffect::closeIn(float seconds) {
	after(seconds, [] { closeScreen(ID); });
}

#include "fightui/RoomRankShow.h"

#include "app/Global.h"
#include "app/utils/uiText.h"
#include "app/widgets/putIcon.h"
#include "content/MgrString.h"
#include "fight/battle/MgrBattle.h"
#include "fightui/RoomPanel.h"
#include "heroes/MgrPlayerInfo.h"
#include "net/MsgReader.h"

namespace {

constexpr RGBA beaten{130, 130, 130};

void drop(Ptr<Skeleton>& skeleton) {
	if (const auto old = std::exchange(skeleton, nullptr)) old->removeFromParent();
}

}  // namespace

void RoomRankShow::take(Layout& display) {
	_panel = &display.ui<Layout>("Panel_Player");
	_reward = &display.ui<Layout>("Panel_Reward");
	_praise = &_reward->ui<TextBox>("Label_Txt");
	_praise->letters.points = 10;
	_praise->visible = false;
	_place = _panel->pos;
	_praisePlace = _praise->pos;
}

void RoomRankShow::hide() {
	settle();
	drop(_crown);
	_panel->visible = _praise->visible = false;
}

void RoomRankShow::settle() {
	_leaving = false;
	_panel->stopActions();
	_panel->removeName("stamp");
	drop(_flash);
	drop(_lostCrown);
	_praise->stopActions();
	_praise->pos = _praisePlace;
	_praise->visible = _crown != nullptr;
	_panel->pos = _place;
	_panel->rotation = 0;
	_panel->opacity = 255;
	_panel->tint = {};
}

void RoomRankShow::setRoomRankInfo() {
	const MSG_SYNC_Room_Rank& record = _latest;
	_leaving = false;
	_panel->visible = record.head != 0;
	setInLine(_panel->ui<TextBox>("Label_Name"), fieldText(record.name));
	_panel->ui<TextBox>("Label_Time").set(std::to_string(record.score));
	_panel->ui<TextBox>("Label_46").set(std::to_string(static_cast<int>(record.rank) - 1));
	putIcon(g->_mgrPlayerInfo->getPlayerHeadIconID(static_cast<int>(record.head)), _panel->ui<Layout>("Panel_Icon"));
}

// ---- which show

void RoomRankShow::doRoomRank(const MSG_SYNC_Room_Rank& record, bool replay) {
	const auto& known = g->_mgrBattle->room.getRoomRankInfo();
	const std::uint32_t before = known ? known->rank : 0, now = record.rank;
	const bool another = fieldText(record.name) != (known ? fieldText(known->name) : "");
	_latest = record;
	if (!replay && !another && before == now) {
		if (_panel->visible && !_leaving) setRoomRankInfo();  // his score has grown
		return;
	}
	settle();
	if (before == 1 && now > 1) return showRoomRank5();
	if (now == 1 && (before != 1 || replay)) return showRoomRank4(replay || !before);
	if (!another)
		setRoomRankInfo();
	else if (before == now)
		showRoomRank1();
	else
		before > now ? showRoomRank2() : showRoomRank3();
	if (record.head == 0) _panel->visible = false;
}

void RoomRankShow::showRoomRankTips(const MSG_SYNC_Room_Rank& record) {
	const auto& known = g->_mgrBattle->room.getRoomRankInfo();
	if (!known || known->rank == record.rank) return;
	constexpr int risen = 27188, fallen = 27189, first = 27190;
	if (record.rank == 1) return showRoomText(format(text(first), {record.seconds / 60}));
	showRoomText(format(text(record.rank < known->rank ? risen : fallen), {record.place}));
}

// ---- the shows

Skeleton* RoomRankShow::flash(Layout& on, std::function<void(Skeleton*)> opened) {
	Skeleton* light = Skeleton::create("UI_Train_BoxLight");
	if (!light) {
		if (opened) opened(nullptr);
		return nullptr;
	}
	const Size size = _reward->size();
	light->pos = {size.width / 2, size.height / 2};
	on.add(light, 999);
	light->onMovement([opened = std::move(opened)](Skeleton* light, int kind, const std::string& movement) {
		if (kind != Skeleton::complete || movement != "Begin") return;
		light->play("Stand", -1, 1);
		if (opened) opened(light);
	});
	light->play("Begin", -1, 0);
	return light;
}

void RoomRankShow::slideAside(Vec2 away, Vec2 back, float flashFor) {
	_panel->visible = _leaving = true;
	_flash = flash(*_panel, [this, away, back, flashFor](Skeleton*) {
		const auto change = [this, back] {
			_panel->opacity = 0;
			_panel->pos = _place + back;
			setRoomRankInfo();
		};
		_panel->run(act::seq({act::delay(0.5f), act::moveTo(0.1f, _place + away), act::call(change),
		                      act::all({act::fadeTo(1, 255), act::moveTo(1, _place)}), act::delay(flashFor),
		                      act::call([this] { drop(_flash); })}));
	});
}

void RoomRankShow::showRoomRank1() { slideAside({200, 0}, {-_panel->size().width, 0}, 1); }

void RoomRankShow::showRoomRank3() {
	const Vec2 above{0, 2 * _panel->size().height};
	slideAside(above, above, 0.5f);
}

// The panel is stamped, and falls out of sight.
void RoomRankShow::stampOut(std::function<void()> gone) {
	constexpr float tilt = 20, fall = 500;
	_panel->visible = _leaving = true;
	_panel->tint = beaten;
	_panel->rotation = tilt;
	const auto leave = [this, gone = std::move(gone)] {
		_panel->run(
		    act::seq({act::all({act::fadeTo(1, 0), act::moveTo(1, _place + Vec2{0, -fall})}), act::call(gone)}));
	};
	Skeleton* stamp = Skeleton::create("UI_Train_Win");
	if (!stamp) return leave();
	stamp->name = "stamp";
	stamp->rotation = -tilt;
	stamp->anchor = {0, 0};
	stamp->pos = {-30, -90};
	_panel->add(stamp);
	stamp->onMovement([leave](Skeleton* stamp, int kind, const std::string&) {
		if (kind != Skeleton::complete) return;
		stamp->removeFromParent();
		leave();
	});
	stamp->play("Stand", -1, 0);
}

void RoomRankShow::showRoomRank2() {
	stampOut([this] {
		settle();
		_panel->opacity = 0;
		_panel->pos = _place + Vec2{0, _panel->size().width};
		setRoomRankInfo();
		_panel->run(act::all({act::fadeTo(1, 255), act::moveTo(1, _place)}));
	});
}

void RoomRankShow::showRoomRank4(bool replay) {
	replay ? praise() : stampOut([this] { praise(); });
}

void RoomRankShow::praise() {
	settle();
	_panel->visible = false;
	drop(_crown);
	_crown = flash(*_reward, [this](Skeleton*) {
		const Vec2 aside{_praise->size().width, 0};
		_praise->visible = true;
		_praise->pos = _praisePlace + aside;
		_praise->run(act::moveTo(1, _praisePlace));
	});
	if (_crown) _crown->name = "UI_TRAIN_BOXLIGHT";
}

void RoomRankShow::showRoomRank5() {
	const auto come = [this] {
		_praise->visible = false;
		_panel->opacity = 0;
		_panel->pos = _place + Vec2{0, _panel->size().height};
		setRoomRankInfo();
		_panel->run(act::all({act::fadeTo(1, 255), act::moveTo(1, _place)}));
	};
	_lostCrown = std::exchange(_crown, nullptr);
	if (!_lostCrown) return come();
	_lostCrown->onMovement([this, come](Skeleton*, int kind, const std::string&) {
		if (kind != Skeleton::complete) return;
		drop(_lostCrown);
		const Vec2 aside{_praise->size().width, 0};
		_praise->run(act::seq({act::moveTo(1, _praisePlace + aside), act::call(come)}));
	});
	_lostCrown->play("Begin", -1, 0);
}

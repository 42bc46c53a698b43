#include "fightui/RoomPanel.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/DLStringHelper.h"
#include "app/utils/getRand.h"
#include "app/utils/logAt.h"
#include "app/utils/uiText.h"
#include "content/MgrAnimation.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/FightLayers.h"
#include "heroes/MgrPlayerInfo.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "weapons/skills/AnimatedSkills.h"
#include "weapons/skills/MgrSkill.h"

namespace {

const EndlessRoom& room() { return g->_mgrBattle->room; }

// Plays its movements one after the other, calls back at the end of each, and goes.
void playThrough(Skeleton* skeleton, std::function<void(const std::string&)> ended = {}) {
	skeleton->onMovement([ended = std::move(ended)](Skeleton* skeleton, int kind, const std::string& movement) {
		if (kind != Skeleton::complete) return;
		if (ended) ended(movement);
		if (movement == "Begin") return skeleton->play("Stand", -1, 0);
		if (movement == "Stand") return skeleton->play("End", -1, 0);
		skeleton->removeFromParent();
	});
	skeleton->play("Begin", -1, 0);
}

Skeleton* addTo(Node* layer, const char* name, Vec2 place) {
	Skeleton* skeleton = layer ? Skeleton::create(name) : nullptr;
	if (!skeleton) return nullptr;
	skeleton->pos = place;
	layer->add(skeleton, 999);
	return skeleton;
}

}  // namespace

void showRoomText(const std::string& words) {
	constexpr int icon = 116, frame = 4;
	LayerTip::NotifyShowSkillInfo(icon, "", words, frame);
}

// ---- coming and going

void RoomPanel::take(Layout& display) {
	_display = &display;
	_reward = &display.ui<Layout>("Panel_Reward");
	_head = &display.ui<Layout>("Panel_PlayerHead");
	_head->anchor = {0.5f, 0.5f};
	_head->visible = false;
	_icon = Image::create(g->_mgrIcon->findById(510023));
	_icon->visible = false;
	display.add(_icon);
	_rank.take(display);

	_open = g->_mgrBattle->getTypeBattle() == TollgateEndless;
	const bool ready = _open && room().getRoomReady();
	_reward->visible = ready;
	_rank.panel().visible = ready;
	if (ready) replay();
}

void RoomPanel::replay() {
	if (room().getRoomStatusInfo()) doRoomStatus(*room().getRoomStatusInfo());
	if (room().getRoomRankInfo()) doRoomRank(*room().getRoomRankInfo(), true);
	if (room().getRoomRewardInfo()) doRoomReward(*room().getRoomRewardInfo(), true);
	showEnterRoomTips();
}

template <class Record>
void RoomPanel::hear(const char* notification, void (RoomPanel::*came)(const Record&)) {
	notice::observe(this, notification, [this, came](Object* payload) {
		if (const auto* news = dynamic_cast<RoomNotice<Record>*>(payload)) (this->*came)(news->record);
	});
}

void RoomPanel::onEnter() {
	Node::onEnter();
	hear("NotificationRoomStatus", &RoomPanel::NotifyRoomStatus);
	hear("NotificationRoomReward", &RoomPanel::NotifyRoomReward);
	hear("NotificationRoomRank", &RoomPanel::NotifyRoomRank);
	hear("NotificationRoomSettle", &RoomPanel::doRoomSettle);
	notice::observe(this, "NotificationRoomStart", [this](Object*) { NotifyRoomStart(); });
	updateOn(true);
}

void RoomPanel::onExit() {
	notice::forget(this);
	Node::onExit();
}

void RoomPanel::update(float dt) {
	if (_second.isTime(dt) && _seconds >= 1) setSeconds(_seconds - 1);
	if (_report.isTime(dt)) postScore();
}

void RoomPanel::postScore() {
	constexpr int step = 501;
	const int score = g->_dataPlayer->score;
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!plane || score - _posted < step) return;
	_posted = score;
	plane->postUnlimitRoomRank();
}

// ---- what the server says

void RoomPanel::NotifyRoomStatus(const MSG_SYNC_Room_Status& record) {
	if (!_open) return;
	doRoomStatus(record);
	showRoomStatusTips(record);
}

void RoomPanel::NotifyRoomReward(const MSG_SYNC_Room_Reward& record) {
	if (!_open) return;
	doRoomReward(record, false);
	showRoomDiamondTips(record);
}

void RoomPanel::NotifyRoomRank(const MSG_SYNC_Room_Rank& record) {
	if (!_open || !room().getRoomReady()) return;
	doRoomRank(record, false);
	RoomRankShow::showRoomRankTips(record);
}

void RoomPanel::doRoomRank(const MSG_SYNC_Room_Rank& record, bool replay) {
	setRoomTime(static_cast<int>(record.seconds & 0xFFFFFFFF));
	_rank.doRoomRank(record, replay);
}

void RoomPanel::NotifyRoomStart() {
	if (Skeleton* banner = addTo(findScreen<LayerEffect>(), "UI_Train_Begin", {0, 300})) playThrough(banner);
}

void RoomPanel::doRoomSettle(const MSG_SYNC_Room_Settle& record) {
	constexpr int own = 27176, withTime = 27177, without = 27178;
	const std::string name = fieldText(record.name);
	closeScreen(TypeLayerNotifyUI);  // a toast of a moment ago: the result would be dropped
	if (record.playerId == g->_dataPlayer->playerId)
		showRoomText(format(text(own), {record.diamonds}));
	else if (record.rank >= 2 && record.rank <= 10)
		showRoomText(format(text(withTime), {name, record.diamonds, record.rank, record.minutes}));
	else
		showRoomText(format(text(without), {name, record.diamonds, record.rank}));
	_rank.hide();
	_reward->visible = false;
	_open = false;
	setSeconds(0);
}

void RoomPanel::showEnterRoomTips() {
	const auto& reward = room().getRoomRewardInfo();
	const auto& rank = room().getRoomRankInfo();
	if (!reward || !rank) return;
	const int step = reward->diamonds * reward->step;
	showRoomText(format(text(27179), {reward->diamonds, rank->pilots}) + "\n" + format(text(27180), {50 * step, step}) +
	             "\n" + format(text(27181), {rank->place}));
}

// ---- the clock

void RoomPanel::setRoomTime(int seconds) {
	_second = IntervalTimer(1);
	setSeconds(seconds);
}

void RoomPanel::setSeconds(int seconds) {
	_seconds = seconds;
	_reward->ui<TextBox>("Label_Time").set(DLStringHelper::getTimeHMSBySeconds(seconds));
	warnOfEnd();
}

// A room that is prolonged, or closes while the fight rests, takes its warnings back.
void RoomPanel::warnOfEnd() {
	constexpr int soon = 10, last = 5;
	constexpr char light[] = "lastSeconds", countdown[] = "countdown";
	if (_seconds >= soon) _reward->removeName(light);
	if (_seconds == soon) {
		const Size size = _reward->size();
		if (Skeleton* shine = addTo(_reward, "UI_Train_BoxLight", {size.width / 2, size.height / 2})) {
			shine->name = light;
			shine->play("Stand", -1, 1);
		}
	}
	auto* effects = findScreen<LayerEffect>();
	if ((_seconds >= last || _seconds < 1) && effects) effects->removeName(countdown);
	if (_seconds != last) return;
	if (Skeleton* count = addTo(effects, "UI_Train_Time", {0, 200})) {
		count->name = countdown;
		count->onMovement([](Skeleton* count, int kind, const std::string&) {
			if (kind == Skeleton::complete) count->removeFromParent();
		});
		count->play("Stand", -1, 0);
	}
}

// ---- a room-mate

void RoomPanel::doRoomStatus(const MSG_SYNC_Room_Status& record) {
	if (!room().getRoomReady() || record.playerId == g->_dataPlayer->playerId) return;
	_rank.flash(_rank.panel(), [this, record](Skeleton* box) { visit(record, box); });
}

void RoomPanel::visit(const MSG_SYNC_Room_Status& record, const Ptr<Skeleton>& box) {
	constexpr const char* names[] = {"UI_Train_Fight_Come", "UI_Train_Fight_Go", "UI_Train_Fight_Stand"};
	Skeleton* visitor = addTo(findScreen<LayerEffect>(), names[record.status], {});
	if (!visitor) {
		if (box) box->removeFromParent();
		return;
	}
	playThrough(visitor, [this, record, box, visitor](const std::string& ended) {
		if (ended == "Begin") {
			setRoomStatusPlayerHead(record);
			doTrainFightSkill(record, *visitor);
		} else if (ended == "End" && box) {
			box->removeFromParent();
		}
	});
}

void RoomPanel::setRoomStatusPlayerHead(const MSG_SYNC_Room_Status& record) {
	const int icon = g->_mgrPlayerInfo->getPlayerHeadIconID(static_cast<int>(record.head));
	_head->ui<Image>("Image_Player").load(g->_mgrIcon->findById(icon));
	setInLine(_head->ui<TextBox>("Label_Name"), fieldText(record.name));
	_head->stopActions();
	_head->visible = true;
	_head->pos = {_display->size().width / 2, 850};
	_head->run(act::seq({act::moveBy(1, {0, -100}), act::call([this] { _head->visible = false; })}));
}

void RoomPanel::doTrainFightSkill(const MSG_SYNC_Room_Status& record, const Skeleton& visitor) {
	const std::uint32_t own = g->_dataPlayer->playerId;
	const bool meetsPlayer = record.target == 0 || record.target == own ||
	                         (record.target == MSG_SYNC_Room_Status::allButHim && record.playerId != own);
	if (record.skillId < 1 || !meetsPlayer) return;
	constexpr int hostile = 2;
	const InfoSkill* row = g->_mgrSkill->getInfoSkill(static_cast<int>(record.skillId));
	DataSkill* skill = g->_mgrSkill->createSkill(row, {0, hostile});
	if (!skill) return;
	if (auto* beam = dynamic_cast<SkillBeamAtPlane*>(skill))
		beam->posOrigin = visitor.pos + visitor.bone(visitor.name).value_or(Vec2{});
	skill->execute(DataSkill::Start);
}

void RoomPanel::showRoomStatusTips(const MSG_SYNC_Room_Status& record) {
	if (record.skillId < 1) return;
	const bool own = record.playerId == g->_dataPlayer->playerId;
	if (own && record.status == MSG_SYNC_Room_Status::stays) return;
	constexpr int firstText = 27185;
	showRoomText(format(text(firstText + record.status), {fieldText(record.name)}));
}

// ---- the reward

void RoomPanel::doRoomReward(const MSG_SYNC_Room_Reward& record, bool replay) {
	const auto& known = room().getRoomRewardInfo();
	if (room().getRoomReady()) _reward->visible = true;
	_reward->ui<TextBox>("Label_Number").set(std::to_string(record.reward));
	setRoomTime(static_cast<int>(record.seconds));
	if (!replay && known && known->reward != record.reward) playReward();
}

void RoomPanel::playReward() {
	constexpr float fall = 400;
	const Size size = _display->size();
	_icon->stopActions();
	_icon->pos = {size.width / 2, size.height};
	_icon->visible = true;
	_icon->run(act::seq({act::moveBy(0.8f, {0, -fall}), act::call([this] {
		                     _icon->visible = false;
		                     const Size size = _display->size();
		                     const Vec2 place = _icon->pos - Vec2{size.width / 2, size.height / 2};
		                     Skeleton* burst = addTo(findScreen<LayerEffect>(), "UI_Train_Sfx_Boom", place);
		                     if (!burst) return scatter(place);
		                     burst->onMovement([this](Skeleton* burst, int kind, const std::string&) {
			                     if (kind != Skeleton::complete) return;
			                     scatter(burst->pos);
			                     burst->removeFromParent();
		                     });
		                     burst->play("Stand", -1, 0);
	                     })}));
}

// Pieces fly to the counter.
void RoomPanel::scatter(Vec2 from) {
	constexpr int piece = 40001;
	const Size size = _display->size();
	const Vec2 to = _reward->pos + Vec2{10, 10} - Vec2{size.width / 2, size.height / 2};
	for (int i = getRangRandom(5, 8); i > 0; --i) {
		const std::string& name = g->_mgrAnimation->findById(piece);
		if (name.empty()) return logAt("IF_NOT", "playRewardBonusAni", 3194);
		const auto aside = static_cast<float>(getRangRandom(30, 180)), up = static_cast<float>(getRangRandom(50, 180));
		Skeleton* bonus = addTo(findScreen<LayerEffect>(), name.c_str(), from + Vec2{aside, up});
		if (!bonus) return;
		bonus->play("Stand", -1, 1);
		bonus->run(act::seq({act::all({act::fadeTo(0.4f, 0), act::moveTo(0.4f, to)}),
		                     act::call([bonus] { bonus->removeFromParent(); })}));
	}
}

void RoomPanel::showRoomDiamondTips(const MSG_SYNC_Room_Reward& record) {
	const auto& known = room().getRoomRewardInfo();
	if (!known || known->reward == record.reward) return;
	constexpr int grown = 27182, raised = 27183, bossBeaten = 27184;
	const std::string name = fieldText(record.name);
	switch (record.kind) {
		case MSG_SYNC_Room_Reward::grown: return showRoomText(format(text(grown), {record.reward}));
		case MSG_SYNC_Room_Reward::bossBeaten: return showRoomText(format(text(bossBeaten), {name, record.reward}));
		case MSG_SYNC_Room_Reward::raised: return showRoomText(format(text(raised), {name, record.reward}));
		default: return;
	}
}

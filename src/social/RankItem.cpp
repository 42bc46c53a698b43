#include "social/RankItem.h"

#include "app/Global.h"
#include "app/widgets/medals.h"
#include "app/widgets/putIcon.h"
#include "content/MgrAnimation.h"
#include "content/MgrConst.h"
#include "content/MgrLook.h"
#include "content/MgrString.h"
#include "events/activity/MgrActivity.h"
#include "events/shop/MgrVip.h"
#include "heroes/MgrPlayerInfo.h"
#include "net/MsgReader.h"
#include "net/messages/RankRecords.h"
#include "net/messages/UnlimitRecords.h"
#include "pvp/MgrBattlePVP.h"
#include "social/LayerRank.h"

namespace {

constexpr int rowZ = 1;  // above the mark of the player's own

void put(Layout& item, Layout& row) {
	row.visible = true;
	row.pos = {};
	item.setSize(row.size());
	item.add(&row, rowZ);
	item.touchEnabled = true;
}

// Medals for the first three, numbers for all others.
void showPlace(Layout& row, int place) {
	constexpr int lastDigit = 9, large = 60, small = 48;
	const int medal = medalIcon(place);
	auto& number = row.ui<TextBox>("Label_Num");
	number.visible = !medal;
	number.set(std::to_string(place));
	number.letters.points = place > lastDigit ? small : large;
	auto& panel = row.ui<Layout>("Panel_Medal");
	panel.visible = medal != 0;
	putIcon(medal, panel);
}

void showPlayer(Layout& row, const std::string& name, int head, int vip) {
	row.ui<TextBox>("Label_FriendName").set(name);
	putIcon(g->_mgrPlayerInfo->getPlayerHeadIconID(head), row.ui<Layout>("Panel_Icon"));
	if (vip) putIcon(g->_mgrVip->queryInfoVipItem(vip).badge_icon, row.ui<Layout>("Panel_VIPGrade"));
}

}  // namespace

int honourPerHour(float perSecond, int place) {
	constexpr int secondsOfHour = 3600, lastPart = 1000;
	if (place > lastPart) return static_cast<int>(perSecond * secondsOfHour);
	const WorldRankHonor* part = g->_mgrActivity->getWorldRankHornorInfo(place);
	return part ? static_cast<int>(perSecond * part->honorRate * secondsOfHour) : 0;
}

void RankItem::initWithData(Layout* row, const RankToClient& player, bool own) {
	constexpr int perSecond = 1324, anHour = 28021;
	put(*this, *row);
	showPlace(*row, player.place);
	showPlayer(*row, fieldText(player.name), player.head, player.vip);
	for (const char* unused : {"Button_Friends", "Label_MyFriend", "Label_Fleet", "Label_FleetName"})
		row->ui<Widget>(unused).visible = false;
	row->ui<TextBox>("Label_FightingValue").set(std::to_string(player.force));
	row->ui<TextBox>("Label_EndlessScoreValue").set(std::to_string(player.endlessScore));
	if (const InfoConst* honour = g->_mgrConst->findById(perSecond))
		row->ui<TextBox>("Label_Honor").set(format(text(anHour), {honourPerHour(honour->v_real, player.place)}));

	const int id = player.playerId, place = player.place;
	auto& challenge = row->ui<Button>("Button_Challenge");
	challenge.visible = !own;
	challenge.onClick([id] {
		if (auto* ranking = findScreen<LayerRank>()) ranking->setCurrentSelectUserId(id);
		g->_mgrBattlePVP->sendRequestJoinPVP(RaidChallenge, id, false);
	});
	onClick([id, place] {
		g->_mgrPlayerInfo->postFindPlayerInfo(id);
		g->_mgrPlayerInfo->shownRank = place;
	});
}

void RankItemUnlimit::initWithData(Layout* row, const Rank& player, bool) {
	constexpr int lastWeek = 4000, best = 4001;
	put(*this, *row);
	showPlace(*row, player.place);
	showPlayer(*row, fieldText(player.name), player.head, player.vip);
	for (const char* unused : {"Label_Fleet", "Label_GoldValue"}) row->ui<Widget>(unused).visible = false;

	const bool flewLastWeek = player.lastWeek >= 1;
	const auto show = [&](const char* label, bool shown, const std::string& text) {
		auto& box = row->ui<TextBox>(label);
		box.visible = shown;
		box.set(text);
	};
	show("Label_LastWeekScore", flewLastWeek, text(lastWeek));
	show("Label_LastWeekScoreValue", flewLastWeek, std::to_string(player.lastWeek));
	show("Label_HistoryScore", !flewLastWeek, text(best));
	show("Label_HistoryScoreValue", !flewLastWeek, std::to_string(player.best));

	const InfoLook* look = g->_mgrLook->findById(static_cast<int>(player.plane), LookPlane);
	const std::string plane = look ? g->_mgrAnimation->findById(look->id_animation) : "";
	if (Skeleton* figure = plane.empty() ? nullptr : Skeleton::create(plane)) {
		figure->pos = {500, 70};
		figure->setScale(0.65f);
		figure->play(STR_STAND);
		row->add(figure);
	}
	const auto showProfile = [id = static_cast<int>(player.playerId)] { g->_mgrPlayerInfo->postFindPlayerInfo(id); };
	onClick(showProfile);
	row->ui<Widget>("Panel_Icon_Click").onClick(showProfile);
}

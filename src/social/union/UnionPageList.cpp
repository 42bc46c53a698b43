#include "social/union/UnionPageList.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/DLStringHelper.h"
#include "app/utils/uiText.h"
#include "content/MgrConst.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "heroes/MgrPlayerInfo.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "social/MgrUnion.h"
#include "social/union/LayerUnionMain.h"
#include "social/union/UnionPages.h"

namespace {

using Relation = MSG_REQ_ALLYUNION_OPER;

void join(int unionId) {
	constexpr int inAnother = 27221;
	DataPlayer& player = *g->_dataPlayer;
	if (player.getunionId() >= 1) return LayerTip::OpenDialog(inAnother);
	const int id = static_cast<int>(player.playerId);
	g->_mgrUnion->ReqUnionMemberOperator(id, id, MSG_REQ_ALLYMEMBER_OPER::apply, unionId);
}

void send(Relation::Operation operation, int unionId) {
	const DataPlayer& player = *g->_dataPlayer;
	g->_mgrUnion->ReqUnionOperator(static_cast<int>(player.playerId), player.getunionId(), unionId, operation);
}

// What a leader does with another union. Without a question it is done at once.
constexpr struct LeadersButton {
	const char* button;
	Relation::Operation operation;
	int refusal, question;
} askFriendship{"Button_Friend", Relation::ask, 27204, 27205},
    declareWar{"Button_War", Relation::declareWar, 27209, 27210},
    endFriendship{"Button_Fire", Relation::refuse, 27204, 27312}, agree{"Button_Agree", Relation::agree, 27204, 0},
    refuse{"Button_Refuse", Relation::refuse, 27204, 0};

void bind(Layout& row, const LeadersButton& what, const AllyRank& other) {
	const int id = other.unionId;
	row.ui<Button>(what.button).onClick([&what, id, name = fieldText(other.name)] {
		if (!MgrUnion::isLeader()) return LayerTip::OpenDialog(what.refusal);
		if (!what.question) return send(what.operation, id);
		LayerTip::OpenConfirmDialog(format(text(what.question), {name}), [&what, id] { send(what.operation, id); }, {});
	});
}

}  // namespace

UnionPageList::UnionPageList(LayerUnionMain& screen)
    : UnionPage(screen, "Panel_1_UnionList"), _list(_panel.ui<Pages>("PageView_ListBox"), [this](int) { reload(); }) {}

void UnionPageList::reload() {
	const auto kind = static_cast<MSG_REQ_ALLYRANK::Kind>(_list.kind());
	// What was searched for has been found.
	kind == MSG_REQ_ALLYRANK::search ? g->_mgrUnion->ReqUnionList(MSG_REQ_ALLYRANK::all, 0)
	                                 : g->_mgrUnion->ReqUnionList(kind, _list.page());
}

// ---- the list

// What is found is shown in place of all unions. The friends and enemies of the own one are other lists.
bool UnionPageList::awaits(int kind) const {
	const auto ofAll = [](int one) { return one == MSG_REQ_ALLYRANK::all || one == MSG_REQ_ALLYRANK::search; };
	return isWanted() && (kind == _list.kind() || (ofAll(kind) && ofAll(_list.kind())));
}

void UnionPageList::showMainUnionPageView(const MSG_RESP_ALLYRANK& answer) {
	if (!awaits(answer.kind)) return;
	show();
	_screen.initBottomButton();
	List* rows = _list.open(answer.kind, answer.pages, answer.page);
	auto& number = _panel.ui<TextBox>("Label_PageNo");
	number.visible = answer.pages > 0;
	number.set(_list.number());
	if (!rows) return;
	tellIfEmpty(answer.count);
	for (const AllyRank& other : arrived(answer, answer.unions, answer.count)) {
		Layout* row = createUnionListItem(other);
		row->tag = other.unionId;
		row->onClick([this, id = row->tag] { touched(id); });
		rows->insert(row);
	}
}

Layout* UnionPageList::createUnionListItem(const AllyRank& other) {
	constexpr int condition = 27465;
	auto* row = _panel.ui<Layout>("Panel_List").clone<Layout>();
	row->ui<Image>("Image_Icon").load(g->_mgrIcon->findById(g->_mgrPlayerInfo->getPlayerHeadIconID(other.emblem)));
	setInLine(row->ui<TextBox>("Label_Name"), fieldText(other.name));
	row->ui<TextBox>("Label_IDValue").set(std::to_string(other.unionId));
	row->ui<TextBox>("Label_RatingValue").set(std::to_string(other.rating));
	row->ui<TextBox>("Label_People").set(format("%d / %d", {other.members, other.mostMembers}));
	row->ui<TextBox>("Label_Explanation").set(format(text(condition), {other.leastForce}));
	for (const char* hidden :
	     {"Label_Explanation", "Label_War", "Label_Time", "Label_Checked", "Button_War1", "Button_Join",
	      "Button_Friend", "Button_War", "Button_Fire", "Button_Agree", "Button_Refuse"})
		row->ui<Widget>(hidden).visible = false;
	offer(*row, other);
	return row;
}

void UnionPageList::offer(Layout& row, const AllyRank& other) {
	const DataPlayer& player = *g->_dataPlayer;
	const bool leads = MgrUnion::isLeader();
	const auto showIf = [&row](bool shown, const char* widget) { row.ui<Widget>(widget).visible = shown; };
	switch (other.mode) {
		case AllyRank::any:
			bind(row, askFriendship, other);
			bind(row, declareWar, other);
			row.ui<Button>("Button_Join").onClick([id = static_cast<int>(other.unionId)] { join(id); });
			showIf(!leads && player.getunionId() < 1, "Button_Join");
			showIf(!leads && other.leastForce > 0, "Label_Explanation");
			showIf(leads && other.unionId != player.getunionId(), "Button_Friend");
			showIf(leads && other.unionId != player.getunionId(), "Button_War");
			break;
		case AllyRank::friendly:
			bind(row, endFriendship, other);
			showIf(leads, "Button_Fire");
			break;
		case AllyRank::atWar: countDown(row, other.warSeconds); break;
		case AllyRank::asksForFriendship:
			bind(row, agree, other);
			bind(row, refuse, other);
			showIf(leads, "Button_Agree");
			showIf(leads, "Button_Refuse");
			break;
		case AllyRank::marked:
			showIf(true, "Label_Checked");
			showIf(true, "Button_War");
			break;
		case AllyRank::plain: break;
	}
}

// A war is prepared, and then fought. The list is asked for again when it ends.
void UnionPageList::countDown(Layout& row, int warSeconds) {
	constexpr int preparation = 1258, end = 1236, preparing = 27457, fighting = 27458;
	row.ui<Button>("Button_War1").onClick([this] { _screen.askForGalaxies(MSG_REQ_KINGDOMRANK::atWar); });
	const InfoConst *prepared = g->_mgrConst->findById(preparation), *over = g->_mgrConst->findById(end);
	if (!prepared || !over) return;
	const bool prepares = warSeconds < prepared->v_integer;
	const int left = (prepares ? prepared : over)->v_integer - warSeconds;
	auto& state = row.ui<TextBox>("Label_War");
	state.set(text(prepares ? preparing : fighting));
	state.visible = prepares;
	row.ui<Button>("Button_War1").visible = !prepares && left > 0;

	auto& time = row.ui<TextBox>("Label_Time");
	time.visible = left > 0;
	if (left < 1) return;
	time.tag = left;
	time.set("");
	time.every("countdown", 1, [this, &time](float) {
		if (--time.tag > 0) return time.set(DLStringHelper::getTimeHMSBySeconds(time.tag));
		time.stopTimer("countdown");
		time.set("0:0:0");
		if (isShown()) reload();
	});
}

// ---- the open row

Widget* UnionPageList::rowOf(int unionId) const {
	const List* rows = _list.current();
	for (int i = 0; rows && i < rows->count(); ++i)
		if (rows->item(i)->tag == unionId) return rows->item(i);
	return nullptr;
}

void UnionPageList::touched(int unionId) {
	const Widget* row = rowOf(unionId);
	if (!row) return;
	if (row->find("Panel_Add")->visible) return fold(unionId, false);
	_touched = unionId;
	g->_mgrUnion->ReqUnionDetailInfo(unionId);
}

void UnionPageList::fold(int unionId, bool unfold) {
	constexpr float lowerPart = 95;
	if (Widget* row = rowOf(unionId))
		foldRow(*_list.current(), *row, unfold, unfold ? "UI/UI_Union_ListBox3.png" : "UI/UI_Union_ListBox.png",
		        lowerPart);
	_unfolded = unfold ? unionId : 0;
}

void UnionPageList::initUnionDetailInfo(const MSG_RESP_ALLY_INFO& answer) {
	Widget* row = isShown() && answer.unionId == _touched ? rowOf(answer.unionId) : nullptr;
	if (!row) return;
	if (_unfolded != answer.unionId) fold(_unfolded, false);
	fold(answer.unionId, true);
	scrollToEnd(*_list.current(), *row);
	const UnionDataInfo* level = g->_mgrUnion->getUnionTechDataByLevel(g->_dataPlayer->getunionLevel());
	row->ui<TextBox>("Label_ChiefValue").set(fieldText(answer.chief));
	row->ui<TextBox>("Label_StarValue")
	    .set(level ? format("%d/%d", {answer.galaxies, level->Starfields}) : std::to_string(answer.galaxies));
	row->ui<TextBox>("Label_Word").set(fieldText(answer.declaration));
}

// ---- what the player does

void UnionPageList::CreateUnion() {
	constexpr int price = 500, inAnother = 27217, question = 27216, tooFewDiamonds = 27214;
	if (g->_dataPlayer->getunionId() >= 1) return LayerTip::OpenDialog(inAnother);
	if (g->_dataPlayer->getDiamondData() < price) return LayerTip::OpenDialog(tooFewDiamonds);
	LayerTip::OpenConfirmDialog(text(question), [] { g->_mgrUnion->ReqCreateUnion(); }, {});
}

void UnionPageList::RespUnionOperator(const MSG_RESP_ALLYUNION_OPER&) {
	if (_screen.getcurrentMainBtnStatue() == UnionWar) return _screen.pages().galaxies.reload();
	reload();
}

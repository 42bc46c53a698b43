#include "social/union/UnionPageMembers.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "heroes/MgrPlayerInfo.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "social/MgrMail.h"
#include "social/MgrUnion.h"
#include "social/union/LayerUnionMain.h"
#include "social/union/UnionPageMine.h"

namespace {

using Request = MSG_REQ_ALLYMEMBER_OPER;

constexpr int notAllowed = 27380;

void showHead(Layout& row, int head) {
	row.ui<Image>("Image_Icon").load(g->_mgrIcon->findById(g->_mgrPlayerInfo->getPlayerHeadIconID(head)));
}

void send(Request::Operation operation, int playerId) {
	const DataPlayer& player = *g->_dataPlayer;
	g->_mgrUnion->ReqUnionMemberOperator(static_cast<int>(player.playerId), playerId, operation, player.getunionId());
}

void ask(int question, Request::Operation operation, int playerId, const std::string& name) {
	LayerTip::OpenConfirmDialog(format(text(question), {name}), [operation, playerId] { send(operation, playerId); },
	                            {});
}

bool isPlayer(int id) { return id == static_cast<int>(g->_dataPlayer->playerId); }

}  // namespace

UnionPageMembers::UnionPageMembers(LayerUnionMain& screen)
    : UnionPage(screen, "Panel_1_MemberList"), _list(_panel.ui<Pages>("PageView_MemberList"), [this](int) {
	      if (_list.kind() == members) reload();
      }) {}

void UnionPageMembers::askFor(Kind kind) {
	_list.clear(kind);
	tellIfEmpty(1);  // that isn't known yet
	_screen.ask(*this, MyUnion);
}

void UnionPageMembers::reload() {
	if (_list.kind() == members) g->_mgrUnion->ReqUnionMemberList(g->_dataPlayer->getunionId(), _list.page());
	if (_list.kind() == requests) g->_mgrUnion->ReqJoinUnionPageList(0);
}

// ---- members

void UnionPageMembers::showMemberList(const MSG_RESP_ALLY_MRANK& answer) {
	if (!isWanted() || _list.kind() != members) return;
	show();
	List* rows = _list.open(members, answer.pages, answer.page);
	if (!rows) return;
	tellIfEmpty(answer.count);
	const auto all = arrived(answer, answer.members, answer.count);
	for (const AllyMemberRank& member : all)  // first: all rows offer what his position allows
		if (isPlayer(member.playerId)) g->_dataPlayer->setunionPosition(member.position);
	for (const AllyMemberRank& member : all) {
		auto* row = _panel.ui<Layout>("Panel_List").clone<Layout>();
		initMemberItem(*row, member);
		rows->insert(row);
	}
}

void UnionPageMembers::initMemberItem(Layout& row, const AllyMemberRank& member) {
	constexpr int handOver = 27284, expel = 27288;
	const int position = g->_dataPlayer->getunionPosition(), id = member.playerId;
	const std::string name = fieldText(member.name);
	showHead(row, member.head);
	row.ui<TextBox>("Label_Work").set(getJob(member.position));
	row.ui<TextBox>("Label_Name").set(name);
	row.ui<TextBox>("Label_CreditVulue").set(std::to_string(member.credit));
	row.ui<TextBox>("Label_PowerVulue").set(std::to_string(member.force));
	row.ui<TextBox>("Label_OLVulue").set(g->_mgrMail->getTime(member.lastOnline));

	const bool untouchable = member.position == 0 || (isPlayer(id) && position == 1);
	auto& successor = row.ui<Button>("Button_Friend");
	successor.visible = position == 0 && !untouchable;
	successor.onClick([id, name] {
		MgrUnion::isLeader() ? ask(handOver, Request::handOver, id, name) : LayerTip::OpenDialog(notAllowed);
	});
	auto& out = row.ui<Button>("Button_War");
	out.visible = (position == 0 || position == 1) && !untouchable;
	out.onClick([id, name] {
		MgrUnion::mayManage() ? ask(expel, Request::remove, id, name) : LayerTip::OpenDialog(notAllowed);
	});
}

// ---- requests to join

void UnionPageMembers::showMemberJoinList(const MSG_RESP_ALLY_MREQ& answer) {
	if (!isWanted() || _list.kind() != requests) return;
	show();
	List* rows = _list.open(requests, answer.pages, answer.page);
	if (!rows) return;
	tellIfEmpty(answer.count);
	for (const RankToClient& player : arrived(answer, answer.players, answer.count)) {
		auto* row = _panel.ui<Layout>("Panel_UnionCheck").clone<Layout>();
		row->tag = player.playerId;
		initMemberJoinItem(*row, player);
		rows->insert(row);
	}
}

void UnionPageMembers::initMemberJoinItem(Layout& row, const RankToClient& player) {
	showHead(row, player.head);
	row.ui<TextBox>("Label_Name").set(fieldText(player.name));
	row.ui<TextBox>("Label_PowerVulue").set(std::to_string(player.force));
	const auto bind = [&row, id = static_cast<int>(player.playerId)](const char* button, Request::Operation operation) {
		row.ui<Button>(button).onClick(
		    [id, operation] { MgrUnion::mayManage() ? send(operation, id) : LayerTip::OpenDialog(notAllowed); });
	};
	bind("Panel_Choose>Button_Agree", Request::accept);
	bind("Panel_Choose>Button_Refuse", Request::remove);
}

// ---- what has become of it

// Also after a refusal: perhaps somebody else was faster.
void UnionPageMembers::RespMemberOperator(const MSG_RESP_ALLYMEMBER_OPER& answer) {
	const int unionId = g->_dataPlayer->getunionId();
	if (!isWanted() || _list.kind() == techs) return;  // the player has gone on since
	if (answer.operation == Request::accept && _list.kind() == members) return reload();
	if (answer.operation == Request::handOver) {
		_list.beginAnew(members);
		g->_mgrUnion->ReqUnionMemberList(unionId, 0);
	} else if (answer.operation == Request::accept ||
	           (answer.operation == Request::remove && answer.unionId == unionId)) {
		_list.beginAnew(requests);
		g->_mgrUnion->ReqJoinUnionPageList(0);
	}
}

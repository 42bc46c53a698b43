// The members of the player's union, or who asks to join it. Techs share its panel.
#pragma once

#include "app/widgets/ServedList.h"
#include "net/messages/UnionRecords.h"
#include "social/union/UnionPage.h"

class UnionPageMembers : public UnionPage {
public:
	enum Kind : int { members = 0, requests = 1, techs = 2 };

	explicit UnionPageMembers(LayerUnionMain&);

	void askFor(Kind);
	void reload() override;  // whichever of them is shown
	void showMemberList(const MSG_RESP_ALLY_MRANK&);
	void showMemberJoinList(const MSG_RESP_ALLY_MREQ&);
	void RespMemberOperator(const MSG_RESP_ALLYMEMBER_OPER&);
	ServedList& list() { return _list; }

private:
	void initMemberItem(Layout& row, const AllyMemberRank&);
	void initMemberJoinItem(Layout& row, const RankToClient&);

	ServedList _list;
};

// Unions in a list: all of them, the friends and enemies of the own one, or one that was searched for. A row offers what
// the player may do with its union, and unfolds to tell more about it.
#pragma once

#include "app/widgets/ServedList.h"
#include "net/messages/UnionRecords.h"
#include "social/union/UnionPage.h"

class UnionPageList : public UnionPage {
public:
	explicit UnionPageList(LayerUnionMain&);

	void showMainUnionPageView(const MSG_RESP_ALLYRANK&);
	void initUnionDetailInfo(const MSG_RESP_ALLY_INFO&);  // unfolds the row of this union
	void RespUnionOperator(const MSG_RESP_ALLYUNION_OPER&);
	void forgetSelection() { _unfolded = 0; }
	void beginAnew(int kind = 0) { _list.beginAnew(kind); }
	void reload() override;
	static void CreateUnion();

private:
	Layout* createUnionListItem(const AllyRank&);
	void offer(Layout& row, const AllyRank&);
	void countDown(Layout& row, int warSeconds);
	bool awaits(int kind) const;
	void touched(int unionId);
	void fold(int unionId, bool unfold);
	Widget* rowOf(int unionId) const;

	ServedList _list;
	int _unfolded = 0;  // the union whose row is open; 0: none
	int _touched = 0;   // the one whose row opens when its details come
};

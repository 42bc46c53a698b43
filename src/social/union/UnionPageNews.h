// What has happened in the player's union, day by day.
#pragma once

#include "net/messages/UnionRecords.h"
#include "social/union/ServedList.h"
#include "social/union/UnionPage.h"

class UnionPageNews : public UnionPage {
public:
	explicit UnionPageNews(LayerUnionMain&);
	void showUnionNews(const MSG_RESP_ALLY_NEWS&);

private:
	ServedList _list;
};

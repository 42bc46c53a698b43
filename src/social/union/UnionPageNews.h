// What has happened in the player's union, day by day.
#pragma once

#include <string>

#include "app/widgets/ServedList.h"
#include "net/messages/UnionRecords.h"
#include "social/union/UnionPage.h"

class UnionPageNews : public UnionPage {
public:
	explicit UnionPageNews(LayerUnionMain&);
	void showUnionNews(const MSG_RESP_ALLY_NEWS&);
	void beginAnew() { _list.beginAnew(); }
	void reload() override;

private:
	Layout* dateLine(std::int64_t time) const;
	void initUnionNews(Layout& row, const MsgAllyNews&) const;
	static std::string getModelTypeNew(const MsgAllyNews&);  // what it tells; empty for an unknown kind

	ServedList _list;
};

// The rows of both rankings. A touch shows the player's profile; in the world ranking one can also be challenged.
#pragma once

#include "engine/Engine.h"

struct Rank;
struct RankToClient;

class RankItem : public Layout {
public:
	static RankItem* create() { return make<RankItem>(); }
	void initWithData(Layout* row, const RankToClient&, bool own);  // the row's widgets, as a copy
};

class RankItemUnlimit : public Layout {
public:
	static RankItemUnlimit* create() { return make<RankItemUnlimit>(); }
	void initWithData(Layout* row, const Rank&, bool own);
};

// What a place in the world earns an hour.
int honourPerHour(float perSecond, int place);

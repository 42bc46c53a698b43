// What drops in a fight: enemies and bosses ask for a group of bonuses, the plane collects what comes near it.
#pragma once

#include <map>
#include <memory>
#include <vector>

#include "app/utils/IntervalTimer.h"
#include "fight/DataBonus.h"

class MgrBonus {
public:
	bool init();

	void createBonuss(int groupId, Vec2 place);                        // drops what the group's chances give
	const std::vector<InfoBonus>* getSetInfoBonus(int groupId) const;  // null when missing
	void processWinDone();                                             // all that lies about flies into the plane

	// ---- the steps of a fight's frame
	void onUpdateBegin(float) {}
	void onUpdateCreate(float dt);  // one of the coins that wait
	void onUpdateEnd(float dt);     // draws in what is near

	void releaseBonus(DataBonus*);      // it has been collected
	void onlyDestoryBonus(DataBonus*);  // it is gone, for nothing
	void resetBonus();                  // after a fight

	const std::vector<std::unique_ptr<DataBonus>>& live() const { return _live; }  // oldest first

private:
	struct Waiting {
		const InfoBonus* row;
		Vec2 place;
	};
	void drop(const InfoBonus&, Vec2 place);
	void createBonus(const InfoBonus&, Vec2 place);
	std::unique_ptr<DataBonus> takeOut(DataBonus*);

	std::map<int, std::vector<InfoBonus>> _groups;
	std::vector<std::unique_ptr<DataBonus>> _live;  // oldest first
	std::vector<Waiting> _coins;
	IntervalTimer _look{3.0f / 60};  // for bonuses near the plane
};

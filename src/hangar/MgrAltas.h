// Which types of equipment the player has ever owned, for the handbook. ItemAnswers.cpp fills it.
#pragma once

#include <set>

class MgrAltas {
public:
	int addOwnAltas(int typeId) { return typeId < 1 ? 0 : (_owned.insert(typeId), 1); }  // 0: there is no such type
	bool findById(int typeId) const { return _owned.contains(typeId); }
	void clear() { _owned.clear(); }  // for another account

private:
	std::set<int> _owned;
};

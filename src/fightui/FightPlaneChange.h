// The ring on which the player changes planes in a fight: his four plane groups with what each has left, and between them
// the button of his hand skill. The plane of a group that is tapped flies in; one that is dragged out of the ring is under
// the finger at once.
#pragma once

#include <array>

#include "fightui/PlaneItem.h"

class FightPlaneChange : public Node {
public:
	static inline int _selectPlaneId = 0;  // the plane group that flies, or is about to; 0 outside fights

	static FightPlaneChange* create() { return make<FightPlaneChange>(); }
	~FightPlaneChange() override;
	bool init() override;
	void initFirstPlane();  // turns to the group that flies

	// ---- the groups
	PlaneItem* getPlaneChangeItemBySuiteId(int group) const;  // null for other numbers than 1 to 4
	void setPlaneBloodBySuiteId(int group, float hp, float maxHp);
	void setPlaneBloodAllMaxHP();         // a revival: all can fly again, as if new
	int getAllPlaneBloodPrecent() const;  // what those who can fly have lost together
	void setAlpha(int opacity);
	// The first that can fly and whose fighter the content marks as the one to change to. Null for none, and when it
	// `mustWait` but flies already.
	PlaneItem* findBetterPlane(bool mustWait) const;

	// ---- the hand skill
	void loadButtonSkillRightTexture();  // it may be another one, or none
	void setBtnSkillEnable(bool);        // an arrow points at it while it can be fired

private:
	void addItem(int group);
	void change(Object* item, bool fliesIn);
	void turnTo(int group);

	Layout* _root = nullptr;
	std::array<Ptr<PlaneItem>, 4> _items;
	Layout* _skillPlace = nullptr;
	Button* _skill = nullptr;
};

// The skills that wait in a fight for the player to fire them: his own, with the button in the ring of planes or with the
// quick actions, and those of a friend's god, with a button of their own. Each costs energy. One with a card starts when
// the card has been shown.
#pragma once

#include <deque>

#include "engine/Engine.h"

class DataSkill;
class LayerGuiFight;
struct DB_God_Item;
struct InfoSkill;

class HandSkills {
public:
	explicit HandSkills(LayerGuiFight& hud) : _hud(hud) {}
	void take(Layout& root);  // the widgets that it fills; from now on it hears of new skills
	void update();            // what can be fired lights up

	void doSkill();            // fires the player's oldest one, or shows how much energy it needs
	void doFriendHandSkill();  // and the friend's

	bool waiting() const { return !_own.empty(); }  // there is one of the player's own
	bool ready() const { return isReady(_own); }    // and can be fired now
	void clear();                                   // none of his own waits any more

private:
	using Queue = std::deque<int>;  // by their running numbers, the oldest first
	static bool isReady(const Queue&);
	void announced(int skillId);
	static DataSkill* takeOldest(Queue&);
	static void start(DataSkill&, bool afterCard);
	void strengthen(const InfoSkill&);
	void showFriend(const DB_God_Item&);
	void showCount();

	LayerGuiFight& _hud;
	Queue _own, _friends;
	Button* _summon = nullptr;
	TextBox* _count = nullptr;
};

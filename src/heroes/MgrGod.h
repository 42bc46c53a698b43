// The gods: those whom the player has with his chips for them, as the server tells, and all that there are. Who is told
// of a change by "Hero_Mgr_Msg" finds it here already.
#pragma once

#include <map>
#include <set>
#include <vector>

#include "content/readTable.h"
#include "player/Item_Hero.h"

struct MSG_RESP_REFRESHGOD;
struct MSG_RESP_REFRESHGODCHIP;

class MgrGod {
public:
	bool init();
	void InitStaticData();  // at the first login
	void clear();           // a login brings them anew

	int CacheGodInfo(const MSG_RESP_REFRESHGOD&);  // how many changes it had
	int CacheGodChipInfo(const MSG_RESP_REFRESHGODCHIP&);

	// ---- the player's. Null when there is none; the pointers last until the server's next message.
	const Item_Hero* getHero(int id) const { return findRow(_gods, id); }
	const Item_Hero* getHeroLike(int id) const;  // of the same type, whatever his stars
	const Item_Clip* getClip(int id) const { return findRow(_chips, id); }
	const std::map<int, Item_Hero>& getHeros() const { return _gods; }

	void tellAuction(std::uint32_t param = 0) const;  // to show the chips anew, for a message with this parameter

	Item_Hero asked;  // whose rise or return was asked for last, as he was then
	bool awaitsAnswer() const;

	// ---- all that there are
	const Item_Hero* getHeroStaticLike(int id) const;  // as he is at first; null for an unknown type
	const std::map<int, Item_Hero>& getStaticHeros() const { return _templates; }
	const std::map<int, Item_Clip>& getChipTypes() const { return _chipTypes; }
	std::vector<int> GetGroupChipList(int id) const;  // he, and for whose chips his can be exchanged

private:
	std::map<int, Item_Hero> _gods, _templates;   // by id
	std::map<int, Item_Clip> _chips, _chipTypes;  // by item type
	std::map<int, std::set<int>> _partners;       // of each member of a group, the others
};

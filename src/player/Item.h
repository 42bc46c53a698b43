// An item that the player owns: what the server says about it, together with what the content says about its type. The
// item store makes, changes and deletes items: whoever wants one again later keeps its id.
#pragma once

#include <memory>
#include <string>

#include "net/messages/Props.h"
#include "player/FightProperty.h"
#include "player/ItemTables.h"

class Item_Hero;

enum EQUIP_USED_GROUP : int { GroupNone = 0, Group1 = 1, Group2 = 2, Group3 = 3, Group4 = 4 };

enum ItemAttr : int {
	AttrResType = 1,
	AttrId = 2,
	AttrCount = 3,
	AttrTypeId = 4,
	AttrSlot = 5,  // EquipType
	AttrUsed = 6,  // EQUIP_USED_GROUP
	AttrLock = 7,  // above 0: locked
	AttrLevel = 8,
	AttrStar = 9,
	AttrQuality = 10,
	AttrPrice = 11,  // at the item's level
	AttrIcon = 12,
	AttrAdditional = 13,
	AttrSellPrice = 14,
	AttrSellPriceGrowth = 15,
	AttrSkill = 16,
};

class Item {
public:
	// Null for kinds that aren't kept, and for types that the content doesn't know.
	static std::unique_ptr<Item> itemFactory(const Props&);
	virtual ~Item() = default;

	long long getAttr(ItemAttr) const;  // 0 for other numbers
	int id() const { return static_cast<int>(_props.id); }
	EquipType slot() const { return static_cast<EquipType>(getAttr(AttrSlot)); }
	bool isFree() const { return !getAttr(AttrUsed) && getAttr(AttrLock) <= 0; }  // in no group and not locked
	const Props& getDataItem() const { return _props; }
	const InfoItem& getItemType() const { return *_type; }

	// ---- texts
	std::string getName() const;
	std::string getLvAndMaxLv() const;  // "3/20"
	std::string getPrice() const;
	virtual std::string getExp() const;
	std::string getAttack() const;
	std::string getNextAttack() const;
	std::string getNextSomeLevelAttack(int level) const;
	std::string getAttackByDPS() const;
	std::string getHp() const;
	std::string getSomeLevelHp(int level) const;
	std::string getHPByDSP() const { return getHp(); }
	std::string getScoreMultiplier() const;  // "150%"
	std::string getNextScoreMultiplier() const;
	std::string getNextSomeScoreMultiplier(int levels) const;  // after so many more levels
	std::string getScoreInSomelevel(int level) const;
	std::string getUpgradeLevelNeedExp(int exp) const;
	std::string getFullLevelNeedExp(int exp) const;

	// ---- experience. What the next or all levels still need when the item has `exp` of it.
	bool isFullLevel() const;
	int getExpReturnInt() const;  // its own; of an experience material what it gives
	int getUpgradeLevelNeedExpReturnInt(int exp) const;
	int getFullLevelNeedExpReturnInt(int exp) const;
	int getItemLevelExp() const;       // what it gives as material, by which materials are compared
	int getItemLevelTotalExp() const;  // the same without what it gathered since its last level

	// ---- in a fight
	float getAttackByDPSFloat() const { return getFightValue(EffectAttack); }
	float getHPByDPSFloat() const { return getFightValue(EffectHp); }
	float getFightValue(em_Effect_Comm) const;
	FightProperty getFightProperty(const Item_Hero* god) const;  // null: without a god

	// ---- for screens where several items can be chosen
	void setSelected(bool selected) { _selected = selected; }
	bool isSelected() const { return _selected; }

private:
	friend class MgrItem;
	bool init(const Props&);  // false, and no change, without a type
	void setUsed(EQUIP_USED_GROUP group) { _props.usedBy = group; }

	std::string score(int steps) const;

	Props _props{};
	const InfoItem* _type = nullptr;  // never null once made
	bool _selected = false;
};

class ItemEquip : public Item {
public:
	std::string getSkillName() const;  // empty without a skill
};

class ItemMaterials : public Item {
public:
	std::string getExp() const override;  // what it gives
};

class ItemPilot : public Item {
public:
	std::string getPilotName() const { return getName(); }
	std::string getPilotDis() const;
};

class ItemUnlimit : public Item {};  // for the endless mode

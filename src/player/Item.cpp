#include "player/Item.h"

#include <algorithm>
#include <limits>
#include <vector>

#include "app/Global.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "player/Item_Hero.h"
#include "player/MgrItem.h"

namespace {

int whole(double value) {
	constexpr std::numeric_limits<int> limits;
	return static_cast<int>(std::clamp<double>(value, limits.min(), limits.max()));
}

std::string printed(float value) { return std::to_string(whole(value)); }

// What an equipment in this slot brings into a fight.
std::vector<em_Effect_Comm> effectsOf(EquipType slot) {
	switch (slot) {
		case EquipFighter:
		case EquipTurret:
		case EquipWingman: return {EffectAttack, EffectCrit};
		case EquipArmor: return {EffectHp, EffectDefense, EffectToughness};
		default: return {};
	}
}

std::unique_ptr<Item> ofKind(int resType) {
	switch (resType) {
		case ResEquip: return std::make_unique<ItemEquip>();
		case ResMaterial:
		case ResExp:
		case ResOtherMaterial: return std::make_unique<ItemMaterials>();
		case ResUnlimit: return std::make_unique<ItemUnlimit>();
		case ResPilot: return std::make_unique<ItemPilot>();
		default: return nullptr;
	}
}

// The part of an equipment's experience that it gives as material.
int asMaterial(long long exp) { return whole(static_cast<float>(exp) * g->_mgrConst->real(1002, 0)); }

}  // namespace

std::unique_ptr<Item> Item::itemFactory(const Props& props) {
	std::unique_ptr<Item> item = ofKind(props.resType);
	return item && item->init(props) ? std::move(item) : nullptr;
}

bool Item::init(const Props& props) {
	const InfoItem* type = g->_mgrItem->queryItemTypeById(props.typeId);
	if (!type) return false;
	_type = type;
	_props = props;
	_props.count = bounded(props.count);
	_props.exp = bounded(props.exp);
	if (props.resType != ResEquip && props.resType != ResPilot) _props.usedBy = GroupNone;
	return true;
}

long long Item::getAttr(ItemAttr attr) const {
	switch (attr) {
		case AttrResType: return _props.resType;
		case AttrId: return _props.id;
		case AttrCount: return _props.count;
		case AttrTypeId: return _props.typeId;
		case AttrSlot: return _props.typeId / 100000;
		case AttrUsed: return _props.usedBy;
		case AttrLock: return _props.lock;
		case AttrLevel: return _props.level;
		case AttrStar: return _type->star;
		case AttrQuality: return _type->quality;
		case AttrPrice: return 1LL * _props.level * _type->sell_price_growth + _type->sell_price;
		case AttrIcon: return _type->icon;
		case AttrAdditional: return _type->additional;
		case AttrSellPrice: return _type->sell_price;
		case AttrSellPriceGrowth: return _type->sell_price_growth;
		case AttrSkill: return _type->skill;
	}
	return 0;
}

// ---- texts

std::string Item::getName() const { return text(_type->name); }
std::string Item::getLvAndMaxLv() const { return format("%d/%d", {_props.level, _type->lev_limit}); }
std::string Item::getPrice() const { return std::to_string(getAttr(AttrPrice)); }
std::string Item::getExp() const { return std::to_string(getExpReturnInt()); }

std::string Item::getAttack() const { return printed(_type->atk_init + _type->atk_growth * (_props.level - 1)); }
std::string Item::getNextAttack() const { return printed(_type->atk_init + _type->atk_growth * _props.level); }
std::string Item::getNextSomeLevelAttack(int level) const {
	return printed(_type->dps_init + _type->dps_growth * (level - 1));
}
std::string Item::getAttackByDPS() const { return printed(getAttackByDPSFloat()); }

std::string Item::getHp() const { return getSomeLevelHp(_props.level); }
std::string Item::getSomeLevelHp(int level) const { return printed(_type->hp_init + _type->hp_growth * (level - 1)); }

std::string Item::getScoreMultiplier() const { return score(_props.level - 1); }
std::string Item::getNextScoreMultiplier() const { return score(_props.level); }
std::string Item::getNextSomeScoreMultiplier(int levels) const { return score(levels + _props.level - 1); }
std::string Item::getScoreInSomelevel(int level) const { return score(level - 1); }
std::string Item::score(int steps) const {
	return printed(_type->pointup_init + _type->pointup_growth * 100 * steps) + "%";
}

std::string Item::getUpgradeLevelNeedExp(int exp) const { return std::to_string(getUpgradeLevelNeedExpReturnInt(exp)); }
std::string Item::getFullLevelNeedExp(int exp) const {
	return std::to_string(std::max(0, getFullLevelNeedExpReturnInt(exp)));
}

// ---- experience

bool Item::isFullLevel() const { return _props.level == _type->lev_limit; }

int Item::getExpReturnInt() const { return _props.resType == ResExp ? _type->exp : _props.exp; }

int Item::getUpgradeLevelNeedExpReturnInt(int exp) const {
	return _props.level < _type->lev_limit ? g->_mgrItem->queryItemNextLevelNeedExp(_props.level) - exp : 0;
}

int Item::getFullLevelNeedExpReturnInt(int exp) const {
	if (_props.level >= _type->lev_limit) return 0;
	return whole(g->_mgrItem->expOfLevels(_props.level, _type->lev_limit) - exp);
}

int Item::getItemLevelExp() const {
	if (_props.resType == ResExp) return _type->exp;
	return asMaterial(g->_mgrItem->expOfLevels(1, std::min<int>(_props.level, _type->lev_limit)) + _props.exp);
}

int Item::getItemLevelTotalExp() const {
	if (_props.resType == ResExp) return _type->exp;
	return asMaterial(g->_mgrItem->expOfLevels(0, std::min<int>(_props.level, _type->lev_limit)));
}

// ---- in a fight

float Item::getFightValue(em_Effect_Comm effect) const {
	const int level = _props.level;
	switch (effect) {
		case EffectHp: return _type->hp_init + _type->hp_growth * (level - 1);
		case EffectAttack: return _type->dps_init + _type->dps_growth * (level - 1);
		case EffectDefense: return _type->defense + _type->defense_growth * (level - 1);
		case EffectCrit: return _type->crit + _type->crit_growth * level;  // these two grow from the first level on
		case EffectToughness: return _type->toughness + _type->toughness_growth * level;
		default: return 0;
	}
}

FightProperty Item::getFightProperty(const Item_Hero* god) const {
	FightProperty property;
	for (const em_Effect_Comm effect : effectsOf(slot())) {
		const int own = whole(getFightValue(effect));
		const int withGod = god ? whole(own + god->getFightValue(effect)) : own;
		property.own[effect] = own;
		property.total[effect] = g->_dataPlayer->techEffect.CalcEffect(withGod, effect);
	}
	return property;
}

// ---- the kinds

std::string ItemEquip::getSkillName() const {
	const InfoItemSkill* skill = g->_mgrItem->queryItemSkillById(getItemType().skill);
	return skill ? text(skill->name) : STR_EMPTY;
}

std::string ItemMaterials::getExp() const { return std::to_string(getItemType().exp); }

std::string ItemPilot::getPilotDis() const { return text(getItemType().dis); }

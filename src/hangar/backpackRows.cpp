#include "hangar/backpackRows.h"

#include <iterator>

#include "app/Global.h"
#include "app/utils/uiText.h"
#include "app/widgets/putIcon.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/shop/MgrVip.h"
#include "hangar/LayerMaterialInfo.h"
#include "hangar/itemIcon.h"
#include "player/MgrItem.h"

namespace {

void set(Widget& row, const char* label, const std::string& text) { row.ui<TextBox>(label).set(text); }

void fillName(Widget& row, const Item& item) {
	auto& name = row.ui<TextBox>("Label_EquipmentName");
	setInLine(name, item.getName());
	colourName(name, item.getItemType().star);
}

void fillValues(Widget& row, const Item& item) {
	const bool armour = item.slot() == EquipArmor;
	const float value = armour ? item.getHPByDPSFloat() : item.getAttackByDPSFloat();
	fillName(row, item);
	set(row, "Label_LVValue", item.getLvAndMaxLv());
	set(row, "Label_Attack", text(armour ? 11063 : 11024));
	set(row, "Label_AttackValue", g->_mgrVip->withBonus(static_cast<int>(value), armour ? EffectHp : EffectAttack));
	const auto* equipment = dynamic_cast<const ItemEquip*>(&item);
	set(row, "Label_SkillName", equipment ? equipment->getSkillName() : "");
	set(row, "Label_ScoreMultiplierValue", item.getScoreMultiplier());
}

// The number of the plane group that uses it.
bool showGroup(Widget& row, const Item& item) {
	const long long group = item.getAttr(AttrUsed);
	row.ui<TextBox>("Label_Num").visible = row.ui<Image>("Image_Triangle").visible = group != 0;
	set(row, "Label_Num", std::to_string(group));
	return group != 0;
}

void fillPart(Widget& row, int slot, const InfoItem& type) {
	const int owned = g->_mgrItem->countOf(type.id);
	auto& cell = row.ui<Layout>(format("Panel_Icon_Assembly_%d", {slot}));
	putIcon(type.icon, cell);
	cell.tint = owned ? colour::white : RGBA{150, 150, 150};
	cell.onClick([&type] {
		g->_mgrSound->playEffect(3001);
		LayerMaterialInfo::Show(type, true);
	});
	set(row, format("Label_Num_%d", {slot}).c_str(), std::to_string(owned));
}

}  // namespace

void fillEquipmentRow(Widget& row, const Item& item) {
	fillValues(row, item);
	auto& equip = row.ui<Button>("Button_Equip");
	equip.title(text(22008));
	equip.visible = !showGroup(row, item);
}

void fillSaleRow(Widget& row, const Item& item) {
	fillValues(row, item);
	set(row, "Label_PriceValue", item.getPrice());
	const bool used = showGroup(row, item), locked = item.getAttr(AttrLock) > 0;
	row.ui<TextBox>("Label_EXP").visible = row.ui<TextBox>("Label_EXPValue").visible = false;
	set(row, "Label_Equipped", locked ? text(18006) : "");
	row.ui<TickBox>("CheckBox_Backpack").visible = !used && !locked;
}

void fillResourceRow(Widget& row, const Item& item) {
	fillName(row, item);
	set(row, "Label_ExpValue", g->_mgrVip->withBonus(item.getItemType().exp, EffectExperience, "%d + %d"));
	set(row, "Label_PriceValue", item.getPrice());
}

void fillPartsGrid(List& grid) {
	constexpr int grades[] = {1, 2, 6}, slots = 4;  // a grade is the last digit of its types
	for (int i = 0; i < grid.count(); ++i) {
		Widget& row = *grid.item(i);
		row.visible = false;
		if (i >= std::ssize(grades)) continue;
		for (int slot = 1; slot <= slots; ++slot) {
			const InfoItem* type = g->_mgrItem->queryItemTypeById(100000 + 10 * slot + grades[i]);
			if (!type) continue;
			fillPart(row, slot, *type);
			row.visible = true;
		}
	}
}

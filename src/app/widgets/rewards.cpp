/*
 * Turns rewards into icons and opens a screen about the item on a click. showDrops() finds the
 * item type behind each drop, and showReward() draws it or hides the slot. The click leads to
 * tellAbout(), where equipment gets a screen that takes its level and all else the material one.
 */
#include "app/widgets/rewards.h"

#include "app/Global.h"
#include "app/widgets/IconCreator.h"
#include "content/MgrIcon.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerMaterialInfo.h"
#include "player/MgrItem.h"

namespace {

constexpr int iconSize = 84;

void tellAbout(const InfoItem& type, int level) {
	if (type.id_item_type_type != ResEquip) return LayerMaterialInfo::Show(type, false);
	if (auto* details = openScreen<LayerAssemblyMessage>()) details->showByInfoItem(type, level, false);
}

// Some drops name an item type, all others an item that the player owns by now; chips do either.
const InfoItem* typeOf(int kind, int id) {
	constexpr int chip = ResGodChip, unseen = 14, byType = 16;
	if (kind == unseen) return nullptr;
	// A chip's id is tried as a type first and then as an owned item; kind 16 ends here even when
	// no type is found.
	const InfoItem* type = kind == chip || kind == byType ? g->_mgrItem->queryItemTypeById(id) : nullptr;
	if (type || kind == byType) return type;
	const Item* item = g->_mgrItem->queryItemByID(id);
	return item ? &item->getItemType() : nullptr;
}

}  // namespace

void showReward(Widget& slot, const InfoItem* type, int level) {
	slot.removeAll();
	slot.visible = type != nullptr;
	if (!type) return;
	slot.add(IconCreator::create(g->_mgrIcon->findById(type->icon), 0, type->star, type->additional, -1, false,
	                             iconSize, false));
	slot.touchEnabled = true;
	// The click keeps the id and not the pointer, and looks the type up again when it comes.
	slot.onClick([id = type->id, level] {
		if (const InfoItem* type = g->_mgrItem->queryItemTypeById(id)) tellAbout(*type, level);
	});
}

void showDrops(Layout& panel, const std::string& slot, int first, int slots, const DataCombatSettle::Drops& drops) {
	for (int i = 0; i < slots; ++i) {
		// Slots beyond the drops get an empty entry, and kind 0 hides them: 2 drops in 4 slots
		// leave the last two hidden.
		const auto [kind, id] = i < static_cast<int>(drops.size()) ? drops[i] : DataCombatSettle::Drops::value_type{};
		const Item* item = kind == ResEquip ? g->_mgrItem->queryItemByID(id) : nullptr;
		showReward(panel.ui<Widget>(format(slot, {first + i})), kind ? typeOf(kind, id) : nullptr,
		           item ? static_cast<int>(item->getAttr(AttrLevel)) : 1);
	}
}

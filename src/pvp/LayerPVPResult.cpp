#include "pvp/LayerPVPResult.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrIcon.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerMaterialInfo.h"
#include "player/MgrItem.h"

void LayerPVPResult::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_PVESettle.json", 100);
	_root->ui<Button>("Button_Back").onClick([] { closeScreen(ID); });
}

void LayerPVPResult::initResult(const MSG_RESP_QUIT_PVP& answer) {
	const bool counts = answer.result == 0;
	if (!counts) LayerTip::OpenDialog(static_cast<int>(answer.result));
	_root->ui<Image>("Image_Youwin").visible = counts && answer.outcome == MSG_REQ_QUIT_PVP::won;
	_root->ui<Image>("Image_Youlost").visible = !counts || answer.outcome == MSG_REQ_QUIT_PVP::lost;
	_root->ui<TextBox>("Label_EnergyValue").set(std::to_string(counts ? +answer.energy : 0));
	showGift(counts ? +answer.item : 0);
}

void LayerPVPResult::showGift(int itemType) {
	const InfoItem* type = g->_mgrItem->queryItemTypeById(itemType);
	auto& gift = _root->ui<Layout>("Panel_Icon_DropOut");
	gift.visible = _root->ui<Image>("Image_BattleshipChipBox").visible = type;
	if (!type) return;
	gift.ui<Image>("Image_Icon").load(g->_mgrIcon->findById(type->icon));
	gift.ui<Layout>("Panel_Click").onClick([itemType] { onGiftEnent(itemType); });
}

void LayerPVPResult::onGiftEnent(int itemType) {
	const InfoItem* type = g->_mgrItem->queryItemTypeById(itemType);
	if (!type) return;
	switch (type->id_item_type_type) {
		case ResExp:
		case ResGodChip:
		case ResOtherMaterial:
		case ResBossChip: return LayerMaterialInfo::Show(*type, false);
		case ResEquip: break;
		default: return;
	}
	const Item* owned = g->_mgrItem->queryItemByPropId(itemType);
	auto* detail = owned ? openScreen<LayerAssemblyMessage>() : nullptr;
	if (detail) detail->show(*owned, true, false);
}

// The part of MgrItem that hears the server: the backpack, its changes, and what was asked for.
#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/scenes/SceneGuiMain.h"
#include "events/auction/LayerAuction.h"
#include "fight/battle/FightPurchases.h"
#include "hangar/LayerAssemblyAdvanced.h"
#include "hangar/LayerAssemblyBackPack.h"
#include "hangar/LayerAssemblyEquipUpgrade.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerAtlas.h"
#include "hangar/LayerBackpack.h"
#include "hangar/LayerCabin.h"
#include "hangar/LayerCompose.h"
#include "hangar/LayerEquipUpgrade.h"
#include "hangar/MgrAltas.h"
#include "hub/stages/MgrTollgate.h"
#include "login/MgrLogin.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/ItemRecords.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

constexpr std::uint32_t notEnoughDiamonds = 3015, advanced = 8032;
constexpr int backpackExtended = 9038, nowLocked = 18008, nowUnlocked = 18009, tooFewDiamonds = 27475;

// ---- the backpack

// Screens are told once all changes of a message have been made, of the equipment that was the last one modified.
void showChanged(int itemId, std::uint32_t cause) {
	if (auto* hangar = findScreen<LayerCabin>()) hangar->refresh();
	if (cause == MSG_RESP_REFRESHPROPS::advance) {
		auto* advance = findScreen<LayerAssemblyAdvanced>();
		if (advance) advance->shows(itemId) ? advance->updatePanelEquipInfo(itemId) : advance->refresh();
	} else if (cause == MSG_RESP_REFRESHPROPS::upgrade) {
		auto* upgrade = findScreen<LayerEquipUpgrade>();
		if (!upgrade) return;
		if (!upgrade->shows(itemId)) return upgrade->refresh();  // the player has chosen another one since
		upgrade->clearMaterialList();
		upgrade->updatePanelEquipInfo(itemId, false);
		upgrade->playPercentAnimation();
	}
}

// What was shown of items that have gone is shown no longer.
void showDeleted() {
	if (auto* backpack = findScreen<LayerBackpack>()) backpack->refresh();
	if (auto* details = findScreen<LayerAssemblyMessage>()) details->refresh();
	if (auto* auction = findScreen<LayerAuction>()) auction->refreshOwnGoods();
	if (auto* upgrade = findScreen<LayerEquipUpgrade>()) upgrade->takeOutLost();
}

// After a loss of the connection anything may have changed.
void showAnew() {
	if (auto* hangar = findScreen<LayerCabin>()) hangar->refresh();
	if (auto* advance = findScreen<LayerAssemblyAdvanced>()) advance->refresh();
	if (auto* upgrade = findScreen<LayerEquipUpgrade>()) upgrade->refresh();
	if (auto* exchange = findScreen<LayerCompose>()) exchange->refreshFormula();
}

void pageCame(const MSG_RESP_OPENBACK& page) {
	log("Msg_Resp_Openback _info->m_len = %d", page.count);
	for (const Props& item : arrived(page, page.items, page.count)) g->_mgrItem->named(item);
	if (!page.last) return g->_mgrLogin->keepWaiting();
	g->_mgrItem->dropUnnamed();
	g->_mgrLogin->finishLogin();
	g->_dataPlayer->getFighterPlaneForceManager().Save();
	showDeleted();
	showAnew();
	SceneGuiMain::setSwitchSceneAction(SwitchLoggedIn);
	g->_mgrTollgate->sendRequestStage();
}

void itemsChanged(const MSG_RESP_REFRESHPROPS& message) {
	int improved = 0;
	bool added = false, deleted = false;
	for (const PropsChange& change : arrived(message, message.changes, message.count)) {
		if (change.operation == PropsChange::add) added |= g->_mgrItem->createItem(change.item) != nullptr;
		if (change.operation == PropsChange::remove)
			deleted |= g->_mgrItem->deleteItem(static_cast<int>(change.item.id));
		if (change.operation != PropsChange::modify) continue;
		const Item* item = g->_mgrItem->ModifyItem(change.item);
		if (!item) break;
		if (item->getAttr(AttrResType) == ResEquip) improved = item->id();
	}
	if (deleted) showDeleted();
	if (deleted && added) showAnew();  // as the message after a return does
	FightPurchases::countBombs();
	if (improved) showChanged(improved, message.cause);
}

// ---- what was asked for

void refreshBackpack(int sold) {
	if (auto* backpack = findScreen<LayerBackpack>()) backpack->msg_Resp_UseProp(sold);
}

void lockChanged(bool locked) {
	const Item* item = g->_mgrItem->lockAgreed(locked);
	if (!item) return;
	if (auto* details = findScreen<LayerAssemblyMessage>()) details->updateLockInfo();
	LayerTip::OpenDialog(locked ? nowLocked : nowUnlocked);
	if (auto* hangar = findScreen<LayerCabin>()) hangar->refresh();
	if (auto* advance = findScreen<LayerAssemblyAdvanced>()) advance->refresh();
	if (auto* upgrade = findScreen<LayerEquipUpgrade>()) upgrade->changeLock(*item);
	if (auto* food = findScreen<LayerAssemblyEquipUpgrade>()) food->refreshAssemblyList(item->id());
	if (auto* picker = findScreen<LayerAssemblyBackPack>()) picker->changeLock(*item);
	if (auto* backpack = findScreen<LayerBackpack>()) backpack->changeEquipLockStatue(*item);
	refreshBackpack(0);
}

void itemsUsed(const MSG_RESP_USEPROP& answer) {
	const bool fights = g->_dataPlayer->getSceneKind() == InFight;  // without a shop
	if (answer.result == notEnoughDiamonds)
		return fights ? LayerTip::OpenDialog(tooFewDiamonds) : openScreen(TypeLayerBuyDiamond);
	if (answer.result != 0) return LayerTip::OpenDialog(static_cast<int>(answer.result));
	switch (answer.operation) {
		case LockProp: return lockChanged(true);
		case UnlockProp: return lockChanged(false);
		case SellProps: g->_mgrItem->saleAgreed(); return refreshBackpack(1);
		case ExtendBackpack: return LayerTip::OpenDialog(backpackExtended);
	}
}

void showUpgraded(const MSG_RESP_EQUIPMENT_UP& answer) {
	auto* advance = findScreen<LayerAssemblyAdvanced>();
	if (advance && answer.result == advanced) advance->completeClickAni();
	if (answer.result != 0) return LayerTip::OpenDialog(static_cast<int>(answer.result));
	auto* upgrade = findScreen<LayerEquipUpgrade>();
	if (upgrade && answer.kind == 1) upgrade->clearLastSelectedMaterail();
}

void equipmentUpgraded(const MSG_RESP_EQUIPMENT_UP& answer) {
	showUpgraded(answer);
	MgrMsgProcess::tellGuide(answer);
}

void collectedCame(const MSG_RESP_ATLAS& page) {
	for (const std::uint32_t type : arrived(page, page.types, page.count))
		g->_mgrAltas->addOwnAltas(static_cast<int>(type));
	auto* handbook = page.last ? findScreen<LayerAtlas>() : nullptr;
	if (handbook) handbook->RespAtlas();
}

void exchanged(const MSG_RESP_CONVERSATION& answer) {
	if (auto* exchange = findScreen<LayerCompose>()) exchange->onRespConverSation(answer);
}

void equipped(const MSG_RESP_USE_EQUIP& answer) {
	if (answer.result != 0) LayerTip::OpenDialog(static_cast<int>(answer.result));
	g->_dataPlayer->getFighterPlaneForceManager().OnRespUseEquip(&answer);
	MgrMsgProcess::tellGuide(answer);
}

}  // namespace

void MgrItem::hearServer() {
	MgrMsgProcess& messages = *g->_mgrMsgProcess;
	messages.handle(pageCame);
	messages.handle(itemsChanged);
	messages.handle(itemsUsed);
	messages.handle(equipmentUpgraded);
	messages.handle(equipped);
	messages.handle(collectedCame);
	messages.handle(exchanged);
	messages.onReturn([] { g->_dataPlayer->getFighterPlaneForceManager().connectionLost(); });
}

/*
 * Builds the request to lock, unlock or sell items or to extend the backpack, and carries the
 * server's answers about items to the item manager and the open screens. Pages of the backpack
 * come after the login and complete it with the last one. Later changes come as lists of items to
 * add, remove or modify, with a cause that decides which screen is told. Answers to requests show
 * a result or refresh a screen, and a screen that isn't open is passed over.
 */
#include "net/messages/ItemMessages.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/frame/LayerBase.h"
#include "app/frame/MgrLayer.h"
#include "app/scenes/SceneGuiMain.h"
#include "hangar/LayerAssemblyAdvanced.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerBackpack.h"
#include "hangar/LayerEquipUpgrade.h"
#include "hub/MgrTollgate.h"
#include "login/MgrLogin.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/messages.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

MsgRequestUseProp::MsgRequestUseProp(UsePropOperation operation, int itemId) {
	record().operation = operation;
	// The size starts without the ids: 1034 - 1020 = 14 bytes. The id appended next makes it 18,
	// even when it is the default 0.
	record().usMsgSize = sizeof(MSG_REQUEST_USEPROP) - sizeof(record().items);
	appendItemIndex(itemId);
}

bool MsgRequestUseProp::appendItemIndex(int itemId) {
	// The count is a single byte, so one more after 255 would wrap to 0. A refused id leaves count
	// and size as they were.
	if (record().count == MSG_REQUEST_USEPROP::MOST) return false;
	record().items[record().count++] = itemId;
	record().usMsgSize += sizeof(itemId);
	return true;
}

namespace {

constexpr std::uint32_t notEnoughDiamonds = 3015, advanced = 8032;
constexpr int backpackExtended = 9038;

template <class Screen>
Screen* screen(TypeLayer id) {
	return g->_mgrLayer->getLayer<Screen>(id);
}

// ---- the backpack

struct Msg_Resp_Openback : wirlon::TNetMsg<MSG_RESP_OPENBACK, 10101> {
	void ProcessMsg() override {
		log("Msg_Resp_Openback _info->m_len = %d", record().count);
		// The rows begin behind the head, the gap, the count and the flag: 12 + 1 + 4 + 1 = 18. An
		// item that is already known is updated in place, and created only otherwise.
		for (const Props& item : MsgReader(record()).rows<Props>(18, record().count)) {
			if (!g->_mgrItem->ModifyItem(item)) g->_mgrItem->createItem(item);
		}
		// Whatever follows needs the whole backpack, so earlier pages end here.
		if (!record().last) return;
		g->_mgrLogin->finishLogin();
		g->_dataPlayer->getFighterPlaneForceManager().Save();
		SceneGuiMain::setSwitchSceneAction(SwitchLoggedIn);
		g->_mgrTollgate->sendRequestStage();
	}
};

void showChanged(int itemId, std::uint32_t cause) {
	if (cause == MSG_RESP_REFRESHPROPS::advance) {
		if (auto* advance = screen<LayerAssemblyAdvanced>(TypeLayerAssemblyAdvanced))
			advance->updatePanelEquipInfo(itemId);
	} else if (cause == MSG_RESP_REFRESHPROPS::upgrade) {
		auto* upgrade = screen<LayerEquipUpgrade>(TypeLayerEquipUpgrade);
		if (!upgrade) return;
		upgrade->clearMaterialList();
		upgrade->updatePanelEquipInfo(itemId, false);
		upgrade->playPercentAnimation();
	}
}

bool modify(const Props& props, std::uint32_t cause) {
	const Item* item = g->_mgrItem->ModifyItem(props);
	if (!item) return false;
	showChanged(item->id(), cause);
	return true;
}

struct Msg_Resp_RefreshProps : wirlon::TNetMsg<MSG_RESP_REFRESHPROPS, 10575> {
	void ProcessMsg() override {
		// Here the rows begin at 12 + 4 + 4 = 20, behind count and cause.
		for (const PropsChange& change : MsgReader(record()).rows<PropsChange>(20, record().count)) {
			switch (change.operation) {
				case PropsChange::add: g->_mgrItem->createItem(change.item); break;
				case PropsChange::remove: g->_mgrItem->deleteItem(static_cast<int>(change.item.id)); break;
				case PropsChange::modify:
					if (!modify(change.item, record().cause)) return;
			}
		}
	}
};

// ---- what was asked for

void refreshBackpack(int sold) {
	if (auto* backpack = screen<LayerBackpack>(TypeLayerBackpack)) backpack->msg_Resp_UseProp(sold);
}

struct MsgRespUseProp : wirlon::TNetMsg<MSG_RESP_USEPROP, 10105> {
	void ProcessMsg() override {
		// Too few diamonds open the screen that sells them; other failures show their result as a
		// string id.
		if (record().result == notEnoughDiamonds) return openScreen(TypeLayerBuyDiamond);
		if (record().result != 0) return LayerTip::OpenDialog(static_cast<int>(record().result));
		switch (record().operation) {
			case LockProp:
			case UnlockProp:
				if (auto* info = screen<LayerAssemblyMessage>(TypeLayerAssemblyMessage)) info->updateLockInfo();
				return refreshBackpack(0);
			case SellProps: return refreshBackpack(1);
			case ExtendBackpack: return LayerTip::OpenDialog(backpackExtended);
		}
	}
};

struct MsgRespEquipmentUp : wirlon::TNetMsg<MSG_RESP_EQUIPMENT_UP, 10501> {
	void ProcessMsg() override {
		// show() returns early on a failure, so the guide is told out here and hears of every
		// result.
		show();
		MgrMsgProcess::tellGuide(record());
	}

private:
	void show() {
		const std::uint32_t result = record().result;
		if (auto* advance = screen<LayerAssemblyAdvanced>(TypeLayerAssemblyAdvanced)) {
			advance->requestAnswered();
			// 8032 isn't 0, so after the animation this success also shows its text through the
			// tip below.
			if (result == advanced) advance->completeClickAni();
		}
		if (result != 0) return LayerTip::OpenDialog(static_cast<int>(result));
		auto* upgrade = screen<LayerEquipUpgrade>(TypeLayerEquipUpgrade);
		if (upgrade && record().kind == 1) upgrade->clearLastSelectedMaterail();
	}
};

}  // namespace

void registerItemMessages(MgrMsgProcess& messages) {
	messages.handle<Msg_Resp_Openback>();
	messages.handle<Msg_Resp_RefreshProps>();
	messages.handle<MsgRespUseProp>();
	messages.handle<MsgRespEquipmentUp>();
}

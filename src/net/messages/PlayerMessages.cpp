// What the server tells about the player at any time: new values, equipment that was put on, a redeemed code.
#include <cstdlib>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/frame/LayerBase.h"
#include "app/frame/MgrLayer.h"
#include "content/DB_BaseItem.h"
#include "content/MgrConst.h"
#include "events/LayerLotto.h"
#include "events/MgrActivity.h"
#include "events/MgrTask.h"
#include "hangar/LayerAssemblyAdvanced.h"
#include "hangar/LayerCabin.h"
#include "hangar/LayerEquipUpgrade.h"
#include "hub/LayerGuiMain.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/PaidAction.h"
#include "net/messages/PlayerRecords.h"
#include "net/messages/messages.h"
#include "player/DataPlayer.h"

namespace {

// ---- 10020

constexpr int noActivity = 65535;

// An `activityId` of 0 means that the other activity counts instead, and the reward flags then
// become 65535, since the message's flags belong to `activityId` alone. With `activityId` 0 and
// `otherActivityId` 7, the current activity is 7.
void followActivity(const MSG_RESP_REFRESHPLAYER& player) {
	const int running = static_cast<int>(player.activityId);
	g->_mgrActivity->setCurrentActivityId(running >= 1 ? running : static_cast<int>(player.otherActivityId));
	g->_mgrActivity->setActRewardFlag(running >= 1 ? static_cast<int>(player.activityRewards) : noActivity);
	auto* hub = g->_mgrLayer->getLayer<LayerGuiMain>(TypeLayerGuiMain);
	// The hub may not be there, and its hint is renewed only for an activity from `activityId`.
	if (hub && running >= 1) hub->handleNotifyHint();
}

// Only the hub's action time is handed over from the message. The other calls get no values, so
// the player's data must be up to date before this runs.
void refreshScreens(const MSG_RESP_REFRESHPLAYER& player) {
	const MgrLayer& screens = *g->_mgrLayer;
	if (auto* hub = screens.getLayer<LayerGuiMain>(TypeLayerGuiMain)) {
		hub->setBloodmodtime(static_cast<int>(player.actionTime));
		hub->updatePlayerInfo();
	}
	if (auto* hangar = screens.getLayer<LayerCabin>(TypeLayerCabin)) hangar->updatePlayerInfo();
	if (auto* upgrade = screens.getLayer<LayerEquipUpgrade>(TypeLayerEquipUpgrade)) upgrade->updateCostMoney();
	if (auto* advance = screens.getLayer<LayerAssemblyAdvanced>(TypeLayerAssemblyAdvanced)) advance->updateCostMoney();
	if (auto* lottery = screens.getLayer<LayerLotto>(TypeLayerLotto)) lottery->resetTime();
}

// The player's data and the activity come first, so that whoever hears the notice or is refreshed
// after it finds the new values.
void refreshPlayer(const MsgHead& message) {
	const auto& player = static_cast<const MSG_RESP_REFRESHPLAYER&>(message);
	g->_dataPlayer->UpdataPlayerInfoByServer(player);
	followActivity(player);
	// The payload is a local that points into the message, so a receiver may not keep either
	// pointer after the call.
	NOTIFICATION_COMMON_STRUCT payload("N_PlayerDataRefresh", const_cast<MsgHead*>(&message));
	notice::post(payload.name, &payload);
	refreshScreens(player);
}

// ---- 10751

void takeEffects(const MsgHead& message) { g->_dataPlayer->techEffect = MsgReader(message).at<Tech_Effect>(12); }

// ---- 10602

void announceTasks(const MsgHead& message) {
	g->_mgrTask->processTaskNotifyInMainUI(static_cast<const MSG_RESP_NOTIFYMAINTASK&>(message));
}

// ---- 10572

void useEquip(const MsgHead& message) {
	g->_dataPlayer->getFighterPlaneForceManager().OnRespUseEquip(&message);
	MgrMsgProcess::tellGuide(message);
}

// ---- 10022: the screens that need their purchases for more than a tip add it here

constexpr std::uint32_t notEnoughDiamonds = 3015, noneLeft = 1021;
constexpr int noneLeftToday = 1039, morePlaces = 9038, bought = 18016;

// Diamonds that don't suffice lead to the offer to buy some. Any other result but 0 is shown as a
// text, where 1021 is replaced by 1039. A success gives a tip for two kinds only: kind 1 shows
// 18016, kind 5 shows nothing here.
void paid(const MsgHead& message) {
	const auto& answer = static_cast<const MSG_RESP_OPENQUEU&>(message);
	if (answer.result == notEnoughDiamonds) return LayerTip::OpenConfirmBuyDialog();
	if (answer.result != 0)
		return LayerTip::OpenDialog(answer.result == noneLeft ? noneLeftToday : static_cast<int>(answer.result));
	if (answer.kind == PaidAction::moreFriends) LayerTip::OpenDialog(morePlaces);
	if (answer.kind == PaidAction::actionPoints) LayerTip::OpenDialog(bought);
}

// ---- 10040

constexpr int codeInvalid = 1038, codeRedeemed = 1037;

// "6,301001,1": a resource type, an item type where the resource is one, and how many.
rewardObj rewardOf(const std::string& text) {
	// A text with fewer than three parts is filled up with empty ones, which count as 0, so the
	// indexes below stay in range.
	std::vector<std::string> parts = DB_BaseItem::split(text, ",");
	parts.resize(3);
	const int type = std::atoi(parts[0].c_str());
	const bool isItem = (type >= 6 && type <= 13) || type == 15 || type == 16;
	const bool isResource = (type >= 1 && type <= 5) || (type >= 30 && type <= 32);
	// An item goes by its own id, a resource by its type, and an unknown type by 0: "6,301001,1"
	// gives 301001 and 1, "3,0,500" gives 3 and 500.
	return {isItem ? std::atoi(parts[1].c_str()) : isResource ? type : 0, std::atoi(parts[2].c_str())};
}

void redeemed(const MsgHead& message) {
	const int result = MsgReader(message).at<std::int32_t>(12);
	// Here -1 shows 1038 and 0 shows 1037. Any other result is the id of a constant that lists the
	// rewards, separated by "|"; an id without a constant shows nothing.
	if (result == -1 || result == 0) return LayerTip::OpenDialog(result ? codeInvalid : codeRedeemed);
	const InfoConst* list = g->_mgrConst->findById(result);
	if (!list) return;
	std::vector<rewardObj> rewards;
	for (const std::string& reward : DB_BaseItem::split(list->v_text, "|")) rewards.push_back(rewardOf(reward));
	if (!rewards.empty()) LayerTip::OpenRewardConfirmBox(rewards, "", false);
}

}  // namespace

// Handlers cast the message without a check, so each id must stay with the handler whose record
// has it.
void registerPlayerMessages(MgrMsgProcess& messages) {
	messages.handle(10020, refreshPlayer);
	messages.handle(10022, paid);
	messages.handle(10040, redeemed);
	messages.handle(10572, useEquip);
	messages.handle(10602, announceTasks);
	messages.handle(10751, takeEffects);
}

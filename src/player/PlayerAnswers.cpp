// The part of DataPlayer that hears the server: the player's new values, which it may send at any time.
#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrString.h"
#include "events/LayerSetting.h"
#include "events/activity/MgrActivity.h"
#include "events/lottery/LayerLotto.h"
#include "events/shop/MgrShop.h"
#include "hangar/LayerAssemblyAdvanced.h"
#include "hangar/LayerCabin.h"
#include "hangar/LayerEquipUpgrade.h"
#include "heroes/LayerPlayerInfo.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/MgrBuilds.h"
#include "net/MessageNotice.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/SettingRecords.h"
#include "player/DataPlayer.h"
#include "pvp/LayerPVPPlanetBase.h"

namespace {

constexpr int noActivity = 65535;

void followActivity(const MSG_RESP_REFRESHPLAYER& player) {
	const int running = static_cast<int>(player.activityId);
	g->_mgrActivity->setCurrentActivityId(running >= 1 ? running : static_cast<int>(player.otherActivityId));
	g->_mgrActivity->setActRewardFlag(running >= 1 ? static_cast<int>(player.activityRewards) : noActivity);
	if (auto* hub = findScreen<LayerGuiMain>()) hub->handleNotifyHint();
}

void refreshScreens(const MSG_RESP_REFRESHPLAYER& player) {
	if (auto* hub = findScreen<LayerGuiMain>()) {
		hub->setBloodmodtime(static_cast<int>(player.actionTime));
		hub->updatePlayerInfo();
	}
	if (auto* profile = findScreen<LayerPlayerInfo>()) profile->changePlayerIcon();
	if (auto* hangar = findScreen<LayerCabin>()) hangar->updatePlayerInfo();
	if (auto* upgrade = findScreen<LayerEquipUpgrade>()) upgrade->updateCostMoney();
	if (auto* advance = findScreen<LayerAssemblyAdvanced>()) advance->updateCostMoney();
	if (auto* lottery = findScreen<LayerLotto>()) lottery->resetTime();
}

bool hasLongerCard(const MSG_RESP_REFRESHPLAYER& player) {
	constexpr std::int64_t hour = 3600;  // a clock may have been put right
	const std::vector<CardEffect>& known = g->_dataPlayer->cardEffects;
	return std::ranges::any_of(
	    arrived(player, player.cardEffects, player.cardEffectCount), [&](const CardEffect& card) {
		    const auto before = std::ranges::find(known, std::uint32_t{card.cardId}, &CardEffect::cardId);
		    return card.secondsLeft > hour + (before == known.end() ? 0 : before->secondsLeft);
	    });
}

// The phone's store sells diamonds and cards, and the server only tells what the player has now.
void thankForPurchase(const std::string& goods) {
	constexpr int bought = 18016;
	LayerTip::OpenDialog(text(bought) + ": " + goods);
}

void refreshed(const MSG_RESP_REFRESHPLAYER& player) {
	constexpr int diamonds = 2024;
	const int diamondsBefore = g->_dataPlayer->getDiamondData();
	const bool paid = player.rechargeTotal > g->_dataPlayer->rechargeTotal, longer = hasLongerCard(player);
	g->_dataPlayer->UpdataPlayerInfoByServer(player);
	const int more = g->_dataPlayer->getDiamondData() - diamondsBefore;
	const DiamondCard* card = MgrShop::findCard(paid || longer ? g->_mgrShop->storeAnswered() : 0);
	if (paid && more > 0) thankForPurchase(format(text(diamonds), {more}));
	if (longer && card) thankForPurchase(text(card->name));
	followActivity(player);
	NOTIFICATION_COMMON_STRUCT payload("N_PlayerDataRefresh", player);
	notice::post(payload.name, &payload);
	refreshScreens(player);
}

void renamed(const MSG_RESP_CHANGEUSNAME& answer) {
	if (answer.result != 0) {
		const int refusal = static_cast<int>(answer.result);
		const std::string& why = text(refusal);
		return why.empty() ? LayerTip::OpenDialog(refusal) : LayerTip::OpenDialog(format("%s(%d)", {why, refusal}));
	}
	g->_dataPlayer->getDataResource().setName(fieldText(answer.name));
	if (auto* hub = findScreen<LayerGuiMain>()) hub->updatePlayerInfo();
	if (auto* settings = findScreen<LayerSetting>()) settings->initContent();
}

void effectsCame(const MSG_RESP_TECHEFFECT& message) {
	g->_dataPlayer->techEffect = message.effects;
	g->_dataPlayer->getFighterPlaneForceManager().Save();  // the planes' values change with them
}

void newsWait(const MSG_SYS_NOTIFY& news) {
	DataPlayer& player = *g->_dataPlayer;
	player.setSystemNotifyNumber(news.friends, news.mail, news.tasks, news.vitality, news.chat);
	player.setNotifyHint(news.tasks, news.hints[2], news.hints[1], news.hints[0], news.vitality, news.lastHint);
	player.notifyNumbers[NotifyRaids] = news.raids;
	if (news.raids > 0) g->_mgrBuilds->CheckNewGuideStep(HintNotices);
	if (auto* hub = findScreen<LayerGuiMain>()) hub->updateTopBannerState();
	if (auto* planets = findScreen<LayerPVPPlanetBase>()) planets->onRefreshPVPEmail();
}

}  // namespace

void DataPlayer::hearServer() {
	g->_mgrMsgProcess->handle(newsWait);
	g->_mgrMsgProcess->handle(refreshed);
	g->_mgrMsgProcess->handle(effectsCame);
	g->_mgrMsgProcess->handle(renamed);
}

#include "app/scenes/screens.h"

#include "app/dialogs/LayerBuyDiamond.h"
#include "app/dialogs/LayerDebugDialogue.h"
#include "app/dialogs/LayerExtendMessageBox.h"
#include "app/dialogs/LayerGameEnd.h"
#include "app/dialogs/LayerMessageBox.h"
#include "app/dialogs/LayerMessageBoxSingle.h"
#include "app/dialogs/LayerNotifyUI.h"
#include "app/dialogs/LayerPOPNotes.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerConnect.h"
#include "events/LayerRewardConfirmBox.h"
#include "events/LayerSetting.h"
#include "events/LayerSignReward.h"
#include "events/activity/LayerActivity.h"
#include "events/auction/LayerAuction.h"
#include "events/board/LayerFlyChess.h"
#include "events/lottery/LayerLotto.h"
#include "events/shop/LayerRecharge.h"
#include "events/shop/LayerShop.h"
#include "events/shop/LayerVip.h"
#include "events/tasks/LayerActiveReward.h"
#include "events/tasks/LayerTask.h"
#include "fightui/LayerBuyBombs.h"
#include "fightui/LayerCrash.h"
#include "fightui/LayerFightResLoader.h"
#include "fightui/LayerGodSkillEffect.h"
#include "fightui/LayerStop.h"
#include "hangar/LayerAssemblyAdvanced.h"
#include "hangar/LayerAssemblyBackPack.h"
#include "hangar/LayerAssemblyEquipUpgrade.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerAtlas.h"
#include "hangar/LayerAtlasDetail.h"
#include "hangar/LayerBackpack.h"
#include "hangar/LayerCabin.h"
#include "hangar/LayerCabinPVPRemind.h"
#include "hangar/LayerCompose.h"
#include "hangar/LayerEquipUpgrade.h"
#include "hangar/LayerMaterialDisplay.h"
#include "hangar/LayerMaterialInfo.h"
#include "heroes/LayerCardShow.h"
#include "heroes/LayerHero.h"
#include "heroes/LayerPlayerChoose.h"
#include "heroes/LayerPlayerInfo.h"
#include "heroes/LayerTalent.h"
#include "hub/city/LayerUpgradeEffect.h"
#include "hub/endless/LayerUnlimit.h"
#include "hub/endless/LayerUnlimitRankUp.h"
#include "hub/endless/LayerUnlimitResult.h"
#include "hub/endless/LayerUnlimitWeekRank.h"
#include "hub/guide/LayerHelpPlot.h"
#include "hub/guide/LayerNewGuide.h"
#include "hub/stages/LayerTollgateBossORGod.h"
#include "hub/stages/StageFriends.h"
#include "login/LayerBindAccount.h"
#include "login/LayerNotice.h"
#include "pvp/LayerEnemyPlanetBase.h"
#include "pvp/LayerPVPBattleTokenDesc.h"
#include "pvp/LayerPVPBossAdvComps.h"
#include "pvp/LayerPVPBossDetail.h"
#include "pvp/LayerPVPBossInfo.h"
#include "pvp/LayerPVPBossList.h"
#include "pvp/LayerPVPBossSkillDetail.h"
#include "pvp/LayerPVPEmail.h"
#include "pvp/LayerPVPPlanetBase.h"
#include "pvp/LayerPVPResult.h"
#include "pvp/LayerPirate.h"
#include "social/LayerChat.h"
#include "social/LayerFriends.h"
#include "social/LayerHelpFriend.h"
#include "social/LayerMail.h"
#include "social/LayerRank.h"
#include "social/LayerVoice.h"
#include "social/union/LayerUnionMain.h"

namespace {

template <class T>
ScreenTable::value_type screen() {
	return {T::ID, []() -> LayerBase* { return T::create(); }};
}

}  // namespace

// A line for each, so that new ones meet no others.
// clang-format off
const ScreenTable hubScreens = {
    screen<LayerPOPNotes>(),
    screen<LayerPVPEmail>(),
    screen<LayerPVPPlanetBase>(),
    screen<LayerNotifyUI>(),
    screen<LayerNotice>(),
    screen<LayerExtendMessageBox>(),
    screen<LayerMessageBox>(),
    screen<LayerMessageBoxSingle>(),
    screen<LayerConnect>(),
    screen<LayerBindAccount>(),
    screen<LayerRewardConfirmBox>(),
    screen<LayerTask>(),
    screen<LayerActiveReward>(),
    screen<LayerActivity>(),
    screen<LayerSignReward>(),
    screen<LayerBuyDiamond>(),
    screen<LayerShop>(),
    screen<LayerSetting>(),
    screen<LayerVip>(),
    screen<LayerRecharge>(),
    screen<LayerLotto>(),
    screen<LayerFlyChess>(),
    screen<LayerAuction>(),
    screen<LayerPlayerChoose>(),
    screen<LayerCardShow>(),
    screen<LayerPlayerInfo>(),
    screen<LayerChat>(),
    screen<LayerVoice>(),
    screen<LayerTalent>(),
    screen<LayerUnionMain>(),
    screen<LayerCompose>(),
    screen<LayerMaterialInfo>(),
    screen<LayerAssemblyMessage>(),
    screen<LayerBackpack>(),
    screen<LayerFightResLoader>(),
    screen<LayerTollgateBossORGod>(),
    screen<LayerPassTollgate>(),
    screen<LayerPveFriends>(),
    screen<LayerTip>(),
    screen<LayerHelpPlot>(),
    screen<LayerHero>(),
    screen<LayerNewGuide>(),
    screen<LayerUpgradeEffect>(),
    screen<LayerAtlas>(),
    screen<LayerAtlasDetail>(),
    screen<LayerEquipUpgrade>(),
    screen<LayerAssemblyAdvanced>(),
    screen<LayerAssemblyBackPack>(),
    screen<LayerAssemblyEquipUpgrade>(),
    screen<LayerMaterialDisplay>(),
    screen<LayerUnlimit>(),
    screen<LayerUnlimitResult>(),
    screen<LayerUnlimitWeekRank>(),
    screen<LayerUnlimitRankUp>(),
    screen<LayerFriends>(),
    screen<LayerMail>(),
    screen<LayerHelpFriend>(),
    screen<LayerCabin>(),
    screen<LayerCabinPVPRemind>(),
    screen<LayerEnemyPlanetBase>(),
    screen<LayerPVPBattleTokenDesc>(),
    screen<LayerPVPResult>(),
    screen<LayerPirate>(),
    screen<LayerPVPBossInfo>(),
    screen<LayerPVPBossList>(),
    screen<LayerPVPBossDetail>(),
    screen<LayerPVPBossSkillDetail>(),
    screen<LayerPVPBossAdvComps>(),
    screen<LayerGameEnd>(),
    screen<LayerRank>(),
#ifndef NDEBUG
    screen<LayerDebugDialogue>(),
#endif
};

const ScreenTable fightScreens = {
    screen<LayerNotifyUI>(),
    screen<LayerExtendMessageBox>(),
    screen<LayerStop>(),
    screen<LayerCrash>(),
    screen<LayerBuyBombs>(),
    screen<LayerGodSkillEffect>(),
    screen<LayerConnect>(),
    screen<LayerTip>(),
    screen<LayerGameEnd>(),
};
// clang-format on

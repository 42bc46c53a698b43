#include "app/dialogs/LayerTip.h"

#include <utility>

#include "app/Global.h"
#include "app/dialogs/LayerExtendMessageBox.h"
#include "app/dialogs/LayerMessageBox.h"
#include "app/dialogs/LayerNotifyUI.h"
#include "app/frame/MgrLayer.h"
#include "app/overlays/LayerBusy.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "events/LayerRewardConfirmBox.h"
#include "events/LayerSignReward.h"
#include "events/shop/MgrShop.h"
#include "events/shop/MgrVip.h"
#include "events/shop/offerShop.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/MgrBuilds.h"
#include "hub/guide/NewGuideManager.h"
#include "hub/stages/DataTollgate.h"
#include "hub/stages/LayerTollgate.h"
#include "hub/stages/MgrTollgate.h"
#include "login/MgrLogin.h"
#include "net/messages/MsgRequestUseProp.h"
#include "net/messages/PaidAction.h"
#include "player/DataPlayer.h"

namespace {

void notify(int icon, const std::string& name, const std::string& value, int kind) {
	if (findScreen(TypeLayerNotifyUI)) return;  // one at a time, the others are dropped
	if (auto* toast = openScreen<LayerNotifyUI>()) toast->onShow(icon, name, value, kind);
}

}  // namespace

// ---- the tip itself

void LayerTip::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Tip.json");
}

void LayerTip::onShowPlay(const std::string& text, std::function<void()> done) {
	_root->ui<TextBox>("Panel_Tip>Label_Tip").set(text);
	if (_showing) return _showing->play();
	_showing = _root->play("Show", [this, done = std::move(done)] {
		closeScreen(id());  // first: `done` may open the next tip
		if (done) done();
	});
}

// ---- dialogs

void LayerTip::OpenDialog(const std::string& text, std::function<void()> done) {
	if (auto* tip = openScreen<LayerTip>()) tip->onShowPlay(text, std::move(done));
}

void LayerTip::OpenDialog(int stringId, std::function<void()> done) {
	constexpr int unknownError = 1001;  // for a server's result that has no text here
	const std::string& words = text(stringId);
	OpenDialog(words.empty() ? text(unknownError) : words, std::move(done));
}

void LayerTip::OpenConfirmDialog(const std::string& text, std::function<void()> confirm, std::function<void()> cancel,
                                 bool single) {
	if (auto* box = openScreen<LayerMessageBox>()) box->Init(text, std::move(confirm), std::move(cancel), single);
}

void LayerTip::OpenConfirmConsumeDialog(int diamonds, const std::string& text, std::function<void()> confirm,
                                        std::function<void()> cancel) {
	if (auto* box = openScreen<LayerExtendMessageBox>())
		box->Init(diamonds, text, std::move(confirm), std::move(cancel));
}

void LayerTip::OpenRewardConfirmBox(const std::vector<rewardObj>& rewards, const std::string& title, bool freshTask) {
	if (auto* box = openScreen<LayerRewardConfirmBox>()) box->onShow(rewards, title, freshTask);
}

void LayerTip::NotifyTaskFinished(int icon, const std::string& name, const std::string& value) {
	notify(icon, name, value, 0);
}

void LayerTip::NotifyShowSkillInfo(int icon, const std::string& name, const std::string& value, int kind) {
	notify(icon, name, value, kind);
}

void LayerTip::ShowRewardDialog() {
	const GuideState guide = NewGuideManager::getNewGuideState();
	if (guide != GuideAsleep && guide != GuideOver) return;
	if (NewGuideManager::checkLoginDoing(LoginPopUpsShown)) return;
	const auto* hub = findScreen<LayerGuiMain>();
	if (!hub || !hub->isInFront()) return;  // the hub asks again once it is
	NewGuideManager::setLoginDoing(LoginPopUpsShown);

	DataPlayer& player = *g->_dataPlayer;
	if (player.signInDay >= 1) {
		auto* signIn = openScreen<LayerSignReward>();
		if (signIn) signIn->onShow(player.signInDay);
		player.signInDay = -1;
	} else if (!player.gameNotice.url.empty()) {
		g->_mgrLogin->popNoticeUrl(player.gameNotice.url);
	}
	g->_mgrBuilds->CheckNewGuideStep();
}

// ---- purchases for diamonds

namespace {

void buyActionPoints() {
	const int most = g->_mgrVip->CalcEffect(g->_mgrConst->integer(1182, 100), EffectMaxAction);
	if (g->_dataPlayer->getAction() >= most) return LayerTip::OpenDialog(18019);
	if (g->_dataPlayer->getBuyActionNum() < 1) return LayerTip::OpenDialog(18020);
	g->_mgrShop->buy(PaidAction::actionPoints);
}

bool backpackIsFull() {
	const InfoConst *most = g->_mgrConst->findById(1010), *atStart = g->_mgrConst->findById(1011);
	return most && atStart &&
	       g->_dataPlayer->backPackMax - atStart->v_integer >= g->_mgrVip->CalcEffect(most->v_integer, EffectBackPack);
}

}  // namespace

void LayerTip::OpenConfirmBuyDialog() { offerShop(text(1047), ShopDiamonds); }

void LayerTip::OpenConfirmBuyActionDialog() {
	OpenConfirmConsumeDialog(g->_mgrConst->integer(1192, 50), format(text(18018), {g->_dataPlayer->getBuyActionNum()}),
	                         buyActionPoints);
}

void LayerTip::OpenConfirmExtendPack() {
	if (backpackIsFull()) return OpenDialog(3007);
	OpenConfirmConsumeDialog(g->_mgrConst->integer(1012, 50), format(text(22000), {g->_mgrConst->integer(1013, 10)}),
	                         [] { LayerBusy::ask(MsgRequestUseProp(ExtendBackpack), MSG_RESP_USEPROP::ID); });
}

void LayerTip::OpenConfirmExtendFriend() {
	OpenConfirmConsumeDialog(g->_mgrConst->integer(1006, 50), text(13011),
	                         [] { g->_mgrShop->buy(PaidAction::moreFriends); });
}

// ---- jumps out of any menu

void LayerTip::DoFightBySectionId(int sectionId) { DoFightEvent(g->_mgrTollgate->FindTollgateBySid(sectionId)); }

void LayerTip::DoFightEvent(DataTollgate* stage) {
	if (!stage) return;
	g->_mgrLayer->closeAllLayerForAssemblyMessage();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->QuickEnter();

	auto* map = findScreen<LayerTollgate>();
	if (!map) return;
	const InfoTollgateSection& section = stage->section;
	section.type == 500 ? map->EnterHeroMode() : map->EnterNormalMode();
	map->scrollByChapterID(section.id_tollgate);
	map->doTollgateDelay(section.id_tollgate);
}

void LayerTip::DoFightEndless() {
	g->_mgrLayer->closeAllLayerForAssemblyMessage();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->doShowGuiMain2Unlimit();
}

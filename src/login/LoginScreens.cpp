// The part of MgrLogin that tells the player what stands between him and the game.
#include "app/Global.h"
#include "app/dialogs/LayerMessageBoxSingle.h"
#include "app/dialogs/LayerTip.h"
#include "app/scenes/SceneGuiMain.h"
#include "app/utils/webAddress.h"
#include "content/MgrString.h"
#include "login/LayerCheckGame.h"
#include "login/LayerNetmsg.h"
#include "login/LayerNotice.h"
#include "login/MgrLogin.h"
#include "net/MgrNetMsg.h"
#include "pvp/MgrPVPBossView.h"

namespace {

// Constants with Tag name the two children looked up in the scene below; the others are ids of
// texts for the player.
constexpr int netErrorTag = 5000, checkGameTag = 6789, accountUnavailable = 1030, resultNotCounted = 1095;

template <class T>
T* inRunningScene(int tag) {
	// No running scene, or a child of another type under this tag, gives null, so callers need a
	// single test.
	const SceneRoot* scene = Stage::get()->running();
	return scene ? dynamic_cast<T*>(scene->child(tag)) : nullptr;
}

void showNotice(EnumNoticeType kind, const std::string& text) {
	SceneRoot* scene = Stage::get()->running();
	// Without a running scene no notice is made and the text is dropped, without any word to the
	// caller.
	LayerNotice* notice = scene ? LayerNotice::create() : nullptr;
	if (!notice) return;
	scene->add(notice, 2);
	notice->show(kind, text);
}

// The configuration names the page, so the login key goes to encrypted ones only.
std::string pageFor(const AccountInfo& account, const std::string& pattern) {
	// For any other pattern the key is empty, yet it keeps its place before GAME_ID in the list.
	const std::string key = pattern.starts_with("https://") ? account.getSignedKey() : "";
	return webAddress(pattern, {key, GAME_ID});
}

}  // namespace

void MgrLogin::popLayerForceUpdateNotice(const std::string& text) { showNotice(NoticeForceUpdate, text); }
void MgrLogin::popLayerCanUpdateNotice(const std::string& text) { showNotice(NoticeCanUpdate, text); }
void MgrLogin::popLayerMaintainNotice(const std::string& urlPattern) {
	showNotice(NoticeMaintain, pageFor(account, urlPattern));
}

void MgrLogin::popNoticeUrl(const std::string& pattern) {
	if (auto* notice = openScreen<LayerNotice>()) notice->show(NoticePage, pageFor(account, pattern));
}

void MgrLogin::startNetErrorUI(ReTryType kind, int stringId) {
	// The old box is found by its tag, so it has to be told to close before a new box with the
	// same tag joins the scene.
	removeNetErrorUI();
	SceneRoot* scene = Stage::get()->running();
	LayerNetmsg* box = scene ? LayerNetmsg::create() : nullptr;
	if (!box) return;
	scene->add(box, 1000, netErrorTag);
	box->retryType = kind;
	box->doShowText(stringId);
}

void MgrLogin::removeNetErrorUI() {
	if (LayerNetmsg* box = getLayerNetmsgUI()) box->closeNextTime();
}

void MgrLogin::startAccUnavailableError() { LayerMessageBoxSingle::endGameWith(text(accountUnavailable)); }

LayerNetmsg* MgrLogin::getLayerNetmsgUI() const { return inRunningScene<LayerNetmsg>(netErrorTag); }
LayerCheckGame* MgrLogin::getLayerCheckGameUI() const { return inRunningScene<LayerCheckGame>(checkGameTag); }

// Nothing is logged in here: the hub is given SwitchLogin, the same action with which
// followUpdate() ends.
void MgrLogin::goToLoadResScene() { SceneGuiMain::setSwitchSceneAction(SwitchLogin); }

void MgrLogin::dropMessages() {
	g->_mgrNetMsg->clearSendMsg();
	// Or-ing keeps an earlier loss: a second call that finds nothing to drop must not erase it
	// before tellResultLost() has run.
	_resultLost |= g->_mgrNetMsg->clearPrepareSendMsg();
}

void MgrLogin::tellResultLost() {
	_resultLost = false;
	LayerTip::OpenDialog(resultNotCounted);
}

// Ends what belongs to the old connection first: no return is wanted, and queued messages go. The
// boss views are popped until none is open, and then the scene of the version check takes over.
void MgrLogin::restart() {
	g->_reconnectWanted = false;
	g->_mgrNetMsg->setActiveSeqFlag(false, true);
	dropMessages();
	while (MgrPVPBossView::getInstance()->hasWindowOpened()) MgrPVPBossView::getInstance()->popView();
	Stage::get()->replace(g->getScene(SceneKindCheckGame));
}

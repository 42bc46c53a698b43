#include "app/MgrJNI.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/frame/MgrActiveView.h"
#include "events/LayerSetting.h"
#include "events/shop/MgrShop.h"
#include "login/LayerBindAccount.h"
#include "login/MgrHttpProxy.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

constexpr int sceneKind = 393219;

void endGame(Table&) { Stage::get()->end(); }
void goBack(Table&) { g->_mgrActiveView->closeCurrentView(); }
void tellSceneKind(Table&) {
	SendMessageToJava(sceneKind, {{"target", std::to_string(g->_dataPlayer->getSceneKind())}});
}

void takeAccount(Table& data) { g->_mgrHttpProxy->onFetchQorResponse(data); }
void takeVersion(Table& data) {
	log("==========>>RESP_VERSION_DATA %s", data["data"].c_str());
	g->_mgrHttpProxy->onCheckVersionResponse(data["data"]);
}
void takeBinding(Table& data) { g->_mgrHttpProxy->onThirdBindResponse(data); }
void takeOutsideAccount(Table& data) { g->_mgrHttpProxy->onThirdLoginResponse(data); }
void takePlatformAnswer(Table& data) {
	log("on Resp Bind Count ============================ %s", data["ReturnCode"].c_str());
	if (auto* screen = findScreen<LayerBindAccount>()) screen->onRespBindAccount(data);
}
void takeGoogleAccounts(Table& data) {
	if (auto* screen = findScreen<LayerBindAccount>()) screen->onReciveFromJavaAccount(data);
}
void takeBindState(Table& data) {
	if (auto* screen = findScreen<LayerSetting>()) screen->initBindAccount(std::atoi(data["isBind"].c_str()));
}
void takePacks(Table& data) { g->_mgrShop->setHttpData(data["data"]); }
void readCachedVersion(Table&) { g->_mgrLogin->readAppVersionByCache(); }

void keepDownloadPath(Table& data) { g->_mgrLogin->account.saveData("downloadPath", data["downloadPath"]); }
void keepChannel(Table& data) {
	AccountInfo& account = g->_mgrLogin->account;
	account.saveData("Channel", "1");
	account.saveData("ChannelID", data["fbid"]);
	log("The channel is %s", account.getStringData("Channel").c_str());
}

void justLog(Table& data) {
	for (const auto& [key, value] : data) log("%s: %s", key.c_str(), value.c_str());
}
void ignore(Table&) {}

const struct {
	int id;
	void (*act)(Table&);
} messages[] = {
    {345921, endGame},
    {393218, goBack},
    {sceneKind, tellSceneKind},
    {393217, ignore},
    {393221, ignore},
    {393225, ignore},
    {393224, takeGoogleAccounts},
    {393232, ignore},
    {393222, takePlatformAnswer},
    {341842, takePacks},
    {341846, takeAccount},
    {341844, takeVersion},
    {393233, takeGoogleAccounts},
    {393234, ignore},
    {393220, takeBindState},
    {341848, readCachedVersion},
    {341849, takeBinding},
    {341856, takeOutsideAccount},
    {53687639, justLog},
    {53687649, justLog},
    {53687648, keepChannel},
    {53687640, justLog},
    {53687641, keepDownloadPath},
    {458753, ignore},
    {393472, ignore},
    {393473, ignore},
};

}  // namespace

MgrJNI::MgrJNI() {
	for (const auto& message : messages) addInterestID(message.id);
	sharedRecevieMsgFromJavaMgr()->addHandler(this);
}

MgrJNI::~MgrJNI() {
	sharedRecevieMsgFromJavaMgr()->removeHandler(this);
	purgeRecevieMsgFromJavaMgr();
}

void MgrJNI::OnReceiveMessageFromJava(int id, Table& data) {
	const auto* message = std::find_if(std::begin(messages), std::end(messages), [id](auto& m) { return m.id == id; });
	if (message != std::end(messages)) message->act(data);
}

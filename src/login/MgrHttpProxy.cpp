/*
 * Turns answers from the Java side into the next step of the login. The configuration comes first:
 * it yields a login server and the update rules, which are saved for a later check and handed to
 * MgrLogin::followUpdate(). A guest account is stored and goes straight on to the login server, so
 * the address must be set by then. Answers about other platforms either mark the playing account
 * as bound or replace it and restart the game. Refused guest requests are counted, which decides
 * how soon the next one goes out.
 */
#include "login/MgrHttpProxy.h"

#include <rapidjson/error/en.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <cstdlib>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/frame/LayerBase.h"
#include "app/scenes/LayerLoadRes.h"
#include "app/utils/getRand.h"
#include "engine/core/Json.h"
#include "login/ClientUpdate.h"
#include "login/LayerCheckGame.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

constexpr int firstRegistration = 393248;
constexpr int accountObtained = 1004;
constexpr int notBound = 18037, bound = 18051, notLoggedIn = 1000;
constexpr std::size_t trailerSize = 32;  // of what follows the JSON in an answer to a login

// The service writes its numbers as texts, or should.
std::string textOf(const json::Json& of, const char* key) {
	// Takes both forms: the text "7" is returned as it is, and the number 7 is written out as "7".
	const json::Json& value = json::member(of, key);
	if (!value.IsNumber()) return std::string(json::text(value));
	rapidjson::StringBuffer number;
	rapidjson::Writer<rapidjson::StringBuffer> writer(number);
	value.Accept(writer);
	return number.GetString();
}
// atoi() gives 0 for a text that doesn't begin with a number, so such an isUpdate or isMaintain
// counts as nothing to do.
int numberOf(const json::Json& of, const char* key) { return std::atoi(textOf(of, key).c_str()); }

ClientUpdate updateOf(const json::Json& of) {
	ClientUpdate update;
	update.version = textOf(of, "version");
	update.forceVersion = textOf(of, "ForceVersion");
	update.content = textOf(of, "content");
	update.message = textOf(of, "Message");
	update.url = textOf(of, "url");
	update.isUpdate = numberOf(of, "isUpdate");
	update.isMaintain = numberOf(of, "isMaintain");
	// This and the server come from what is already set, not from the answer's object, so the
	// caller must have dealt with the notice and the servers before.
	update.noticeUrl = g->_dataPlayer->gameNotice.url;
	update.serverAddr = g->_mgrLogin->loginServerIp();
	update.serverPort = g->_mgrLogin->loginServerPort();
	return update;
}

}  // namespace

void MgrHttpProxy::onCheckVersionResponse(const std::string& text) {
	// An empty or unreadable answer returns before delSchedule(), so the check screen's schedule
	// runs on as if nothing had come.
	if (text.empty()) return;
	rapidjson::Document answer;
	// The iterative parser keeps its state on the heap, so deep nesting can't exhaust the call
	// stack.
	answer.Parse<rapidjson::kParseIterativeFlag>(text.c_str());
	if (answer.HasParseError()) {
		log("GetParseError %s", rapidjson::GetParseError_En(answer.GetParseError()));
		return;
	}
	if (LayerCheckGame* screen = g->_mgrLogin->getLayerCheckGameUI()) screen->delSchedule();

	if (const json::Json& news = json::member(answer, "Notice"); news.IsObject()) {
		g->_dataPlayer->gameNotice.url = textOf(news, "Url");
		log("activei url============%s", g->_dataPlayer->gameNotice.url.c_str());
	}
	if (const json::Json& servers = json::member(answer, "LoginServer"); servers.IsArray()) {
		log("serverList_json here");
		int index = 0;
		for (const json::Json& server : json::items(servers)) {
			log("serverList_json index ==========%d", index++);
			_loginServers.push_back({textOf(server, "IP"), numberOf(server, "PORT")});
		}
		DynamicLoginServer();
	}

	const json::Json& update = json::member(answer, "Update");
	// Without this object the saved configuration decides instead.
	if (!update.IsObject()) {
		log("check version error!");
		return g->_mgrLogin->readAppVersionByCache();
	}
	MgrLogin& login = *g->_mgrLogin;
	if (login.loginServerIp().empty()) {  // it names none: the last one known may still stand
		const ClientUpdate last = ClientUpdate::read(login.account);
		login.setLoginServer(last.serverAddr, last.serverPort);
	}
	// Made after the fallback above, because it copies the login server and is saved at once; an
	// empty address would otherwise replace the last one known.
	const ClientUpdate configuration = updateOf(update);
	configuration.save(login.account);
	login.followUpdate(configuration, configuration.message, configuration.content);
}

// Every server is as likely as the others.
void MgrHttpProxy::DynamicLoginServer() {
	// With no servers the range would end at -1, so the address set before stays. Three servers
	// give the range 0 to 2.
	if (_loginServers.empty()) return;
	const int index = getRangRandom(0, static_cast<int>(_loginServers.size()) - 1);
	log("DynamicLoginServer Index=====%d", index);
	g->_mgrLogin->setLoginServer(_loginServers[index].ip, _loginServers[index].port);
}

void MgrHttpProxy::onFetchQorResponse(Table& answer) {
	if (answer["login"] != "yes") return askAgain();
	// A success ends the row, so the next refusal is again answered at once.
	_refusals = 0;

	MgrLogin& login = *g->_mgrLogin;
	AccountInfo& account = login.account;
	login.postTraceLog(accountObtained);
	account.saveLoginKey(answer["acckey"]);
	account.saveQorID(answer["qorid"]);
	account.saveAccountIsBind(answer["isBind"] == "yes");
	if (!account.isOfDevice()) account.setLoginType(LoginByDevice);
	// The id itself isn't kept: an empty one or NONE becomes 0, any other 1. The login server is
	// sent this number.
	account.ChannelId(answer["channelId"].empty() || answer["channelId"] == "NONE" ? 0 : 1);
	account.commit();
	login.setLoginState(LoginAccountKept);

	// loginBegin() sets this when it finds no login key. It outlasts refusals, and clearing it
	// here keeps the Java side from being told twice of one registration.
	if (login.getIsFirstRegister()) {
		SendMessageToJava(firstRegistration, {{"qorId", answer["qorid"]}});
		login.setIsFirstRegister(false);
	}
	showLoading(56);
	log("========== loginIP:%s  loginProt:%d", login.loginServerIp().c_str(), login.loginServerPort());
	login.postLoginServerRequest(login.loginServerIp(), login.loginServerPort());
}

// The first refusal may be a hiccup; a service that stays down isn't stormed.
void MgrHttpProxy::askAgain() {
	// The second refusal and later ones wait on a timer of the running scene; without a scene
	// nothing is asked again.
	if (++_refusals == 1) return g->_mgrLogin->loginByGuest();
	if (SceneRoot* scene = Stage::get()->running()) scene->after(1, [] { g->_mgrLogin->loginByGuest(); });
}

void MgrHttpProxy::onThirdBindResponse(Table& answer) {
	// Anything but "yes" counts as success. After a failure the screen stays open for another
	// attempt.
	if (answer["error"] == "yes") {
		log("on face book Bind back fails!");
		return LayerTip::OpenDialog(notBound);
	}
	log("on face book Bind back success!");
	g->_mgrLogin->noteBound();
	LayerTip::OpenDialog(bound);
	closeScreen(TypeLayerBindAccount);
}

void MgrHttpProxy::onThirdLoginResponse(Table& answer) {
	const std::string& data = answer["data"];
	rapidjson::Document json;
	// The trailer is cut off before parsing: of 100 characters 68 are read. The size test also
	// keeps the unsigned subtraction from wrapping around on short data.
	if (answer["error"] != "yes" && data.size() > trailerSize)
		json.Parse<rapidjson::kParseIterativeFlag>(data.c_str(), data.size() - trailerSize);
	const json::Json& result = json::member(json, "result");
	// An answer that reports an error isn't parsed, but comes through here as well, so keep()
	// returning false is the one way out for failures.
	if (!g->_mgrLogin->account.keep(textOf(result, "qorid"), textOf(result, "access_key"))) {
		log("PROXY_GET_3RD_LOGIN fails!");
		return LayerTip::OpenDialog(notLoggedIn);
	}
	log("The account of another platform plays from now on");
	// The kind of login has to be switched first, since changePlayer() restarts with the account
	// as it is then.
	g->_mgrLogin->account.switchTo(LoginByFacebook);
	g->_mgrLogin->changePlayer();
}

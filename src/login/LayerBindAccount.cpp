#include "login/LayerBindAccount.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "login/MgrLogin.h"

namespace {

constexpr int listGoogleAccounts = 393223, bindGoogle = 393221, switchToGoogle = 393225;
constexpr int bindToFacebook = 393233, switchToFacebook = 393234, switchToDevice = 393232;

constexpr int titles[] = {26100, 26101, 26102};  // by operation
constexpr int noGoogleAccount = 26103, isNotBound = 26108, isBound = 26110;
constexpr int notLoggedIn = 1000, notBound = 18037, boundBefore = 18041, boundNow = 18051;
constexpr int googleIcon = 200;
constexpr char plainRow[] = "UI/UI_Friends_ListBox.png", lightRow[] = "UI/UI_Friends_ListBox_Light.png";

constexpr struct {
	const char* name;
	int icon, text;
	LoginType account;
} platforms[] = {
    {"device", 202, 26107, LoginByDevice},
    {"facebook", 201, 26105, LoginByFacebook},
    {"google", googleIcon, 26104, LoginByGoogle},
};

}  // namespace

void LayerBindAccount::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Binding.json", 100);
	_root->ui<Button>("Button_Close").onClick([this] { closeScreen(id()); });
	_root->ui<List>("ListView_Binding").onEvent([this](List*, List::Ev event) {
		if (event == List::selectEnd) onSelectItemEvent();
	});
	_root->play("Binding_Show");
	SendMessageToJava(listGoogleAccounts);
}

// ---- what can be chosen

void LayerBindAccount::onShowOperateionItem(int operation) {
	if (operation < Bind || operation > ChooseGoogle) return;
	_operation = operation;
	_root->ui<TextBox>("Label_Name").set(text(titles[operation]));
	_root->ui<TextBox>("Label_Info").set(text(g->_mgrLogin->account.getAccountIsBind() ? isBound : isNotBound));
	if (operation != ChooseGoogle) showBindAccountList();
}

void LayerBindAccount::showBindAccountList() {
	const AccountInfo& account = g->_mgrLogin->account;
	log("======================== Login Type is: %d", account.getLoginType());
	const int inUse = account.isOfDevice() ? LoginByDevice : account.getLoginType();
	_root->ui<List>("ListView_Binding").clear();
	for (const auto& platform : platforms) {
		if (_operation == Bind && platform.account == LoginByDevice) continue;
		Widget* row = initItem(platform.icon, text(platform.text));
		row->name = platform.name;
		Picture* mark = platform.account == inUse ? Picture::file("UI/UI_Shared_Button_Agree1.png") : nullptr;
		if (!mark) continue;
		mark->name = "loginType";
		mark->pos = {460, 60};
		row->add(mark);
	}
}

void LayerBindAccount::showGoogleAccount() {
	onShowOperateionItem(ChooseGoogle);
	_root->ui<List>("ListView_Binding").clear();
	for (const auto& [key, account] : _googleAccounts) initItem(googleIcon, account);
}

Widget* LayerBindAccount::initItem(int icon, const std::string& text) {
	Widget* row = _root->ui<Layout>("Panel_Information").clone();
	row->ui<Image>("Image_Icon").load(g->_mgrIcon->findById(icon));
	row->ui<TextBox>("Label_AccountValue").set(text);
	_root->ui<List>("ListView_Binding").insert(row);
	return row;
}

void LayerBindAccount::onReciveFromJavaAccount(const Table& accounts) {
	_googleAccounts = accounts;
	log("============================== show google account number : %d ", static_cast<int>(accounts.size()));
}

// ---- the player's choice

void LayerBindAccount::onSelectItemEvent() {
	const List& list = _root->ui<List>("ListView_Binding");
	const Widget* chosen = list.selectedItem();
	if (!chosen) return;
	for (int i = 0; i < list.count(); ++i) {
		const Widget* row = list.item(i);
		row->ui<Image>("Image_ListBox").load(row == chosen ? lightRow : plainRow);
	}

	if (_operation == ChooseGoogle) {
		const std::string account = chosen->ui<TextBox>("Label_AccountValue").text();
		const bool binds = _invokeType == BindGoogle;
		return SendMessageToJava(binds ? bindGoogle : switchToGoogle,
		                         {{"Type", binds ? "BindGoogle" : "SwitchGoogle"}, {"GoogleAccount", account}});
	}
	const bool binds = _operation == Bind;
	if (chosen->name == "google") setInvokeType(binds ? BindGoogle : SwitchGoogle);
	if (chosen->name == "facebook") setInvokeType(binds ? BindFacebook : SwitchFacebook);
	if (chosen->name == "device") SendMessageToJava(switchToDevice);
}

void LayerBindAccount::setInvokeType(InvokeType type) {
	_invokeType = type;
	if (type == BindFacebook) return SendMessageToJava(bindToFacebook);
	if (type == SwitchFacebook) return SendMessageToJava(switchToFacebook);
	if (_googleAccounts.empty()) {
		LayerTip::OpenDialog(noGoogleAccount);
		return closeScreen(id());
	}
	after(0.5f, [this, type] {
		if (_invokeType == type) showGoogleAccount();  // else something else was chosen meanwhile
	});
}

// ---- the answer

void LayerBindAccount::onRespBindAccount(Table& answer) {
	const std::string& type = answer["invokeType"];
	log("LayerBindAccount::onRespBindAccount====== RetCode = %s", answer["ReturnCode"].c_str());
	if (type == "BindToGoogle") return googleBound(answer);
	if (type == "SwitchToGoogle") return switched(answer, LoginByGoogle);
	if (type == "SwitchToDevice") return switched(answer, LoginByDevice);
	if (type == "BindToFaceBook") return bindFacebook(answer);
	if (type == "switchToFacebook") return logInWithFacebook(answer);
}

void LayerBindAccount::googleBound(Table& answer) {
	const std::string& code = answer["ReturnCode"];
	if (code == "0") g->_mgrLogin->account.keep(answer["QorId"], answer["AccessKey"]);
	if (code == "0" || code == "1") g->_mgrLogin->noteBound();
	onWaitFun(answer, code == "0" ? boundNow : code == "1" ? boundBefore : code == "2" ? notBound : 0);
}

void LayerBindAccount::switched(Table& answer, LoginType type) {
	if (answer["ReturnCode"] != "0") return onWaitFun(answer, notLoggedIn);
	AccountInfo& account = g->_mgrLogin->account;
	account.keep(answer["QorId"], answer["AccessKey"]);  // without them, the account that is kept already
	account.switchTo(type);
	closeScreen(id());
	onWaitRepLogin();
}

void LayerBindAccount::onWaitRepLogin() {
	log("=======Account Resp ============  New Replace Scene !");
	g->_mgrLogin->changePlayer();
}

// Facebook's own key opens no game account: the account service takes it, and MgrHttpProxy the service's answer.
void LayerBindAccount::bindFacebook(Table& answer) {
	const std::string loginKey = g->_mgrLogin->account.getLoginKey();
	if (loginKey.empty() || answer["AccessKey"].empty()) return onWaitFun(answer, notBound);
	g->_mgrLogin->qor_guest_bind_3rd(loginKey, answer["AccessKey"], PLATFORM_FACEBOOK);
}

void LayerBindAccount::logInWithFacebook(Table& answer) {
	const bool refused = answer["ReturnCode"] == "1" || answer["token"].empty() || answer["guest"].empty();
	if (refused) return onWaitFun(answer, notLoggedIn);
	g->_mgrLogin->qor_3rd_login(answer["token"], answer["guest"], PLATFORM_FACEBOOK);
}

void LayerBindAccount::onWaitFun(Table& answer, int stringId) {
	log("Switch Login ================= invokeType: %s  returnCode : %s", answer["invokeType"].c_str(),
	    answer["ReturnCode"].c_str());
	after(0.5f, [this, stringId] {
		if (stringId) LayerTip::OpenDialog(stringId);
		closeScreen(id());
	});
}

#include "events/LayerSetting.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/supportPage.h"
#include "app/widgets/putIcon.h"
#include "content/MgrConst.h"
#include "content/MgrSetting.h"
#include "content/MgrString.h"
#include "hub/LayerGuiMain.h"
#include "login/LayerBindAccount.h"
#include "login/MgrLogin.h"
#include "net/messages/SettingRecords.h"
#include "player/DataPlayer.h"

namespace {

constexpr int bindState = 393220, composeMail = 493828;  // messages to the Java side
constexpr char typed[] = "TextField_InputNewName";

constexpr struct {
	const char *panel, *mark;  // the mark is shown while it is on
	bool (*isOn)();
	void (*turn)(bool on);
} switches[] = {
    {"Panel_CheckBox1", "Panel_CheckBox1>Image_CheckBox1_1", [] { return !g->_dataPlayer->getStateEffect(); },
     [](bool on) { g->_dataPlayer->setStateEffect(!on); }},
    {"Panel_CheckBox2", "Panel_CheckBox2>Image_CheckBox2_1", [] { return !g->_dataPlayer->getStateMusic(); },
     [](bool on) { g->_dataPlayer->setStateMusic(!on); }},
    {"Panel_CheckBox3", "Panel_CheckBox3>Image_CheckBox3_1",
     [] { return g->_mgrSetting->getFightControlValue() == FightControlOn; },
     [](bool on) { g->_mgrSetting->setFightControlValue(on ? FightControlOn : FightControlOff); }},
};

void allow(Button& button, bool works) {
	button.enabled = works;
	button.look(works ? Button::normal : Button::dimmed);
}

bool speaksEnglish() { return g->_mgrSetting->getLanguageCol() == "eng"; }

void openAccounts(LayerBindAccount::Operation operation) {
	if (auto* accounts = openScreen<LayerBindAccount>()) accounts->onShowOperateionItem(operation);
}

void openPageOfContent(int constant) {
	const InfoConst* page = g->_mgrConst->findById(constant);
	if (page && page->v_text.starts_with("https://")) openPlatformURL(page->v_text);
}

void writeToSupport(int subject) {
	constexpr int address = 9005;
	const InfoConst* support = g->_mgrConst->findById(address);
	if (!support) return log("Can not find info const like id:%d", address);
	const std::string about = format("Dust Lance,VER:%s,QORID:%s", {g->getCurVersion(), g->_dataPlayer->getQorId()});
	SendMessageToJava(composeMail, {{"to", support->v_text}, {"title", text(subject)}, {"content", about}});
}

// The hub is built anew, so that all of it speaks the new language.
void changeLanguage(int id) {
	if (g->_mgrSetting->setLanguageId(id)) Stage::get()->replace(g->getScene(SceneKindGuiMain));
}

}  // namespace

void LayerSetting::onEnter() {
	constexpr int longestText = 16;
	LayerBase::onEnter();
	_root = addLayout("UI_Setting.json");
	_root->ui<Input>(typed).maxChars = longestText;
	_root->ui<Input>(typed).maxBytes = sizeof MSG_RESP_CHANGEUSNAME::name - 1;
	bindSwitches();
	bindButtons();
	bindSupport();
	bindMailTopics();
	initContent();
	initBindAccount(-1);
}

void LayerSetting::initContent() {
	constexpr int version = 2016;
	const DataPlayer& player = *g->_dataPlayer;
	_root->ui<TextBox>("Label_PlayerName").set(player.getPlayerName());
	_root->ui<TextBox>("Label_IDValue").set(player.getQorId());
	_root->ui<TextBox>("Label_Version").set(format(text(version), {g->getCurVersion()}));
	for (const auto& one : switches) _root->ui<Image>(one.mark).visible = one.isOn();
	const Language* language = g->_mgrSetting->getLanguageById(g->_mgrSetting->getLanguageId());
	if (!language) return;
	auto& frame = _root->ui<Layout>("Panel_BottomFrame");
	putIcon(language->icon, frame.ui<Layout>("Image_IconBox>Panel_Icon"));
	frame.ui<TextBox>("Label_LanguageValue").set(text(language->dis));
}

void LayerSetting::bindSwitches() {
	for (const auto& one : switches) {
		auto& mark = _root->ui<Image>(one.mark);
		_root->ui<Layout>(one.panel).onClick([&mark, turn = one.turn] {
			mark.visible = !mark.visible;
			turn(mark.visible);
		});
	}
}

void LayerSetting::bindButtons() {
	auto& buttons = _root->ui<Layout>("Panel_Button");
	buttons.ui<Button>("Button_Close").onClick([] { closeScreen(ID); });
	buttons.ui<Button>("Button_Rename").onClick([this] { actionShowRename(newName); });
	buttons.ui<Button>("Button_Card").onClick([this] { actionShowRename(code); });
	auto& news = buttons.ui<Button>("Button_Mail");
	news.onClick([] { g->_mgrLogin->popNoticeUrl(g->_dataPlayer->gameNotice.url); });
	allow(news, !g->_dataPlayer->gameNotice.url.empty());
	auto& entry = _root->ui<Layout>("Panel_Confirm");
	entry.ui<Button>("Button_Ok").onClick([this] { sendEntry(); });
	entry.ui<Button>("Button_Close").onClick([this] { actionHideRename(); });
	_root->ui<Layout>("Panel_BottomFrame>Panel_LanguageBox").onClick([this] { actionShowLanguage(); });
	_root->ui<Button>("Panel_Language>Button_Close").onClick([this] { actionHideLanguage(); });
}

// ---- the account and the support

void LayerSetting::bindSupport() {
	constexpr int privacy = 9002, terms = 9004;
	const std::pair<const char*, std::function<void()>> ways[] = {
	    {"Button_Binding", [] { openAccounts(LayerBindAccount::Bind); }},
	    {"Button_Change", [] { openAccounts(LayerBindAccount::Switch); }},
	    {"Button_Chat", [] { openSupportPage(); }},
	    {"Button_BBS", openForum},
	    {"Button_CustomServiceOnLine", openServicePage},
	    {"Button_TeamServe", [] { openPageOfContent(terms); }},
	    {"Button_ConcealTactics", [] { openPageOfContent(privacy); }},
	    {"Button_ToMail", [this] { _root->ui<Layout>("Panel_Mail").visible = true; }},
	};
	for (const auto& [name, open] : ways) {
		auto& button = _root->ui<Button>(name);
		button.onClick(open);
		allow(button, speaksEnglish());
	}
}

void LayerSetting::bindMailTopics() {
	constexpr std::pair<const char*, int> topics[] = {
	    {"Button_Order", 11080}, {"Button_Land", 11081}, {"Button_Other", 11082}, {"Button_Feedback", 11084}};
	auto& panel = _root->ui<Layout>("Panel_Mail");
	for (const auto& [button, subject] : topics)
		panel.ui<Button>(button).onClick([subject = subject] { writeToSupport(subject); });
	panel.ui<Button>("Button_Close").onClick([&panel] { panel.visible = false; });
}

void LayerSetting::initBindAccount(int bound) {
	AccountInfo& account = g->_mgrLogin->account;
	if (bound == 0 || bound == 1) account.saveAccountIsBind(bound);
	_root->ui<Button>("Button_Binding").visible = !account.getAccountIsBind() && speaksEnglish();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->updateTopBannerState();
}

void LayerSetting::requestAccountBindStatue() { SendMessageToJava(bindState); }

// ---- a name or a code

void LayerSetting::actionShowRename(Entry entry) {
	constexpr int nameWanted = 18030, nameHint = 14003, codeWanted = 28115;
	auto& field = _root->ui<Input>(typed);
	if (entry == newName || _entry == newName) field.set("");  // but a mistyped code can be mended
	_entry = entry;
	field.placeholder = text(entry == newName ? nameWanted : codeWanted);
	_root->ui<TextBox>("Label_Hint").set(entry == newName ? text(nameHint) : "");
	_root->ui<Layout>("Panel_Confirm").visible = true;
	_root->play("Confirm_Show");
}

void LayerSetting::sendEntry() {
	const std::string entry = _root->ui<Input>(typed).text();
	if (_entry == newName) {
		g->_mgrSetting->postRename(entry);
	} else {
		g->_mgrSetting->postVipCard(entry);
	}
	actionHideRename();
}

void LayerSetting::actionHideRename() {
	_root->play("Confirm_Hide", [this] { _root->ui<Layout>("Panel_Confirm").visible = false; });
}

// ---- the language

void LayerSetting::actionShowLanguage() {
	_root->ui<Layout>("Panel_Language").visible = true;
	_root->play("Language_Show");
	initLanguageList();
}

void LayerSetting::actionHideLanguage() {
	_root->play("Language_Hide", [this] { _root->ui<Layout>("Panel_Language").visible = false; });
}

void LayerSetting::initLanguageList() {
	_root->ui<List>("ListView_Language").clear();
	for (const Language* language : g->_mgrSetting->getLanguages()) cellListViewForLanguage(*language);
}

void LayerSetting::cellListViewForLanguage(const Language& language) {
	constexpr int changeQuestion = 18032;
	const bool isSpoken = language.id == g->_mgrSetting->getLanguageId();
	auto* row = _root->ui<Layout>("Panel_LanguageValue").clone<Layout>();
	row->pos = {};
	putIcon(language.icon, row->ui<Layout>("Image_IconBox>Panel_Icon"));
	row->ui<TextBox>("Label_LanguageValue").set(text(language.dis));
	row->ui<Image>("Image_CheckBox1_1").visible = isSpoken;
	row->ui<Layout>("Panel_LanguageBox").onClick([isSpoken, id = language.id, name = text(language.dis)] {
		if (isSpoken) return;
		LayerTip::OpenConfirmDialog(format(text(changeQuestion), {name}), [id] { changeLanguage(id); }, {});
	});
	_root->ui<List>("ListView_Language").insert(row);
}

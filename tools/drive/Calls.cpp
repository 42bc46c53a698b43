#include "Calls.h"

#include <map>
#include <stdexcept>

#include "WidgetPages.h"
#include "app/Global.h"
#include "app/dialogs/LayerMessageBoxSingle.h"
#include "app/dialogs/LayerPOPNotes.h"
#include "app/dialogs/LayerTip.h"
#include "app/frame/LayerBase.h"
#include "app/scenes/SceneGuiMain.h"
#include "content/MgrSetting.h"
#include "content/MgrString.h"
#include "java/Voice.h"
#include "login/LayerBindAccount.h"
#include "login/LayerNetmsg.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

// A hub without a login.
void hub() {
	g->initPart();
	SceneGuiMain::setSwitchSceneAction(SwitchAfterFight);
}

void tip() {
	LayerTip::OpenDialog("Saved", [] { log("The tip has ended"); });
}

void question() {
	LayerTip::OpenConfirmDialog("Leave the guild? All that you have given to it stays there.",
	                            [] {
		                            LayerTip::OpenConfirmDialog(
		                                "Really?", [] { log("Confirmed"); }, [] { log("Cancelled"); });
	                            },
	                            {});
}

void message() {
	if (auto* box = openScreen<LayerMessageBoxSingle>()) box->setContent("Maintenance at noon");
}

void accounts(int operation) {
	if (auto* screen = openScreen<LayerBindAccount>()) screen->onShowOperateionItem(operation);
}

void note(NOTE_POP_TYPES kind, int text) {
	LayerPOPNotes::POPNotes(kind, g->_mgrString->findById(text), [] { log("The note was touched"); });
}

void busy() {
	if (Layer* sign = findScreen(TypeLayerBusy)) sign->visible = true;
}

void buyPack(const char* id) {
	SendMessageToJava(493826, {{"id", id}, {"qorid", g->_dataPlayer->getQorId()}, {"serverid", "1"}});
}

// The recording is played as soon as it comes back.
void recordVoice() {
	java::onRecording([](const std::string& bytes, int seconds) {
		log("A recording of %d s has come back", seconds);
		android_PlayVoice(bytes.data(), static_cast<int>(bytes.size()));
	});
	java::onPlayed([] { log("The voice has been played"); });
	android_StartRecordVoice();
}

void writeMail() {
	SendMessageToJava(493828, {{"to", "support@example.invalid"}, {"title", "Orders"}, {"content", "Dust Lance"}});
}

}  // namespace

void callByName(const std::string& name) {
	static const std::map<std::string, void (*)()> calls = {
	    {"hub", hub},
	    {"tip", tip},
	    {"question", question},
	    {"message", message},
	    {"busy", busy},
	    {"item-icons", showItemIcons},
	    {"page-view", showPageView},
	    {"speak-chinese", [] { g->_mgrSetting->setLanguageId(1); }},
	    {"wait-for-server", [] { openScreen(TypeLayerConnect); }},
	    {"news", [] { g->_mgrLogin->popNoticeUrl("https://example.com/news?key=%s&game=%s"); }},
	    {"connection-lost", [] { g->_mgrLogin->startNetErrorUI(ReTryReconnect, 18042); }},
	    {"bind-account", [] { accounts(LayerBindAccount::Bind); }},
	    {"switch-account", [] { accounts(LayerBindAccount::Switch); }},
	    {"choose-head", [] { openScreen(TypeLayerPlayerChoose); }},
	    {"lack-diamonds", [] { openScreen(TypeLayerBuyDiamond); }},
	    {"buy-action", LayerTip::OpenConfirmBuyActionDialog},
	    {"buy-backpack", LayerTip::OpenConfirmExtendPack},
	    {"buy-friends", LayerTip::OpenConfirmExtendFriend},
	    {"buy-pack", [] { buyPack("2"); }},
	    {"buy-unknown-pack", [] { buyPack("99"); }},
	    {"record-voice", recordVoice},
	    {"end-recording", [] { android_EndRecordVoice(false); }},
	    {"write-mail", writeMail},
	    {"note-signal", [] { note(NoteSignal, 1212029); }},
	    {"note-chat", [] { note(NoteChat, 1212038); }},
	    {"note-cup", [] { note(NoteCup, 1212035); }},
	    {"toast-reward", [] { LayerTip::NotifyTaskFinished(9317, "Activity reward reached", ""); }},
	    {"toast-skill",
	     [] {
		     LayerTip::NotifyShowSkillInfo(116, "", "Commander Nova of the North arrives and lends you a skill!", 4);
	     }},
	};
	const auto found = calls.find(name);
	if (found == calls.end()) throw std::runtime_error("there is no call \"" + name + "\"");
	found->second();
}

#include "Calls.h"

#include <functional>
#include <map>
#include <tuple>
#include <type_traits>

#include "WidgetPages.h"
#include "app/Global.h"
#include "app/dialogs/LayerMessageBoxSingle.h"
#include "app/dialogs/LayerPOPNotes.h"
#include "app/dialogs/LayerTip.h"
#include "app/frame/LayerBase.h"
#include "app/overlays/LayerBusy.h"
#include "content/MgrString.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerGuiFight.h"
#include "hub/guide/LayerHelpPlot.h"
#include "java/Voice.h"
#include "login/LayerBindAccount.h"
#include "login/LayerNetmsg.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

template <class Value>
Value valueOf(const std::string& word) {
	if constexpr (std::is_same_v<Value, std::string>) {
		return word;
	} else {
		return numberOf<Value>(word);
	}
}

// A function, and how many words it takes: one for each parameter.
struct Call {
	template <class... Values>
	Call(void (*function)(Values...))
	    : count(sizeof...(Values)), run([function](const Words& words) {
		      [[maybe_unused]] auto word = words.begin();
		      std::apply(function, std::tuple<Values...>{valueOf<Values>(*word++)...});
	      }) {}

	std::size_t count;
	std::function<void(const Words&)> run;
};

// ---- dialogs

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

void note(int picture, int text) {  // a picture by NOTE_POP_TYPES
	LayerPOPNotes::POPNotes(static_cast<NOTE_POP_TYPES>(picture), g->_mgrString->findById(text),
	                        [] { log("The note was touched"); });
}

void toastReward() { LayerTip::NotifyTaskFinished(9317, "Activity reward reached", ""); }

void toastSkill() {
	LayerTip::NotifyShowSkillInfo(116, "", "Commander Nova of the North arrives and lends you a skill!", 4);
}

void help(int talk) {
	if (auto* screen = openScreen<LayerHelpPlot>()) screen->onShow(talk, 0);
}

void talk(int god) {  // by his type, as a touch on his card does
	if (auto* screen = openScreen<LayerHelpPlot>()) screen->onShow(1000 * god, god);
}

void busy() { LayerBusy::show(true); }

void news() { g->_mgrLogin->popNoticeUrl("https://example.com/news?key=%s&game=%s"); }
void connectionLost() { g->_mgrLogin->startNetErrorUI(ReTryReconnect, 18042); }

// ---- the player

void accounts(int operation) {
	if (auto* screen = openScreen<LayerBindAccount>()) screen->onShowOperateionItem(operation);
}
void bindAccount() { accounts(LayerBindAccount::Bind); }
void switchAccount() { accounts(LayerBindAccount::Switch); }

void equip(int item) {  // as the backpack does
	auto& groups = g->_dataPlayer->getFighterPlaneForceManager();
	groups.ReqClear(true);
	groups.ReqUseEquip(item);
}

// ---- a fight

void energy(int points) { g->_mgrPlane->setPowerEnergy(0, points - g->_mgrPlane->getPowerEnergy()); }
void shootDown() {
	if (DataPlane* plane = g->_mgrPlane->getDataPlane()) plane->doHurt(plane->hp, 0);
}
void score(int points) { g->_dataPlayer->score = points; }
void handSkill() {
	if (auto* hud = findScreen<LayerGuiFight>()) hud->doSkill();
}

// ---- the Java side

void buyPack(std::string id) {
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
void endRecording() { android_EndRecordVoice(false); }

}  // namespace

void callByName(const std::string& name, const Words& values) {
	static const std::map<std::string, Call> calls = {
	    {"tip", tip},
	    {"question", question},
	    {"message", message},
	    {"note", note},
	    {"toast-reward", toastReward},
	    {"toast-skill", toastSkill},
	    {"help", help},
	    {"talk", talk},
	    {"busy", busy},
	    {"news", news},
	    {"connection-lost", connectionLost},
	    {"item-icons", showItemIcons},
	    {"page-view", showPageView},
	    {"buy-action", LayerTip::OpenConfirmBuyActionDialog},
	    {"buy-backpack", LayerTip::OpenConfirmExtendPack},
	    {"buy-friends", LayerTip::OpenConfirmExtendFriend},
	    {"bind-account", bindAccount},
	    {"switch-account", switchAccount},
	    {"equip", equip},
	    {"energy", energy},
	    {"score", score},
	    {"hand-skill", handSkill},
	    {"shoot-down", shootDown},
	    {"buy-pack", buyPack},
	    {"record-voice", recordVoice},
	    {"end-recording", endRecording},
	};
	const auto found = calls.find(name);
	if (found == calls.end()) throw std::runtime_error("there is no call \"" + name + "\"");
	const Call& call = found->second;
	if (values.size() != call.count)
		throw std::runtime_error("\"" + name + "\" takes " + std::to_string(call.count) +
		                         (call.count == 1 ? " value, not " : " values, not ") + std::to_string(values.size()));
	call.run(values);
}

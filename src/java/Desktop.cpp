/*
 * Answers the game's messages on a desktop. receive() offers each one to the account service first
 * and then chooses by its number. The answers made here are queued rather than delivered from
 * inside the call, so the game hears them after its own call has returned. The port from
 * loginServer() serves both the version check and the store, so it has to be set before either is
 * used.
 */
#include "java/Desktop.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <fstream>
#include <random>
#include <utility>

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "java/Store.h"
#include "java/Voice.h"
#include "java/openAddress.h"

using eng::Table;

namespace {

constexpr char version[] = "1.0.0";
constexpr int voiceBytesPerSecond = 800;

using Writer = rapidjson::Writer<rapidjson::StringBuffer>;

// The service writes every value as a text, numbers too.
void write(Writer& json, const Table& values) {
	json.StartObject();
	for (const auto& [key, value] : values) {
		json.Key(key.c_str());
		json.String(value.c_str());
	}
	json.EndObject();
}

// Makes 32 hexadecimal digits. The numbers of random_device span a multiple of 16, so the
// remainder favours no digit.
std::string newDevice() {
	constexpr char digits[] = "0123456789abcdef";
	std::random_device random;
	std::string id;
	while (id.size() < 32) id += digits[random() % 16];
	return id;
}

}  // namespace

// Members are initialised in the order of their declaration, not of this list. _folder is declared
// after accounts, so the folder's name is moved away only when accounts has used it.
Desktop::Desktop(std::string folder)
    : update{{"version", version}, {"ForceVersion", version}, {"content", ""},    {"Message", ""},
             {"url", ""},          {"isUpdate", "0"},         {"isMaintain", "0"}},
      accounts(folder + "accounts"),
      openPage(openAddress),
      _folder(std::move(folder)) {
	const std::string file = _folder + "device";
	std::ifstream(file) >> _device;
	// A missing or empty file leaves the id empty, and only then is a new one made and written. So
	// the device keeps its id from one start to the next.
	if (!_device.empty()) return;
	_device = newDevice();
	std::ofstream(file) << _device << '\n';
}

void Desktop::receive(int id, const Table& data) {
	if (accounts.receive(id, data)) return;
	switch (id) {
		case 341842: return eng::java::answerLater(id, {{"data", store::packs()}});
		case 341843: return checkVersion();
		case 493825: return browse(data);
		case 493826: return store::sell(data, _port);
		case 493828: return composeMail(data);
		case 3355989: return announceNotices();

		// Heard, and nothing to do: a new account, the trace log, the kind of scene, and the pages inside notices.
		case 393248:
		case 341847:
		case 393219:
		case 3355715:
		case 3355716:
		case 3355717: return;

		default: eng::log("The desktop has no answer to message %d", id);
	}
}

// Three outcomes: hasNoNews sends 341848 with an empty table, answers sends 341844 with the JSON
// text, and isSilent sends nothing, which lets the game's own waiting be tried out.
void Desktop::checkVersion() {
	if (versionCheck == hasNoNews) eng::java::answerLater(341848, {});
	if (versionCheck != answers) return;

	rapidjson::StringBuffer text;
	Writer json(text);
	json.StartObject();
	json.Key("Notice");
	write(json, {{"Url", noticeUrl}});
	json.Key("LoginServer");
	json.StartArray();
	write(json, {{"IP", _ip}, {"PORT", std::to_string(_port)}, {"Weights", "1"}});
	json.EndArray();
	json.Key("Update");
	// Whatever the public table holds at this moment is sent, so a change to it shows in the next
	// check.
	write(json, update);
	json.EndObject();
	eng::java::answerLater(341844, {{"data", text.GetString()}});
}

// The address stays out of the log: it may hold the login key.
void Desktop::browse(Table data) {
	// A missing url reads as an empty text and is refused too. Reading it with [] may add the key,
	// hence the table by value.
	if (!isWebAddress(data["url"])) return eng::log("This address is no web page and stays closed");
	eng::log("A web page opens");
	openPage(data["url"]);
}

void Desktop::composeMail(Table mail) {
	const std::string& to = mail["to"];
	const auto at = to.find('@');
	if (at == std::string::npos) return eng::log("A mail needs an address");
	eng::log("A mail to %s opens: %s", to.c_str(), mail["title"].c_str());
	// The halves are encoded apart, which keeps the @ between them as it is: for "help@shop", at
	// is 4, and "help" and "shop" are encoded.
	openPage("mailto:" + eng::percentEncoded(to.substr(0, at)) + "@" + eng::percentEncoded(to.substr(at + 1)) +
	         "?subject=" + eng::percentEncoded(mail["title"]) + "&body=" + eng::percentEncoded(mail["content"]));
}

// A phone shows them when their time has come. The game leaves a line for each: type&seconds&text.
void Desktop::announceNotices() const {
	std::ifstream file(_folder + "dustlence_notify_file.txt");
	std::string type, seconds, text;
	// The line "1&60&Ready & waiting" gives 1, 60 and "Ready & waiting": only the end of the line
	// stops the last read, so the text may hold an &.
	while (std::getline(file, type, '&') && std::getline(file, seconds, '&') && std::getline(file, text)) {
		eng::log("In %s seconds a phone would show: %s", seconds.c_str(), text.c_str());
	}
}

bool Desktop::deviceId(std::string& out) {
	out = _device;
	return true;
}

std::string Desktop::deviceName() { return "Desktop"; }
std::string Desktop::appVersion() { return version; }

void Desktop::startRecording() { _recordingSince = eng::steadyMillis(); }

void Desktop::endRecording(bool) {
	if (!_recordingSince) return;
	// The exchange sets the start back to 0, so a second end without a new start does nothing.
	// 2500 milliseconds make 2000 bytes, and 2 whole seconds are reported.
	const std::int64_t millis = eng::steadyMillis() - std::exchange(_recordingSince, 0);
	std::string hum(millis * voiceBytesPerSecond / 1000, 'm');
	eng::java::later([hum, seconds = static_cast<int>(millis / 1000)] { eng::java::deliverRecording(hum, seconds); });
}

void Desktop::playVoice(const std::string& bytes) {
	// The end is announced after the time that the bytes stand for: 2000 of them take 2.5 seconds.
	eng::java::later(eng::java::deliverPlayed, static_cast<double>(bytes.size()) / voiceBytesPerSecond);
}

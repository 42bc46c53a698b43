#include "java/Desktop.h"

#include <SDL.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <fstream>
#include <random>

#include "engine/core/Log.h"

using eng::Table;

namespace {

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

std::string newDevice() {
	constexpr char digits[] = "0123456789abcdef";
	std::random_device random;
	std::string id;
	while (id.size() < 32) id += digits[random() % 16];
	return id;
}

}  // namespace

Desktop::Desktop(const std::string& folder)
    : update{{"version", "1.0.0"}, {"ForceVersion", "1.0.0"}, {"content", ""},    {"Message", ""},
             {"url", ""},          {"isUpdate", "0"},         {"isMaintain", "0"}},
      openPage([](const std::string& url) { SDL_OpenURL(url.c_str()); }) {
	const std::string file = folder + "device";
	std::ifstream(file) >> _device;
	if (!_device.empty()) return;
	_device = newDevice();
	std::ofstream(file) << _device << '\n';
}

void Desktop::receive(int id, const Table& data) {
	if (accounts.receive(id, data)) return;
	switch (id) {
		case 341843: return checkVersion();
		case 493825: return browse(data);
		default: eng::log("The desktop has no answer to message %d", id);
	}
}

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
	write(json, update);
	json.EndObject();
	eng::java::answerLater(341844, {{"data", text.GetString()}});
}

// Without a shell, and never in the log: an address may hold the login key.
void Desktop::browse(const Table& data) {
	const auto found = data.find("url");
	const std::string url = found == data.end() ? "" : found->second;
	const bool isPage = isWebAddress(url);
	eng::log(isPage ? "A web page opens" : "This address is no web page and stays closed");
	if (isPage) openPage(url);
}

bool Desktop::deviceId(std::string& out) {
	out = _device;
	return true;
}

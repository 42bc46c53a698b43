#include "ServerWords.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <stdexcept>

#include "net/MsgReader.h"

namespace {

using Words = std::vector<std::string>;

std::string bytesOf(const std::string& hex) {
	std::string bytes;
	for (std::size_t i = 0; i + 1 < hex.size(); i += 2) {
		bytes += static_cast<char>(std::stoi(hex.substr(i, 2), nullptr, 16));
	}
	return bytes;
}

void finishTasks(StandIn& server, const Words& words) {
	std::vector<int> ids;
	std::transform(words.begin() + 1, words.end(), std::back_inserter(ids), [](auto& word) { return std::stoi(word); });
	server.finishTasks(ids);
}

template <class T>
std::string number(const MsgReader& request, std::size_t at) {
	return std::to_string(request.at<T>(at));
}

// "u8@16" of a request, as text.
std::string field(const MsgReader& request, const std::string& name) {
	static const std::map<std::string, std::string (*)(const MsgReader&, std::size_t)> types = {
	    {"u8", number<std::uint8_t>},
	    {"i8", number<std::int8_t>},
	    {"u16", number<std::uint16_t>},
	    {"u32", number<std::uint32_t>},
	    {"i32", number<std::int32_t>},
	    {"i64", number<std::int64_t>},
	    {"text", [](const MsgReader& request, std::size_t at) { return request.text(at, request.size()); }},
	};
	if (name == "size") return std::to_string(request.size());
	const auto at = name.find('@');
	const auto type = types.find(name.substr(0, at));
	if (at == std::string::npos || type == types.end())
		throw std::runtime_error("a field is called u8@16, not " + name);
	return type->second(request, std::stoul(name.substr(at + 1)));
}

}  // namespace

void tellServer(StandIn& server, const Words& words) {
	static const auto id = [](const Words& words) { return static_cast<std::uint16_t>(std::stoi(words.at(1))); };
	static const std::map<std::string, void (*)(StandIn&, const Words&)> all = {
	    {"drop", [](StandIn& server, const Words&) { server.drop(); }},
	    {"down", [](StandIn& server, const Words&) { server.down(); }},
	    {"up", [](StandIn& server, const Words&) { server.up(); }},
	    {"silent", [](StandIn& server, const Words& words) { server.beSilent(id(words)); }},
	    {"refuse", [](StandIn& server, const Words& words) { server.refuse(id(words), std::stoul(words.at(2))); }},
	    {"finish", finishTasks},
	    {"send", [](StandIn& server, const Words& words) { server.send(bytesOf(words.at(1))); }},
	};
	const auto found = all.find(words.at(0));
	if (found == all.end()) throw std::runtime_error("the server can't \"" + words[0] + "\"");
	found->second(server, words);
}

bool fits(const std::string& request, const Words& words) {
	const MsgReader reader(reinterpret_cast<const MsgHead&>(*request.data()));
	if (std::to_string(reader.id()) != words.at(0)) return false;
	for (std::size_t i = 1; i + 1 < words.size(); i += 2) {
		if (field(reader, words[i]) != words[i + 1]) return false;
	}
	return true;
}

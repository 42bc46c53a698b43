#include "ServerWords.h"

#include <map>

#include "Fields.h"

namespace {

std::string bytesOf(const std::string& hex) {
	std::string bytes;
	for (std::size_t i = 0; i + 1 < hex.size(); i += 2) {
		bytes += static_cast<char>(std::stoi(hex.substr(i, 2), nullptr, 16));
	}
	return bytes;
}

void finishTasks(StandIn& server, const Words& words) {
	std::vector<int> ids;
	for (std::size_t i = 1; i < words.size(); ++i) ids.push_back(numberOf<int>(words[i]));
	server.finishTasks(ids);
}

}  // namespace

void tellServer(StandIn& server, const Words& words) {
	static const auto id = [](const Words& words) { return numberOf<std::uint16_t>(words.at(1)); };
	static const std::map<std::string, void (*)(StandIn&, const Words&)> all = {
	    {"drop", [](StandIn& server, const Words&) { server.drop(); }},
	    {"down", [](StandIn& server, const Words&) { server.down(); }},
	    {"up", [](StandIn& server, const Words&) { server.up(); }},
	    {"silent", [](StandIn& server, const Words& words) { server.beSilent(id(words)); }},
	    {"refuse",
	     [](StandIn& server, const Words& words) { server.refuse(id(words), numberOf<std::uint32_t>(words.at(2))); }},
	    {"finish", finishTasks},
	    {"push",
	     [](StandIn& server, const Words& words) {
		     server.send(messageOf({words.begin() + 1, words.end()}));
	     }},
	    {"send", [](StandIn& server, const Words& words) { server.send(bytesOf(words.at(1))); }},
	};
	const auto found = all.find(words.at(0));
	if (found == all.end()) throw std::runtime_error("the server can't \"" + words[0] + "\"");
	found->second(server, words);
}

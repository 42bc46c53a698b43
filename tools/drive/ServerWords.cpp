#include "ServerWords.h"

#include <algorithm>
#include <map>

#include "Fields.h"
#include "People.h"
#include "net/MsgReader.h"
#include "net/messages/ChatRecords.h"

namespace {

std::string bytesOf(const std::string& hex) {
	std::string bytes;
	for (std::size_t i = 0; i + 1 < hex.size(); i += 2) {
		bytes += static_cast<char>(std::stoi(hex.substr(i, 2), nullptr, 16));
	}
	return bytes;
}

void beLate(StandIn& server, const Words& words) {  // "0.5 to 3"
	const auto least = numberOf<float>(words.at(1));
	server.beLate({least, words.size() > 3 ? numberOf<float>(words[3]) : least});
}

void finishTasks(StandIn& server, const Words& words) {
	std::vector<int> ids;
	for (std::size_t i = 1; i < words.size(); ++i) ids.push_back(numberOf<int>(words[i]));
	server.finishTasks(ids);
}

void setItem(StandIn& server, const Words& words) {
	static const std::map<std::string, void (*)(Props&, int value)> settable = {
	    {"level", [](Props& item, int value) { item.level = static_cast<std::uint16_t>(value); }},
	    {"count", [](Props& item, int value) { item.count = value; }},
	    {"exp", [](Props& item, int value) { item.exp = value; }},
	    {"lock", [](Props& item, int value) { item.lock = static_cast<std::int8_t>(value); }},
	    {"group", [](Props& item, int value) { item.usedBy = static_cast<std::uint32_t>(value); }},
	};
	const auto id = numberOf<std::uint32_t>(words.at(1)), type = numberOf<std::uint32_t>(words.at(2));
	const bool known = server.player.item(id);
	Props& item = server.player.put(id, type);
	for (std::size_t i = 3; i < words.size(); i += 2) {
		const auto found = settable.find(words[i]);
		if (found == settable.end()) throw std::runtime_error("an item has no " + words[i]);
		found->second(item, numberOf<int>(words.at(i + 1)));
	}
	if (!known) server.send(Player::changes({item}, PropsChange::add));
	server.send(Player::changes(server.player.equip(item, item.usedBy)));
}

// "30101 level 10", and "group 1" when he flies with it
void setGod(StandIn& server, const Words& words) {
	God& god = server.player.welcome(numberOf<std::uint32_t>(words.at(1)));
	for (std::size_t i = 2; i < words.size(); i += 2) {
		const auto value = numberOf<std::uint32_t>(words.at(i + 1));
		if (words[i] != "level" && words[i] != "group") throw std::runtime_error("a god has no " + words[i]);
		(words[i] == "level" ? god.level : god.garrisonGroup) = value;
	}
	MSG_RESP_REFRESHGOD record{};
	record.count = 1;
	record.changes[0] = {GodChange::modify, {}, god};
	endAfter(record, record.changes, 1);
	server.send(record);
	server.sendValues();
}

// "1001 level 9", and "chips 5" of its type
void setBoss(StandIn& server, const Words& words) {
	constexpr int firstChip = 160000;
	const int id = numberOf<int>(words.at(1));
	const Boss* known = server.player.boss(id);
	int level = known ? known->level : 1;
	for (std::size_t i = 2; i < words.size(); i += 2) {
		const int value = numberOf<int>(words.at(i + 1));
		if (words[i] != "level" && words[i] != "chips") throw std::runtime_error("a boss has no " + words[i]);
		(words[i] == "level" ? level : server.player.bossChips[firstChip + id / 1000]) = value;
	}
	const Boss& boss = server.player.enlist(id, level);
	server.send(server.player.effectSums());
	server.sendValues();
	server.send(Player::changeOf(boss));
	server.send(server.player.bossChipList());
}

void setStage(StandIn& server, const Words& words) {
	if (words.at(2) != "stars") throw std::runtime_error("a stage has no " + words[2]);
	server.player.stars[numberOf<int>(words.at(1))] = numberOf<int>(words.at(3));
}

// "1001 3": how far the player has come with a task.
void setTask(StandIn& server, int id, int progress) {
	const auto task = std::ranges::find(allTasks(), id, &Task::id);
	if (task == allTasks().end()) throw std::runtime_error("there is no task " + std::to_string(id));
	server.player.deeds.setProgress(*task, progress);
	server.sendNews();
}

void setPlayer(StandIn& server, const std::string& what, const std::string& value) {
	if (!server.player.set(what, value)) throw std::runtime_error("the player has no " + what);
	server.sendValues();
}

void setCity(StandIn& server, const std::string& level) {
	setPlayer(server, "city", level);
	server.sendCity();
}

void setArmoury(StandIn& server, const std::string& level) {
	setPlayer(server, "armoury", level);
	server.sendCity();
}

const Person& personOf(const std::string& name) {
	const auto found = std::ranges::find(people, name, &Person::name);
	if (found == people.end()) throw std::runtime_error("nobody is called " + name);
	return *found;
}

// "Mara hi"
void say(StandIn& server, const Words& words, ChatType channel, int kind = 0) {
	MSG_CHAT_MESSAGE line = lineOf(personOf(words.at(1)), channel, words.at(2), kind);
	if (channel == ChatPrivate) {
		line.target = static_cast<std::uint32_t>(server.player.id);
		fillText(line.targetName, server.player.name);
	}
	if (server.player.chat.add(line)) server.send(line);
	if (channel == ChatPrivate) server.sendNews();
}

// "gift Ivo 5", "help Ivo 30" or "reward 500 gold"
void write(StandIn& server, const Words& words) {
	static const std::map<std::string, int> resources = {{"diamonds", 1}, {"gold", 2}, {"energy", 5}};
	constexpr int cityThanks = 16020;
	Mailbox& mails = server.player.mails;
	const std::string& what = words.at(1);
	if (what == "gift") {
		mails.giveAction(personOf(words.at(2)), numberOf<int>(words.at(3)));
	} else if (what == "help") {
		mails.payHelp(personOf(words.at(2)), numberOf<int>(words.at(3)));
	} else if (what == "reward" && resources.contains(words.at(3))) {
		mails.reward(cityThanks, {resources.at(words.at(3)), 0, numberOf<int>(words.at(2)), 0});
	} else {
		throw std::runtime_error("there is no such mail");
	}
	server.sendNews();
}

// "1 position 0": the union that the player is in, and what is to be changed there. "0" puts him out.
void setUnion(StandIn& server, const Words& words) {
	static const std::map<std::string, int Union::*> settable = {
	    {"level", &Union::level}, {"energy", &Union::energy}, {"experience", &Union::experience}};
	const int id = numberOf<int>(words.at(1));
	if (server.player.unionId != id) {
		server.unions.leave(server.player);
		if (id && server.unions.join(server.player, id) != 0)
			throw std::runtime_error("he can't join union " + words[1]);
	}
	for (std::size_t i = 2; i < words.size(); i += 2) {
		Union& own = server.unions.all.at(id);
		const int value = numberOf<int>(words.at(i + 1));
		if (words[i] == "position") {
			own.setPosition(static_cast<std::uint32_t>(server.player.id), static_cast<Union::Position>(value));
		} else if (const auto found = settable.find(words[i]); found != settable.end()) {
			own.*found->second = value;
		} else {
			throw std::runtime_error("a union has no " + words[i]);
		}
	}
	server.sendUnion();
}

}  // namespace

void setAtServer(StandIn& server, const Words& words) {
	const std::string& what = words.at(0);
	if (what == "player") {
		for (std::size_t i = 1; i < words.size(); i += 2) setPlayer(server, words[i], words.at(i + 1));
		return;
	}
	if (what == "city") return setCity(server, words.at(1));
	if (what == "armoury") return setArmoury(server, words.at(1));
	if (what == "item") return setItem(server, words);
	if (what == "god") return setGod(server, words);
	if (what == "boss") return setBoss(server, words);
	if (what == "stage") return setStage(server, words);
	if (what == "task") return setTask(server, numberOf<int>(words.at(1)), numberOf<int>(words.at(2)));
	if (what == "friends") return server.player.friends.fill(numberOf<int>(words.at(1)));
	if (what == "union") return setUnion(server, words);
	throw std::runtime_error("there is no " + what + " to set");
}

void tellServer(StandIn& server, const Words& words) {
	static const auto id = [](const Words& words) { return numberOf<std::uint16_t>(words.at(1)); };
	static const std::map<std::string, void (*)(StandIn&, const Words&)> all = {
	    {"drop", [](StandIn& server, const Words&) { server.drop(); }},
	    {"down", [](StandIn& server, const Words&) { server.down(); }},
	    {"up", [](StandIn& server, const Words&) { server.up(); }},
	    {"restart", [](StandIn& server, const Words&) { server.restart(); }},
	    {"lose", [](StandIn& server, const Words& words) { server.lose(id(words)); }},
	    {"silent", [](StandIn& server, const Words& words) { server.beSilent(id(words)); }},
	    {"refuse",
	     [](StandIn& server, const Words& words) { server.refuse(id(words), numberOf<std::uint32_t>(words.at(2))); }},
	    {"late", beLate},
	    {"finish", finishTasks},
	    {"tomorrow", [](StandIn&, const Words&) { tomorrow(); }},
	    {"lively", [](StandIn& server, const Words&) { server.lively = true; }},
	    {"say", [](StandIn& server, const Words& words) { say(server, words, ChatWorld); }},
	    {"whisper", [](StandIn& server, const Words& words) { say(server, words, ChatPrivate); }},
	    {"call",
	     [](StandIn& server, const Words& words) { say(server, words, ChatPrivate, numberOf<int>(words.at(3))); }},
	    {"raid", [](StandIn& server, const Words& words) { server.raid(personOf(words.at(1))); }},
	    {"outbid",
	     [](StandIn& server, const Words&) {
		     server.player.auction.outbid(server.player);
		     server.sendValues();
	     }},
	    {"pirates", [](StandIn& server, const Words&) { server.sendPirates(); }},
	    {"room", [](StandIn& server, const Words& words) { server.room.order(numberOf<int>(words.at(1))); }},
	    {"mail", write},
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

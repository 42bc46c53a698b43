#include "Feats.h"

#include <algorithm>

#include "Answers.h"
#include "People.h"

namespace {

enum Kind : int {
	itemFound = 1,
	godJoined,
	campaignFinished,
	vipReached,
	galaxyTaken = 6,
	firstOfRanking,
	piratesBeaten = 11
};

// All that is so now: by kind, and then by a number that stands for it.
class Happened {
public:
	void add(Kind kind, int number, std::string who, int what = 0) {
		std::ranges::replace(who, ',', ' ');  // which parts it from what follows
		all[kind][number] = who + ',' + std::to_string(what);
	}
	std::map<int, std::map<int, std::string>> all;
};

void addPlayer(Happened& now, const Player& player) {
	constexpr int lastTier = 3, lastStage = 2002;
	for (const std::uint32_t type : player.collected)
		if (type % 1000 == lastTier) now.add(itemFound, static_cast<int>(type), player.name, static_cast<int>(type));
	for (const auto& [type, god] : player.gods)
		now.add(godJoined, static_cast<int>(type), player.name, static_cast<int>(god.id));
	if (player.stars.contains(lastStage)) now.add(campaignFinished, lastStage, player.name);
	if (player.vip) now.add(vipReached, player.vip, player.name, player.vip);
	const Pirates& pirates = player.pirates;
	if (pirates.raid && !pirates.here() && pirates.hp == 0)
		now.add(piratesBeaten, pirates.raid, player.name, pirates.robot);
}

void addWorld(Happened& now, const Client& at) {
	constexpr int mostUnions = 1000;
	for (const Galaxy& galaxy : at.unions.galaxies.all)
		if (const Union* holder = at.unions.find(galaxy.holder))
			now.add(galaxyTaken, galaxy.id * mostUnions + holder->id, at.player.chat.in(at.player, holder->name),
			        galaxy.id);
	const auto& ranking = at.player.worldRank.players;
	const std::uint32_t first = ranking.empty() ? people.back().id : ranking.front();
	now.add(firstOfRanking, static_cast<int>(first), nameOf(at.player, first));
}

}  // namespace

std::vector<Feats::Notice> Feats::news(const Client& at) {
	Happened now;
	addPlayer(now, at.player);
	addWorld(now, at);
	const bool isFirst = _known.empty();
	std::vector<Notice> news;
	std::map<int, std::set<int>> known;
	for (const auto& [kind, feats] : now.all)
		for (const auto& [number, text] : feats) {
			known[kind].insert(number);
			if (!isFirst && !_known[kind].contains(number)) news.push_back({kind, text});
		}
	_known = std::move(known);
	return news;
}

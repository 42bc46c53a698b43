// The world ranking: by force at first, and then who wins a challenge takes the other's place. Places earn honour.
#include <algorithm>
#include <iterator>
#include <utility>

#include "Answers.h"
#include "People.h"
#include "engine/core/Clock.h"
#include "net/messages/RankRecords.h"

namespace {

constexpr int perPage = 10;

std::vector<std::uint32_t>& rankingOf(Player& player) {
	auto& ids = player.worldRank.players;
	if (!ids.empty()) return ids;
	for (const Person& person : people) ids.push_back(person.id);  // the weakest first
	const auto stronger =
	    std::ranges::find_if(people, [&](auto& person) { return player.forceOf(person) > player.force(); });
	ids.insert(ids.begin() + (stronger - people.begin()), static_cast<std::uint32_t>(player.id));
	std::ranges::reverse(ids);
	player.worldRank.paidUntil = eng::wallSeconds();
	return ids;
}

int placeOf(Player& player, std::uint32_t id) {
	const auto& ids = rankingOf(player);
	return 1 + static_cast<int>(std::ranges::find(ids, id) - ids.begin());
}

int honourPerHour(int place) { return place == 1 ? 5 : place <= 5 ? 4 : place <= 10 ? 3 : 2; }

// For each full hour since then, but for a day at most.
void earn(Player& player) {
	constexpr int hour = 3600, most = 24;
	const int place = placeOf(player, static_cast<std::uint32_t>(player.id));
	auto& [ids, paidUntil, honour, lost] = player.worldRank;
	paidUntil = std::min(paidUntil, eng::wallSeconds());  // the clock may have been set back
	const std::int64_t hours = (eng::wallSeconds() - paidUntil) / hour;
	honour += static_cast<int>(std::min<std::int64_t>(hours, most)) * honourPerHour(place);
	paidUntil += hours * hour;
}

void fill(RankToClient& row, const Player& player) {
	fillText(row.name, player.name);
	row.head = static_cast<std::int8_t>(player.head);
	row.vip = static_cast<std::uint8_t>(player.vip);
	row.endlessScore = player.endlessBest;
	row.force = player.force();
}

void fill(RankToClient& row, const Person& person, const Player& player) {
	fillText(row.name, person.name);
	row.head = static_cast<std::int8_t>(person.head);
	row.vip = static_cast<std::uint8_t>(person.vip);
	row.endlessScore = player.bestScoreOf(person);
	row.force = player.forceOf(person);
}

void sendPage(Client& to, const MSG_REQ_RANK& request) {
	Player& player = to.player;
	earn(player);
	player.worldRank.lost = false;
	const auto& ids = rankingOf(player);
	const int own = placeOf(player, static_cast<std::uint32_t>(player.id)), count = static_cast<int>(ids.size());
	MSG_RESP_RANK answer{};
	answer.pages = static_cast<std::uint16_t>((count + perPage - 1) / perPage);
	answer.honour = std::exchange(player.worldRank.honour, 0);
	player.honor += answer.honour;  // the game adds it, too
	answer.place = static_cast<std::int16_t>(own);
	const int page = request.page == request.ownPage ? (own - 1) / perPage : request.page;
	answer.page = static_cast<std::int16_t>(page);
	for (int i = page * perPage; i < std::min(count, (page + 1) * perPage); ++i) {
		RankToClient& row = answer.ranks[answer.count++];
		row.place = static_cast<std::int16_t>(i + 1);
		row.playerId = static_cast<std::int32_t>(ids[i]);
		const Person* person = findPerson(ids[i]);
		person ? fill(row, *person, player) : fill(row, player);
	}
	to.send(answer);
}

// ---- who tries for the player's place

// His plane or his best boss, whichever is stronger.
int defenceOf(const Player& player) {
	int defence = player.force();
	for (const auto& [type, boss] : player.bosses) defence = std::max(defence, mightOf(boss));
	return defence;
}

// Everybody has better and worse days.
int attackOf(const Person& rival, const Player& player) {
	constexpr int worst = 90, steps = 21;  // in per cent
	const auto luck = static_cast<int>((today() + 8 * rival.id) % steps);
	return player.forceOf(rival) / 100 * (worst + luck);
}

constexpr Saying boasts[] = {
    {"Place # of the ranking is mine now. Come and take it back!", "排行榜第#名现在归我了。来抢回去吧！"},
    {"Place # of the ranking was empty when I came by. Now I'm in it.", "我路过时排行榜第#名空着，我就坐下了。"},
    {"Place # of the ranking has the better view. It's mine now!", "排行榜第#名的风景更好。现在归我了！"}};
constexpr Saying sighs[] = {
    {"Place # of the ranking stays yours. I did try.", "排行榜第#名还是你的。我试过了。"},
    {"Place # of the ranking was so close! You hit hard.", "排行榜第#名差一点就到手了！你下手真重。"},
    {"Place # of the ranking isn't worth my other wing. Keep it.", "为排行榜第#名再赔一只机翼，不值。你留着吧。"}};

void write(Player& player, const Person& rival, bool won, int place) {
	const auto tell = [place](std::string words) { return words.replace(words.find('#'), 1, std::to_string(place)); };
	const Saying* const sayings = won ? boasts : sighs;
	const Saying& saying = sayings[today() % std::size(boasts)];
	const std::string english = tell(saying.english), chinese = tell(saying.chinese);
	player.chat.write(player, rival, {english.c_str(), chinese.c_str()});
}

}  // namespace

// Who has lost his place is left in peace until he has looked at the ranking, and so could take it back.
void defendPlace(Player& player) {
	auto& ids = player.worldRank.players;
	const auto own = std::ranges::find(ids, static_cast<std::uint32_t>(player.id));
	if (player.worldRank.lost || ids.end() - own < 2) return;
	const auto next = own + 1;
	const Person* rival = findPerson(*next);
	if (!rival) return;
	const bool wins = attackOf(*rival, player) > defenceOf(player);
	write(player, *rival, wins, placeOf(player, *own));
	if (!wins) return;
	earn(player);
	std::iter_swap(own, next);
	player.worldRank.lost = true;
}

void takePlaceOf(Player& player, std::uint32_t beaten) {
	earn(player);
	auto& ids = rankingOf(player);
	const auto own = std::ranges::find(ids, static_cast<std::uint32_t>(player.id));
	const auto other = std::ranges::find(ids, beaten);
	if (other < own) std::iter_swap(own, other);
}

const AnswerTable rankAnswers = {on(sendPage)};

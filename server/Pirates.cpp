#include "Pirates.h"

#include <algorithm>
#include <iterator>

#include "People.h"
#include "engine/core/Clock.h"
#include "net/MsgReader.h"

namespace {

constexpr int secondsHere = 1800;

// From which level of the city on they send whom.
constexpr struct { int city, boss, level, skills; } crews[] = {{0, 2001, 6, 1}, {8, 3002, 12, 2}, {11, 2002, 20, 2}};

}  // namespace

void Pirates::come(int city) {
	constexpr int times = 3, hpAtFirst = 50000, hpOfLevel = 6000;  // of any other boss
	++raid;
	robot = 0;
	for (const auto& crew : crews) robot += city >= crew.city;
	hp = maxHp = times * (hpAtFirst + hpOfLevel * crews[robot - 1].level);
	leaveAt = eng::wallSeconds() + secondsHere;
	helpers.clear();
}

bool Pirates::suffer(const Person& helper) {
	for (const PirateBattleDetailInfo& known : helpers)
		if (fieldText(known.name) == helper.name) return false;
	PirateBattleDetailInfo& row = helpers.emplace_back();
	row = {};
	row.head = helper.head;
	row.force = 1;
	row.points = static_cast<std::uint32_t>(maxHp / 10);
	fillText(row.name, helper.name);
	hp = std::max(hp - maxHp / 10, 1);
	return true;
}

Boss Pirates::boss() const {
	constexpr std::int32_t firstSkill = 10000101, nextSlot = 100;
	const auto& crew = crews[robot - 1];
	Boss boss;
	boss.id = crew.boss;
	boss.level = crew.level;
	for (int i = 0; i < crew.skills; ++i) boss.skills[i] = firstSkill + nextSlot * i;
	return boss;
}

MSG_RESP_PIRATE Pirates::news(std::uint32_t state) const {
	MSG_RESP_PIRATE news{};
	news.raid = raid;
	news.robot = robot;
	news.seconds = static_cast<std::uint32_t>(leaveAt - eng::wallSeconds());
	news.hp = hp;
	news.maxHp = maxHp;
	news.state = state;
	news.count = static_cast<std::uint32_t>(std::min(helpers.size(), std::size(news.helpers)));
	std::copy_n(helpers.begin(), news.count, news.helpers);
	endAfter(news, news.helpers, news.count);
	return news;
}

#include "Pirates.h"

#include <algorithm>
#include <iterator>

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

void Pirates::attacked(const std::string& by, int head, int damage) {
	hp = std::max(hp - maxHp / 100 * damage, 0);
	auto helper = std::ranges::find_if(helpers, [&](const auto& one) { return fieldText(one.name) == by; });
	if (helper == helpers.end()) {
		helper = helpers.insert(helper, PirateBattleDetailInfo{});
		helper->head = head;
		fillText(helper->name, by);
	}
	++helper->flights;
	helper->damage += damage;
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

void Pirates::mend() {
	if (robot < 1 || robot > std::ssize(crews)) go();
}

MSG_RESP_PIRATE Pirates::news(std::uint32_t state) const {
	MSG_RESP_PIRATE news{};
	news.raid = raid;
	news.robot = robot;
	news.seconds = static_cast<std::uint32_t>(leaveAt - eng::wallSeconds());
	news.hp = hp;
	news.maxHp = maxHp;
	news.state = state;
	for (const PirateBattleDetailInfo& helper : helpers)
		if (news.count < std::size(news.helpers)) news.helpers[news.count++] = helper;
	endAfter(news, news.helpers, news.count);
	return news;
}

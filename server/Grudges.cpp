#include "Grudges.h"

#include <algorithm>
#include <string>

#include "People.h"
#include "Player.h"
#include "engine/core/Clock.h"

namespace {

constexpr int secondsOfDamage = 3600;  // until one per cent of a boss is repaired

int fullMight(const Boss& boss) {
	int might = 3400 + 200 * boss.level;
	for (const int skill : boss.skills) might += 100 * (skill % 100);
	return might;
}

}  // namespace

void Grudges::bear(std::uint32_t person) {
	constexpr int pause = 600;
	_when[person] = eng::wallSeconds() + pause;
}

const Person* Grudges::due() {
	const auto found = std::ranges::find_if(_when, [](const auto& one) { return one.second <= eng::wallSeconds(); });
	if (found == _when.end()) return nullptr;
	const Person* person = findPerson(found->first);
	_when.erase(found);
	return person;
}

void raidPlayer(Player& player, const Person& enemy) {
	constexpr int damage = 10, energyType = 5;
	const auto might = [](const auto& one) { return mightOf(one.second); };
	const auto strongest = std::ranges::max_element(player.bosses, {}, might);
	const bool guarded = strongest != player.bosses.end();
	const bool wins = !guarded || enemy.force > might(*strongest);

	const std::string who = std::to_string(enemy.id) + ',' + enemy.name;
	EmailContent& report = player.mails.add(MailRaid, (wins ? "2," : "1,") + who + ",0,5,6");
	if (!wins) return;
	const int energy = std::min(player.energy / 10, enemy.loot());
	report.attachments[0] = {energyType, 0, energy, 0};
	report.target = static_cast<std::int32_t>(enemy.id);
	report.flags = EmailContent::answerable;
	player.energy -= energy;
	player.damageArmoury();
	if (!guarded) return;
	Boss& boss = strongest->second;
	boss.damage = std::min(boss.damage + damage, 100);
	boss.repairSeconds = boss.damage * secondsOfDamage - 1;  // a full hour would take one per cent off at once
}

void noteAnswer(Player& player, std::uint32_t enemy, EmailContent::Flags done) {
	for (const EmailContent& report : player.mails.of(MailRaid))
		if (report.target == static_cast<std::int32_t>(enemy)) player.mails.find(report.id)->flags |= done;
}

int mightOf(const Boss& boss) { return fullMight(boss) * (100 - boss.damage) / 100; }

// As the game reckons it from the content.
int repairCost(const Boss& boss) { return static_cast<int>(boss.damage * (fullMight(boss) * 0.01f)); }

bool repairBosses(Player& player, int seconds) {
	bool whole = false;
	for (auto& [type, boss] : player.bosses) {
		const bool damaged = boss.damage > 0;
		boss.repairSeconds = std::max<std::int64_t>(boss.repairSeconds - seconds, 0);
		boss.damage = static_cast<std::int32_t>((boss.repairSeconds + secondsOfDamage - 1) / secondsOfDamage);
		whole |= damaged && boss.damage == 0;
	}
	return whole;
}

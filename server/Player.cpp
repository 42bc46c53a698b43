#include "Player.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>
#include <utility>

#include "People.h"
#include "engine/core/Clock.h"
#include "java/AccountService.h"
#include "net/MsgReader.h"
#include "player/ItemTables.h"

namespace {

constexpr struct {
	const char* name;
	int Player::*value;
} settable[] = {
    {"id", &Player::id},
    {"head", &Player::head},
    {"vip", &Player::vip},
    {"action", &Player::action},
    {"diamond", &Player::diamond},
    {"gold", &Player::gold},
    {"energy", &Player::energy},
    {"honor", &Player::honor},
    {"revivalPrice", &Player::revivalPrice},
    {"buyActionNum", &Player::buyActionNum},
    {"backPackMax", &Player::backPackMax},
    {"guideStep", &Player::guideStep},
    {"unionId", &Player::unionId},
    {"sweepCards", &Player::sweepCards},
    {"recharge", &Player::recharge},
    {"sequence", &Player::sequence},
    {"city", &Player::city},
    {"rolls", &Player::rolls},
    {"dice", &Player::dice},
    {"draw2", &Player::draw2},
    {"draw3", &Player::draw3},
    {"draw4", &Player::draw4},
    {"endlessBest", &Player::endlessBest},
    {"weekPlace", &Player::weekPlace},
    {"weekGold", &Player::weekGold},
    {"day", &Player::signIn},
    {"tokens", &Player::tokens},
    {"armoury", &Player::armoury},
};

constexpr struct DailyCard {
	int id, days, diamonds;
} dailyCards[] = {{10766, 7, 10}, {10767, 30, 12}, {10768, 90, 15}};

constexpr std::uint32_t planeGroups = 4;
constexpr int engineersAtMost = std::extent_v<decltype(MSG_RESP_BOSSBUILD_LIST::queues)>;
constexpr int actionMax = 100, actionSeconds = 300;  // until one more point has come back
constexpr int tokenMax = 10, tokenSeconds = 3600;
constexpr int armouryLevel = 5, armourySeconds = 1800, armouryEnergy = 300;

// What an item is for, by its type: the stand-in doesn't read the content.
ResType kindOf(std::uint32_t typeId) {
	if (typeId >= 5000000) return ResGodChip;
	if (typeId >= 300000) return ResEquip;
	if (typeId >= 120000) return ResUnlimit;
	return typeId / 100 == 1001 ? ResExp : ResMaterial;  // cells
}

bool stacks(const Props& item) { return item.resType != ResEquip && item.resType != ResExp; }

// What a part is worth at level 1, and more with each further level: attack, or hit points of armour.
constexpr struct {
	int first, more;
} worth[][4] = {
    // by its series: Dart, Halberd, Sickle, Javelin
    {{1000, 100}, {1100, 110}, {1100, 110}, {1400, 140}},       // fighters
    {{500, 50}, {500, 50}, {600, 60}, {700, 70}},               // turrets
    {{10000, 600}, {14000, 900}, {15000, 1000}, {12000, 800}},  // armour
    {{400, 40}, {400, 40}, {500, 50}, {550, 55}},               // wingmen
};

// One more of what is missing, every so many seconds. True when it has come back.
bool regain(int& value, int most, int seconds, std::int64_t& next) {
	const std::int64_t now = eng::wallSeconds();
	if (value < most && (next == 0 || next > now + seconds)) next = now + seconds;  // the clock may have been set back
	const bool due = value < most && now >= next;
	for (; value < most && now >= next; next += seconds) ++value;
	if (value >= most) next = 0;
	return due;
}

}  // namespace

int forceOf(const Props& part, const Tech_Effect& effects) {
	const std::uint32_t slot = part.typeId / 100000, series = part.typeId / 1000 % 100;
	if (slot < EquipFighter || slot > EquipWingman || series < 1 || series > 4) return 0;
	const auto [first, more] = worth[slot - EquipFighter][series - 1];
	const int value = first + more * (part.level - 1);
	return slot == EquipArmor ? effects.CalcEffect(value, EffectHp) / 5 : effects.CalcEffect(value, EffectAttack);
}

Player::Player(std::int64_t account)
    : name("Pilot " + std::to_string(account)),
      id(static_cast<int>(account)),
      account(account),
      loginKey(AccountService::keyOf(std::to_string(account))) {}

Player newPlayer(std::int64_t account) {
	Player player(account);
	player.gold = 500;
	player.diamond = 100;
	for (const int part : {301001, 401001, 501001, 601001}) player.give(part).usedBy = 1;
	player.give(120011, 3);
	return player;
}

Player nova() {
	Player player(1001);
	player.name = "Nova";
	player.id = 7;
	player.action = 80;
	player.diamond = 500;
	player.gold = 100000;
	player.energy = 10000;
	player.honor = 5000;
	player.sweepCards = 3;
	for (const int part : {301001, 401001, 501001, 601001}) player.give(part).usedBy = 1;
	for (const int spare : {302001, 402001, 502001, 602001}) player.give(spare);
	for (const int material : {100011, 100012, 100021, 100022, 100031, 100032, 100041, 100042})
		player.give(material, 20);
	for (const int cell : {100101, 100102, 100103, 100103, 100103}) player.give(cell);
	player.give(120011, 3);
	for (const int part : {302001, 402001, 502001, 602001}) player.give(part).usedBy = 2;
	player.welcome(10101, 10).garrisonGroup = 1;
	player.deeds.add(GodMet, 1);
	return player;
}

bool Player::set(const std::string& what, const std::string& value) {
	if (what == "name") {
		name = value;
		return true;
	}
	if (what == "lampPoints") {
		lampWeek.points = std::atoi(value.c_str());
		return true;
	}
	const auto* found = std::find_if(std::begin(settable), std::end(settable), [&](auto& v) { return v.name == what; });
	if (found == std::end(settable)) return false;
	this->*found->value = std::atoi(value.c_str());
	return true;
}

int* Player::resource(int kind) {
	constexpr int firstKinds = 5, battleTokens = 30, cards = 31;
	if (kind == battleTokens) return &tokens;
	int* const first[firstKinds] = {&diamond, &gold, &action, &honor, &energy};
	return kind >= 1 && kind <= firstKinds ? first[kind - 1] : kind == cards ? &sweepCards : nullptr;
}

Props* Player::item(std::uint32_t id) {
	const auto found = std::find_if(items.begin(), items.end(), [id](const Props& item) { return item.id == id; });
	return found == items.end() ? nullptr : &*found;
}

Props& Player::give(std::uint32_t typeId, int count) {
	std::uint32_t last = 0;
	for (Props& item : items) {
		last = std::max(last, item.id);
		if (item.typeId != typeId || !stacks(item)) continue;
		item.count += count;
		return item;
	}
	Props& item = put(last + 1, typeId);
	item.count = count;
	return item;
}

Props& Player::put(std::uint32_t id, std::uint32_t typeId) {
	Props* known = item(id);
	Props& item = known ? *known : items.emplace_back();
	item = {};
	item.resType = static_cast<std::int8_t>(kindOf(typeId));
	item.typeId = typeId;
	item.id = id;
	item.count = item.level = 1;
	const std::uint32_t tier = item.resType == ResEquip ? typeId % 1000 : 0;
	for (std::uint32_t below = 0; below < tier; ++below) collected.insert(typeId - below);
	return item;
}

std::vector<Props> Player::equip(Props& item, std::uint32_t group) {
	const auto slot = [](const Props& item) { return item.typeId / 100000; };
	std::vector<Props> changed;
	for (Props& other : items) {
		if (!group || &other == &item || other.usedBy != group || slot(other) != slot(item)) continue;
		other.usedBy = 0;
		changed.push_back(other);
	}
	item.usedBy = group;
	changed.push_back(item);
	return changed;
}

God* Player::god(std::uint32_t id) {
	const auto found = gods.find(id / 10000);
	return found == gods.end() ? nullptr : &found->second;
}

God& Player::welcome(std::uint32_t id, int level) {
	God& god = gods[id / 10000];
	god = {};
	god.id = id;
	god.level = level;
	return god;
}

void learn(Boss& boss) {
	constexpr int firstSkill = 10000101;
	for (int i = 0; i < std::min<int>(boss.id % 10, std::size(boss.skills)); ++i)
		if (!boss.skills[i]) boss.skills[i] = firstSkill + 100 * i;
}

Boss* Player::boss(int id) {
	const auto found = bosses.find(id / 1000);
	return found == bosses.end() ? nullptr : &found->second;
}

Boss& Player::enlist(int id, int level) {
	constexpr em_Effect_Comm raised[] = {EffectHp, EffectAttack, EffectProduction};  // for the player, by type
	constexpr int perLevel = 3;
	const int type = id / 1000;
	const auto [place, isNew] = bosses.try_emplace(type);
	Boss& boss = place->second;
	if (type >= 1 && type <= std::ssize(raised))
		effects.add(raised[type - 1], perLevel * (level - (isNew ? 0 : boss.level)));
	boss.id = id;
	boss.level = level;
	boss.tech = 100 * type + level;
	learn(boss);
	return boss;
}

int Player::force(std::uint32_t group) const {
	int force = 0;
	for (const Props& item : items) force += item.usedBy == group ? ::forceOf(item, effects) : 0;
	return force;
}

int Player::force() const { return std::max({force(1), force(2), force(3), force(4)}); }

int Player::forceOf(const Person& person, int daysAgo) const {
	constexpr std::int64_t most = 50;
	const std::int64_t days = _firstDay ? today() - _firstDay - daysAgo : 0;
	return person.force + person.force * static_cast<int>(std::clamp<std::int64_t>(days, 0, most)) / 100;
}

int Player::bestScoreOf(const Person& person, int daysAgo) const { return 10 * forceOf(person, daysAgo); }

std::uint32_t Player::bestFighter() const {
	const auto best = std::ranges::find_if(
	    items, [&](auto& item) { return item.typeId / 100000 == EquipFighter && force(item.usedBy) == force(); });
	return best == items.end() ? 0 : best->typeId;
}

int Player::armouryCost() const { return armouryEnergy * (armouryLevel - armoury); }

void Player::mendArmoury() {
	armoury = armouryLevel;
	_nextArmoury = 0;
}

void Player::damageArmoury() {
	armoury = std::max(armoury - 1, 0);
	if (!_nextArmoury) _nextArmoury = eng::wallSeconds() + armourySeconds;
}

bool Player::backpackIsFull() const {
	const auto parts = std::ranges::count(items, ResEquip, [](const Props& item) { return item.resType; });
	return parts >= effects.CalcEffect(backPackMax, EffectBackPack);
}

int Player::energyStore() const {
	constexpr int least = 10000, perLevel = 1000;
	int highest = 0;
	for (const auto& [type, boss] : bosses) highest = std::max<int>(highest, boss.level);
	return std::max(least, effects.CalcEffect(least + perLevel * highest, EffectEnergyStore));
}

int Player::cityIncome() const {
	constexpr int perLevel = 50;
	return perLevel * city;
}

MSG_RESP_JOIN_STAGE Player::join(int section, bool sweep) {
	joined = {joined.battle + 1, section, sweep, {}, 0};
	MSG_RESP_JOIN_STAGE answer{};
	answer.sweep = sweep;
	answer.sectionId = section;
	answer.battleId = joined.battle;
	answer.fightForce = force();
	return answer;
}

void Player::recharged(int diamonds) {
	constexpr int highest = 7;
	recharge += diamonds;
	while (vip < highest && recharge >= 100 * (vip + 1) * (vip + 1)) {
		vipRewards |= 1u << vip++;
		effects.add(EffectMaxAction, 10);
		effects.add(EffectBackPack, 10);
		effects.add(EffectBuyAction, 1);
		if (vip < 3 || vip % 2 == 0) continue;
		effects.add(EffectEngineers, 1);
		effects.add(EffectRevivals, 1);
	}
}

std::vector<int> Player::secondsToDraws() const {
	const std::int64_t passed = drawsSeen ? eng::wallSeconds() - drawsSeen : 0;
	std::vector<int> seconds;
	for (const int left : {draw2, draw3, draw4})
		seconds.push_back(static_cast<int>(std::max<std::int64_t>(0, left - passed)));
	return seconds;
}

int Player::mostAction() const { return effects.CalcEffect(actionMax, EffectMaxAction); }

bool Player::regainAction() {
	drawsSeen = std::min(drawsSeen, eng::wallSeconds());  // a later time: the clock was set back since
	return regain(action, mostAction(), actionSeconds, _nextPoint);
}

bool Player::regainRaids() {
	const bool token = regain(tokens, tokenMax, tokenSeconds, _nextToken);
	return regain(armoury, armouryLevel, armourySeconds, _nextArmoury) || token;
}

bool Player::beginDay() {
	constexpr int signIns = 7, incomeOfToday = 108004, gold = 2;
	if (!_firstDay) _firstDay = today();
	const std::int64_t last = std::exchange(_day, today());
	if (last == today()) return false;
	board.beginDay();
	lampWeek.beginDay(mails);
	beginEndlessWeek(*this);
	if (last == 0) return true;
	actionGot = assGold = buyActionNum = raid.bought = 0;
	friends.beginDay();
	deeds.beginDay();
	rolls = rollsADay;
	mails.reward(incomeOfToday, {gold, 0, cityIncome(), 0});
	signIn = signedIn % signIns + 1;
	for (const DailyCard& card : dailyCards)
		if (const auto own = cards.find(card.id); own != cards.end())
			diamond += card.diamonds *
			           static_cast<int>(std::max<std::int64_t>(0, std::min(today(), dayOf(own->second) - 1) - last));
	return true;
}

// Where an array is indexed with it, or a bound record filled.
void Player::mend() {
	const auto isSkill = [](int skill) { return skill == 0 || skill % 100 > 0; };
	std::erase_if(gods,
	              [](const auto& one) { return one.second.garrisonGroup > planeGroups || one.second.id % 100 == 0; });
	std::erase_if(bosses, [&](const auto& one) { return !std::ranges::all_of(one.second.skills, isSkill); });
	while (bosses.size() > std::extent_v<decltype(MSG_RESP_BOSS_LIST::bosses)>) bosses.erase(std::prev(bosses.end()));
	while (cards.size() > std::size(dailyCards)) cards.erase(std::prev(cards.end()));
	std::erase_if(engineers, [](const auto& one) { return one.first < 1 || one.first > engineersAtMost; });
	planets.mend(*this);
	if (!std::ranges::count(worldRank.players, static_cast<std::uint32_t>(id))) worldRank.players.clear();
}

// It brings the first day's diamonds at once. One that still works has brought today's, and then lasts longer.
void Player::startCard(int id) {
	constexpr std::int64_t day = 86400;
	const auto* card = std::ranges::find(dailyCards, id, &DailyCard::id);
	if (card == std::end(dailyCards)) return;
	std::int64_t& end = cards[id];
	if (dayOf(end) <= today()) diamond += card->diamonds;
	end = std::max(end, eng::wallSeconds()) + card->days * day;
}

template <class Record>
void Player::fill(Record& record) const {
	record.headIcon = static_cast<std::int8_t>(head);
	record.vipLevel = vip;
	record.action = action;
	record.diamond = diamond;
	record.gold = gold;
	record.energy = energy;
	record.honor = honor;
	record.buyActionNum = static_cast<std::int8_t>(buyActionNum);
	record.backPackMax = backPackMax;
	record.guideStep = static_cast<std::int16_t>(guideStep);
	record.sweepCards = sweepCards;
	record.vipRewardBits = vipRewards;
	const std::vector<int> draws = secondsToDraws();
	for (std::size_t i = 0; i < draws.size(); ++i) record.lotteryTimes[i] = static_cast<std::uint32_t>(draws[i]);
	record.rechargeTotal = recharge;
	record.actionGot = static_cast<std::uint16_t>(actionGot);
	record.forces = force();
	record.pvpBattleToken = static_cast<std::uint16_t>(tokens);
	record.bossChips = static_cast<std::uint32_t>(planets.chips.size());
	record.pvpBossQueue = engineersHired;
	for (std::uint32_t i = 0; i < 4; ++i) {
		record.groups[i].group = i + 1;
		record.groups[i].forceValue = force(i + 1);
	}
	for (const auto& [type, god] : gods) {
		if (!god.garrisonGroup) continue;
		auto& group = record.groups[god.garrisonGroup - 1];
		group.god = god;
		group.godPercent = 20;
	}
}

MSG_RESP_LOGIN_USERINFO Player::state() const {
	MSG_RESP_LOGIN_USERINFO record{};
	record.unParam = 1;  // the game ignores a 0
	fill(record);
	record.playerId = id;
	record.qorId = account;
	// 0 would say that none is due.
	const std::int64_t age = actionSeconds - (_nextPoint - eng::wallSeconds());
	record.actionAge = _nextPoint ? static_cast<std::uint32_t>(std::max<std::int64_t>(1, age)) : 0;
	fillText(record.name, name);
	fillText(record.authToken, authToken);
	return record;
}

MSG_RESP_REFRESHPLAYER Player::values() const {
	MSG_RESP_REFRESHPLAYER record{};
	fill(record);
	record.actionTime = _nextPoint ? static_cast<std::uint32_t>(_nextPoint - eng::wallSeconds()) : 0;
	record.pvpHealth = 1000;  // his whole force counts in a raid
	record.unionId = unionId;
	if (LampWeek::running())
		record.activityId = lampWeek.id;
	else
		record.otherActivityId = lampWeek.id;
	record.activityPoint = lampWeek.points;
	record.activityRewards = lampWeek.claimed;
	for (const auto& [id, end] : cards) {
		const std::int64_t left = end - eng::wallSeconds();
		if (left > 0) record.cardEffects[record.cardEffectCount++] = {static_cast<std::uint32_t>(id), {}, left};
	}
	record.assGold = assGold;
	return record;
}

MSG_SYS_NOTIFY Player::news() const {
	MSG_SYS_NOTIFY record{};
	const auto badge = [](int count) { return static_cast<std::int8_t>(std::min(count, 99)); };  // two digits fit
	record.friends = badge(static_cast<int>(friends.requests.size()));
	record.mail = badge(mails.unread());
	record.raids = badge(mails.unread(MailRaid));
	record.chat = badge(chat.unread());
	const auto waiting = [this](TaskList list) { return static_cast<std::int8_t>(deeds.claimable(list, vip)); };
	record.hints[0] = waiting(EventTasks);
	record.hints[1] = waiting(Achievements);
	record.hints[2] = waiting(DailyTasks);
	record.lastHint = waiting(MainTasks);
	record.vitality = waiting(VitalityTasks);
	record.tasks = static_cast<std::int8_t>(record.hints[0] + record.hints[1] + record.hints[2] + record.lastHint);
	return record;
}

MSG_RESP_TECHEFFECT Player::effectSums() const {
	MSG_RESP_TECHEFFECT record{};
	record.effects = effects;
	return record;
}

MSG_RESP_CITYINFO Player::cityInfo() {
	constexpr int talentLevel = 12, starLevel = 5;
	const int before = std::exchange(_cityTold, city);
	const auto level = static_cast<std::uint8_t>(city);
	MSG_RESP_CITYINFO record{};
	record.levelShown = level;
	record.levelBefore = static_cast<std::uint8_t>(before ? before : city);
	record.hall = record.hallNow = record.temple = record.alliance = level;
	record.star = record.starNow = starLevel;
	if (const Boss* guard = planets.guard(*this, 1)) {
		record.starBoss = static_cast<std::uint32_t>(guard->id);
		record.starRepair = static_cast<std::uint32_t>(guard->repairSeconds);
	}
	record.income = static_cast<std::uint32_t>(cityIncome());
	record.armory = armouryLevel;
	record.armoryNow = static_cast<std::uint8_t>(armoury);
	if (_nextArmoury) {
		const int more = armouryLevel - armoury - 1;
		record.armoryRepair = static_cast<std::uint32_t>(_nextArmoury - eng::wallSeconds() + more * armourySeconds);
		record.armoryCost = static_cast<std::uint32_t>(armouryCost());
	}
	record.news = before && before < talentLevel && city >= talentLevel;
	return record;
}

MSG_RESP_REFRESHBOSSS Player::changeOf(const Boss& boss, BossChange::Operation operation) {
	MSG_RESP_REFRESHBOSSS record{};
	record.changes[record.count++] = {operation, {}, boss};
	endAfter(record, record.changes, 1);
	return record;
}

MSG_RESP_BOSS_LIST Player::fleet() const {
	MSG_RESP_BOSS_LIST record{};
	for (const auto& [type, boss] : bosses) record.bosses[record.count++] = boss;
	return record;
}

MSG_RESP_BOSSCHIPLIST Player::bossChipList() const {
	MSG_RESP_BOSSCHIPLIST record{};
	for (const auto& [chip, count] : bossChips)
		if (count > 0 && record.count < 15) record.chips[record.count++] = {chip, count};
	return record;
}

MSG_RESP_REFRESHGODCHIP Player::chips() const {
	MSG_RESP_REFRESHGODCHIP record{};
	for (const Props& item : items) {
		if (item.resType != ResGodChip) continue;
		record.changes[record.count++] = {item.count > 0 ? GodChange::modify : GodChange::remove,
		                                  {},
		                                  {static_cast<std::int32_t>(item.typeId), item.count}};
	}
	endAfter(record, record.changes, record.count);
	return record;
}

MSG_RESP_REFRESHPROPS Player::changes(const std::vector<Props>& items, PropsChange::Operation operation) {
	MSG_RESP_REFRESHPROPS record{};
	for (const Props& item : items)
		if (item.resType != ResGodChip) record.changes[record.count++] = {operation, {}, item};
	endAfter(record, record.changes, record.count);
	return record;
}

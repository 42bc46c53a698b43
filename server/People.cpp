#include "People.h"

#include <algorithm>

#include "player/ItemTables.h"

// clang-format off
const std::vector<Person> people = {
    {101, "Bex", 8, 4000, 1, 1, {2, 1, 1, 1}, 0, 1003, 4, {}, {{1001, 2}}},
    {107, "Pip", 7, 4300, 1, 1, {2, 3, 2, 3}, 0, 1003, 4, {}, {{1001, 4}}},
    {102, "Ivo", 12, 4700, 1, 1, {3, 5, 3, 5}, 0, 1005, 4, {{10101, 3}}, {{2001, 6}}},
    {108, "Juno", 6, 5100, 2, 1, {3, 1, 1, 3}, 0, 1005, 4, {{10101, 5}}, {{2001, 8}}},
    {103, "Mara", 9, 5600, 2, 1, {3, 3, 3, 4}, 0, 1006, 7, {{10102, 8}}, {{3001, 10}}},
    {109, "Otto", 10, 6200, 2, 1, {4, 4, 5, 6}, 0, 1007, 8, {{20101, 6}}, {{3002, 13}}},
    {104, "Tolly", 11, 6800, 2, 1, {6, 8, 6, 6}, 0, 1007, 8, {{20101, 9}, {10101, 4}}, {{1002, 16}}},
    {110, "Una", 6, 7400, 4, 1, {7, 8, 6, 5}, 0, 1008, 8, {{10203, 12}}, {{1002, 19}, {2001, 4}}},
    {105, "Wim", 1, 8000, 2, 1, {10, 10, 9, 9}, 0, 1008, 10, {{20202, 14}, {10102, 10}}, {{2003, 22}, {1002, 14}}},
    {111, "Hale", 12, 8900, 3, 2, {10, 12, 9, 10}, 1, 2001, 12, {{40202, 18}, {20102, 10}}, {{2004, 26}, {1003, 20}}},
    {106, "Zita", 7, 10000, 3, 2, {12, 10, 13, 14}, 2, 2001, 12, {{60303, 22}, {40102, 15}, {10102, 9}}, {{3004, 30}, {1003, 22}, {2002, 15}}},
    {112, "Vesna", 10, 11500, 4, 2, {15, 16, 17, 17}, 3, 2002, 15, {{410304, 30}, {60202, 16}}, {{3004, 30}, {1004, 28}, {2003, 21}}},
};
// clang-format on

namespace {

std::vector<Person> manyMore() {
	constexpr const char* names[] = {"Ada",  "Bo",   "Cleo", "Dov",  "Edda", "Finn", "Greta", "Hugo", "Ines", "Jon",
	                                 "Kaya", "Lars", "Mina", "Nils", "Olga", "Per",  "Quinn", "Rosa", "Sven", "Tilda"};
	std::vector<Person> more;
	for (const char* name : names) {
		Person& one = more.emplace_back(people[more.size() % people.size()]);
		one.id = 200 + static_cast<std::uint32_t>(more.size());
		one.name = name;
	}
	return more;
}

}  // namespace

const std::vector<Person> strangers = manyMore();

const Person* findPerson(std::uint32_t id) {
	for (const auto* crowd : {&people, &strangers}) {
		const auto found = std::ranges::find(*crowd, id, &Person::id);
		if (found != crowd->end()) return &*found;
	}
	return nullptr;
}

std::vector<Props> Person::plane(std::uint32_t group) const {
	constexpr int slots = 4, allSeries = 4, levelsLess = 3;  // each further plane is of the next series, and weaker
	const int before = static_cast<int>(group) - 1;
	std::vector<Props> plane;
	for (int i = 0; i < std::min(slots, parts - slots * before); ++i) {
		Props& part = plane.emplace_back();
		part.resType = ResEquip;
		part.typeId = (EquipFighter + i) * 100000 + ((series - 1 + before) % allSeries + 1) * 1000 + tier;
		part.id = id * 100 + before * 10 + i;
		part.count = 1;
		part.usedBy = group;
		part.level = static_cast<std::uint16_t>(std::max(1, levels[i] - levelsLess * before));
	}
	return plane;
}

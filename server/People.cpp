#include "People.h"

#include <algorithm>

#include "player/ItemTables.h"

const std::vector<Person> people = {
    {101, "Bex", 2, 4000, 1, 1, {2, 1, 1, 1}},          {107, "Pip", 8, 4300, 1, 1, {2, 3, 2, 3}},
    {102, "Ivo", 4, 4700, 1, 1, {3, 5, 3, 5}},          {108, "Juno", 5, 5100, 2, 1, {3, 1, 1, 3}},
    {103, "Mara", 3, 5600, 2, 1, {3, 3, 3, 4}},         {109, "Otto", 6, 6200, 2, 1, {4, 4, 5, 6}},
    {104, "Tolly", 7, 6800, 2, 1, {6, 8, 6, 6}},        {110, "Una", 1, 7400, 4, 1, {7, 8, 6, 5}},
    {105, "Wim", 2, 8000, 2, 1, {10, 10, 9, 9}},        {111, "Hale", 4, 8900, 3, 2, {15, 14, 15, 15}, 1},
    {106, "Zita", 3, 10000, 3, 2, {17, 19, 19, 17}, 2}, {112, "Vesna", 5, 11500, 4, 2, {15, 16, 17, 17}, 3},
};

const Person* findPerson(std::uint32_t id) {
	const auto found = std::ranges::find(people, id, &Person::id);
	return found == people.end() ? nullptr : &*found;
}

std::vector<Props> Person::plane() const {
	std::vector<Props> parts;
	for (int i = 0; i < 4; ++i) {
		Props& part = parts.emplace_back();
		part.resType = ResEquip;
		part.typeId = (EquipFighter + i) * 100000 + series * 1000 + tier;
		part.id = id * 10 + i;
		part.count = part.usedBy = 1;
		part.level = static_cast<std::uint16_t>(levels[i]);
	}
	return parts;
}

#include "People.h"

#include <gtest/gtest.h>

#include "Player.h"

TEST(PeopleTest, planesAreWorthTheForceThatIsTold) {
	for (const Person& person : people) {
		int force = 0;
		for (const Props& part : person.plane()) force += forceOf(part);
		EXPECT_EQ(force, person.force) << person.name;
	}
}

/*
 * Checks three basics that need no stage: text formatting with typed arguments, the seeded random
 * numbers, and how long counted objects live. Formatting and object counts are held against fixed
 * results, the random numbers against the platform's lrand48.
 */
#include <cstdlib>

#include "StageTest.h"

TEST(Format, FillsInWhatFits) {
	// Missing arguments leave nothing behind, surplus ones are ignored, unknown forms stay as
	// written, and a huge width is cut down.
	const struct {
		const char* text;
		std::initializer_list<Arg> args;
		const char* expected;
	} cases[] = {
	    {"Level %d of %02u", {7, 3}, "Level 7 of 03"},
	    {"%s has %llu%%", {"Ada %d", 18446744073709551615ull}, "Ada %d has 18446744073709551615%"},
	    {"%.0f|%6.1f|%-4i|%2d", {2.5, 3.14159, 5, 123}, "2|   3.1|5   |123"},
	    {"%s and %s", {"one"}, "one and "},
	    {"%d%s%f!", {"text", 5, 7}, "text!"},
	    {"%u", {-1}, "4294967295"},
	    {"50% damage, 100%", {1}, "50% damage, 100%"},
	    {"%n%*d", {1}, "%n%*d"},
	    {"%999999999d",
	     {1},
	     "                                                                                     "
	     "             1"},
	    {"", {1, "surplus"}, ""},
	};
	for (const auto& c : cases) EXPECT_EQ(format(c.text, c.args), c.expected) << c.text;
}

TEST(Random, GivesWhatThePlatformsOwnGeneratorGives) {
	for (const long seed : {0L, 1L, 20240301L, 4294967295L}) {
		srand48(seed);
		seedRandom(static_cast<std::uint32_t>(seed));
		for (int i = 0; i < 5; ++i) EXPECT_EQ(nextRandom(), lrand48());
	}
}

TEST(Objects, GoWithTheirLastOwner) {
	struct Counted : Object {
		// Counts up even when it reports failure, so the test sees that make() destroys a failed
		// object again.
		bool init(int* counter, bool ok) {
			alive = counter;
			++*alive;
			return ok;
		}
		~Counted() override {
			// Taking and dropping a reference here must not start a second destruction.
			const Ptr<Object> moment(this);  // as a call from a destructor may do
			--*alive;
		}
		int* alive = nullptr;
	};
	int alive = 0;
	EXPECT_EQ(make<Counted>(&alive, false), nullptr);
	EXPECT_EQ(alive, 0);
	Ptr<Counted> kept = make<Counted>(&alive, true);
	// Nobody keeps this one, yet it lives until releaseWaiting().
	make<Counted>(&alive, true);
	EXPECT_EQ(alive, 2);
	releaseWaiting();
	EXPECT_EQ(alive, 1);
	kept = nullptr;
	EXPECT_EQ(alive, 0);
}

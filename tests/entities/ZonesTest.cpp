/*
 * Checks that two turned boxes count as meeting when their areas really overlap, not when just
 * their edges or bounds do.
 */
#include <gtest/gtest.h>

#include "entities/IhasImpactZone.h"

namespace {

// At 45 degrees the box around 14, 14 has its near side 5 from the centre, crossing the diagonal
// at about 10.46, just past the corner at 10, 10. The long box turned by 90 reaches from y 20 down
// to -10.
TEST(Zones, TurnedBoxesMeetWhereTheyOverlap) {
	const Polygon box = Polygon::turned({0, 0, 10, 10}, 0, {});
	const struct {
		const char* what;
		Polygon other;
		bool meet;
	} cases[] = {
	    {"the same box", box, true},
	    {"the same box, upside down", Polygon::turned({0, 0, 10, 10}, 180, {5, 5}), true},
	    {"inside", Polygon::turned({4, 4, 2, 2}, 0, {}), true},
	    {"side by side, touching", Polygon::turned({10, 0, 10, 10}, 0, {}), false},
	    {"a corner inside", Polygon::turned({9, 9, 10, 10}, 0, {}), true},
	    {"turned away from the corner, bounds still overlapping", Polygon::turned({9, 9, 10, 10}, 45, {14, 14}), false},
	    {"turned clockwise: a long box now hangs down", Polygon::turned({5, 20, 30, 4}, 90, {5, 20}), true},
	    {"never placed", Polygon(), false},
	};
	for (const auto& c : cases) {
		EXPECT_EQ(box.meets(c.other), c.meet) << c.what;
		// Asked both ways round, as the answer must not depend on which box is asked.
		EXPECT_EQ(c.other.meets(box), c.meet) << c.what;
	}
}

}  // namespace

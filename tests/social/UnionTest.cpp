/*
 * Checks how a text is cut at a separator: cutting stops at the first empty piece, so "a,,c" gives
 * only "a" and ",a" gives nothing, while a last piece with no separator behind it still counts.
 */
#include "social/MgrUnion.h"

#include <gtest/gtest.h>

namespace {

TEST(UnionTest, AListIsTakenApartUpToItsFirstEmptyPiece) {
	const struct {
		const char *text, *separator;
		std::vector<std::string> pieces;
	} cases[] = {{"a,b,c", ",", {"a", "b", "c"}},
	             {"a,,c", ",", {"a"}},
	             {",a", ",", {}},
	             {"", ",", {}},
	             {"abc", ",", {"abc"}},
	             {"a,", ",", {"a"}},
	             {"10,20|30,40", "|", {"10,20", "30,40"}}};
	for (const auto& [text, separator, expected] : cases) {
		std::vector<std::string> pieces;
		MgrUnion::getFormatTechInfo(separator, text, pieces);
		EXPECT_EQ(pieces, expected) << text;
	}
}

}  // namespace

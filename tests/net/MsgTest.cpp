// Reading and binding records, and the digests that go with them.
#include <gtest/gtest.h>

#include "Peer.h"
#include "net/Encrypt.h"
#include "net/MsgReader.h"

namespace {

#pragma pack(push, 1)
// Packed, a row takes 5 bytes rather than 8, and its value starts at an odd offset, as in the byte
// stream.
struct Row {
	std::uint8_t kind;
	std::uint32_t value;
};
struct MSG_SAMPLE : Message<MSG_SAMPLE, 10105> {
	std::uint8_t count;
	Row rows[3];
	char name[4];
};
#pragma pack(pop)

TEST(MsgReader, givesZerosPastTheEnd) {
	const std::string bytes = message(10020, 18);  // the body is 1 2 3 4 5 6
	const MsgReader reader(headOf(bytes));
	// Offset 13 holds the body's second and third byte, 2 and 3, with the low byte first. At 16
	// only 5 and 6 are left, so the upper half of the four bytes is zero, and 18 is the very end.
	EXPECT_EQ(reader.at<std::uint16_t>(13), 0x0302);
	EXPECT_EQ(reader.at<std::uint32_t>(16), 0x0605u);
	EXPECT_EQ(reader.at<std::uint64_t>(18), 0u);
	EXPECT_EQ(reader.at<Row>(1000000).kind, 0);
}

TEST(MsgReader, givesOnlyRowsThatArrived) {
	// A head of 12, a count, two whole rows and 3 bytes of a third, which must not be given out as
	// a row.
	const std::string bytes = message(10765, 12 + 1 + 2 * sizeof(Row) + 3);
	const MsgReader reader(headOf(bytes));
	// A count of -1 gives no rows, but the same bits read as unsigned, 4294967295, give all that
	// arrived.
	for (const auto& [announced, there] : {std::pair{1LL, 1u}, {2LL, 2u}, {3LL, 2u}, {4294967295LL, 2u}, {-1LL, 0u}}) {
		EXPECT_EQ(reader.rows<Row>(13, announced).size(), there) << announced;
	}
	// The second row starts at 13 + 5 = 18, where the body has counted up to 7.
	EXPECT_EQ(reader.rows<Row>(13, 2)[1].kind, 7);
	EXPECT_TRUE(reader.rows<Row>(60000, 5).empty());
}

TEST(MsgReader, endsTextsWithTheirField) {
	std::string bytes = message(10029, 24);
	// The length 6 is needed to keep the zero and the two letters behind it, which must not show
	// up in the text.
	bytes.replace(12, 12, std::string("Ada\0xx", 6) + "Grace!");
	const MsgReader reader(headOf(bytes));
	EXPECT_EQ(reader.text(12, 6), "Ada");
	EXPECT_EQ(reader.text(18, 5), "Grace");
	// The field claims 32 bytes, but the message ends at 24, so six letters remain.
	EXPECT_EQ(reader.text(18, 32), "Grace!");
	EXPECT_EQ(reader.text(24, 32), "");
	EXPECT_EQ(fieldText({'f', 'u', 'l', 'l'}), "full");
}

TEST(Record, knowsItsIdAndHowMuchOfItArrived) {
	MSG_SAMPLE sample{};
	EXPECT_EQ(sample.usMsgType, 10105);
	EXPECT_EQ(sample.usMsgSize, sizeof(MSG_SAMPLE));
	// Here the record is complete, so the limit is the array's own length, 3.
	for (const auto& [announced, there] : {std::pair{2LL, 2u}, {3LL, 3u}, {4294967295LL, 3u}, {-1LL, 0u}}) {
		EXPECT_EQ(arrived(sample, sample.rows, announced).size(), there) << announced;
	}
	// Moves the record's end behind its second row, 12 + 1 + 10 = 23 bytes. The third row still
	// lies in memory but no longer counts as arrived.
	endAfter(sample, sample.rows, 2);
	EXPECT_EQ(sample.usMsgSize, 12 + 1 + 2 * sizeof(Row));
	EXPECT_EQ(arrived(sample, sample.rows, 3).size(), 2u);
	sample.usMsgSize = 12;  // not even the count came
	EXPECT_TRUE(arrived(sample, sample.rows, 3).empty());
}

TEST(Encrypt, givesMd5InLowerCaseDigits) {
	std::string digest = "kept";
	// With 1 as the last argument the text given for the result stays as it was; 0 replaces it
	// with the digest.
	Encrypt().ASymEncryptStr("abc", digest, 1);
	EXPECT_EQ(digest, "kept");
	for (const auto& [text, expected] : {std::pair{"", "d41d8cd98f00b204e9800998ecf8427e"},
	                                     {"abc", "900150983cd24fb0d6963f7d28e17f72"},
	                                     {"\xC3\xA9", "66ddcd97cfdeabb2f6fb8a999b4bc76f"}}) {
		Encrypt().ASymEncryptStr(text, digest, 0);
		EXPECT_EQ(digest, expected) << text;
	}
}

}  // namespace

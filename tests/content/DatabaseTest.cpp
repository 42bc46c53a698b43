/*
 * Runs small SQL scripts through the database manager in g->_dbMgr and checks the rows, inserts
 * and log lines that come back. Tests of queries call open() with their tables first, since
 * readTable() goes through that manager. The test of refusals builds its own managers from a
 * packed file and a password instead. The ContentText tests at the end need no database: they
 * check how DB_BaseItem splits, replaces and recognises numbers.
 */
#include "../ContentTest.h"
#include "content/DB_BaseItem.h"
#include "content/readTable.h"

namespace {

using DatabaseTest = ContentTest;

TEST_F(DatabaseTest, ReadsOnlyValuesOfItsOwnType) {
	open(
	    "CREATE TABLE t (id, i, r, s);"
	    "INSERT INTO t VALUES (1, 7, 2.5, 'seven'), (2, 7.5, 2, 7), (3, NULL, NULL, NULL),"
	    "(0, 1, 1.5, 'no id'), (NULL, 1, 1.5, 'no id'), ('four', 1, 1.5, 'no id');");
	std::string seen;
	// The columns have no declared type, so SQLite keeps each value as inserted. Row 2 offers 7.5
	// for the int, a whole 2 for the float and a number for the text: none fits, so the defaults
	// set before readColumns() stay. Rows whose id is 0, NULL or text don't reach the callback.
	EXPECT_TRUE(readTable("SELECT * FROM t", [&](int id, IdbEnumerator& row) {
		int whole = -1;
		float real = -1;
		std::string text = "-";
		readColumns(row, 1, whole, real, text);
		// The row has columns 0 to 3, so index 4 lies just past its end.
		EXPECT_FALSE(row.getIntAt(4, whole));
		seen += format("%d: %d %.1f %s\n", {id, whole, real, text});
	}));
	EXPECT_EQ(seen, "1: 7 2.5 seven\n2: -1 -1.0 -\n3: -1 -1.0 -\n");
}

TEST_F(DatabaseTest, CountsLinesInTheMiddleOfAWalk) {
	open("CREATE TABLE t (id); INSERT INTO t VALUES (1), (2), (3), (4);");
	struct Counter : IsqlRead {
		std::vector<int> ids;
		void readDbRecords(IdbEnumerator* rows) override {
			for (int id; rows->moveNext();) {
				rows->getIntAt(0, id);
				ids.push_back(id);
				// Asking for the total must not move the walk: after id 2 comes 4 * 100 = 400, and
				// then 3 and 4 still follow.
				if (id == 2) ids.push_back(rows->getTotalLineCount() * 100);
			}
		}
	} counter;
	EXPECT_TRUE(g->_dbMgr->query("SELECT id FROM t", &counter));
	EXPECT_EQ(counter.ids, (std::vector<int>{1, 2, 400, 3, 4}));
}

TEST_F(DatabaseTest, AFaultyStatementHasNoRowsButAClosedDatabaseFails) {
	open("CREATE TABLE t (id);");
	EXPECT_TRUE(readTable("SELECT id FROM missing", [](int, IdbEnumerator&) { FAIL(); }));
	EXPECT_TRUE(said("missing"));
	g->_dbMgr.reset();
	EXPECT_FALSE(readTable("SELECT id FROM t", [](int, IdbEnumerator&) {}));
	EXPECT_TRUE(said("IF_NOT, FUNC=queryContent"));
}

TEST_F(DatabaseTest, WritesOnlyToTheCopy) {
	open("CREATE TABLE t (id INTEGER PRIMARY KEY);");
	long row = 0;
	EXPECT_TRUE(g->_dbMgr->insert("INSERT INTO t VALUES (5)", row));
	EXPECT_EQ(row, 5);
	// The second 5 breaks the primary key. The call fails and sets row to -1, so that the old 5
	// can't be taken for a new row.
	EXPECT_FALSE(g->_dbMgr->insert("INSERT INTO t VALUES (5)", row));
	EXPECT_EQ(row, -1);
	g->_dbMgr = createDbMgrSqlite(FILE_DB, folder.path.c_str(), "");
	EXPECT_TRUE(readTable("SELECT id FROM t", [](int, IdbEnumerator&) { FAIL() << "the copy must be a fresh one"; }));
}

TEST_F(DatabaseTest, RefusesWhatItCannotRead) {
	constexpr char right[] = "the right secret", wrong[] = "a wrong secret";
	const std::string file = folder.path + "pack/game.db";
	const auto opens = [&](const char* password) {
		logged.clear();
		const bool opened = createDbMgrSqlite(FILE_DB, folder.path.c_str(), password) != nullptr;
		// Both passwords contain the word "secret", so one search shows that neither got into the
		// log.
		EXPECT_FALSE(said("secret"));
		return opened;
	};
	EXPECT_FALSE(opens(right));
	EXPECT_TRUE(said("game.db is missing"));

	pack("CREATE TABLE t (id);", right);
	EXPECT_TRUE(opens(right));
	EXPECT_FALSE(opens(wrong));
	EXPECT_TRUE(said("game.db cannot be read"));
	EXPECT_FALSE(opens(""));

	// Opening with in and out together keeps the bytes that are there; out alone would empty the
	// file before the damage is written.
	std::fstream(file, std::ios::in | std::ios::out | std::ios::binary).seekp(100) << "damage";
	EXPECT_FALSE(opens(right));
	EXPECT_TRUE(said("game.db cannot be read"));

	// SQLite takes a file of zero bytes for a new, empty database, so this case has to be refused
	// explicitly.
	std::filesystem::resize_file(file, 0);
	EXPECT_FALSE(opens(right));
}

TEST(ContentText, SplitsAtSeparators) {
	using Pieces = std::vector<std::string>;
	// An empty piece counts in the middle but not after the last separator: "a||b" gives three
	// pieces, "a|b|" two. Blanks are dropped, and an empty separator gives no pieces.
	const struct {
		const char *text, *separator;
		Pieces pieces;
	} cases[] = {{"a b|c", "|", {"ab", "c"}},
	             {"a|b|", "|", {"a", "b"}},
	             {"a||b", "|", {"a", "", "b"}},
	             {"", "|", {}},
	             {"  ", "|", {}},
	             {"a|b", "", {}},
	             {"|", "|", {""}},
	             {"1::2", "::", {"1", "2"}}};
	for (const auto& c : cases) EXPECT_EQ(DB_BaseItem::split(c.text, c.separator), c.pieces) << c.text;

	std::string seen;
	DB_BaseItem::OperatorRecy("x,y", ",", [&](int index, std::string piece) { seen += std::to_string(index) + piece; });
	EXPECT_EQ(seen, "0x1y");
}

TEST(ContentText, ReplacesAndRecognisesNumbers) {
	// The replacement contains the pattern, so the search has to go on behind what was inserted,
	// or it would never end.
	EXPECT_EQ(DB_BaseItem::replace_all("a-b-c", "-", "--"), "a--b--c");
	EXPECT_EQ(DB_BaseItem::replace_all("abc", "", "x"), "abc");
	for (const char* number : {"7", "-12", "+7", "007"}) EXPECT_TRUE(DB_BaseItem::isNumber(number)) << number;
	for (const char* other : {"", "+", "1-2", "1.5", " 1", "--1"}) EXPECT_FALSE(DB_BaseItem::isNumber(other)) << other;
	EXPECT_FALSE(DB_BaseItem::isNumber(nullptr));
}

}  // namespace

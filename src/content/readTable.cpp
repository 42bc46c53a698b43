/*
 * Runs a SELECT on the content database and passes its rows on one by one, during the call itself.
 * RowReader turns the database's row interface into a plain function call and drops rows without
 * an id. Both ways in, readTable() and DbReaderStrings, go through queryContent(), which logs a
 * failure.
 */
#include "content/readTable.h"

#include "app/Global.h"
#include "app/utils/logAt.h"

namespace {

class RowReader : public IsqlRead {
public:
	explicit RowReader(const std::function<void(int, IdbEnumerator&)>& take) : _take(take) {}

	void readDbRecords(IdbEnumerator* rows) override {
		while (rows->moveNext()) {
			int id = 0;
			// An id that is no number or is 0 skips the row; negative ids pass.
			if (rows->getIntAt(0, id) && id != 0) _take(id, *rows);
		}
	}

private:
	// Only a reference: the function must outlive the reader, which here lives no longer than one
	// call.
	const std::function<void(int, IdbEnumerator&)>& _take;
};

// A name as SQL text. Column names come from the table of languages.
std::string quoted(const std::string& name) {
	std::string text = "`";
	// A backtick within the name is doubled, so it cannot end the name early: a`b becomes `a``b`.
	for (const char c : name) text.append(c == '`' ? 2 : 1, c);
	return text + "`";
}

}  // namespace

bool queryContent(const std::string& sql, IsqlRead& reader) {
	// A database that is not there yet counts as a failed read.
	if (g->_dbMgr && g->_dbMgr->query(sql.c_str(), &reader)) return true;
	logAt("IF_NOT", "queryContent", __LINE__);
	log("The content cannot be read: %s", sql.c_str());
	return false;
}

bool readTable(const std::string& sql, const std::function<void(int id, IdbEnumerator& row)>& take) {
	RowReader reader(take);
	return queryContent(sql, reader);
}

bool readTable(const char* reader, const std::string& sql,
               const std::function<void(int id, IdbEnumerator& row)>& take) {
	const bool read = readTable(sql, take);
	if (!read) log("%s::query: Error: %s", reader, sql.c_str());
	return read;
}

bool DbReaderStrings::query(const char* table, const char* column) {
	return queryContent("SELECT `id`," + quoted(column) + " FROM " + quoted(table), *this);
}

void DbReaderStrings::readDbRecords(IdbEnumerator* rows) {
	// Naming _target[id] creates the entry before the text is read, so a row without one still
	// gets an entry.
	RowReader([this](int id, IdbEnumerator& row) { row.getStringAt(1, _target[id]); }).readDbRecords(rows);
}

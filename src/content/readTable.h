// The way to read a table: a SELECT whose first column is the row's id, and a function that takes the other columns.
#pragma once

#include <functional>
#include <map>
#include <string>

#include "content/DbMgrSqlite.h"

// Fills the fields from as many columns, the first one from `column`. A value of another type than its field's, or
// none at all, leaves the field as it is.
template <class... Field>
void readColumns(IdbEnumerator& row, int column, Field&... fields) {
	struct Getter {
		IdbEnumerator& row;
		void operator()(int column, int& field) { row.getIntAt(column, field); }
		void operator()(int column, float& field) { row.getFloatAt(column, field); }
		void operator()(int column, double& field) { row.getDoubleAt(column, field); }
		void operator()(int column, std::string& field) { row.getStringAt(column, field); }
	} get{row};
	(get(column++, fields), ...);
}

// Calls `take` for every row with an id; rows without one are skipped. False, with a line in the log, when the content
// cannot be read.
bool readTable(const std::string& sql, const std::function<void(int id, IdbEnumerator& row)>& take);
// The same for a reader whose failure has a line of its own in the log.
bool readTable(const char* reader, const std::string& sql, const std::function<void(int id, IdbEnumerator& row)>& take);

// The same for a reader that goes through the rows itself.
bool queryContent(const std::string& sql, IsqlRead& reader);

// The row of an id in a table that was read, null when missing.
template <class Row>
const Row* findRow(const std::map<int, Row>& rows, int id) {
	const auto found = rows.find(id);
	return found == rows.end() ? nullptr : &found->second;
}

// Two columns, the id and a text, of any table. A row without a text gets an empty one.
class DbReaderStrings : public IsqlRead {
public:
	explicit DbReaderStrings(std::map<int, std::string>& target) : _target(target) {}
	bool query(const char* table, const char* column);
	void readDbRecords(IdbEnumerator*) override;

private:
	std::map<int, std::string>& _target;
};

// The connection to an encrypted SQLite file, and the rows of one query on it. Only the database manager uses it.
#pragma once

#include <memory>
#include <string>

#include "content/DbMgrSqlite.h"

struct sqlite3;
struct sqlite3_stmt;

class DbEnumerator : public IdbEnumerator {
public:
	explicit DbEnumerator(sqlite3_stmt*);  // owns it; null has no rows
	~DbEnumerator() override;

	bool moveNext() override;
	bool getIntAt(int column, int&) override;
	bool getDoubleAt(int column, double&) override;
	bool getStringAt(int column, std::string&) override;
	bool getFloatAt(int column, float&) override;
	int getTotalLineCount() override;  // the next moveNext() still goes on from the same row

	bool failed() const { return _failed; }  // a row could not be read from the file

private:
	bool step();
	bool holds(int column, int type) const;

	sqlite3_stmt* _statement;
	int _lineCount = -1;  // not counted yet
	int _row = 0;         // rows passed so far
	bool _failed = false;
};

class DataBase {
public:
	~DataBase();
	// The file must exist and the key must fit it: a page is read to make sure. An empty key opens a plain file.
	bool openDB(const char* path, const std::string& key);
	std::unique_ptr<DbEnumerator> query(const char* sql);  // null without a connection; a faulty statement has no rows
	bool execute(const char* sql);
	long lastInsertId() const;

private:
	bool readable();

	sqlite3* _handle = nullptr;
};

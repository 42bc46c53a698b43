// The content database as the game's managers see it: one SELECT, read row by row by a small reader.
#pragma once

#include <memory>
#include <string>

// The rows of a query. Each getter reads only values stored as its own type; else it answers false and changes nothing.
class IdbEnumerator {
public:
	virtual ~IdbEnumerator() = default;
	virtual bool moveNext() = 0;
	virtual bool getIntAt(int column, int&) = 0;
	virtual bool getDoubleAt(int column, double&) = 0;
	virtual bool getStringAt(int column, std::string&) = 0;
	virtual bool getFloatAt(int column, float&) = 0;
	virtual int getTotalLineCount() = 0;
};

class IsqlRead {
public:
	virtual ~IsqlRead() = default;
	virtual void readDbRecords(IdbEnumerator*) = 0;
};

class IdbMgrSqlite {
public:
	virtual ~IdbMgrSqlite() = default;
	virtual bool query(const char* sql, IsqlRead* reader) = 0;
	virtual bool insert(const char* sql, long& rowId) = 0;
	virtual bool update(const char* sql) = 0;
	virtual bool del(const char* sql) = 0;
};

// Copies the packaged file into the folder and opens the copy; null, with a line in the log, when that fails.
std::unique_ptr<IdbMgrSqlite> createDbMgrSqlite(const char* fileName, const char* folder, const char* password);

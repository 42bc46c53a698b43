/*
 * Wraps an SQLite connection and the forward reading of its results. openDB() has to succeed
 * before query() or execute() can do anything. Each query gives an enumerator that owns its
 * statement, and the getters read the row on which the last moveNext() stopped. Enumerators must
 * be gone before their DataBase, since sqlite3_close() refuses to close while statements are open.
 */
#include "content/DataBase.h"

#include <sqlcipher/sqlite3.h>

#include "engine/core/Log.h"

DbEnumerator::DbEnumerator(sqlite3_stmt* statement) : _statement(statement) {}
DbEnumerator::~DbEnumerator() { sqlite3_finalize(_statement); }

bool DbEnumerator::step() {
	const int result = sqlite3_step(_statement);
	if (result == SQLITE_ROW) return true;
	// The end of the rows and an error both answer false; only the flag tells them apart.
	if (result != SQLITE_DONE) {
		_failed = true;
		eng::log("DbEnumerator: %s", sqlite3_errmsg(sqlite3_db_handle(_statement)));
	}
	return false;
}

bool DbEnumerator::moveNext() {
	if (!_statement || !step()) return false;
	++_row;
	return true;
}

bool DbEnumerator::holds(int column, int type) const {
	// Without the type check SQLite would convert, NULL to 0 for example. So a value stored as the
	// integer 3 isn't read as a double either.
	return _statement && column >= 0 && column < sqlite3_column_count(_statement) &&
	       sqlite3_column_type(_statement, column) == type;
}

bool DbEnumerator::getIntAt(int column, int& value) {
	if (!holds(column, SQLITE_INTEGER)) return false;
	value = sqlite3_column_int(_statement, column);
	return true;
}

bool DbEnumerator::getDoubleAt(int column, double& value) {
	if (!holds(column, SQLITE_FLOAT)) return false;
	value = sqlite3_column_double(_statement, column);
	return true;
}

bool DbEnumerator::getFloatAt(int column, float& value) {
	double exact;
	if (!getDoubleAt(column, exact)) return false;
	value = static_cast<float>(exact);
	return true;
}

bool DbEnumerator::getStringAt(int column, std::string& value) {
	if (!holds(column, SQLITE_TEXT)) return false;
	// SQLite's text is valid only until the next step, so it is copied here.
	value = reinterpret_cast<const char*>(sqlite3_column_text(_statement, column));
	return true;
}

int DbEnumerator::getTotalLineCount() {
	if (_lineCount >= 0) return _lineCount;
	// Counting runs the statement from its start, as SQLite doesn't know the number beforehand.
	// The result is kept, because this costs a whole pass.
	if (!_statement || sqlite3_reset(_statement) != SQLITE_OK) return -1;
	int lines = 0;
	while (step()) ++lines;
	sqlite3_reset(_statement);
	// Walks back to the old row: after 2 of 5 rows, two steps are made and the next moveNext()
	// gives the third.
	for (int row = 0; row < _row && step(); ++row) {}
	return _lineCount = lines;
}

DataBase::~DataBase() { sqlite3_close(_handle); }

bool DataBase::openDB(const char* path, const std::string& key) {
	if (!path || _handle) return false;
	const bool opened = sqlite3_open_v2(path, &_handle, SQLITE_OPEN_READWRITE, nullptr) == SQLITE_OK;
	// The key has to be set before anything is read from the file. Opening alone doesn't show a
	// wrong key; the first read in readable() does.
	if (opened && !key.empty()) sqlite3_key(_handle, key.data(), static_cast<int>(key.size()));
	if (opened && readable()) return true;

	eng::log("DataBase::openDB: %s cannot be read, it is damaged or its password is another one: %s", path,
	         sqlite3_errmsg(_handle));
	// Comes after the log line, whose message belongs to the handle. A handle is closed even when
	// opening failed, and null lets openDB() be tried again.
	sqlite3_close(_handle);
	_handle = nullptr;
	return false;
}

bool DataBase::readable() { return execute("SELECT COUNT(*) FROM sqlite_master"); }

std::unique_ptr<DbEnumerator> DataBase::query(const char* sql) {
	if (!sql || !_handle) return nullptr;
	sqlite3_stmt* statement = nullptr;
	if (sqlite3_prepare_v2(_handle, sql, -1, &statement, nullptr) != SQLITE_OK)
		eng::log("DataBase::query: %s: %s", sqlite3_errmsg(_handle), sql);
	return std::make_unique<DbEnumerator>(statement);
}

bool DataBase::execute(const char* sql) {
	return sql && _handle && sqlite3_exec(_handle, sql, nullptr, nullptr, nullptr) == SQLITE_OK;
}

long DataBase::lastInsertId() const { return static_cast<long>(sqlite3_last_insert_rowid(_handle)); }

#include "Content.h"

#include <sqlcipher/sqlite3.h>

#include <algorithm>
#include <cstring>
#include <filesystem>
#include <vector>

#include "Words.h"
#include "app/BuildSettings.h"
#include "app/Global.h"

namespace fs = std::filesystem;

namespace {

[[noreturn]] void fail(const std::string& why) { throw std::runtime_error(why); }

using Rows = std::vector<Words>;

// Values are bound as texts; a column turns them into its own storage class.
Rows run(sqlite3* database, const std::string& sql, const Words& values = {}) {
	sqlite3_stmt* prepared = nullptr;
	if (sqlite3_prepare_v2(database, sql.c_str(), -1, &prepared, nullptr) != SQLITE_OK) fail(sqlite3_errmsg(database));
	const std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> statement(prepared, sqlite3_finalize);
	int place = 0;
	for (const std::string& value : values) sqlite3_bind_text(prepared, ++place, value.c_str(), -1, SQLITE_STATIC);

	Rows rows;
	int result;
	while ((result = sqlite3_step(prepared)) == SQLITE_ROW) {
		Words& row = rows.emplace_back();
		for (int i = 0; i < sqlite3_column_count(prepared); ++i) {
			const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(prepared, i));
			row.push_back(text ? text : "");
		}
	}
	if (result != SQLITE_DONE) fail(sqlite3_errmsg(database));
	return rows;
}

// Constants are read by their storage class: 50 is an integer, 0.5 a real number, anything else a text.
std::string columnFor(const std::string& value) {
	if (value.find_first_not_of("-0123456789.") != std::string::npos) return "v_text";
	return value.find('.') == std::string::npos ? "v_integer" : "v_real";
}

// The game reads nothing from a column that holds another storage class than its own.
void checkClass(const std::string& type, const std::string& value) {
	if (type == "INTEGER") numberOf<std::int64_t>(value);
	if (type == "REAL") numberOf<double>(value);
}

}  // namespace

Content::Content(std::string packed, std::string copy) : _folder(std::move(packed)), _copy(std::move(copy)) {}

void Content::setConst(const std::string& id, const std::string& value) {
	const Database database = open();
	numberOf<int>(id);
	run(database.get(), "INSERT OR IGNORE INTO const (id) VALUES (?)", {id});
	run(database.get(), "UPDATE const SET " + columnFor(value) + " = ? WHERE id = ?", {value, id});
}

void Content::setVersion(const std::string& version) { run(open().get(), "UPDATE version SET ver = ?", {version}); }

void Content::setRow(const std::string& table, const std::string& key, const std::string& column,
                     const std::string& value) {
	const Database database = open();
	if (run(database.get(), "SELECT 1 FROM sqlite_master WHERE type = 'table' AND name = ?", {table}).empty())
		fail("the content has no table \"" + table + "\"");
	const Rows columns = run(database.get(), "PRAGMA table_info(`" + table + "`)");
	const auto named = std::find_if(columns.begin(), columns.end(), [&](const Words& row) { return row[1] == column; });
	if (named == columns.end()) fail("the table " + table + " has no column \"" + column + "\"");
	checkClass((*named)[2], value);

	run(database.get(), "UPDATE `" + table + "` SET `" + column + "` = ? WHERE `" + columns[0][1] + "` = ?",
	    {value, key});
	if (!sqlite3_changes(database.get())) fail("the table " + table + " has no row " + key);
}

Content::Database Content::open() {
	if (_folder != _copy) {
		fs::create_directories(_copy);
		for (const auto& entry : fs::directory_iterator(_folder)) {
			const fs::path name = entry.path().filename();
			if (name != FILE_DB) fs::create_symlink(fs::absolute(entry.path()), _copy / name);
		}
		fs::copy_file(_folder + FILE_DB, _copy + FILE_DB);
		_folder = _copy;
	}
	sqlite3* handle = nullptr;
	const bool opened = sqlite3_open((_folder + FILE_DB).c_str(), &handle) == SQLITE_OK;
	Database database(handle, sqlite3_close);
	if (!opened || sqlite3_key(handle, CONTENT_PASSWORD, std::strlen(CONTENT_PASSWORD)) != SQLITE_OK)
		fail("the content can't be changed");
	return database;
}

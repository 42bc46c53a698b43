/*
 * Builds a keyed SQLCipher database out of SQL files and captions, under a temporary name that
 * becomes game.db only at the end. One connection passes through the steps in a fixed order:
 * schema, unique indexes, rows, captions, type check, commit. Statements and the connection are
 * owned by smart pointers, so they are released also when a step throws. Such a step leaves the
 * previous game.db as it was.
 */
#include <sqlcipher/sqlite3.h>

#include <algorithm>
#include <cctype>
#include <cstring>
#include <map>
#include <memory>
#include <stdexcept>

#include "app/BuildSettings.h"
#include "pack.h"

namespace {

using Database = std::unique_ptr<sqlite3, decltype(&sqlite3_close)>;
using Statement = std::unique_ptr<sqlite3_stmt, decltype(&sqlite3_finalize)>;

// The first thing in a text that is neither space nor comment.
const char* firstWord(const char* text) {
	for (;;) {
		while (std::isspace(static_cast<unsigned char>(*text))) ++text;
		if (std::strncmp(text, "--", 2) != 0) return text;
		// Stops at the line's end or the text's, so a comment on the last line leads to the
		// terminator, which ends the loop in runFile.
		text += std::strcspn(text, "\n");
	}
}

Database create(const Path& file) {
	sqlite3* handle = nullptr;
	const int result = sqlite3_open(file.c_str(), &handle);
	// Owned before the result is checked, since a failed open can also leave a handle to close.
	Database database(handle, &sqlite3_close);
	if (result != SQLITE_OK) fail(file.string() + ": " + sqlite3_errmsg(handle));
	// The key must be set before anything reads or writes the database.
	sqlite3_key(handle, CONTENT_PASSWORD, std::strlen(CONTENT_PASSWORD));
	return database;
}

Statement prepare(sqlite3* database, const char* sql, const char** rest = nullptr) {
	sqlite3_stmt* statement = nullptr;
	if (sqlite3_prepare_v2(database, sql, -1, &statement, rest) != SQLITE_OK) fail(sqlite3_errmsg(database));
	return {statement, &sqlite3_finalize};
}

void run(sqlite3* database, sqlite3_stmt* statement) {
	int result;
	while ((result = sqlite3_step(statement)) == SQLITE_ROW) {}
	if (result != SQLITE_DONE) fail(sqlite3_errmsg(database));
}

void runFile(sqlite3* database, const Path& file) {
	const std::string text = readText(file);
	const char* next = firstWord(text.c_str());
	while (*next) {
		const char* statementStart = next;
		try {
			run(database, prepare(database, statementStart, &next).get());
		} catch (const std::runtime_error& fault) {
			const auto line = 1 + std::count(text.c_str(), statementStart, '\n');
			fail(whereIn(file, static_cast<int>(line)), fault.what());
		}
		next = firstWord(next);
	}
}

void addCaptions(sqlite3* database, const std::vector<Caption>& captions) {
	const Statement insert = prepare(database, "INSERT INTO string (id, eng, chs) VALUES (?, ?, ?)");
	for (const Caption& caption : captions) {
		sqlite3_bind_int(insert.get(), 1, caption.id);
		// SQLITE_STATIC makes no copy, so the captions must outlive the statement's use of them.
		sqlite3_bind_text(insert.get(), 2, caption.english.c_str(), -1, SQLITE_STATIC);
		sqlite3_bind_text(insert.get(), 3, caption.chinese.c_str(), -1, SQLITE_STATIC);
		run(database, insert.get());
		// Without a reset the next binding would be refused.
		sqlite3_reset(insert.get());
	}
}

// Collects the whole first column, so the query is finished before a caller changes the schema.
std::vector<std::string> texts(sqlite3* database, const std::string& query) {
	const Statement statement = prepare(database, query.c_str());
	std::vector<std::string> found;
	while (sqlite3_step(statement.get()) == SQLITE_ROW)
		found.emplace_back(reinterpret_cast<const char*>(sqlite3_column_text(statement.get(), 0)));
	return found;
}

// The game finds a row by the number in its first column, or by a pair. One that comes twice is refused where it stands.
void addKeys(sqlite3* database) {
	const std::map<std::string, std::string> pairs = {{"look", "id_look_type, table_id"},
	                                                  {"ranking_reward", "type, id"}};
	for (const std::string& table : texts(database, "SELECT name FROM sqlite_master WHERE type = 'table'")) {
		const Statement columns = prepare(database, ("PRAGMA table_info(`" + table + "`)").c_str());
		// The first row of table_info describes the first column; field 1 is its name, field 2 its
		// declared type.
		sqlite3_step(columns.get());
		const std::string first = reinterpret_cast<const char*>(sqlite3_column_text(columns.get(), 1));
		const auto pair = pairs.find(table);
		const std::string key = pair == pairs.end() ? first : pair->second;
		run(database,
		    prepare(database, ("CREATE UNIQUE INDEX `" + table + " key` ON `" + table + "` (" + key + ")").c_str())
		        .get());
	}
}

// The game reads each column as one type and takes any other value for a missing one.
void checkTypes(sqlite3* database) {
	for (const std::string& table : texts(database, "SELECT name FROM sqlite_master WHERE type = 'table'")) {
		const Statement columns = prepare(database, ("PRAGMA table_info(`" + table + "`)").c_str());
		while (sqlite3_step(columns.get()) == SQLITE_ROW) {
			const std::string column = reinterpret_cast<const char*>(sqlite3_column_text(columns.get(), 1));
			const std::string type = reinterpret_cast<const char*>(sqlite3_column_text(columns.get(), 2));
			// typeof gives integer, real, text or blob, so the schema must declare types by these
			// names, in any case. 'abc' in an INTEGER column is reported; NULL passes everywhere.
			const auto wrong = texts(database, "SELECT quote(`" + column + "`) FROM `" + table + "` WHERE typeof(`" +
			                                       column + "`) NOT IN ('null', lower('" + type + "')) LIMIT 1");
			if (!wrong.empty()) fail(table + "." + column + " holds " + wrong[0] + ", which is no " + type);
		}
	}
}

}  // namespace

void packTables(const Path& data, const std::vector<Caption>& captions, const Path& content) {
	std::vector<Path> files;
	for (const auto& entry : std::filesystem::directory_iterator(data / "tables"))
		if (entry.path().extension() == ".sql" && entry.path().filename() != "schema.sql")
			files.push_back(entry.path());
	// Directories list files in no set order; sorting makes each build insert alike.
	std::sort(files.begin(), files.end());

	std::filesystem::create_directories(content);
	const Path unfinished = content / "game.db.new";
	// A failed build may have left its tables here, and the schema would collide with them.
	std::filesystem::remove(unfinished);
	{
		const Database database = create(unfinished);
		// Without a journal nothing can be rolled back, which is fine for a file that is thrown
		// away on failure.
		sqlite3_exec(database.get(), "PRAGMA journal_mode = OFF; PRAGMA synchronous = OFF; BEGIN", nullptr, nullptr,
		             nullptr);
		runFile(database.get(), data / "tables" / "schema.sql");
		addKeys(database.get());
		for (const Path& file : files) runFile(database.get(), file);
		addCaptions(database.get(), captions);
		checkTypes(database.get());
		run(database.get(), prepare(database.get(), "COMMIT").get());
	}
	// The block above has closed the database before its file is renamed.
	std::filesystem::rename(unfinished, content / "game.db");
}

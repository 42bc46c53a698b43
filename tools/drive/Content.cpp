#include "Content.h"

#include <filesystem>

#include "Words.h"
#include "app/BuildSettings.h"
#include "app/Global.h"
#include "content/DB_BaseItem.h"
#include "content/DataBase.h"

namespace fs = std::filesystem;

namespace {

std::string quoted(const std::string& text) { return "'" + DB_BaseItem::replace_all(text, "'", "''") + "'"; }

// Constants are read by their storage class: 50 is an integer, 0.5 a real number, anything else a text.
std::string columnFor(const std::string& value) {
	if (value.find_first_not_of("-0123456789.") != std::string::npos) return "v_text";
	return value.find('.') == std::string::npos ? "v_integer" : "v_real";
}

}  // namespace

Content::Content(std::string packed, std::string copy) : _folder(std::move(packed)), _copy(std::move(copy)) {}

void Content::setConst(const std::string& id, const std::string& value) {
	const std::string column = columnFor(value);
	const std::string row = std::to_string(numberOf<int>(id));
	change("INSERT OR IGNORE INTO const (id) VALUES (" + row + "); UPDATE const SET " + column + " = " +
	       (column == "v_text" ? quoted(value) : value) + " WHERE id = " + row);
}

void Content::setVersion(const std::string& version) { change("UPDATE version SET ver = " + quoted(version)); }

void Content::change(const std::string& sql) {
	if (_folder != _copy) {
		fs::create_directories(_copy);
		for (const auto& entry : fs::directory_iterator(_folder)) {
			const fs::path name = entry.path().filename();
			if (name != FILE_DB) fs::create_symlink(fs::absolute(entry.path()), _copy / name);
		}
		fs::copy_file(_folder + FILE_DB, _copy + FILE_DB);
		_folder = _copy;
	}
	DataBase database;
	if (!database.openDB((_folder + FILE_DB).c_str(), CONTENT_PASSWORD) || !database.execute(sql.c_str()))
		throw std::runtime_error("the content can't be changed");
}

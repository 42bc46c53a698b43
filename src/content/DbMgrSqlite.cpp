/*
 * Copies the packaged database into a folder, opens the copy and runs the game's SQL on it. The
 * factory hands out a manager only when init() got through both steps, so its holder has an open
 * connection. Each init() replaces the copy where it can, and what insert(), update() and del()
 * changed in it is then lost.
 */
#include "content/DbMgrSqlite.h"

#include <fstream>

#include "app/BuildSettings.h"
#include "content/DataBase.h"
#include "engine/core/Log.h"
#include "engine/system/Files.h"

class DbMgrSqlite : public IdbMgrSqlite {
public:
	bool init(const char* fileName, const std::string& folder, const std::string& password);

	bool query(const char* sql, IsqlRead* reader) override;
	bool insert(const char* sql, long& rowId) override;
	bool update(const char* sql) override { return _dataBase.execute(sql); }
	bool del(const char* sql) override { return _dataBase.execute(sql); }

private:
	static bool copyDB(const char* fileName, const std::string& path);

	DataBase _dataBase;
};

bool DbMgrSqlite::init(const char* fileName, const std::string& folder, const std::string& password) {
	eng::log("DbMgrSqlite:init ");
	if (!fileName) return false;
	const std::string path = folder + fileName;
	eng::log("try to init db = [%s]", path.c_str());
	return copyDB(fileName, path) && _dataBase.openDB(path.c_str(), password);
}

// SQLite opens only files of the file system, and on a phone the packaged one is none.
bool DbMgrSqlite::copyDB(const char* fileName, const std::string& path) {
	const std::string bytes = eng::files::read(fileName);
	if (bytes.empty()) {
		eng::log("DbMgrSqlite::copyDB: %s is missing or empty", eng::files::full(fileName).c_str());
		return false;
	}
	std::ofstream copy(path, std::ios::binary | std::ios::trunc);
	if (!copy) {
		eng::log("DbMgrSqlite::copyDB: %s cannot be replaced, the one of an earlier start stays", path.c_str());
		// No failure yet: openDB() comes next and fails if there is no readable copy at this path.
		return true;
	}
	copy.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
	// Closed before the check, because the last buffered bytes are written only now and a full
	// disk may show only here.
	copy.close();
	if (!copy) eng::log("DbMgrSqlite::copyDB: %s cannot be written to its end", path.c_str());
	return copy.good();
}

bool DbMgrSqlite::query(const char* sql, IsqlRead* reader) {
	const auto rows = _dataBase.query(sql);
	if (!rows) return false;
	// The rows end with this call, so a reader must not keep the pointer.
	if (reader) reader->readDbRecords(rows.get());
	// Asked after the reader, since an error shows only while rows are being stepped through.
	return !rows->failed();
}

bool DbMgrSqlite::insert(const char* sql, long& rowId) {
	// Set first, so that a failed insert can't leave an older id with the caller.
	rowId = -1;
	if (!_dataBase.execute(sql)) return false;
	rowId = _dataBase.lastInsertId();
	return true;
}

std::unique_ptr<IdbMgrSqlite> createDbMgrSqlite(const char* fileName, const char* folder, const char* password) {
	eng::log("createDbMgrSqlite: %s", fileName ? fileName : "");
	auto manager = std::make_unique<DbMgrSqlite>();
	// Only a null password is replaced by the default; an empty one is passed on as it is.
	if (!manager->init(fileName, folder ? folder : "", password ? password : CONTENT_PASSWORD_DEFAULT)) return nullptr;
	return manager;
}

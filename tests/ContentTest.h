// Tests of the content: the registry without a stage, a writable folder of its own, and small databases made on the
// spot.
#pragma once

#include <gtest/gtest.h>
#include <sqlcipher/sqlite3.h>

#include <algorithm>
#include <string>
#include <vector>

#include "TestFolder.h"
#include "app/Global.h"
#include "content/DbMgrSqlite.h"

class ContentTest : public testing::Test {
protected:
	ContentTest() {
		std::filesystem::create_directory(folder.path + "pack");
		files::open(folder.path + "pack/", folder.path);
		settings::open(folder.path + "settings");
		onLog([this](const std::string& line) { logged.push_back(line); });
	}
	~ContentTest() override { onLog({}); }

	// Puts a database into the pack; without a key it is a plain SQLite file.
	void pack(const char* sql, const std::string& key = "") {
		sqlite3* database = nullptr;
		const std::string file = folder.path + "pack/game.db";
		std::filesystem::remove(file);
		sqlite3_open(file.c_str(), &database);
		if (!key.empty()) sqlite3_key(database, key.data(), static_cast<int>(key.size()));
		char* fault = nullptr;
		sqlite3_exec(database, sql, nullptr, nullptr, &fault);
		ASSERT_EQ(fault, nullptr) << fault;
		sqlite3_close(database);
	}
	void open(const char* sql) {
		pack(sql);
		g->_dbMgr = createDbMgrSqlite(FILE_DB, folder.path.c_str(), "");
		ASSERT_TRUE(g->_dbMgr);
	}
	bool said(const std::string& part) const {
		return std::any_of(logged.begin(), logged.end(),
		                   [&](const std::string& line) { return line.find(part) != std::string::npos; });
	}

	const TestFolder folder;
	std::vector<std::string> logged;
	Global global;
};

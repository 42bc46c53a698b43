/*
 * Writes settings to a file in a folder of its own and reads them back, also through a second
 * open(), which stands for a restart. The values live in the settings module, so each test sets,
 * flushes and only then looks at the file or opens it again.
 */
#include "engine/system/Settings.h"

#include <gtest/gtest.h>
#include <sys/stat.h>

#include <filesystem>
#include <fstream>
#include <iterator>

#include "TestFolder.h"
#include "engine/core/Log.h"

using namespace eng;

namespace {

struct SettingsTest : testing::Test {
	// Declared before file, whose path is built from it.
	const TestFolder folder;
	const std::string file = folder.path + "settings";

	SettingsTest() { settings::open(file); }
	~SettingsTest() override { settings::open(""); }
	std::string bytes() const {
		std::ifstream in(file, std::ios::binary);
		return {std::istreambuf_iterator<char>(in), {}};
	}
};

}  // namespace

TEST_F(SettingsTest, SurviveARestart) {
	// Line breaks, backslashes and the equals sign mean something in a file of key=value lines, so
	// they must come back unchanged.
	const std::string text = "two\nlines, a \\n and 中文=\r";
	settings::setText("MaintainMesssage", text);
	settings::setInt("language", -3);
	settings::setBool("music", true);
	settings::setBool("ChatPrint", false);
	settings::flush();
	settings::open(file);
	EXPECT_EQ(settings::getText("MaintainMesssage"), text);
	EXPECT_EQ(settings::getInt("language"), -3);
	EXPECT_TRUE(settings::getBool("music"));
	// A stored false must win over the default.
	EXPECT_FALSE(settings::getBool("ChatPrint", true));
	EXPECT_EQ(settings::getInt("logintype", 7), 7);
	EXPECT_TRUE(settings::getBool("AccountIsBind", true));
}

TEST_F(SettingsTest, OnlyTheOwnerMayReadThemWhateverLayThereBefore) {
	// Written after open(), so the old language isn't known and the flush replaces it.
	std::ofstream(file) << "language=1\n";
	std::ofstream(file + ".new") << "left over";
	::chmod(file.c_str(), 0666);
	::chmod((file + ".new").c_str(), 0666);
	settings::setText("signedkey", "secret");
	settings::flush();
	struct stat found {};
	ASSERT_EQ(::stat(file.c_str(), &found), 0);
	EXPECT_EQ(found.st_mode & 0777, 0600u);
	EXPECT_EQ(bytes(), "signedkey=secret\n");
}

TEST_F(SettingsTest, ADamagedFileIsToldAndCountsAsEmpty) {
	for (const std::string damaged : {"language=1\nsigned", "no sign\nlanguage=1\n", "\x01\x02\xff"}) {
		std::string told;
		onLog([&](const std::string& line) { told += line; });
		std::ofstream(file, std::ios::trunc) << damaged;
		settings::open(file);
		onLog(nullptr);
		// Two of the damaged files hold a good language=1, which must not count either.
		EXPECT_EQ(settings::getInt("language"), 0) << damaged;
		EXPECT_NE(told.find("damaged"), told.npos);
		settings::setInt("language", 2);
		settings::flush();
		EXPECT_EQ(bytes(), "language=2\n");
	}
}

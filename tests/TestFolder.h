// A folder for the files of one test, gone with it.
#pragma once

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <string>

struct TestFolder {
	const std::string path = create();  // ends with the separator

	TestFolder() = default;
	TestFolder(const TestFolder&) = delete;
	TestFolder& operator=(const TestFolder&) = delete;
	~TestFolder() { std::filesystem::remove_all(path); }

	void write(const std::string& name, const std::string& bytes) const {
		std::filesystem::create_directories(std::filesystem::path(path + name).parent_path());
		std::ofstream(path + name, std::ios::binary) << bytes;
	}

private:
	static std::string create() {
		std::string name = testing::TempDir() + "dustlance-XXXXXX";
		return std::string(mkdtemp(name.data())) + "/";
	}
};

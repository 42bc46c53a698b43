/*
 * Joins names to the content folder and reads whole files from it; open() sets both folders and
 * has to come first.
 */
#include "engine/system/Files.h"

#include <filesystem>
#include <fstream>

#include "engine/core/Log.h"

namespace eng::files {
namespace {

std::string contentFolder, writableFolder;

std::string asFolder(std::string path) {
	// An empty path stays empty: a slash alone would mean the root.
	if (!path.empty() && !path.ends_with('/')) path += '/';
	return path;
}

}  // namespace

void open(std::string content, std::string writable) {
	contentFolder = asFolder(std::move(content));
	writableFolder = asFolder(std::move(writable));
	if (writableFolder.empty()) return;
	std::error_code fault;
	std::filesystem::create_directories(writableFolder, fault);
	if (fault) log("Cannot create the folder %s: %s", writableFolder.c_str(), fault.message().c_str());
}

std::string writable() { return writableFolder; }

std::string full(std::string_view name) { return contentFolder + std::string(name); }

std::string read(std::string_view name) {
	// Only a regular file goes on: some systems open a folder too, and its length means nothing.
	if (!exists(name)) return {};
	std::ifstream file(full(name), std::ios::binary | std::ios::ate);
	// Opened at its end, the file tells its size here.
	std::string bytes(file ? static_cast<std::size_t>(file.tellg()) : 0, '\0');
	file.seekg(0);
	file.read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
	return bytes;
}

bool exists(std::string_view name) {
	std::error_code missing;
	return std::filesystem::is_regular_file(full(name), missing);
}

}  // namespace eng::files

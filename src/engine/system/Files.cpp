#include "engine/system/Files.h"

#include <filesystem>
#include <fstream>
#include <iterator>

namespace eng::files {
namespace {

std::string contentFolder, writableFolder;

}  // namespace

void open(std::string content, std::string writable) {
	contentFolder = std::move(content);
	writableFolder = std::move(writable);
	std::error_code ignored;
	if (!writableFolder.empty()) std::filesystem::create_directories(writableFolder, ignored);
}
std::string writable() { return writableFolder; }
std::string full(std::string_view name) { return contentFolder + std::string(name); }
std::string read(std::string_view name) {
	std::ifstream file(full(name), std::ios::binary);
	return {std::istreambuf_iterator<char>(file), {}};
}
bool exists(std::string_view name) { return std::filesystem::is_regular_file(full(name)); }

}  // namespace eng::files

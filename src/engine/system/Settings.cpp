/*
 * Keeps settings as text in a map that open() fills from a file and flush() writes back. Setters
 * only change the map and note it in changed; numbers and bools pass through it as text. open()
 * must come before the first setter, as it clears the map. flush() writes a second file and
 * renames it over the first, so that an interrupted write leaves the old settings whole.
 */
#include "engine/system/Settings.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <charconv>
#include <cstdio>
#include <cstring>
#include <map>
#include <optional>
#include <utility>

#include "engine/core/Log.h"

namespace eng::settings {
namespace {

using Values = std::map<std::string, std::string, std::less<>>;

std::string path;
Values values;
bool changed = false, failed = false;  // since the last flush; the last flush

std::optional<std::string> readAll(const std::string& name) {
	std::FILE* file = std::fopen(name.c_str(), "rb");
	if (!file) return std::nullopt;
	std::string text;
	char part[4096];
	while (const std::size_t count = std::fread(part, 1, sizeof part, file)) text.append(part, count);
	std::fclose(file);
	return text;
}

// Lines "key=value", in which a backslash is "\\" and a line break "\n"; null when anything else is in there.
std::optional<Values> parse(std::string_view text) {
	Values found;
	while (!text.empty()) {
		const std::size_t end = text.find('\n'), equals = text.find('=');
		// Each line must end with a break, so a file cut off in the middle of a line counts as
		// damaged.
		if (end == text.npos || equals > end) return std::nullopt;
		std::string& value = found[std::string(text.substr(0, equals))];
		for (std::size_t i = equals + 1; i < end; ++i) {
			const bool escaped = text[i] == '\\';
			if (escaped) ++i;
			value += escaped && text[i] == 'n' ? '\n' : text[i];
		}
		text.remove_prefix(end + 1);
	}
	return found;
}

std::string print() {
	std::string text;
	for (const auto& [key, value] : values) {
		// Keys are not escaped: they must hold neither "=" nor a line break.
		text += key + '=';
		for (const char c : value) {
			if (c == '\n' || c == '\\') text += '\\';
			text += c == '\n' ? 'n' : c;
		}
		text += '\n';
	}
	return text;
}

// A new file that only its owner may read, whatever lay there before.
bool writePrivate(const std::string& name, std::string_view text) {
	::unlink(name.c_str());
	// O_EXCL takes nothing that is already there, since the mode 0600 counts only for a file made
	// by this call.
	const int file = ::open(name.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, 0600);
	if (file < 0) return false;
	while (!text.empty()) {
		const ssize_t written = ::write(file, text.data(), text.size());
		if (written < 0 && errno != EINTR) break;
		if (written > 0) text.remove_prefix(static_cast<std::size_t>(written));
	}
	// On the disk before flush() renames it, or a power cut could leave the final name with
	// missing data.
	const bool kept = text.empty() && ::fsync(file) == 0;
	return ::close(file) == 0 && kept;
}

const std::string* find(std::string_view key) {
	const auto found = values.find(key);
	return found == values.end() ? nullptr : &found->second;
}

}  // namespace

void open(const std::string& file) {
	path = file;
	values.clear();
	changed = false;
	const auto text = readAll(file);
	if (!text) return;
	if (auto read = parse(*text))
		values = std::move(*read);
	else
		log("The settings in %s are damaged: starting with none", file.c_str());
}

int getInt(std::string_view key, int otherwise) {
	const std::string* text = find(key);
	if (!text) return otherwise;
	// Stays as it is when the text is empty or too big for an int; "12x" stops before the end and
	// gives the default as well.
	int number = otherwise;
	const char* end = text->data() + text->size();
	return std::from_chars(text->data(), end, number).ptr == end ? number : otherwise;
}

bool getBool(std::string_view key, bool otherwise) { return getInt(key, otherwise) != 0; }

std::string getText(std::string_view key) {
	const std::string* text = find(key);
	return text ? *text : std::string();
}

void setInt(std::string_view key, int value) { setText(key, std::to_string(value)); }
void setBool(std::string_view key, bool value) { setInt(key, value); }

void setText(std::string_view key, std::string_view value) {
	std::string& kept = values[std::string(key)];
	// The same value again costs no write.
	if (kept == value) return;
	kept = value;
	changed = true;
}

void flush() {
	if (!changed || path.empty()) return;
	const std::string fresh = path + ".new";
	const bool failedBefore = std::exchange(failed, false);
	changed = false;
	if (writePrivate(fresh, print()) && std::rename(fresh.c_str(), path.c_str()) == 0) return;
	changed = failed = true;  // the old file is still there, and the next flush tries again
	// Only the first of several failures in a row is logged.
	if (!failedBefore) log("Cannot write the settings to %s: %s", path.c_str(), std::strerror(errno));
	::unlink(fresh.c_str());  // on a full disk it takes the room that others need
}

}  // namespace eng::settings

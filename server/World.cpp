/*
 * Turns the whole World into JSON text and back, and keeps that text as one setting. Writer and
 * Reader are handed to the same keep methods, so one list of members serves both ways, and the
 * type of a member picks its form at compile time. openWorld recalls the kept text and writes the
 * result again: what the new text lacks, the reading has lost, and then a file of ours is put
 * aside before keepWorld can replace it.
 */
#include "World.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <charconv>
#include <cstring>
#include <filesystem>
#include <limits>
#include <ranges>
#include <type_traits>
#include <utility>

#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/system/Settings.h"

namespace {

using eng::json::Json;

// The names of members as KEEPS lists them: "_planes, _places".
std::string nextName(std::string_view& names) {
	// Takes the first name off the front of the caller's view, so the calls must come in the order
	// of the members. The underscore goes too: "_planes, _places" gives planes, then places, and
	// _day and day in one class would share a key.
	constexpr std::string_view between = ", _\t";
	names.remove_prefix(std::min(names.find_first_not_of(between), names.size()));
	const std::string_view name = names.substr(0, names.find(','));
	names.remove_prefix(name.size());
	return std::string(name);
}

template <class T, class File>
concept Keeping = requires(T& value, File& file) {
	value.keep(file);
};
template <class T>
concept Number = std::is_integral_v<T> || std::is_enum_v<T>;
template <class T>
using Plain = std::conditional_t<std::is_enum_v<T>, std::underlying_type<T>, std::type_identity<T>>;
template <class T>
concept Map = requires {
	typename T::mapped_type;
};
template <class T>
concept Array = requires {
	std::tuple_size<T>::value;
};
// What the game gets as it is, without a byte that nobody has set. It is written in hexadecimal digits.
template <class T>
concept Record = std::has_unique_object_representations_v<T> && std::is_trivially_copyable_v<T>;

std::string digitsOf(std::string_view bytes) {
	constexpr char digits[] = "0123456789abcdef";
	std::string text;
	for (const unsigned char byte : bytes) text += {digits[byte / 16], digits[byte % 16]};
	return text;
}

// Both digits of a pair must be read: 4b is one byte, 4g fails. bytes may already be changed when
// the answer is false.
bool fromDigits(std::string_view text, std::string& bytes) {
	bytes.assign(text.size() / 2, '\0');
	for (std::size_t i = 0; i < bytes.size(); ++i) {
		std::uint8_t byte = 0;
		const char* const end = &text[2 * i] + 2;
		if (std::from_chars(&text[2 * i], end, byte, 16).ptr != end) return false;
		bytes[i] = static_cast<char>(byte);
	}
	return text.size() % 2 == 0;
}

class Writer {
public:
	template <class... Members>
	void members(std::string_view names, Members&... all) {
		const auto member = [&](auto& value) {
			_json.Key(nextName(names).c_str());
			write(value);
		};
		_json.StartObject();
		(member(all), ...);
		_json.EndObject();
	}
	const char* text() const { return _text.GetString(); }

private:
	template <class T>
	void write(T& value) {
		// The order of the cases matters: a bool is integral too, and strings and maps are ranges
		// too, so each is asked for before the wider kind.
		if constexpr (Keeping<T, Writer>) {
			value.keep(*this);
		} else if constexpr (std::is_same_v<T, bool>) {
			_json.Bool(value);
		} else if constexpr (Number<T>) {
			_json.Int64(static_cast<std::int64_t>(value));
		} else if constexpr (std::is_same_v<T, std::string>) {
			writeText(value);
		} else if constexpr (Map<T>) {
			_json.StartObject();
			for (auto& [key, one] : value) {
				_json.Key(std::to_string(key).c_str());
				write(one);
			}
			_json.EndObject();
		} else if constexpr (std::ranges::range<T>) {
			_json.StartArray();
			for (auto& one : value) write(one);
			_json.EndArray();
		} else {
			static_assert(Record<T>, "this class needs KEEPS");
			_json.String(digitsOf({reinterpret_cast<const char*>(&value), sizeof value}).c_str());
		}
	}

	// Answers and voices are no texts: they are written in a list of their own.
	void writeText(const std::string& text) {
		// One control character, even a line break, makes it no text: the letter a and a line
		// break are written as ["610a"]. The bytes of UTF-8 above 127 pass as text.
		const bool isText = std::ranges::none_of(text, [](char c) { return c >= 0 && c < ' '; });
		if (isText) return void(_json.String(text.c_str(), static_cast<rapidjson::SizeType>(text.size())));
		_json.StartArray();
		_json.String(digitsOf(text).c_str());
		_json.EndArray();
	}

	rapidjson::StringBuffer _text;
	rapidjson::Writer<rapidjson::StringBuffer> _json{_text};
};

class Reader {
public:
	explicit Reader(const Json& from) : _from(&from) {}

	template <class... Members>
	void members(std::string_view names, Members&... all) {
		(read(eng::json::member(*_from, nextName(names).c_str()), all), ...);
	}

private:
	// False, and no change: it isn't there, or something else.
	template <class T>
	bool read(const Json& from, T& value) {
		if constexpr (Keeping<T, Reader>) {
			if (!from.IsObject()) return false;
			// keep calls members again for the inner object. The outer one must be back in _from
			// afterwards, for others of its members may still have to be read.
			const Json* const around = std::exchange(_from, &from);
			value.keep(*this);
			_from = around;
			// A number that can be read may still be out of range: Union's mend clamps its level,
			// which serves as an index.
			if constexpr (requires { value.mend(); }) value.mend();
		} else if constexpr (std::is_same_v<T, bool>) {
			if (!from.IsBool()) return false;
			value = from.GetBool();
		} else if constexpr (Number<T>) {
			return readNumber(from, value);
		} else if constexpr (std::is_same_v<T, std::string>) {
			if (from.IsArray() && from.Size() == 1) return fromDigits(eng::json::text(from[0]), value);
			if (!from.IsString()) return false;
			value = eng::json::text(from);
		} else if constexpr (Map<T>) {
			if (!from.IsObject()) return false;
			value.clear();
			for (const auto& member : from.GetObject()) readEntry(member, value);
		} else if constexpr (Array<T>) {
			// A shorter list leaves the other places as they were, and surplus items are passed
			// over.
			const auto items = eng::json::items(from);
			for (std::size_t i = 0; i < std::min<std::size_t>(value.size(), items.Size()); ++i)
				read(items[i], value[i]);
		} else if constexpr (std::ranges::range<T>) {
			if (!from.IsArray()) return false;
			// Items that can't be read are left out, so the list gets shorter. Inserting at the
			// end suits vectors and sets alike.
			value.clear();
			for (const Json& item : from.GetArray())
				if (typename T::value_type one{}; read(item, one)) value.insert(value.end(), std::move(one));
		} else {
			static_assert(Record<T>, "this class needs KEEPS");
			std::string bytes;
			if (!fromDigits(eng::json::text(from), bytes) || bytes.size() != sizeof value) return false;
			std::memcpy(&value, bytes.data(), sizeof value);
		}
		return true;
	}

	// What is so large that the next sum would overflow is damage.
	template <class T>
	static bool readNumber(const Json& from, T& value) {
		if (!from.IsInt64()) return false;
		const std::int64_t number = from.GetInt64();
		// A number must survive the way there and back: 300 becomes 44 in eight unsigned bits and
		// is refused. An int of 2000000000 survives, but is more than half the greatest,
		// 1073741823, and is refused below. Enums don't count as signed and skip that second test.
		const auto fits = static_cast<typename Plain<T>::type>(number);
		if (static_cast<std::int64_t>(fits) != number) return false;
		if constexpr (std::is_signed_v<T>) {
			constexpr T most = std::numeric_limits<T>::max() / 2;
			if (number > most || number < -most) return false;
		}
		value = static_cast<T>(fits);
		return true;
	}

	template <class Entry, class T>
	void readEntry(const Entry& from, T& map) {
		const std::string_view text = eng::json::text(from.name);
		typename T::key_type key{};
		if (std::from_chars(text.data(), text.data() + text.size(), key).ptr != text.data() + text.size()) return;
		if constexpr (std::is_default_constructible_v<typename T::mapped_type>) {
			if (typename T::mapped_type one{}; read(from.value, one)) map.insert_or_assign(key, std::move(one));
		} else {  // a player, who begins with his account
			if (typename T::mapped_type one(key); read(from.value, one)) map.insert_or_assign(key, std::move(one));
		}
	}

	const Json* _from;  // the object whose members are read
};

rapidjson::Document parsed(const std::string& text) {
	rapidjson::Document json;
	// The iterative parser doesn't call itself for each level, so deep nesting can't use up the
	// stack. Text that is no JSON leaves no object, and recall refuses it.
	json.Parse<rapidjson::kParseIterativeFlag>(text.c_str());
	return json;
}

// What older files tell and nobody keeps any more.
constexpr std::string_view retired[] = {"perHour"};

// Whether a new text tells all that an old one did. It may tell more.
bool tellsAll(const Json& now, const Json& before) {
	if (before.IsObject()) {
		for (const auto& member : before.GetObject())
			if (!std::ranges::count(retired, eng::json::text(member.name)) &&
			    !tellsAll(eng::json::member(now, member.name.GetString()), member.value))
				return false;
		return now.IsObject();
	}
	// Lists are compared place by place: [1, 2, 3] tells all of [1, 2], but not the other way
	// round. Plain values must be equal.
	if (!before.IsArray()) return now == before;
	if (!now.IsArray() || now.Size() < before.Size()) return false;
	for (rapidjson::SizeType i = 0; i < before.Size(); ++i)
		if (!tellsAll(now[i], before[i])) return false;
	return true;
}

// Beside the file, under a name of its own. Empty: it couldn't be done.
std::string putAside(const std::string& file) {
	// Begins as if a name were taken, to enter the loop, which tries .old1, .old2 and so on until
	// one is free or another error comes. A hard link shares the file's data, so it keeps the old
	// text only while the store replaces the file instead of writing into it.
	std::error_code error = std::make_error_code(std::errc::file_exists);
	std::string aside;
	for (int number = 1; error == std::errc::file_exists; ++number) {
		aside = file + ".old" + std::to_string(number);
		std::filesystem::create_hard_link(file, aside, error);  // which needs no room on the disk
	}
	return error ? "" : aside;
}

constexpr char key[] = "world";

}  // namespace

std::string textOf(World& world) {
	Writer writer;
	world.keep(writer);
	// The text lies in writer's buffer; the string returned is a copy, made before writer goes.
	return writer.text();
}

bool recall(World& world, const std::string& text) {
	const rapidjson::Document json = parsed(text);
	if (!json.IsObject()) return false;
	// Reading goes into a copy: what the text doesn't tell keeps its present value, and world
	// changes only at the end.
	World read = world;
	Reader reader(json);
	read.keep(reader);
	read.player.loginKey = Player(read.player.account).loginKey;
	world = std::move(read);
	return true;
}

// The settings store writes a file whole, and only after a change.
void openWorld(World& world, const std::string& file, bool isOurs) {
	eng::settings::open(file);
	const std::string kept = eng::settings::getText(key);
	std::error_code none;
	// Whole means that the text could be read and, written again, tells all that it did, or that
	// there is no file yet. A file that exists but can't be recalled isn't whole.
	const bool isWhole =
	    recall(world, kept) ? tellsAll(parsed(textOf(world)), parsed(kept)) : !std::filesystem::exists(file, none);
	if (!isOurs) eng::settings::open("");
	if (!isOurs || isWhole) return;
	const std::string aside = putAside(file);
	if (!aside.empty())
		return eng::log("The server can't read all that it has kept. The file as it was is now %s", aside.c_str());
	eng::log("The server can't read all that it has kept, nor put %s aside: what is won will be forgotten",
	         file.c_str());
	eng::settings::open("");
}

void keepWorld(World& world) {
	eng::settings::setText(key, textOf(world));
	eng::settings::flush();
}

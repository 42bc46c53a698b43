#include "Fields.h"

#include <cstdint>
#include <cstring>
#include <map>

#include "net/MsgReader.h"

namespace {

[[noreturn]] void fail(const std::string& why) { throw std::runtime_error(why); }

struct Type {
	std::string (*read)(const MsgReader&, std::size_t at);
	std::string (*bytes)(const std::string& value);
};

template <class Number>
constexpr Type numeric = {
    [](const MsgReader& message, std::size_t at) { return std::to_string(message.at<Number>(at)); },
    [](const std::string& value) {
	    const auto number = numberOf<Number>(value);
	    return std::string(reinterpret_cast<const char*>(&number), sizeof number);
    }};

const std::map<std::string, Type> types = {
    {"u8", numeric<std::uint8_t>},
    {"i8", numeric<std::int8_t>},
    {"u16", numeric<std::uint16_t>},
    {"u32", numeric<std::uint32_t>},
    {"i32", numeric<std::int32_t>},
    {"i64", numeric<std::int64_t>},
    {"text",
     {[](const MsgReader& message, std::size_t at) { return message.text(at, message.size()); },
      [](const std::string& value) { return value; }}},
};

struct Field {
	const Type& type;
	std::size_t at;
};

Field fieldOf(const std::string& name) {
	const auto at = name.find('@');
	const auto type = types.find(name.substr(0, at));
	if (at == std::string::npos || type == types.end()) fail("a field is called u8@16, not " + name);
	return {type->second, numberOf<std::uint16_t>(name.substr(at + 1))};
}

void checkPairs(const Words& words) {
	if (words.size() % 2 == 0) fail(words.empty() ? "a message is missing" : words.back() + " needs a value");
}

}  // namespace

std::string messageOf(const Words& words) {
	checkPairs(words);
	std::string bytes(sizeof(MsgHead), '\0');
	for (std::size_t i = 1; i < words.size(); i += 2) {
		if (words[i] == "size") {
			bytes.resize(std::max<std::size_t>(sizeof(MsgHead), numberOf<std::uint16_t>(words[i + 1])));
			continue;
		}
		const Field field = fieldOf(words[i]);
		const std::string value = field.type.bytes(words[i + 1]);
		if (field.at + value.size() > bytes.size())
			fail(words[i] + " lies outside of the message, whose size is " + std::to_string(bytes.size()));
		bytes.replace(field.at, value.size(), value);
	}
	const std::uint16_t head[] = {static_cast<std::uint16_t>(bytes.size()), numberOf<std::uint16_t>(words[0])};
	std::memcpy(bytes.data(), head, sizeof head);
	return bytes;
}

bool fits(const std::string& message, const Words& words) {
	checkPairs(words);
	const MsgReader reader(reinterpret_cast<const MsgHead&>(*message.data()));
	if (reader.id() != numberOf<std::uint16_t>(words[0])) return false;
	for (std::size_t i = 1; i < words.size(); i += 2) {
		if (words[i] == "size") {
			if (reader.size() != numberOf<std::size_t>(words[i + 1])) return false;
			continue;
		}
		const Field field = fieldOf(words[i]);
		if (field.type.read(reader, field.at) != words[i + 1]) return false;
	}
	return true;
}

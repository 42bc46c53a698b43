#include "Signatures.h"

#include <algorithm>
#include <iterator>

#include "app/BuildSettings.h"
#include "net/Encrypt.h"
#include "net/MsgReader.h"

namespace {

struct Field {
	std::uint8_t at, width;
	bool isSigned = true;
};

// What each result signs, in this order, and where its signature lies.
const struct Signed {
	std::uint16_t id;
	std::uint8_t signature;
	Field fields[5];
	std::uint8_t scores = 0;  // where a list of scores begins, signed behind the token; its length is the last field
} results[] = {
    {10209, 29, {{16, 4}, {24, 4}, {20, 4}, {28, 1, false}}},
    {10424, 29, {{25, 4}, {24, 1}, {16, 4}, {20, 4}, {12, 4}}},
    {10565, 24, {{16, 2, false}, {18, 1}, {20, 4}, {19, 1}, {57, 1}}, 58},
    {10805, 24, {{16, 2, false}, {18, 1}, {20, 4}, {19, 1}, {57, 1}}, 58},
};

int value(const MsgReader& request, const Field& field) {
	switch (field.width) {
		case 1: return field.isSigned ? request.at<std::int8_t>(field.at) : request.at<std::uint8_t>(field.at);
		case 2: return request.at<std::uint16_t>(field.at);
		default: return request.at<std::int32_t>(field.at);
	}
}

}  // namespace

bool isRightlySigned(const MsgHead& message, const std::string& authToken) {
	const auto* result = std::find_if(std::begin(results), std::end(results),
	                                  [&](const Signed& one) { return one.id == message.usMsgType; });
	if (result == std::end(results)) return true;

	const MsgReader request(message);
	std::string text;
	int last = 0;
	bool empty = true;
	for (const Field& field : result->fields) {
		if (!field.width) continue;
		last = value(request, field);
		empty = empty && last == 0;
		text += std::to_string(last);
	}
	text += authToken;
	if (result->scores) {
		const auto count = static_cast<std::uint8_t>(last);
		for (const auto score : request.rows<std::int32_t>(result->scores, count)) text += std::to_string(score);
	}
	const std::string signature = request.text(result->signature, 33);
	if (empty && signature.empty()) return true;  // a stage that was swept, not flown

	std::string digest;
	Encrypt().ASymEncryptStr(text + RESULT_SALT, digest, 0);
	return signature == digest;
}

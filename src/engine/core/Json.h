// Takes values out of JSON that may be damaged: what is absent, of another kind or out of range becomes the value
// that the caller names.
#pragma once

#include <rapidjson/document.h>

#include <algorithm>
#include <string_view>

namespace eng::json {

using Json = rapidjson::Value;

inline const Json& member(const Json& json, const char* key) {
	static const Json nothing;
	const auto found = json.IsObject() ? json.FindMember(key) : Json::ConstMemberIterator{};
	return json.IsObject() && found != json.MemberEnd() ? found->value : nothing;
}

// The items of a list; none when it isn't one.
inline Json::ConstArray items(const Json& json) {
	static const Json none(rapidjson::kArrayType);
	return json.IsArray() ? json.GetArray() : none.GetArray();
}
inline Json::ConstArray items(const Json& json, const char* key) { return items(member(json, key)); }

inline float clamped(const Json& json, double otherwise, double least, double most) {
	const double value = json.IsNumber() ? json.GetDouble() : otherwise;
	return static_cast<float>(std::clamp(value, least, most));
}

inline std::string_view text(const Json& json) {
	return json.IsString() ? std::string_view(json.GetString(), json.GetStringLength()) : std::string_view();
}
inline std::string_view text(const Json& json, const char* key) { return text(member(json, key)); }

inline bool yes(const Json& json, const char* key, bool otherwise) {
	const Json& value = member(json, key);
	return value.IsBool() ? value.GetBool() : otherwise;
}

}  // namespace eng::json

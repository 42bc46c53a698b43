// Writes the JSON that the game reads its layouts and skeletons from.
#pragma once

#include <rapidjson/prettywriter.h>

#include <cmath>
#include <string>
#include <vector>

class JsonText {
protected:
	JsonText() : _json(_text) {
		_json.SetFormatOptions(rapidjson::kFormatSingleLineArray);
		_json.SetIndent('\t', 1);
	}

	void text(const std::string& value) { _json.String(value.c_str()); }
	void text(const char* name, const std::string& value) {
		_json.Key(name);
		text(value);
	}
	void yes(const char* name) {
		_json.Key(name);
		_json.Bool(true);
	}
	void number(double value) {  // to the thousandth
		const double rounded = std::round(value * 1000) / 1000;
		if (rounded == std::floor(rounded))
			_json.Int64(static_cast<long long>(rounded));
		else
			_json.Double(rounded);
	}
	void number(const char* name, double value) {
		_json.Key(name);
		number(value);
	}
	void numbers(const std::vector<double>& values, double scale = 1) {
		_json.StartArray();
		for (double value : values) number(value * scale);
		_json.EndArray();
	}
	void numbers(const char* name, const std::vector<double>& values, double scale = 1) {
		_json.Key(name);
		numbers(values, scale);
	}
	template <class T, class Write>
	void objects(const char* name, const std::vector<T>& items, Write write) {
		_json.Key(name);
		_json.StartArray();
		for (const T& item : items) {
			_json.StartObject();
			write(item);
			_json.EndObject();
		}
		_json.EndArray();
	}
	void texts(const char* name, const std::vector<std::string>& values) {
		_json.Key(name);
		_json.StartArray();
		for (const std::string& value : values) text(value);
		_json.EndArray();
	}

	rapidjson::StringBuffer _text;
	rapidjson::PrettyWriter<rapidjson::StringBuffer> _json;
};

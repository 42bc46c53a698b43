// A row that fills itself from the database, and the ways to take apart the lists that content packs into one text.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "content/DbMgrSqlite.h"

class DB_BaseItem {
public:
	virtual ~DB_BaseItem() = default;
	int getId() const { return _id; }
	virtual void fillData(IdbEnumerator*) {}

	// The pieces between separators, without any blanks: "a b|c" gives "ab" and "c", and "a|" only "a".
	static std::vector<std::string> split(std::string text, const std::string& separator);
	static void OperatorRecy(const std::string& text, const std::string& separator,
	                         const std::function<void(int index, std::string piece)>& take);
	static std::string replace_all(std::string text, const std::string& old, const std::string& with);
	static bool isNumber(const char* text);  // digits, with one sign before them at most

protected:
	int _id = 0;
};

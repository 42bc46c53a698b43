// The content that a script plays with: the packed files, and a database of its own as soon as it changes a row.
#pragma once

#include <memory>
#include <string>

struct sqlite3;

class Content {
public:
	// Two folders, with their separators; the second is made when needed.
	Content(std::string packed, std::string copy);

	const std::string& folder() const { return _folder; }
	void setConst(const std::string& id, const std::string& value);
	void setVersion(const std::string& version);  // of this client
	// One value of the row, or of the rows, whose first column holds the key.
	void setRow(const std::string& table, const std::string& key, const std::string& column, const std::string& value);

private:
	using Database = std::unique_ptr<sqlite3, int (*)(sqlite3*)>;
	Database open();

	std::string _folder;
	const std::string _copy;
};

// The content that a script plays with: the packed files, and a database of its own as soon as it changes a row.
#pragma once

#include <string>

class Content {
public:
	Content(std::string packed,
	        std::string copy);  // two folders, with their separators; the second is made when needed

	const std::string& folder() const { return _folder; }
	void setConst(const std::string& id, const std::string& value);
	void setVersion(const std::string& version);  // of this client

private:
	void change(const std::string& sql);

	std::string _folder;
	const std::string _copy;
};

// Every text that the player sees, by number, in the chosen language.
#pragma once

#include <map>
#include <string>

inline const std::string STR_EMPTY;  // what a look-up gives for a missing text, icon, map or animation

class MgrString {
public:
	bool init() { return reload(); }
	bool reload();  // after a change of the language
	const std::string& findById(int id) const;

private:
	std::map<int, std::string> _texts;
};

const std::string& text(int id);  // the player's language; empty if the content has none

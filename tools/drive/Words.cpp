#include "Words.h"

// Quotes may stand inside a word: 30/"Panel_Reward ">Button_Ok is one.
Words wordsOf(const std::string& line) {
	Words words;
	std::string word;
	bool quoted = false, begun = false;
	for (const char c : line) {
		if (c == '"') {
			quoted = !quoted;
			begun = true;
		} else if (quoted) {
			word += c;
		} else if (c == '#' && !begun) {
			break;
		} else if (c == ' ' || c == '\t') {
			if (begun) words.push_back(word);
			word.clear();
			begun = false;
		} else {
			word += c;
			begun = true;
		}
	}
	if (begun) words.push_back(word);
	return words;
}

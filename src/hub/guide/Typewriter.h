// A text that appears letter by letter, never with half a letter.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/Characters.h"

class Typewriter {
public:
	void start(std::string text) {
		_text = std::move(text);
		_typed = 0;
	}
	void type() {  // one letter more
		if (done()) return;
		do ++_typed;
		while (!done() && !eng::startsCharacter(_text[_typed]));
	}
	void finish() { _typed = _text.size(); }
	bool done() const { return _typed >= _text.size(); }
	std::string_view shown() const { return std::string_view(_text).substr(0, _typed); }

private:
	std::string _text;
	std::size_t _typed = 0;  // bytes
};

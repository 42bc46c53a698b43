// Plays a script, a command a line. A command that fails throws a std::runtime_error that says what it saw instead.
#pragma once

#include <string>
#include <vector>

#include "Game.h"

class Script {
public:
	Script(std::string content, std::string shots);
	void run(const std::vector<std::string>& words);
	void shot(const std::string& name);

private:
	using Words = std::vector<std::string>;

	void start(const Words&);
	void until(const Words&);
	void wait(const Words&);
	void tap(const Words&);
	void drag(const Words&);
	void key(const Words&);
	void expect(const Words&);
	void expectShown(const std::string& widget, bool shown);
	void expectText(const std::string& widget, const std::string& text);
	void expectSetting(const std::string& key, const std::string& value);
	void expectLog(const std::string& part, bool wanted);

	Game _game;
	std::string _shots;
	std::size_t _logBefore = 0;  // lines of the log that came before the last command that acted
};

// The real game as a script plays it: without a window, stepped frame by frame, with a folder of its own.
#pragma once

#include <memory>
#include <string>

#include "Content.h"
#include "StandIn.h"
#include "app/Global.h"
#include "engine/stage/Probe.h"
#include "hub/guide/GuidedTouches.h"
#include "java/Desktop.h"

class Game {
public:
	explicit Game(const std::string& content);
	~Game();

	void start(std::unique_ptr<App>);  // again: ends the running one first, and keeps its folder
	void end();
	bool running() const { return _stage && !_stage->ended(); }
	void step();

	const std::string folder;  // where it writes
	Content content;
	Probe probe;
	std::unique_ptr<Desktop> desktop;           // the Java side
	std::vector<std::pair<int, Table>> toJava;  // all that the game has told it
	StandIn server;

private:
	GuidedTouches _guide;
	Object _serverSide;  // by which the stage knows the server
	std::unique_ptr<Global> _global;
	std::unique_ptr<Stage> _stage;
};

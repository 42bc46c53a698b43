// The whole game with the stand-in server beside it, stepped.
#pragma once

#include <algorithm>

#include "../GameTest.h"
#include "StandIn.h"
#include "app/GameApp.h"
#include "app/frame/LayerBase.h"
#include "java/Desktop.h"
#include "login/MgrLogin.h"

class SessionTest : public GameTest {
protected:
	SessionTest() : desktop(files::writable()) {
		desktop.loginServer("127.0.0.1", server.port());
		java::use(&desktop);
		stage->beside(&serverSide, 0.05, [this] { server.pass(); });
	}
	~SessionTest() override {
		stage->finish();
		java::use(nullptr);
	}

	void start() { stage->begin(std::make_unique<GameApp>()); }

	// Plays on until it is so, for so many seconds of game time at most.
	template <class Condition>
	bool until(Condition met, int seconds) {
		for (int frame = 0; frame < seconds * 60 && !met(); ++frame) stage->step();
		return met();
	}
	bool enterHub() {
		start();
		return until([] { return findScreen(TypeLayerGuiMain); }, 15);
	}

	// The request has reached the server.
	bool asked(std::uint16_t id) const {
		const auto& requests = server.requests;
		return std::any_of(requests.begin(), requests.end(), [id](const std::string& request) {
			return MsgReader(*reinterpret_cast<const MsgHead*>(request.data())).id() == id;
		});
	}

	template <class Record>
	static std::string bytesOf(const Record& record) {
		return std::string(reinterpret_cast<const char*>(&record), sizeof record);
	}

	StandIn server;
	Desktop desktop;
	Object serverSide;
};

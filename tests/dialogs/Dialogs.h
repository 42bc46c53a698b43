// A scene that opens the hub's screens, without its login, on the game's own content.
#pragma once

#include "GameTest.h"
#include "app/frame/LayerBase.h"
#include "app/scenes/SceneBase.h"

class OpenScene : public SceneWithScreens {
public:
	OpenScene() : SceneWithScreens(hubScreens) {}
};

class DialogsTest : public GameTest {
protected:
	DialogsTest() {
		run(make<OpenScene>());
		g->init();
	}
	// Taps a button of an open screen.
	void tap(TypeLayer id, const std::string& path) {
		const auto& button = findScreen(id)->ui<Button>(path);
		probe.tap(button.toWindow(button.box().middle()));
	}
};

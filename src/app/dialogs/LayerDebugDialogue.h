// An input line for testers, in debug builds: what they write goes to a test server as a line of the chat.
#pragma once

#include <string>

#include "app/frame/LayerBase.h"

class LayerDebugDialogue : public ScreenOf<LayerDebugDialogue, TypeLayerDebugDialogue> {
public:
	void onEnter() override;

private:
	void pressOk();  // sends the line, or brings the last one back into an empty field
	void pressClose();

	Layout* _root = nullptr;
	Input* _input = nullptr;
	std::string _lastSent;
	bool _hasComeIn = false;  // before that it can't be closed
};

// What the hub tells in passing. The server's notices run through a bar, which takes the place of the action points
// meanwhile; lines of the world's chat fly across the screen. One of each at a time, the others wait in MgrChat.
#pragma once

#include "engine/Engine.h"

class HubNews {
public:
	void init(Layout& hub, Node& sky);  // the chat flies through the sky, whose origin is the middle of the screen

	void nextNotice();
	void nextLine();

private:
	void showBar(bool);

	Layout* _hub = nullptr;
	Node* _sky = nullptr;
	bool _barShown = false, _noticeRuns = false, _lineFlies = false;
};

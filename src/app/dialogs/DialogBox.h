// Base of the message boxes: comes in and goes out by the animations of its layout, and takes one answer. Filled again
// while it goes out it comes in anew, so that an answer may ask the next question in the same box.
#pragma once

#include "app/frame/LayerBase.h"

class DialogBox : public LayerBase {
protected:
	DialogBox(TypeLayer id, const char* showing, const char* hiding)
	    : LayerBase(id), _showing(showing), _hiding(hiding) {}

	void comeIn();
	void refilled();  // comes in again if it was going out
	bool goOut();     // false when it goes already: a second tap answers nothing

	Layout* _root = nullptr;  // set by onEnter()

private:
	const char *_showing, *_hiding;
	bool _goesOut = false;
};

// What the new player's guide says and asks for, step by step, as its file "NewGuide.xml" tells.
#pragma once

#include <map>
#include <string>

#include "engine/Engine.h"

// What a step does with touches.
enum GuideTouch : int {
	GuideOneWidget = 0,    // only its widget takes them
	GuideAnyTouch = 1,     // the next one, wherever it is, only ends the step
	GuideOtherScreen = 2,  // all are free, until another screen has closed
};

struct GuideStep {
	int node = 0, id = -1;
	int next = -1;       // in the same node; 0: the next node follows. A step that isn't there ends the guide
	std::string screen;  // "TypeLayerTollgate"
	std::string widget;  // to be touched,
	std::string parent;  // somewhere below this one, unless that is empty
	std::string list;    // or in a row of this list
	int row = -1;        // -1: in no list
	int message = 0;     // of the server, whose arrival ends the step; 0: the touch does
	// Conditions with a number, separated by ";". Who doesn't fulfil them skips the step, and doesn't wake a guide that
	// sleeps at it; a notice waits until those of its first step hold.
	//     new       the lesson of this notice hasn't been given yet, on this machine
	//     friend    so many friends are at the stage last joined
	//     stars     were won there
	//     cells     are there to feed equipment with
	//     better    a free part for this slot is stronger than the plane's
	//     gains     the same, or there are cells
	//     city      its level
	//     draws     of the lottery are free
	//     advances  parts can advance
	//     stuck     parts can't, though they have their full level
	//     raids     have reports that weren't read
	std::string demands;
	GuideTouch touch = GuideOneWidget;
	bool skipped = false;       // by who comes back, or leaves the guide
	bool closesScreen = false;  // its own, with the touch
	std::string alsoCloses;     // another one
	int cityPage = 0;           // that it needs: 1 or 2; 0: any

	// ---- its looks, in coordinates of the window
	bool arrow = false;
	Vec2 arrowOffset;  // from the widget's middle
	int tip = -1;      // a string id, or the help talk that it opens
	Vec2 tipPlace;
	int pilot = 0;  // 1 to 5; 0: nobody; HELP_TALK
	Vec2 pilotPlace;

	static constexpr int HELP_TALK = 100;
};

struct GuideNode {
	int next = 0;         // 0: the guide ends with it
	bool sleeps = false;  // until something wakes the guide
	std::map<int, GuideStep> steps;
};

using GuideScript = std::map<int, GuideNode>;
GuideScript readGuide(const std::string& xml);  // empty when it is damaged

// Leads new players through their first steps. So far no guide ever runs.
#pragma once

#include <set>

#include "engine/Engine.h"

enum Enum_LoginTodo : int { LoginPopUpsShown = 0 };

enum GuideState : int {
	GuideShowing = 0,  // a step stands on the screen
	GuideIdle = 1,
	GuideAsleep = 2,  // until something triggers it
	GuideOver = 3,    // for good
};

class NewGuideManager {
public:
	bool init() { return true; }
	static GuideState getNewGuideState() { return GuideIdle; }

	// What is done once after each login.
	static bool checkLoginDoing(Enum_LoginTodo item) { return _loginDone.count(item) > 0; }
	static void setLoginDoing(Enum_LoginTodo item) { _loginDone.insert(item); }
	static void unsetLoginDoing(Enum_LoginTodo item) { _loginDone.erase(item); }

private:
	static inline std::set<Enum_LoginTodo> _loginDone;
};

enum GuideNotifyType : int {
	GuideMessage = 2,  // a message of the server has come
	GuideTrigger = 3,  // the server asks for a step
	GuideEnter = 4,
	GuideExit = 5,
	GuideResume = 7,
	GuideBackKey = 10
};

struct NOTIFICATION_NEWGUIDEMGR {
	// Asks the guide; its answer says whether the game may go on.
	static bool Notify(GuideNotifyType, Node*, int /*value*/, bool /*flag*/) { return true; }
};

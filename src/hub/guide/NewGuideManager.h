// Leads new players through their first steps, by a script of nodes, each a few steps long. While a step is shown, only
// the widget that it points at can be touched. Between two lessons the guide sleeps at a point of its script.
//
// It never locks anybody in: when its widget can't be touched, or an answer doesn't come, the next touch ends its hold.
//
// The rooms of the game ask it and tell it things by NOTIFICATION_NEWGUIDEMGR::Notify.
#pragma once

#include <optional>
#include <set>
#include <string>
#include <utility>

#include "engine/Engine.h"
#include "hub/guide/GuideScript.h"
#include "hub/guide/UnlockNotices.h"

enum Enum_LoginTodo : int { LoginPopUpsShown = 0 };

enum GuideState : int {
	GuideShowing = 0,  // a step stands on the screen
	GuideIdle = 1,     // before it begins, or when something came between
	GuideAsleep = 2,   // until something triggers it
	GuideOver = 3,     // for good
};

enum GuideNotifyType : int {
	GuideMayTouch = 0,  // a widget; the answer says
	GuideClicked = 1,   // it was
	GuideMessage = 2,   // of the server; its id has come
	GuideTrigger = 3,   // the server or the city ask for a node, or have a notice
	GuideEnter = 4,     // a screen has opened
	GuideExit = 5,      // or closed
	GuideSkip = 6,      // on to the next point where it sleeps
	GuideResume = 7,    // a login, with the node that the server has kept
	GuideBackKey = 10,  // the player has had enough
};

struct NOTIFICATION_NEWGUIDEMGR : Object {
	NOTIFICATION_NEWGUIDEMGR(GuideNotifyType type, Node* node, int value, bool flag)
	    : type(type), node(node), value(value), flag(flag) {}

	// Asks the guide; its answer says whether the game may go on.
	static bool Notify(GuideNotifyType, Node*, int value, bool flag);

	GuideNotifyType type;
	Node* node;
	int value;
	bool flag;
	bool answer = true;
};

class NewGuideManager {
public:
	NewGuideManager() { _state = GuideIdle; }
	~NewGuideManager();
	bool init();
	void forget();  // another player has logged in

	static GuideState getNewGuideState() { return _state; }
	Node* findTargetNode() const;  // that is to be touched now; null while it isn't there

	// ---- what the city's level opens
	static bool CanOpenModel(int screen, bool showTip);
	static bool CanOpenBuild(int building, bool showTip);  // an InnerBuldingTypeID

	void CheckCachedStep();      // the hub is free for a notice
	void startLesson(int code);  // the player has touched it

	// ---- what is done once after each login
	static bool checkLoginDoing(Enum_LoginTodo item) { return _loginDone.count(item) > 0; }
	static void setLoginDoing(Enum_LoginTodo item) { _loginDone.insert(item); }
	static void unsetLoginDoing(Enum_LoginTodo item) { _loginDone.erase(item); }

private:
	void checkNewGuide(NOTIFICATION_NEWGUIDEMGR&);
	bool mayTouch(const Node&);
	void clicked(const Node&);
	void waitForAnswer();
	void messageCame(int id);
	void triggered(int code, bool resuming);
	void screenOpened(const Node*);
	void screenClosed(const Node*);
	void skip();
	void resume(int savedNode, bool resuming);

	void OpenGuide();
	void CloseGuide();
	void Execute();
	bool GotoSimStep(int node, int step, bool resuming);  // true: it, or one that follows, is the current step
	bool GotoNextStep(bool resuming);
	void begin();  // the current step
	void goOn();
	void rest(GuideState);  // without a picture
	void showPopUps();
	const GuideNode* node() const;  // of the current step, which must be there
	std::optional<std::pair<int, int>> after(const GuideStep&) const;
	bool canTeach(int lesson) const;
	static bool requireCheckPassed(const std::string& demands);

	static inline GuideState _state = GuideIdle;
	static inline std::set<Enum_LoginTodo> _loginDone;

	GuideScript _script;
	std::size_t _steps = 0;               // of all nodes
	const GuideStep* _step = nullptr;     // the current one
	const GuideStep* _allowed = nullptr;  // whose widget may just be clicked
	bool _awaitsAnswer = false;           // of the server: the player has done his part
	std::int64_t _waitsSince = 0;         // for it, or for the widget
	UnlockNotices _notices;
	Object _ear;  // by which the notifications know it
};

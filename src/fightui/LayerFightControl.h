// The quick actions: after a long press three buttons spring out of the plane, for the hand skill, the bomb, and one that
// rests. A tap on one of them acts, any other closes them, and they close by themselves after a while. The fight goes on
// meanwhile, only what cools down waits.
#pragma once

#include <array>
#include <functional>

#include "app/frame/LayerBase.h"

enum BUTTON_TYPES : int { ControlSkill = 1, ControlBomb = 2, ControlRests = 3 };

class ControlButtons : public Node {
public:
	static ControlButtons* createButton(BUTTON_TYPES type) { return make<ControlButtons>(type); }
	bool init(BUTTON_TYPES);

	void springTo(Vec2 from, Vec2 to);
	void setEnabled(bool);
	bool isEnabled() const { return _enabledIcon->visible; }

private:
	Skeleton* _frame = nullptr;
	Node *_enabledIcon = nullptr, *_disabledIcon = nullptr;
};

class LayerFightControl : public ScreenOf<LayerFightControl, TypeLayerFightControl> {
public:
	void onShowControl();
	void onHideControl();

	void onEnter() override;
	void update(float dt) override;              // closes them when there is nothing to do with them
	bool onTouchBegan(Touch*, Event*) override;  // never claims it: the same finger goes on steering

private:
	void showTimer(Vec2 middle);
	void spread(Vec2 middle);
	void fade(int opacity, std::function<void()> done);
	void close();                         // at once
	ControlButtons* nearest(Vec2) const;  // null when none is near
	static void press(BUTTON_TYPES);

	Node* _dim = nullptr;
	Skeleton *_middle = nullptr, *_timer = nullptr;
	std::array<ControlButtons*, 3> _buttons{};  // by type
	bool _busy = false;                         // still opening
};

#include "fightui/LayerFightControl.h"

#include <cmath>
#include <limits>
#include <numbers>
#include <utility>

#include "app/Global.h"
#include "engine/input/TouchRouter.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerEvent.h"
#include "fightui/LayerGuiFight.h"

namespace {

constexpr float fadeSeconds = 0.5f;
constexpr float radius = 160, reach = 100;  // of the fan; from the middle of a button

// The directions of the buttons are 50 degrees apart, clockwise from above. The first one depends on where the plane is, so
// that all stay in the window: by column from the left, then by row from below.
constexpr float between = 50;
constexpr float firstDirection[3][3] = {{0, 50, 90}, {-40, -40, 140}, {-90, -140, -180}};

int part(float place, float whole) {
	constexpr float margin = 150;
	return place <= margin ? 0 : place < whole - margin ? 1 : 2;
}

float firstFrom(Vec2 middle) {
	const Size window = SIZE_DESIGN_RESOURCE;
	return firstDirection[part(middle.x + window.width / 2, window.width)]
	                     [part(middle.y + window.height / 2, window.height)];
}

Vec2 towards(float degrees) {
	const float angle = degrees * std::numbers::pi_v<float> / 180;
	return {std::sin(angle), std::cos(angle)};
}

Node* iconOf(int number) {
	Picture* icon = Picture::frame("UI_button_kuaijie_icon" + std::to_string(number) + ".png");
	return icon ? icon : Picture::empty();
}

}  // namespace

// ---- a button

bool ControlButtons::init(BUTTON_TYPES type) {
	tag = type;
	add(_enabledIcon = iconOf(2 * type - 1), 1);
	add(_disabledIcon = iconOf(2 * type), 2);
	_frame = Skeleton::create("UI_button_kuaijie_side");
	if (_frame) add(_frame, 3);
	setEnabled(true);
	return true;
}

void ControlButtons::setEnabled(bool on) {
	_enabledIcon->visible = on;
	_disabledIcon->visible = !on;
}

void ControlButtons::springTo(Vec2 from, Vec2 to) {
	stopActions();
	pos = from;
	run(act::moveTo(0.3f, to));
	if (_frame) _frame->play(STR_STAND);
	visible = true;
}

// ---- the fan

void LayerFightControl::onEnter() {
	LayerBase::onEnter();
	touch(true);
	_dim = Picture::file("UI/box_clarity_a.png");
	if (!_dim) _dim = Picture::empty();
	add(_dim, 0);
	_middle = Skeleton::create("UI_button_kuaijie_mid");
	if (_middle) add(_middle, 1);
	for (const BUTTON_TYPES type : {ControlSkill, ControlBomb, ControlRests})
		add(_buttons[type - 1] = ControlButtons::createButton(type), type + 10);
	visible = false;
	updateOn(true);
}

void LayerFightControl::update(float dt) {
	LayerBase::update(dt);
	if (visible && !LayerGuiFight::mayAct()) close();
}

void LayerFightControl::fade(int opacity, std::function<void()> done) {
	_dim->stopActions();
	_dim->run(act::seq({act::fadeTo(fadeSeconds, opacity), act::call(std::move(done))}));
}

void LayerFightControl::onShowControl() {
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!plane) return;
	_busy = true;
	visible = true;
	if (auto* hud = findScreen<LayerGuiFight>()) hud->pauseMask(false);

	const Vec2 middle = plane->world.middle();
	if (_middle) {
		_middle->pos = middle;
		_middle->play("Begin");
	}
	showTimer(middle);
	spread(middle);
	_dim->opacity = 0;
	fade(255, [this] {
		_busy = false;
		if (_middle) _middle->play(STR_STAND);
	});
}

void LayerFightControl::showTimer(Vec2 middle) {
	if (_timer) _timer->removeFromParent();
	_timer = Skeleton::create("UI_button_kuaijie_no");
	if (!_timer) return;
	_timer->pos = middle;
	_timer->play(STR_STAND);
	_timer->onMovement([this](Skeleton*, int kind, const std::string&) {
		if (kind == Skeleton::complete) onHideControl();
	});
	add(_timer, 2);
}

void LayerFightControl::spread(Vec2 middle) {
	float direction = firstFrom(middle);
	for (ControlButtons* button : _buttons) {
		button->springTo(middle, middle + towards(direction) * radius);
		direction += between;
	}
	const auto* hud = findScreen<LayerGuiFight>();
	_buttons[ControlSkill - 1]->setEnabled(hud && hud->handSkills().waiting());
	_buttons[ControlBomb - 1]->setEnabled(hud && !hud->bombRests() && g->_mgrBattle->getTypeBattle() != TollgatePVP);
	_buttons[ControlRests - 1]->setEnabled(false);
}

void LayerFightControl::onHideControl() {
	_busy = false;
	for (ControlButtons* button : _buttons) button->visible = false;
	if (_timer) std::exchange(_timer, nullptr)->removeFromParent();
	if (_middle) _middle->play("End");
	fade(0, [this] { close(); });
}

void LayerFightControl::close() {
	_busy = false;
	visible = false;
	if (_timer) std::exchange(_timer, nullptr)->removeFromParent();
	_dim->stopActions();
	if (auto* hud = findScreen<LayerGuiFight>()) hud->resumeMask();
}

// ---- what the player chooses

ControlButtons* LayerFightControl::nearest(Vec2 point) const {
	ControlButtons* found = nullptr;
	float least = reach;
	for (ControlButtons* button : _buttons) {
		const float distance = (button->pos - point).length();
		if (!button->visible || distance >= least) continue;
		least = distance;
		found = button;
	}
	return found;
}

bool LayerFightControl::onTouchBegan(Touch* touch, Event*) {
	if (!visible) return false;
	const ControlButtons* button = nearest(toNode(touch->point));
	const bool opening = _busy;
	close();
	if (!button) return false;
	if (!opening && button->isEnabled()) {
		Stage::get()->touches().hasActed(touch->point);  // the ring of planes may lie below
		press(static_cast<BUTTON_TYPES>(button->tag));
	}
	LayerEvent::bringPlaneTo(touch->point);
	return false;
}

void LayerFightControl::press(BUTTON_TYPES type) {
	auto* hud = findScreen<LayerGuiFight>();
	if (!hud) return;
	if (type == ControlSkill) return hud->doSkill();
	hud->doBomb();
	log("================ do Missile ==========");
}

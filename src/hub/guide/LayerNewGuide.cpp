#include "hub/guide/LayerNewGuide.h"

#include <algorithm>

#include "app/Global.h"
#include "app/widgets/addGoOnSign.h"
#include "content/MgrString.h"
#include "hub/guide/GuideScript.h"
#include "hub/guide/NewGuideManager.h"

namespace {

// From a point of the window to one of this screen, whose origin is the window's middle.
Vec2 fromWindow(Vec2 point) { return point - Vec2{SIZE_FRAME.width / 2, SIZE_FRAME.height / 2}; }

// "Ready" brings a figure in; after it the next movement of its list plays on.
void goOnAfterReady(Skeleton& figure, const char* next) {
	figure.onMovement([next](Skeleton* figure, int kind, const std::string& movement) {
		if (kind != Skeleton::started && movement != next) figure->play(next);
	});
}

}  // namespace

void LayerNewGuide::onEnter() {
	LayerBase::onEnter();
	_anywhere = addShield();
	_shade = Image::create("UI/Pic_Pilot_heidi3.png");
	_shade->anchor = {0, 0};
	_shade->scaleX = RECT_GAME.width / std::max(_shade->size().width, 1.0f);
	_shade->pos = {RECT_GAME.x, RECT_GAME.y};
	add(_shade);
	_aboveWords = make<Clip>();
	add(_aboveWords, 1);
	if ((_pilot = Skeleton::create("U02_Pic_Pilot_02"))) {
		_pilot->anchor = {0, 0};
		_aboveWords->add(_pilot);
		goOnAfterReady(*_pilot, "Ready");  // she has spoken, and listens
	}
	addTip();
	if ((_arrow = Skeleton::create("U02_GameGuide"))) {
		add(_arrow, 3);
		goOnAfterReady(*_arrow, STR_STAND);
	}
	addSkipButton();
	updateOn(true);
}

void LayerNewGuide::addTip() {
	_box = Image::create("UI/UI_Lead_Box.png");
	_box->anchor = {0, 0};
	add(_box, 2);
	const Size size = _box->size();
	_text = TextBox::create("", 28, {size.width - 100, size.height - 60});
	_text->pos = {size.width / 2, size.height / 2};
	_box->add(_text);
	_goOn = addGoOnSign(*_box);
}

void LayerNewGuide::addSkipButton() {
	auto* skip = make<Button>();
	skip->pictures("UI/UI_Lead_Buttom.png", "UI/UI_Lead_Buttom1.png");
	skip->name = "NEWGUIDE_SKIP";
	skip->anchor = {1, 1};
	skip->pos = {RECT_GAME.maxX() - 8, RECT_GAME.maxY() - 6};
	skip->onClick([] { NOTIFICATION_NEWGUIDEMGR::Notify(GuideBackKey, nullptr, 0, false); });
	add(skip, 4);
}

void LayerNewGuide::doShowStep(const GuideStep& step) {
	_shownFor = 0;
	_anywhere->visible = step.touch == GuideAnyTouch;
	if (_goOn) _goOn->visible = _anywhere->visible;
	showPilot(step);
	_box->visible = step.tip >= 1;
	if (_box->visible) {
		_box->pos = fromWindow(step.tipPlace);
		_text->set(text(step.tip));
	}
	_arrowOffset = step.arrowOffset;
	if (!_arrow) return;
	_arrow->visible = step.arrow;
	if (step.arrow) _arrow->play("Ready");
	followTarget();
}

void LayerNewGuide::showPilot(const GuideStep& step) {
	const bool speaks = step.pilot >= 1 && step.pilot <= 5 && _pilot;
	_shade->visible = speaks && !step.arrow;  // it would make the widget look switched off
	if (!_pilot) return;
	_pilot->visible = speaks;
	if (!speaks) return;
	_pilot->pos = fromWindow(step.pilotPlace);
	// Her shoulders are wider than the box that she may stand behind.
	const bool behind = step.pilotPlace.y > step.tipPlace.y;
	const float lower = behind ? fromWindow(step.tipPlace).y + _box->size().height : RECT_GAME.y;
	const auto corners = Rect{RECT_GAME.x, lower, RECT_GAME.width, RECT_GAME.maxY() - lower}.corners();
	_aboveWords->polygon({corners.begin(), corners.end()});
	_pilot->play("Speak");
}

void LayerNewGuide::update(float dt) {
	constexpr float patience = 15;  // then the arrow stays where it is
	LayerBase::update(dt);
	if (_shownFor > patience) return;
	_shownFor += dt;
	followTarget();
}

void LayerNewGuide::followTarget() {
	const Node* target = _arrow && _arrow->visible ? g->_newGuideManager->findTargetNode() : nullptr;
	if (target) _arrow->pos = fromWindow(target->toWindow(target->box().middle())) + _arrowOffset;
}

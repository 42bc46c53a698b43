#include "fightui/PlaneItem.h"

#include <algorithm>

#include "app/scenes/SceneFight.h"
#include "fightui/GuideArrow.h"
#include "fightui/LayerEvent.h"

namespace {

constexpr float tapWithin = 10, dragFrom = 20;  // points that the finger moves

Picture* frame(const char* name) {
	Picture* found = Picture::frame(name);
	return found ? found : Picture::empty();
}

}  // namespace

bool PlaneItem::init(Layout& panel, int group) {
	_panel = &panel;
	_group = group;
	_fighter = &panel.ui<Layout>("Panel_Fight");
	_head = &panel.ui<Image>("Image_Head");
	_dead = &panel.ui<Image>("Image_Icon_Dead");
	_unlock = &panel.ui<Image>("Image_Icon_Unlock");
	_land = &panel.ui<Image>("Image_Icon_Land");

	auto& around = panel.ui<Layout>("Panel_Blood");
	_blood = Progress::radial(frame("002.png"));
	_grey = frame("0022.png");
	for (Node* part : {_grey, static_cast<Node*>(_blood)}) {
		part->pos = around.box().middle();
		around.add(part, 100);
	}
	panel.onTouch([this](Object*, TouchEventType type) { onTouchBtn(type); });
	setBlood(0, 1);
	setPlaneIcon("", false);
	return true;
}

// ---- how it looks

void PlaneItem::showOnly(std::initializer_list<const Widget*> shown) {
	for (Widget* part : std::initializer_list<Widget*>{_fighter, _head, _dead, _unlock, _land})
		part->visible = std::ranges::find(shown, part) != shown.end();
}

void PlaneItem::setPlaneIcon(const std::string& name, bool isGod) {
	_fighter->removeAll();
	_isGod = isGod && !name.empty();
	if (name.empty()) {
		_enabled = false;
		return showOnly({_unlock});
	}
	if (_isGod) {
		_head->load(name);
		return showOnly({_head});
	}
	showOnly({_fighter});
	Skeleton* plane = Skeleton::create(name);
	if (!plane) return;
	plane->pos = _fighter->box().middle();
	plane->setScale(0.5f);
	plane->playIndex(0);
	_fighter->add(plane);
}

void PlaneItem::setBlood(float hp, float maxHp) {
	_hp = hp;
	_maxHp = maxHp;
	_blood->percent = maxHp > 0 ? hp / maxHp * 100 : 0;
	_enabled = _blood->percent > 0;
	setPlaneIconEnabledStatue(_enabled);
}

void PlaneItem::setPlaneIconEnabledStatue(bool enabled) {
	_grey->visible = !enabled;
	if (!enabled) return showOnly({_dead});
	if (_isGod) return showOnly({_head});
	showOnly({_land, _fighter});
}

void PlaneItem::SetPlaneChangeArrow(bool on) { pointAt(*_panel, _panel->box().middle() + Vec2{10, 10}, on); }

// ---- the player's choice

void PlaneItem::choose() {
	_panel->touchEnabled = true;
	notice::post("PlaneItemTouchs", this);
}

void PlaneItem::onTouchBtn(TouchEventType type) {
	const float way = (_panel->touchPoint() - _panel->touchStart()).length();
	const bool chooses = _enabled && !_moving && !SceneFight::held();
	// No tap any more, once the finger has been away.
	_tapping = way < tapWithin && (_tapping || type == TouchEventType::began);
	if (type == TouchEventType::moved) {
		// The plane may lie above the ring: then the finger steers it.
		if (chooses && way >= dragFrom && !LayerEvent::liesOnPlane(_panel->touchPoint())) {
			_moving = true;
			notice::post("PlaneItemTouchsMoveing", this);
		}
		if (_moving) LayerEvent::bringPlaneTo(_panel->touchPoint());
	} else if (type == TouchEventType::ended && chooses && _tapping) {
		choose();
	} else if (type != TouchEventType::cancelled) {
		_moving = false;
	}
}

// A plane group in the ring of planes: its plane or its god, with a ring around it of what it has left. It tells the ring
// when the player wants to fly it.
#pragma once

#include <initializer_list>
#include <string>

#include "engine/Engine.h"

class PlaneItem : public Object {
public:
	bool init(Layout& panel, int group);

	int getID() const { return _group; }
	bool getisEnable() const { return _enabled; }  // it can fly: there is something left of it
	float getcurrentHP() const { return _hp; }
	float gettotalHP() const { return _maxHp; }

	void setPlaneIcon(const std::string& name, bool isGod);  // a skeleton, or the picture of a head; empty: no plane
	void setBlood(float hp, float maxHp);
	void setAlpha(int opacity) { _panel->opacity = opacity; }
	void SetPlaneChangeArrow(bool);  // points at it until it is chosen
	void choose();                   // as if the player had tapped it

private:
	void onTouchBtn(TouchEventType);
	void setPlaneIconEnabledStatue(bool);
	void showOnly(std::initializer_list<const Widget*>);

	int _group = 0;
	bool _enabled = false, _isGod = false;
	bool _tapping = false;  // the finger is where it went down
	bool _moving = false;   // it has dragged the plane out of the ring
	float _hp = 0, _maxHp = 1;

	Ptr<Layout> _panel;
	Layout* _fighter = nullptr;
	Image *_head = nullptr, *_dead = nullptr, *_unlock = nullptr, *_land = nullptr;
	Progress* _blood = nullptr;
	Node* _grey = nullptr;
};

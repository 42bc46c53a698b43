#include "fightui/LayerPlaneAvatar.h"

#include "app/Global.h"
#include "fight/plane/MgrPlane.h"
#include "player/DataPlayer.h"
#include "weapons/bullets/MgrBullet.h"

Clip* LayerPlaneAvatar::create() {
	constexpr float width = 320, height = 250;  // to each side
	Clip* window = make<Clip>();
	window->polygon({{-width, -height}, {width, -height}, {width, height}, {-width, height}});
	window->setScale(1.3f);
	window->add(make<LayerPlaneAvatar>());
	return window;
}

void LayerPlaneAvatar::doShow() {
	doHide();
	const FighterPlaneObject* group = g->_dataPlayer->getFighterPlaneForceManager().getCurPlane();
	DataPlane* plane = group ? g->_mgrPlane->createPlane(group->getGroupId()) : nullptr;
	if (!plane || !plane->getNode()) return;
	add(plane->getNode(), 1000);
	_timer = IntervalTimer(1);
	_next = BulletNormal;
	updateOn(true);
}

void LayerPlaneAvatar::doHide() {
	updateOn(false);
	g->_mgrPlane->resetPlane();
	g->_mgrBullet->resetBullet();
}

void LayerPlaneAvatar::onExit() {
	LayerBase::onExit();
	doHide();
}

void LayerPlaneAvatar::update(float dt) {
	LayerBase::update(dt);
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!plane) return;
	if (_timer.isTime(dt)) {
		const auto level = static_cast<TypeBulletLevel>(_next);
		const float seconds = level == BulletSuper ? 2 : 1;
		plane->doBulletAvatar(level, seconds);
		_timer = IntervalTimer(seconds);
		_next = (level + 1) % (BulletSuper + 1);
	}
	plane->openFireByAvatar(dt);
	g->_mgrBullet->onUpdateBegin(dt);
	g->_mgrBullet->onUpdateEnd(dt);
}

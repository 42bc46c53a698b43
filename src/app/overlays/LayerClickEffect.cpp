#include "app/overlays/LayerClickEffect.h"

#include "app/Global.h"
#include "app/utils/logAt.h"
#include "content/MgrAnimation.h"

void LayerClickEffect::onEnter() {
	LayerBase::onEnter();
	touch(true, false);
	const std::string& name = g->_mgrAnimation->findById(33090);
	if (name.empty()) return logAt("IF_NOT", "onEnter", 26);
	_flash = Skeleton::create(name);
	if (!_flash) return;
	_flash->visible = false;  // until the first touch
	add(_flash);
}

void LayerClickEffect::onTouchEnded(Touch* touch, Event*) {
	if (!_flash) return;
	_flash->stopActions();
	_flash->visible = true;
	_flash->pos = toNode(touch->point);
	_flash->play("Stand", -1, 0);
}

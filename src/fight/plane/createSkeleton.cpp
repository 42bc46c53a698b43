#include "fight/plane/createSkeleton.h"

#include "app/Global.h"
#include "content/MgrAnimation.h"
#include "fight/MgrEffect.h"

Skeleton* createSkeleton(int animation) {
	const std::string& name = g->_mgrAnimation->findById(animation);
	return name.empty() ? nullptr : Skeleton::create(name);
}

Skeleton* createEffectSkeleton(int effect) {
	const InfoEffect* row = g->_mgrEffect->findById(effect);
	return row ? createSkeleton(row->id_animation) : nullptr;
}

#include "fight/MgrEffect.h"

class DataEffect {};

MgrEffect::MgrEffect() = default;
MgrEffect::~MgrEffect() = default;

// So far no effect is shown.
bool MgrEffect::init() { return true; }
const InfoEffect* MgrEffect::findById(int) const { return nullptr; }
bool MgrEffect::createEffect(int, const Vec2&, const std::function<void()>&) { return false; }
bool MgrEffect::createEffectByParam(int, const Vec2&, const InfoEffectExParam&,
                                    const std::function<void(int, float)>&) {
	return false;
}
bool MgrEffect::createEffectByParam(int, const Vec2&, const InfoEffectExParamSpurting&,
                                    const std::function<void(int, InfoEffectExParamSpurting)>&) {
	return false;
}
void MgrEffect::onUpdateEnd(float) {}
void MgrEffect::setFollowPlanePos(Vec2) {}
void MgrEffect::pauseAllEffectAnimation(bool) {}
void MgrEffect::resetEffect() {}
void MgrEffect::releaseEffect(DataEffect*) {}

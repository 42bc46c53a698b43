/*
 * Turns requests for effects into live ones and tells the asker when they end. ask() checks a
 * request and puts it in _asked; onUpdateEnd() builds a DataEffect for each, sets it on its layer
 * and keeps it in _live; the effect itself calls releaseEffect() when its skeleton has played.
 * Requests point at rows in _effects, whose addresses a map keeps stable.
 */
#include "fight/MgrEffect.h"

#include <algorithm>
#include <utility>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/utils/logAt.h"
#include "content/MgrAnimation.h"
#include "content/readTable.h"
#include "fight/DataEffect.h"

// Defined here because the header only declares DataEffect, which unique_ptr must know in full to
// delete it.
MgrEffect::MgrEffect() = default;
MgrEffect::~MgrEffect() = default;

bool MgrEffect::init() {
	logAt("Enter", "init", 61);
	readTable("DbReaderEffect", "SELECT `id`,`id_animation`,`x_offset`,`y_offset`,`scale` FROM `effect`",
	          [this](int id, IdbEnumerator& row) {
		          InfoEffect& effect = _effects[id];
		          effect.id = id;
		          readColumns(row, 1, effect.id_animation, effect.x_offset, effect.y_offset, effect.scale);
	          });
	logAt("Leave", "init", 66);
	return !_effects.empty();
}

const InfoEffect* MgrEffect::findById(int id) const { return findRow(_effects, id); }

// ---- asking for one

bool MgrEffect::createEffect(int id, const Vec2& position, const std::function<void()>& done) {
	return ask(id, position, [done](float) {
		// The wrapper is never empty, so releaseEffect() may call it without a test.
		if (done) done();
	});
}

bool MgrEffect::createEffectByParam(int id, const Vec2& position, const InfoEffectExParam& param,
                                    const std::function<void(int, float)>& done) {
	return ask(id, position, [=](float x) {
		// With param.x 100 and a warning that slid to -315, `done` gets -315; other effects hand
		// back 100.
		if (done) done(param.id, id == ID_DEFFECT_MOVEENEMYRANDOM ? x : param.x);
	});
}

bool MgrEffect::createEffectByParam(int id, const Vec2& position, const InfoEffectExParamSpurting& splash,
                                    const std::function<void(int, InfoEffectExParamSpurting)>& done) {
	return ask(id, position, [=](float) {
		if (done) done(0, splash);
	});
}

bool MgrEffect::ask(int id, Vec2 position, std::function<void(float x)> done) {
	const InfoEffect* row = findById(id);
	if (!row || !skeletons::data(g->_mgrAnimation->findById(row->id_animation))) return false;
	_asked.push_back({row, position, std::move(done)});
	return true;
}

// ---- from frame to frame

void MgrEffect::onUpdateEnd(float) {
	// The list is emptied first: what is asked for during this loop waits for the next call.
	for (const InfoEffectEx& request : std::exchange(_asked, {})) createEffect(request);
}

void MgrEffect::createEffect(const InfoEffectEx& request) {
	const int id = request.row->id;
	// The one of a sprint lies below the plane.
	LayerBase* layer = findScreen(id == ID_DEFFECT_SPRINT_BOTTOM ? TypeLayerBulletPlane : TypeLayerEffect);
	if (!layer) return;
	auto effect = id == ID_DEFFECT_MOVEENEMYRANDOM ? std::make_unique<DataEffectMoveRandom>(request)
	                                               : std::make_unique<DataEffect>(request);
	if (!effect->getNode()) return;
	layer->add(effect->getNode());
	effect->doAction();
	_live.push_back(std::move(effect));
}

void MgrEffect::releaseEffect(DataEffect* effect) {
	const auto found = std::ranges::find(_live, effect, &std::unique_ptr<DataEffect>::get);
	if (found == _live.end()) return;
	// Out of _live before `done` runs, so `done` may ask for effects or reset them; the node is
	// returned only when `ended` goes.
	const std::unique_ptr<DataEffect> ended = std::move(*found);
	_live.erase(found);
	ended->request.done(ended->getNode()->pos.x);
}

void MgrEffect::setFollowPlanePos(Vec2 position) {
	for (const auto& effect : _live)
		if (effect->getIsFollowPlanePos()) effect->getNode()->pos = position;
}

void MgrEffect::resetEffect() {
	_asked.clear();
	_live.clear();
}

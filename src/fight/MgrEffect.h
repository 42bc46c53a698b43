// The effects that a fight shows once: explosions, sparks, warnings. Anybody asks for one by its number and a place; it
// appears at the end of the frame and goes when its skeleton has played.
#pragma once

#include <functional>
#include <map>
#include <memory>
#include <vector>

#include "engine/Engine.h"

class DataEffect;

// Effects that the code asks for by name. Others come from the content.
enum : int {
	ID_DEFFECT_ENEMYRANDOM = 109,
	ID_DEFFECT_READY = 3001,
	ID_DEFFECT_WARN = 3002,
	ID_DEFFECT_LOST = 3004,
	ID_DEFFECT_WIN = 3005,
	ID_DEFFECT_X2 = 3011,
	ID_DEFFECT_SUPER = 3012,
	ID_DEFFECT_UPGRADE = 3013,
	ID_DEFFECT_ARMOR = 3014,
	ID_DEFFECT_RESCUE = 3015,
	ID_DEFFECT_ENERGY = 3016,
	ID_DEFFECT_REWARDS = 3017,
	ID_DEFFECT_DROPBOX = 3020,
	ID_DEFFECT_DOWNGRADE = 3021,
	ID_DEFFECT_PULSE = 3023,
	ID_DEFFECT_PLANEDEAD = 3024,
	ID_DEFFECT_KINGLIGHT = 3030,
	ID_DEFFECT_KINGLIGHT_USED = 3031,
	ID_DEFFECT_ELECTRONIC = 3032,
	ID_DEFFECT_SPECIALSHIELD = 3033,
	ID_DEFFECT_CRIT = 3034,
	ID_DEFFECT_RELIVE = 3035,
	ID_DEFFECT_CLEAREBULLET = 3036,
	ID_DEFFECT_MOVEENEMYRANDOM = 3037,
	ID_DEFFECT_SPECIALSHIELD2 = 3039,
	ID_DEFFECT_SPRINT_TOP = 33019,
	ID_DEFFECT_SPRINT_BOTTOM = 33020,
};

struct InfoEffect {
	int id = 0;
	int id_animation = 0;
	float x_offset = 0, y_offset = 0;
	float scale = 0;
};

// What an effect hands back at its end.
struct InfoEffectExParam {
	int id = 0;
	float x = 0;  // the warning that slides gives the place where it stands then instead
};

// The same for a shot that splashes.
struct InfoEffectExParamSpurting {
	float damage = 0;
	Vec2 point;
	float radius = 0;
};

// An effect that has been asked for.
struct InfoEffectEx {
	const InfoEffect* row;
	Vec2 position;
	std::function<void(float x)> done;  // told where the effect stood at its end
};

class MgrEffect {
public:
	MgrEffect();
	~MgrEffect();
	bool init();
	const InfoEffect* findById(int id) const;  // null when missing

	// `done` runs once, when the effect has played. False: the content lacks it, nothing is shown and `done` never
	// runs, so who waits for it must go on at once.
	bool createEffect(int id, const Vec2& position, const std::function<void()>& done = {});
	bool createEffectByParam(int id, const Vec2& position, const InfoEffectExParam&,
	                         const std::function<void(int id, float x)>& done);
	bool createEffectByParam(int id, const Vec2& position, const InfoEffectExParamSpurting&,
	                         const std::function<void(int, InfoEffectExParamSpurting)>& done);

	void onUpdateBegin(float) {}   // every manager of the fight hears of both ends of a frame
	void onUpdateEnd(float);       // shows what has been asked for
	void setFollowPlanePos(Vec2);  // moves the effects that stay with the plane
	void resetEffect();            // ends all of them; nobody is told

	void releaseEffect(DataEffect*);  // one has played: tells who waits for it

private:
	bool ask(int id, Vec2 position, std::function<void(float x)> done);
	void createEffect(const InfoEffectEx&);

	std::map<int, InfoEffect> _effects;
	std::vector<InfoEffectEx> _asked;
	std::vector<std::unique_ptr<DataEffect>> _live;  // oldest first
};

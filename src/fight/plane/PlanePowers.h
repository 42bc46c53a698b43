// What makes a plane stronger for a while or for good: bullet levels, super mode, and all that it picks up. A bonus comes
// with its sound and the place where it is seen.
#pragma once

#include "engine/Engine.h"
#include "fight/plane/PlaneGuns.h"

class DataPlane;
struct InfoBonus;

class PlanePowers {
public:
	explicit PlanePowers(DataPlane& plane) : _plane(plane) {}

	// ---- super mode: it ends by itself, with a movement of the plane between
	enum SuperState { SuperOff = 0, SuperOn = 1, SuperLeaving = 2 };
	void doSuper(bool on, float seconds = 5);
	void incSuperTime(float seconds);  // while it lasts
	SuperState superState() const { return _super; }
	bool isSuper() const { return _super == SuperOn; }

	// ---- the bullet level; beyond the third upgrade comes super mode
	void doBonusBullet(int delta, int sound, Vec2 position, bool forever = false);
	void doBulletAvatar(TypeBulletLevel, float seconds);  // on previews

	// ---- bonuses
	void doBonusScore(int points, int sound, Vec2 = {});
	void doBonusRescue(float part, int sound, Vec2 position);  // of its hit points
	void AddRescue();                                          // as the first such bonus of the content
	void doBonusEnergy(int value, int sound, Vec2 position);
	void doBonusKingLight(const InfoBonus&, Vec2 position);
	void AddKingLight();
	int getKingLightNum() const { return _kingLights; }  // each spares the plane one deadly hit
	void setKingLightNum(int number) { _kingLights = number; }
	void doDropBox(int count);
	void doBonusBomb(int count);  // below 0: thrown
	void setBomb(int count);

protected:
	void addAuraTo(Node& plane);
	void updateSuper(float dt);
	void superLeft() { _super = SuperOff; }

private:
	DataPlane& _plane;
	SuperState _super = SuperOff;
	float _superTime = 3;
	Ptr<Skeleton> _aura;
	int _kingLights = 0;
	int _energy = 0;
};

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

	// ---- super mode, which ends by itself
	void doSuper(bool on, float seconds = 5);
	void incSuperTime(float seconds);  // while it lasts
	bool isSuper() const { return _super == On; }
	bool isSuperOrLeaving() const { return _super != Off; }  // also while the plane turns back to what it was

	// ---- the bullet level; above the third upgrade comes super mode
	void doBonusBullet(int delta, int sound, Vec2 place, bool forever = false);
	void doBulletAvatar(TypeBulletLevel, float seconds);  // on previews

	// ---- bonuses
	void doBonusScore(int points, int sound, Vec2 = {});
	void doBonusRescue(float part, int sound, Vec2 place);  // of its hit points
	void AddRescue();                                       // as the content's first such bonus
	void doBonusEnergy(int value, int sound, Vec2 place);
	void doBonusKingLight(const InfoBonus&, Vec2 place);
	void AddKingLight();
	int getKingLightNum() const { return _kingLights; }  // each spares the plane one deadly hit
	void setKingLightNum(int number) { _kingLights = number; }
	void doDropBox(int count);
	void doBonusBomb(int count);  // below 0: thrown
	void setBomb(int count);

protected:
	void addAuraTo(Node& plane);
	void updateSuper(float dt);
	void superLeft() { _super = Off; }

private:
	void enterSuper(float seconds);
	void leaveSuper(float seconds);

	DataPlane& _plane;
	enum { Off, On, Leaving } _super = Off;
	float _superTime = 0;  // left
	Ptr<Skeleton> _aura;
	int _kingLights = 0;
};

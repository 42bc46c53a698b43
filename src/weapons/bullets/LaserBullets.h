// The shots that are beams.
#pragma once

#include "app/utils/IntervalTimer.h"
#include "weapons/bullets/DataBullet.h"
#include "weapons/bullets/HitPace.h"

// A gun's laser: burns from the gun to the first enemy above it, for as long as the gun fires. It hurts only whom it ends
// on, from time to time.
class DataBulletLaser : public DataBullet {
public:
	explicit DataBulletLaser(const Shot& shot) : DataBullet(shot), _damageTimer(shot.row.frequency) {}
	Node* getNode() override;
	bool doAction() override;
	void onUpdate(float dt) override;
	bool onHit(IhasImpactZone*, float) override { return true; }
	bool mayHurt(float dt) override { return _damageTimer.isTime(dt); }

private:
	Node* addPart(Skeleton*);  // null: none
	float width() const;
	float endAbove(Vec2 from) const;

	Clip* _mask = nullptr;
	Node* _muzzle = nullptr;
	float _side = 0, _above = 0;  // half its picture's width, and how far the glow of its end reaches
	IntervalTimer _damageTimer;
};

// A gun's beam through all above it. Lasts for one play of its picture, in super mode on and on.
class DataBullePenetrateLaser : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
	void onUpdate(float dt) override;
	void calcImpactZone() override;
	bool onHit(IhasImpactZone* target, float dt) override { return _hits.counts(*target, dt); }

private:
	HitPace _hits;
};

// Gathers its light first, and hurts only when it strikes down then.
class DataBulletAccumulateLaser : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
	void calcImpactZone() override;

private:
	bool _strikes = false;
};

// A piece of light with a head and a tail that grows out of its gun and flies off.
class DataBulletEnemyLaser : public DataBullet {
public:
	using DataBullet::DataBullet;
	Node* getNode() override;
	bool doAction() override;
	void onUpdate(float dt) override;
	bool onHit(IhasImpactZone*, float) override { return true; }

private:
	Node* addPart(int animation, float low);

	Clip* _mask = nullptr;
	Size _size;
	float _low = 0, _top = 0;  // of what the mask shows
};

// The beam of a gun at the edge, across the whole field.
class DataBulletTowerLaser : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
	void calcImpactZone() override;

private:
	void onAnimationEvent(Skeleton&, int kind, const std::string& movement);
	bool _fires = true;
};

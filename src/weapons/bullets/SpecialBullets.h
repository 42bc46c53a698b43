// The shots that fly in a way of their own.
#pragma once

#include "weapons/bullets/DataBullet.h"
#include "weapons/bullets/HitPace.h"

// Straight up or down, through everybody; it may be slower inside an enemy.
class DataBullePenetrate : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
	bool onHit(IhasImpactZone* target, float dt) override;
	void doChangeMoveSpeed(bool slow) override;

private:
	void flyAt(float speed);
	HitPace _hits;
	bool _slow = false;
};

// Comes back to where it was thrown, or flies on past it.
class DataBulleBoomerang : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
};

// Jumps before it flies.
class DataBulletJumpTo : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
};

// Keeps looking at the plane for a while, then flies through the place where it is.
class DataBulletDelaytStraightTarget : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
	void onUpdate(float dt) override;

private:
	void look();
	bool _aims = true;
};

// A field that burns where it was made.
class DataBulletElectronic : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
	void calcImpactZone() override;

private:
	int _playsLeft = 3;
};

// Sways to the right and to the left while it falls.
class DataBulletSwing : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
	void onActionDone() override;
};

// Jumps, drops and rises, again and again.
class DataBulletSpiral : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
	void onActionDone() override;
};

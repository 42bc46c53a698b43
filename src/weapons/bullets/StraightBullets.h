// The shots that fly in straight legs.
#pragma once

#include "app/utils/IntervalTimer.h"
#include "weapons/bullets/DataBullet.h"

// Up to three legs, each in a direction of its own. It may aim at the plane, grow out of the gun, or blink: then it hurts
// only while it is bright.
class DataBulletStraight : public DataBullet {
public:
	explicit DataBulletStraight(const Shot& shot) : DataBullet(shot), _firstOfWave(shot.firstOfWave) {}

	Node* getNode() override;
	bool doAction() override;
	void onActionDone() override;
	void onUpdate(float dt) override;
	bool isOpacityImpact() const override;

private:
	float aim() const;
	float timedLeg() const { return wave.v_float[3] * static_cast<float>(row.speed); }
	void grow(float dt);
	void blink();

	const bool _firstOfWave;
	float _aside = 0;  // of an aimed shot: how far the plane is from straight below, in degrees
	Clip* _mask = nullptr;
	float _top = 0;  // of what the mask shows
	IntervalTimer _blinkTimer{1.0f / 24};
	int _blinkStep = 5;
};

// Slides out of its shooter slowly, then goes straight up or down.
class DataBulletStraightMissile : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
};

// Flies through the point where the plane was when it was fired.
class DataBulletStraightTarget : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
};

// Slows down, or speeds up, on its first leg.
class DataBulletStraightEaseOut : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override { return begin(act::Ease::out); }
	void onActionDone() override;

protected:
	bool begin(act::Ease);
};

class DataBulletStraightEaseIn : public DataBulletStraightEaseOut {
public:
	using DataBulletStraightEaseOut::DataBulletStraightEaseOut;
	bool doAction() override { return begin(act::Ease::in); }
};

// Waits before it flies.
class DataBulletStraightDelay : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
};

// Bursts into the shots of another wave.
class DataBulletShrapnel : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
	void onActionDone() override;
};

// Its hits splash.
class DataBulletStraightSpurting : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
};

// Its hits heal the plane.
class DataBulletSuckblood : public DataBulletStraightSpurting {
public:
	using DataBulletStraightSpurting::DataBulletStraightSpurting;
	bool doAction() override;
};

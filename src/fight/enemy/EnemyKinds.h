// The kinds of enemies but for the boss: what each adds to the walk along its chain.
#pragma once

#include "fight/enemy/DataEnemyWalker.h"

// Its movements carry it across the field. At the end of its chain it leaves, or begins again.
class DataEnemyNormal : public DataEnemyWalker {
public:
	using DataEnemyWalker::DataEnemyWalker;
	bool init() override;

protected:
	const char* nameInLog() const override { return nullptr; }
	const InfoEnemyAction* findAction(int id) const override;
	void dress() override;
	void onChainEnd() override;
};

class DataEnemyMeteorite : public DataEnemyNormal {
public:
	using DataEnemyNormal::DataEnemyNormal;
};

// A missile.
class DataEnemyRandom : public DataEnemyNormal {
public:
	using DataEnemyNormal::DataEnemyNormal;
	void doAction() override;
};

// ---- who hovers and fires

class DataEnemyFodder : public DataEnemyWalker {
public:
	using DataEnemyWalker::DataEnemyWalker;

protected:
	void dress() override;
};

class DataEnemyArmouredFodder : public DataEnemyWalker {
public:
	using DataEnemyWalker::DataEnemyWalker;

protected:
	void dress() override;
};

// Fades in and out. Homing shots don't see it.
class DataEnemyStealth : public DataEnemyWalker {
public:
	using DataEnemyWalker::DataEnemyWalker;

protected:
	void dress() override;
	void act(float dt) override;

private:
	void setState();
	int _fade = 5;  // the next change of its opacity
};

class DataEnemyShield : public DataEnemyWalker {
public:
	using DataEnemyWalker::DataEnemyWalker;

protected:
	void dress() override;
};

// A gun that turns to the plane.
class DataEnemyTowerCannon : public DataEnemyWalker {
public:
	using DataEnemyWalker::DataEnemyWalker;
	void doAction() override;
	void openFire(float dt, Node* shots, const DataPlane*) override;

protected:
	void dress() override;
};

// A gun that looks to the left, or from the left half of the field to the right.
class DataEnemyTowerCannonOne : public DataEnemyWalker {
public:
	using DataEnemyWalker::DataEnemyWalker;

protected:
	void dress() override;
	void act(float dt) override;
};

// ---- who fires nothing by itself

class DataEnemyAircraft : public DataEnemyWalker {
public:
	using DataEnemyWalker::DataEnemyWalker;

protected:
	bool fires() const override { return false; }
	const char* nameInLog() const override { return "DataEnemyAircraft"; }
	void dress() override;
};

// Looks where it flies.
class DataEnemyFireStone : public DataEnemyAircraft {
public:
	using DataEnemyAircraft::DataEnemyAircraft;

protected:
	void dress() override {}
	void processAction(const InfoEnemyAction&) override;
};

// Nothing hurts it.
class DataEnemyFire : public DataEnemyAircraft {
public:
	using DataEnemyAircraft::DataEnemyAircraft;
	void onHurt(int) override {}

protected:
	void dress() override;
};

// Only hides what is below it, and has the status effect that it gives itself. It can't be touched.
class DataEnemyCloud : public DataEnemy {
public:
	using DataEnemy::DataEnemy;
	Node* getNode() override;
	void calcImpactZone() override { IhasImpactZone::calcImpactZone(); }  // no outline
	void doAction() override;
	void onHurt(int) override {}
};

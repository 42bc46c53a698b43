// A boss: lets the plane fire when it has entered, shows its hit points in the display, and may come back in a second
// form.
#pragma once

#include "fight/enemy/DataEnemyWalker.h"

class DataEnemyBoss : public DataEnemyWalker {
public:
	using DataEnemyWalker::DataEnemyWalker;

	bool dropsBox = false;  // its last form leaves a chest of the endless mode
	bool nextForm = false;  // its second form, which comes where the first one has died

	bool init() override;
	void doAction() override;
	void onHurt(int damage) override;
	void setBloodPercent() override;

	static int strength();  // of the stage's bosses, as players see it

protected:
	const char* nameInLog() const override { return "boss"; }
	void dress() override;
	void onAnimationEvent(int kind, const std::string& movement) override;
	void onDead() override;
	void explode(Vec2 centre) override;

private:
	void tellRaid();

	bool _halfTold = false;
};

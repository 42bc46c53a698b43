// An enemy that walks a chain of rows: each plays a movement of its skeleton, may meanwhile fly somewhere, and may change
// what it fires. The next row begins where the last one has brought it.
#pragma once

#include <string>
#include <vector>

#include "app/utils/IntervalTimer.h"
#include "fight/enemy/DataEnemy.h"

class DataEnemyWalker : public DataEnemy {
public:
	using DataEnemy::DataEnemy;

	bool init() override;
	void doAction() override;

protected:
	virtual bool fires() const { return true; }
	virtual const char* nameInLog() const { return "TowerCannon"; }  // null: it isn't mentioned
	virtual const InfoEnemyAction* findAction(int id) const;
	virtual void processAction(const InfoEnemyAction&);  // a row begins
	virtual void onAnimationEvent(int kind, const std::string& movement);
	virtual void onChainEnd();  // goes back to the row that the last one names, or stays
	void act(float dt) override;

	void goTo(std::size_t place);  // in the chain
	const InfoEnemyAction& current() const { return *_chain[_at]; }

	std::vector<const InfoEnemyAction*> _chain;

private:
	void play();
	void next();

	std::size_t _at = 0;
	int _plays = 0;   // of the row's movement, still to end
	float _rest = 0;  // seconds before the next row
	bool _fireDue = false;
	IntervalTimer _fireDelay{0};
};

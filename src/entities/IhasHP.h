// Hit points: who has them can be hurt and die. Each hit is also told to the skills that wait for one, on both sides.
#pragma once

class MgrDataSkillTrigger;

class IhasHP {
public:
	explicit IhasHP(int hp) : hp(hp), maxHp(hp), _hpOrigin(hp) {}
	virtual ~IhasHP() = default;

	int hp;
	int maxHp;
	int getHpOrigin() const { return _hpOrigin; }  // what it began with
	void setHpOrigin(int hp) { _hpOrigin = hp; }
	int hpPercent() const { return percentOf(hp, maxHp); }
	static int percentOf(int hp, int maxHp);  // 0 without a maximum

	// A hit by the fighter of that id, 0 for nobody's. Gives the damage done; who dies of it does so before this returns.
	int doHurt(int damage, int attackerId);

	// Runs onDead() once in a life: whoever notices first that no hit points are left.
	void die();
	void liveAgain() { _dead = false; }
	bool isDead() const { return _dead; }
	bool revives = false;  // a skill is about to give it new ones: until then it is neither hit nor dies

	virtual void onHurt(int damage) { hp -= damage; }

protected:
	virtual void onDead() {}

	virtual MgrDataSkillTrigger& hpTriggers() = 0;               // the skills on its side
	virtual bool isSparedFrom(int /*damage*/) { return false; }  // something else takes the hit, to the end
	virtual void tellHit(int /*damage*/, int /*attackerId*/) {}  // to the other side, whose hit it was

private:
	int _hpOrigin;
	bool _dead = false;
};

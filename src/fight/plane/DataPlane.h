// The plane that the player flies in a fight; a friend's plane that flies behind it and the planes on show are of the
// same kind. It is made of its guns, shields, powers, flights and steering, each with a header of its own; what remains
// here is its body, its hit points and its life.
#pragma once

#include <vector>

#include "entities/IhasHP.h"
#include "entities/IhasId.h"
#include "fight/plane/DataPlaneSkill.h"
#include "fight/plane/PlaneFlights.h"
#include "fight/plane/PlaneGuns.h"
#include "fight/plane/PlanePowers.h"
#include "fight/plane/PlaneShields.h"
#include "fight/plane/PlaneSteering.h"
#include "fight/plane/PlaneValues.h"
#include "player/Item.h"
#include "weapons/status/BufferHandle.h"

class DataBullet;
struct InfoLook;

// Payload of "NotificationOnFightPlaneDead", "NotificationOnFightComeDown" and "NotificationOnFightPlaneComeUp".
struct NOTIFICATION_FIGHT_PLANE_STATUE : Object {
	explicit NOTIFICATION_FIGHT_PLANE_STATUE(int group) : group(group) {}
	int group;
	int value = 0;
};

// What the player has done in this fight: the next of his planes takes it over.
struct PlaneRecord {
	int bombs = 0, bombsUsed = 0;
	int dropBoxes = 0;
	int waves = 0;  // of the endless mode
	int lastWaveMark = 0;
	std::vector<int> waveIntervals;  // points gained from mark to mark
};

class DataPlane : public IhasImpactZone,
                  public IhasHP,
                  public IhasId,
                  public BufferHandle,
                  public PlaneGuns,
                  public PlaneShields,
                  public PlanePowers,
                  public PlaneFlights,
                  public PlaneSteering,
                  public PlaneValues {
public:
	DataPlane(EQUIP_USED_GROUP, const PlaneEquipment&);
	void leave();  // out of play for good: nobody sees, hears or feels it any more

	// ---- on the stage
	Node* getNode() override;  // null without a skeleton
	Node* getNodeForAtlas();   // without the hull, for a hangar screen; serves as its node from then on
	Vec2 position() const { return _node ? _node->pos : Vec2{}; }
	void calcImpactZone() override;
	void playAnimation(const std::string& movement);
	// Where the gun with this id is. For another id it is where the plane is, and the answer is false.
	bool getPosById(int id, Vec2& place) const;
	bool isImpactWing(const Polygon&, DataBullet&);  // a wing stops the shot, which its skills hear of

	// ---- each frame
	void onUpdate(float dt);
	void openFire(float dt, bool friendPlane);

	// ---- hit points
	void onHurt(int damage) override;
	void addHp(int more, bool showEffect);  // or less
	void addHpPersent(float part);
	bool isProtecting() const { return _protecting; }  // it blinks after a hit, and can't be hurt
	void doActionProtect();
	void setBulletOnHit();  // a hit has been shown: the next ones stay unseen for a while
	bool getOnDealyHitEffectTime() const { return _hitsUnseen > 0; }
	bool isDown() const { return hp < 1 || isDead(); }  // nothing but reLive() brings it back
	bool isPvpDead() const;

	// ---- back to life
	void reLive() { reLive(maxHp); }
	void reLive(int hp);
	static int getBalanceCount();  // how often the player may still buy it in this fight
	static bool isMaxReviveCount() { return getBalanceCount() < 1; }

	// ---- the endless mode
	void doEndlessWave(int waves, int mark);  // more waves have begun, at so many points
	void postUnlimitRoomRank() const;         // tells the server how far the run has come
	void postQuitUnlimitBattle();             // and that it has ended

	int getSuiteId() const { return _group; }                            // its plane group, 1 to 4
	int getdamageImpact() const { return weapon1st.row.damage_impact; }  // what an enemy gets that it touches
	const InfoLook* getLookByWeapon1st() const;                          // null when missing
	void callWingSpeicalBulletGroup(int group);                          // once, unless a skill knows a better one

	// ---- strength, as shown
	int getPlaneDPS() const { return _planeDps; }
	int getArmorDPS() const { return _armorDps; }
	int getWeaponDPS() const { return _weaponDps; }
	int getWingDPS() const { return _wingDps; }
	int getPlaneTotalDPS() const { return _totalDps; }

	DataPlaneSkillGroup skills;
	PlaneRecord record;

	// The skills of the player's side. All planes share them; the last one made owns them.
	static inline MgrDataSkillTrigger _mgrDataSkillTrigger;
	void addDataSkillTirgger(int skillId) { _mgrDataSkillTrigger.addTrigger(skillId); }
	void resetDataSkillTirgger() { _mgrDataSkillTrigger.reset(); }
	static void doStopSprintBySkill();  // of the plane that flies

private:
	friend class PlaneFlights;  // which, as parts of it, also need what others shouldn't touch
	friend class PlaneSteering;

	void initDPS(const PlaneEquipment&);
	void addWings(Node& hull);
	void onAnimationEvent(int kind, const std::string& movement);
	void heal(double more);
	static bool isOutOfReach();  // of all enemies
	void startFlySound();
	void stopFlySound();
	std::vector<int> waveIntervals() const;  // with the wave under way

	void onDead() override;
	MgrDataSkillTrigger& hpTriggers() override { return _mgrDataSkillTrigger; }
	bool isSparedFrom(int damage) override;
	void tellHit(int damage, int attackerId) override;

	const EQUIP_USED_GROUP _group;
	bool _protecting = false;
	float _hitsUnseen = 0;  // seconds
	unsigned _flySound = 0;
	int _planeDps = 0, _armorDps = 0, _weaponDps = 0, _wingDps = 0, _totalDps = 1;
};

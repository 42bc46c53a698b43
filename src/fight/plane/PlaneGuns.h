// The guns of a plane: the main weapon, the turrets and two wings. All fire the patterns of one bullet level.
#pragma once

#include <array>
#include <string>
#include <utility>

#include "entities/IcanOpenFire.h"
#include "entities/IhasId.h"
#include "entities/InfoPlane.h"
#include "fight/plane/PlaneZone.h"

class Item;

// What a plane is made of. Items are needed for the moment only: they may go while it flies.
struct PlaneEquipment {
	const InfoPlaneWeapon1st* weapon1st = nullptr;
	const InfoPlaneWeapon2nd* weapon2nd = nullptr;
	const InfoPlaneArmor* armor = nullptr;
	const InfoPlaneWing *wing1 = nullptr, *wing2 = nullptr;
	const Item *weapon1stItem = nullptr, *weapon2ndItem = nullptr, *armorItem = nullptr, *wingItem = nullptr;

	bool isComplete() const { return weapon1st && weapon2nd && armor && wing1 && wing2; }
};

enum TypeBulletLevel : int {
	BulletNormal = 0,
	BulletUpgrade1 = 1,
	BulletUpgrade2 = 2,
	BulletUpgrade3 = 3,
	BulletSuper = 4
};

class PlaneGun : public IcanOpenFire, public IhasId {
public:
	PlaneGun(const InfoPlaneGun&, int typeId, const Item*);  // previews have no item

	void doBullet(TypeBulletLevel);                // from now on
	void setBulletGroups(const std::string& ids);  // "5001|5002": instead of the row's, from the normal level on
	Shooter shooter(TypeCamp camp) const { return {camp, id, typeId, level}; }

	const InfoPlaneGun& gun;
	const int typeId, level;  // of its item

private:
	std::array<int, 5> _instead{};  // 0: the row's
};

class DataPlaneWeapon1st : public PlaneGun {
public:
	DataPlaneWeapon1st(const InfoPlaneWeapon1st& row, const Item* item) : PlaneGun(row, row.id, item), row(row) {}
	const InfoPlaneWeapon1st& row;
};

class DataPlaneWeapon2nd : public PlaneGun {
public:
	DataPlaneWeapon2nd(const InfoPlaneWeapon2nd& row, const Item* item) : PlaneGun(row, row.id, item), row(row) {}
	const InfoPlaneWeapon2nd& row;
};

// Sits beside the hull and is moved with it, or flies behind the plane by itself.
class DataPlaneWing : public PlaneGun, public PlaneZone {
public:
	DataPlaneWing(const InfoPlaneWing& row, const Item* item) : PlaneGun(row, row.typeId(), item), row(row) {}
	Node* getNode() override;

	bool getIsSalamander() const { return _detached; }
	void setIsSalamander(bool detached) { _detached = detached; }

	const InfoPlaneWing& row;

private:
	bool _detached = false;
};

class PlaneGuns {
public:
	explicit PlaneGuns(const PlaneEquipment&);

	void doBullet(TypeBulletLevel);
	void doBulletWings(TypeBulletLevel);  // the others go on as they are
	TypeBulletLevel bulletLevel = BulletNormal;

	void openFireByAvatar(float dt);                 // on the preview of planes, while it is open
	void openFireByWings(Layout* parent, float dt);  // on a hangar screen

	// ---- single patterns of the main weapon
	void doBulletGroup(int group) { weapon1st.doBulletGroup(group); }
	void callBulletGroup(int group) { weapon1st.callBulletGroup(group); }  // once
	void clearSetDataOpenFire() { weapon1st.clearSetDataOpenFire(); }
	void clear1StLaserSetDataOpenFire() { weapon1st.clearSetId2DataBulletLaser(); }
	void clearBullet();  // of all guns

	// ---- other patterns instead of the content's, by bullet level: "5001|5002"
	void setPlaneWeapon1stBullet(const std::string& groups) { weapon1st.setBulletGroups(groups); }
	void setPlaneWeapon2ndIDBullet(const std::string& groups) { weapon2nd.setBulletGroups(groups); }
	void setPlaneWing1IDBullet(const std::string& groups) { wing1.setBulletGroups(groups); }
	void setPlaneWing2IDBullet(const std::string& groups) { wing2.setBulletGroups(groups); }

	// ---- a gun by the id that its shots name as their owner's
	bool isPlaneWeapon1stID(int id) const { return id == weapon1st.id; }
	bool isPlaneWeapon2ndID(int id) const { return id == weapon2nd.id; }
	bool isPlaneWing1ID(int id) const { return id == wing1.id; }
	bool isPlaneWing2ID(int id) const { return id == wing2.id; }
	int getDbIdById(int id) const;                              // its row, 0 for others
	std::pair<int, float> getInfoTrajectoryById(int id) const;  // normal_trajectory and atk_interval of that row

	// The wings fly by themselves.
	bool isSalamanderWing() const { return wing1.getIsSalamander() && wing2.getIsSalamander(); }

	DataPlaneWeapon1st weapon1st;
	DataPlaneWeapon2nd weapon2nd;
	DataPlaneWing wing1, wing2;  // left and right

protected:
	void fireGuns(float dt, TypeCamp);

private:
	std::array<PlaneGun*, 4> all() { return {&weapon1st, &weapon2nd, &wing1, &wing2}; }
	std::array<const PlaneGun*, 4> all() const { return {&weapon1st, &weapon2nd, &wing1, &wing2}; }
};

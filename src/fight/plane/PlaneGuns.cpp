/*
 * Passes each order for the plane's guns to the four of them, or to the wings alone, while the
 * base class of a gun does the firing. A gun turns the bullet level into a group of patterns,
 * taken from its own replacements or else from its row. A wing also builds its node when first
 * asked for it.
 */
#include "fight/plane/PlaneGuns.h"

#include <algorithm>
#include <cstdlib>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/utils/ContourUtils.h"
#include "app/utils/logAt.h"
#include "app/utils/uiText.h"
#include "content/MgrAnimation.h"
#include "player/Item.h"

// Without an item, as in previews, the level is 1.
PlaneGun::PlaneGun(const InfoPlaneGun& gun, int typeId, const Item* item)
    : gun(gun), typeId(typeId), level(item ? static_cast<int>(item->getAttr(AttrLevel)) : 1) {}

void PlaneGun::doBullet(TypeBulletLevel bulletLevel) {
	clearBullet();
	// After "5001|0|5003" the levels 0 and 2 use the new groups, while level 1 keeps the row's.
	doBulletGroup(_instead[bulletLevel] >= 1 ? _instead[bulletLevel] : gun.id_bullet[bulletLevel]);
}

void PlaneGun::setBulletGroups(const std::string& ids) {
	const std::vector<std::string> pieces = uiGlobalStringSplit(ids, "|");
	// Pieces beyond the fifth are ignored; with fewer, the later levels keep what they had.
	for (std::size_t i = 0; i < std::min(pieces.size(), _instead.size()); ++i)
		_instead[i] = std::atoi(pieces[i].c_str());
}

Node* DataPlaneWing::getNode() {
	// Built once. After a failure the next call tries again.
	if (_node) return _node;
	const std::string& name = g->_mgrAnimation->findById(row.id_animation);
	if (name.empty()) {
		logAt("IF_NOT", "getNode", 48);
		return nullptr;
	}
	if (!createNode(name, STR_STAND, -1, -1)) {
		logAt("IF_NOT", "getNode", 52);
		return nullptr;
	}
	ContourUtils::calcContourRect(local, 18);
	_node->setScale(0.75f);
	// Mirrors the wing of side 2. It must follow setScale, which would undo the sign.
	if (row.side() == 2) _node->scaleX = -_node->scaleX;
	_node->pos = row.offset;
	return _node;
}

// The equipment must be complete, as the rows are dereferenced unchecked. Both wings take their
// level from the same item.
PlaneGuns::PlaneGuns(const PlaneEquipment& from)
    : weapon1st(*from.weapon1st, from.weapon1stItem),
      weapon2nd(*from.weapon2nd, from.weapon2ndItem),
      wing1(*from.wing1, from.wingItem),
      wing2(*from.wing2, from.wingItem) {}

void PlaneGuns::doBullet(TypeBulletLevel level) {
	for (PlaneGun* gun : all()) gun->doBullet(level);
	bulletLevel = level;
}

void PlaneGuns::doBulletWings(TypeBulletLevel level) {
	wing1.doBullet(level);
	wing2.doBullet(level);
	// Holds the level of the wings from here on, though the weapons may still fire another.
	bulletLevel = level;
}

void PlaneGuns::clearBullet() {
	for (PlaneGun* gun : all()) gun->clearBullet();
}

void PlaneGuns::fireGuns(float dt, TypeCamp camp) {
	Node* layer = findScreen(TypeLayerBulletPlane);
	for (PlaneGun* gun : all()) gun->openFire(dt, layer, gun->shooter(camp));
	// The main weapon has a second turn, for the groups that skills call.
	weapon1st.openFireBySkillCall(dt, layer, weapon1st.shooter(camp));
}

void PlaneGuns::openFireByAvatar(float dt) {
	Node* screen = findScreen(TypeLayerPlaneAvatar);
	for (PlaneGun* gun : all()) gun->openFireByAvatar(dt, screen, gun->shooter(CampPlayer));
}

void PlaneGuns::openFireByWings(Layout* parent, float dt) {
	wing1.openFireByAvatar(dt, parent, wing1.shooter(CampPreview));
	wing2.openFireByAvatar(dt, parent, wing2.shooter(CampPreview));
}

int PlaneGuns::getDbIdById(int id) const {
	for (const PlaneGun* gun : all())
		if (gun->id == id) return gun->gun.id;
	return 0;
}

std::pair<int, float> PlaneGuns::getInfoTrajectoryById(int id) const {
	// In the order of all(), as one index serves both.
	constexpr const char* names[] = {"Weapon1st", "Weapon2nd", "Wing1", "Wing2"};
	const auto guns = all();
	for (std::size_t i = 0; i < guns.size(); ++i) {
		if (guns[i]->id != id) continue;
		log("getDamage: %s", names[i]);
		return {guns[i]->gun.normal_trajectory, guns[i]->gun.atk_interval};
	}
	return {};
}

// What enemies leave behind: coins that fall, and everything else, which bounces about until the plane collects it.
#pragma once

#include <memory>

#include "entities/IhasNode.h"

class DataPlane;

struct InfoBonus {
	int id = 0;
	int id_bonus_type = 0;  // 1 to 11; 0: nothing drops
	int id_animation = 0;
	int id_sound = 0;
	int speed = 1;             // points a second of what bounces
	int range_gravitate = 0;   // from how far the plane draws it in
	int range_spread_out = 0;  // how far around the place it appears
	int v_integer1 = 0, v_integer2 = 0;
	float v_float1 = 0;

	// ---- in its group
	float chance = 0;  // 0 to 1, each for itself
	int weight = 0;    // above 0: one of all those drops
};

class DataBonus : public IhasNode {
public:
	DataBonus(const InfoBonus& row, Vec2 place) : row(row), _place(place) {}
	static std::unique_ptr<DataBonus> create(const InfoBonus&, Vec2 place);  // null for an unknown kind

	Node* getNode() override;
	virtual void doAction() = 0;                         // begins to move
	virtual void pickUp(DataPlane&, Vec2 at) const = 0;  // what the plane gets
	virtual bool needsLivingPlane() const { return false; }

	void flyToPlane(bool collectAnyway);  // it is collected where the plane is then; else it chases the plane
	bool isFlyingToPlane() const { return _flying; }
	const std::string& resource() const { return _resource; }

	const InfoBonus& row;

protected:
	Vec2 scattered(bool forCoins) const;

	Vec2 _place;

private:
	void chase();
	bool _flying = false;
};

// One effect on the stage, from its request to the end of its skeleton's movement.
#pragma once

#include "entities/IhasNode.h"
#include "fight/MgrEffect.h"

class DataEffect : public IhasNode {
public:
	explicit DataEffect(const InfoEffectEx& request) : request(request) {}
	~DataEffect() override;
	DataEffect(const DataEffect&) = delete;

	Node* getNode() override;
	virtual void doAction() {}  // once it stands on its layer
	bool getIsFollowPlanePos() const;

	const InfoEffectEx request;

private:
	void onFrameEvent(const std::string& event) const;
};

// Warns of a missile and slides to a side or towards the plane meanwhile: the missile enters where it stands at its end.
class DataEffectMoveRandom : public DataEffect {
public:
	explicit DataEffectMoveRandom(const InfoEffectEx&);
	void doAction() override;

private:
	enum Way { ToLeft, ToRight, ToPlane };
	const Way _way;
	const int _speed;  // points a second
};

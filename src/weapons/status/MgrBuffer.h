// Makes status effects and puts them on their fighters, unless one of those that a fighter has already keeps it away.
#pragma once

#include <vector>

#include "weapons/status/BufferItem.h"

class BufferHandle;
struct InfoSkill;

class MgrBuffer {
public:
	bool init() { return true; }

	// One effect, all that a skill brings, or one once more from its beginning.
	void createBuffer(int buffType, const BufferTargetInfo& source, const BufferTargetInfo& target);
	void createBuffer(const InfoSkill*, const BufferTargetInfo& source, const BufferTargetInfo& target);
	void createBuffer(const BufferData&);

	// ---- effects that change the speed of all enemies' shots, to so many thousandths: the last one counts
	void slowShots(int speed);
	void freeShots(int speed);  // it has ended

private:
	void initBuffer(const InfoBuffType*, const BufferTargetInfo& source, const BufferTargetInfo& target);
	void setShotSpeed() const;

	std::vector<int> _shotSpeeds;  // oldest first
};

// The status effects that a fighter carries: burning, slowed, strengthened. So far there are none.
#pragma once

#include <vector>

// Who is meant: the source or the target of a status effect.
struct BufferTargetInfo {
	int camp = 0;  // 1 the player's plane, 2 the enemy of that id
	int kind = 0;  // 1 an enemy, 2 the plane, 3 a shot or a collision
	int id = 0;
	int value = 0;  // of a source: the damage of its hit
};

// What an effect is made from, and what is kept of it while its plane waits.
struct BufferData {
	BufferTargetInfo source, target;
	int id = 0;  // its type's
	int num = 0;
	int Remove_type = 0;
};

class BufferItem {
public:
	BufferData data;
	bool over = false;  // it has ended
};

class BufferHandle {
public:
	void onExcuteBuffers(float /*dt*/) {}
	BufferItem* getBufferByStateType(int /*stateType*/) const { return nullptr; }
	float getBufferNumByStateType(int /*stateType*/, float /*base*/) const { return 0; }  // the sum of all such effects
	std::vector<BufferData> getBufferDatas() const { return {}; }
	void DestoryAllBuffer() {}
	void DestoryByRemoveType(int /*removeType*/) {}
};

// The status effects of one fighter.
#pragma once

#include <memory>
#include <utility>
#include <vector>

#include "weapons/status/BufferItem.h"

class BufferHandle {
public:
	void addBuffer(std::unique_ptr<BufferItem> effect) { _effects.push_back(std::move(effect)); }
	void onExcuteBuffers(float dt);  // each frame

	// One whose time has run out is still found until the next frame.
	BufferItem* getBufferByStateType(int stateType) const;           // the oldest one, null for none
	float getBufferNumByStateType(int stateType, float base) const;  // what all of them add to a value
	int countBuffers(int buffType) const;                            // made from this row
	std::vector<BufferData> getBufferDatas() const;                  // of those that still last

	// These end at once, and what they have changed is undone.
	void DestoryByStateType(int stateType);
	void DestoryByRemoveType(int removeType);
	void DestoryAllBuffer();

private:
	// An effect may add others and end some while it acts, so none is deleted meanwhile and new ones come later.
	template <class Do>
	void each(const Do& act) {
		for (std::size_t i = 0, count = _effects.size(); i < count; ++i) act(*_effects[i]);
	}

	std::vector<std::unique_ptr<BufferItem>> _effects;  // oldest first
};

#include "weapons/status/BufferHandle.h"

#include <algorithm>

void BufferHandle::onExcuteBuffers(float dt) {
	std::erase_if(_effects, [](const auto& effect) { return effect->over; });
	each([dt](BufferItem& effect) { effect.Excute(dt); });
}

// ---- asking

BufferItem* BufferHandle::getBufferByStateType(int stateType) const {
	const auto found = std::ranges::find_if(_effects, [=](const auto& effect) { return effect->is(stateType); });
	return found == _effects.end() ? nullptr : found->get();
}

float BufferHandle::getBufferNumByStateType(int stateType, float base) const {
	float sum = 0;
	for (const auto& effect : _effects)
		if (effect->is(stateType)) sum += effect->data.amount(base, base);
	return sum;
}

int BufferHandle::countBuffers(int buffType) const {
	return static_cast<int>(std::ranges::count_if(
	    _effects, [=](const auto& effect) { return !effect->gone && effect->data.id == buffType; }));
}

std::vector<BufferData> BufferHandle::getBufferDatas() const {
	std::vector<BufferData> all;
	for (const auto& effect : _effects)
		if (!effect->over) all.push_back(effect->data);
	return all;
}

// ---- ending them

void BufferHandle::DestoryByStateType(int stateType) {
	each([stateType](BufferItem& effect) {
		if (effect.data.State_type == stateType) effect.Destory();
	});
}

void BufferHandle::DestoryByRemoveType(int removeType) {
	each([removeType](BufferItem& effect) {
		if (effect.data.Remove_type == removeType) effect.Destory();
	});
}

void BufferHandle::DestoryAllBuffer() {
	each([](BufferItem& effect) { effect.Destory(); });
}

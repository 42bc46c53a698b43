// Makes status effects and puts them on their fighters. So far it makes none.
#pragma once

#include "weapons/status/BufferHandle.h"

struct InfoSkill;

class MgrBuffer {
public:
	bool init() { return true; }
	void createBuffer(int /*buffType*/, const BufferTargetInfo& /*source*/, const BufferTargetInfo& /*target*/) {}
	void createBuffer(const InfoSkill*, const BufferTargetInfo& /*source*/, const BufferTargetInfo& /*target*/) {}
	void createBuffer(const BufferData&) {}
};

// The kinds of status effects. BuffResultType tells what each does; most leave it to others, who look for them.
#pragma once

#include <memory>

#include "weapons/status/BufferItem.h"

std::unique_ptr<BufferItem> createBufferItem(int stateType);  // null for a kind that doesn't exist

// ---- they change hit points from time to time, while they do something else or nothing
class BufferOnImprison : public BufferItem {};
class BufferOnChaos : public BufferItem {};
class BufferOnStopFire : public BufferItem {};
class BufferOnStopEnemyFire : public BufferItem {};
class BufferReduceBlood : public BufferItem {};

// ---- they only last
class BufferLasting : public BufferItem {
public:
	void ExcuteBuffer() override {}
};

class BufferStatusDebuff : public BufferLasting {};
class BufferOnAddCure : public BufferLasting {};

class BufferOnInvincible : public BufferLasting {
protected:
	Node* createNode() const override;
};

class BufferOnEndReduceBlood : public BufferLasting {
protected:
	Node* createNode() const override;
	void runOut() override { BufferItem::ExcuteBuffer(); }
};

class BufferOnBulletSpeed : public BufferLasting {
protected:
	Node* createNode() const override;
	void begin() override;
	void undo() override;
};

// ---- they can't be seen either
class BufferUnseen : public BufferLasting {
protected:
	Node* createNode() const override { return nullptr; }
};

class BufferOnHurt : public BufferUnseen {};
class BufferOnDefence : public BufferUnseen {};
class BufferOnCrit : public BufferUnseen {};
class BufferOnToughness : public BufferUnseen {};

class BufferUnImprison : public BufferUnseen {};
class BufferUnChaos : public BufferUnseen {};
class BufferUnStopFire : public BufferUnseen {};
class BufferUnSpeed : public BufferUnseen {};
class BufferUnFireBlood : public BufferUnseen {};
class BufferUnChgDefend : public BufferUnseen {};

class BufferOnDeadHurt : public BufferUnseen {
protected:
	void runOut() override;
};

class BufferOnHP : public BufferUnseen {
protected:
	void begin() override;
	void undo() override;

private:
	int _raised = 0;
};

class BufferOnAddQuantaTime : public BufferUnseen {
public:
	void ExcuteBuffer() override;
};

class BufferOnAddElectronicTime : public BufferUnseen {
public:
	void ExcuteBuffer() override;
};

class BufferOnAddSuperTime : public BufferUnseen {
public:
	void ExcuteBuffer() override;

protected:
	void begin() override { ExcuteBuffer(); }
};

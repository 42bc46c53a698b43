// A status effect on a fighter: for a time it is seen there, and acts at its start, again and again or at its end. Many
// kinds only last, and others look for them.
#pragma once

#include "engine/Engine.h"
#include "entities/InfoBuffType.h"

class DataEnemy;
class DataPlane;

// Who is meant: the source or the target of a status effect.
struct BufferTargetInfo {
	int camp = 0;  // 1 the plane that flies, 2 the enemy of that id
	int kind = 0;  // 1 an enemy, 2 the plane, 3 a shot or a collision
	int id = 0;
	int value = 0;  // of a source: the damage of its hit
};

// What an effect is made from, and what is kept of it while its plane waits.
struct BufferData : InfoBuffType {
	BufferTargetInfo source, target;
};

class IBuffer {
public:
	virtual ~IBuffer() = default;
	virtual void InitBuffer(const BufferData&) = 0;
	virtual void Excute(float dt) = 0;      // one frame
	virtual void OnOver() = 0;              // it ends, and what it has changed for a time is as before
	virtual void Destory() = 0;             // the same, before its time
	virtual void ExcuteBuffer() = 0;        // what it does again and again
	virtual void ExcuteBufferEffect() = 0;  // lets its picture follow the fighter
};

// By itself it changes hit points and shows an animation.
class BufferItem : public IBuffer {
public:
	BufferData data;
	bool over = false;  // the fighter's next frame deletes it
	bool gone = false;  // taken away: until then nobody finds it any more
	bool is(int stateType) const { return !gone && data.State_type == stateType; }

	void InitBuffer(const BufferData& from) override { data = from; }
	void Excute(float dt) override;
	void OnOver() override;
	void Destory() override {
		gone = true;
		OnOver();
	}
	void ExcuteBuffer() override;
	void ExcuteBufferEffect() override;

protected:
	virtual Node* createNode() const;  // null: nothing is seen
	virtual void begin() {}
	virtual void runOut() {}  // its time is over
	virtual void undo() {}    // what begin() has changed

	// Whom it is on; null when he isn't there any more.
	DataPlane* plane() const;
	DataEnemy* enemy() const;
	float amount(int own) const { return data.amount(static_cast<float>(own), static_cast<float>(data.source.value)); }
	static void hurt(DataEnemy&, float damage);

private:
	bool _started = false;
	float _elapsed = 0, _sinceTick = 0;
	Ptr<Node> _node;
};

// What does something to whom it touches.
#pragma once

class IhasImpactZone;

class IcanHit {
public:
	virtual ~IcanHit() = default;
	virtual bool onHit(IhasImpactZone* /*target*/, float /*dt*/) { return false; }  // false: nothing follows from it
};

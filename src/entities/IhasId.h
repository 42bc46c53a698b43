// Gives each fighter and each of its parts a number of its own, never used twice. Who must remember a fighter from one
// frame to the next keeps the number and asks for the fighter again.
#pragma once

class IhasId {
public:
	IhasId() : id(++_last) {}
	const int id;

private:
	static inline int _last = 0;
};

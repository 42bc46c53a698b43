// What the network thread and the game's own thread exclude and wake each other with.
#pragma once

#include <condition_variable>
#include <mutex>
#include <vector>

namespace base {

class ILockObj {
public:
	virtual ~ILockObj() = default;
	virtual void Lock() = 0;
	virtual void Unlock() = 0;

	void lock() { Lock(); }  // the names that std::lock_guard looks for
	void unlock() { Unlock(); }
};

// The thread that holds it may lock it again.
class CriticalSection : public ILockObj {
public:
	void Lock() override { _mutex.lock(); }
	void Unlock() override { _mutex.unlock(); }

private:
	std::recursive_mutex _mutex;
};

inline constexpr int WAIT_TIMED_OUT = 2147483647;

// Numbered flags to wait for; each signal releases one wait.
class MyMultiEvent {
public:
	explicit MyMultiEvent(int flags, bool signalled = false);

	int Wait(int ms);      // the lowest flag that is set, or WAIT_TIMED_OUT; -1 ms waits without limit
	int Signal(int flag);  // -1 when there is no such flag

private:
	std::mutex _mutex;
	std::condition_variable _signal;
	std::vector<bool> _flags;
};

// A single flag: Wait() gives 0 when it was signalled.
class MyEvent {
public:
	explicit MyEvent(bool signalled = false) : _event(1, signalled) {}

	int Wait(int ms) { return _event.Wait(ms); }
	int Signal() { return _event.Signal(0); }

private:
	MyMultiEvent _event;
};

}  // namespace base

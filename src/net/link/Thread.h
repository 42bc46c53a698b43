// A second thread that sleeps, works a little and sleeps again. In a stepped run no thread starts: the stage makes the
// same turns in game time, so that every run sees the same.
#pragma once

#include <atomic>
#include <memory>
#include <thread>

#include "engine/core/Object.h"
#include "net/link/Locks.h"

namespace base {

// What a thread calls; an answer of -1 ends it.
class IThreadEvent {
public:
	virtual ~IThreadEvent() = default;
	virtual int OnThreadCreate() { return 0; }
	virtual int OnThreadDestroy() { return 0; }
	virtual int OnThreadEvent() { return 0; }  // after signal()
	virtual int OnThreadProcess() = 0;         // after each wait that no signal ended
};

class Thread {
public:
	enum State { NotStarted, Suspended, Running, Closing, Ended };

	// Null when the system gives no thread. The handler must outlive it.
	static std::unique_ptr<Thread> createNew(IThreadEvent* handler, bool suspended, int waitMs);
	~Thread();  // closes it and waits for its end

	int resume();    // 0, or the state when it wasn't suspended
	void suspend();  // from its next turn on; a turn that runs ends first
	void signal();
	void close();
	State state() const { return _state; }

private:
	Thread(IThreadEvent* handler, bool suspended, int waitMs);
	bool start();
	void run();
	void park();
	void step();  // one turn of a stepped run
	bool turn(int flag);
	void end();

	IThreadEvent* const _handler;
	const int _waitMs;
	std::atomic<State> _state;
	MyMultiEvent _flags{2};
	MyEvent _resumed;
	std::thread _thread;
	eng::Object _side;  // by which the stage knows a stepped thread
};

}  // namespace base

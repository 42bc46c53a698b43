/*
 * Makes the handler's turns in run() on a thread of its own, or in step() when the stage is
 * stepped. Both hand the result of waiting on _flags to turn(): a timeout means regular work,
 * EventFlag an extra call, and CloseFlag the end.
 */
#include "net/link/Thread.h"

#include <system_error>

#include "engine/stage/Stage.h"

namespace base {
namespace {

// Wait() takes the lowest flag first, so closing goes before an event.
enum Flag { CloseFlag, EventFlag };

}  // namespace

std::unique_ptr<Thread> Thread::createNew(IThreadEvent* handler, bool suspended, int waitMs) {
	std::unique_ptr<Thread> thread(new Thread(handler, suspended, waitMs));
	return thread->start() ? std::move(thread) : nullptr;
}

Thread::Thread(IThreadEvent* handler, bool suspended, int waitMs)
    : _handler(handler), _waitMs(waitMs), _state(suspended ? Suspended : Running) {}

Thread::~Thread() {
	close();
	if (_thread.joinable()) {
		_thread.join();
	} else {
		// Finds the CloseFlag that close() has just set, so OnThreadDestroy() is still called,
		// unless the state is Ended already.
		step();
		if (eng::Stage* stage = eng::Stage::get()) stage->stopBeside(&_side);
	}
}

bool Thread::start() {
	eng::Stage* stage = eng::Stage::get();
	if (stage && stage->stepped()) {
		if (_handler->OnThreadCreate() == -1) _state = Ended;
		stage->beside(&_side, _waitMs / 1000.0, [this] { step(); });
		return true;
	}
	try {
		_thread = std::thread([this] { run(); });
	} catch (const std::system_error&) {
		_state = Ended;
		return false;
	}
	return true;
}

void Thread::run() {
	park();
	if (_handler->OnThreadCreate() == -1) {
		_state = Ended;
		return;
	}
	do { park(); } while (turn(_flags.Wait(_waitMs)));
	end();
}

// Loops because _resumed may still hold the signal of an earlier resume() that found nobody
// waiting.
void Thread::park() {
	while (_state == Suspended) _resumed.Wait(-1);
}

void Thread::step() {
	if (_state == Suspended || _state == Ended) return;
	if (!turn(_flags.Wait(0))) end();
}

bool Thread::turn(int flag) {
	if (flag == WAIT_TIMED_OUT) return _handler->OnThreadProcess() != -1;
	return flag == EventFlag && _handler->OnThreadEvent() != -1;
}

void Thread::end() {
	_state = Ended;
	_handler->OnThreadDestroy();
}

int Thread::resume() {
	State state = Suspended;
	if (!_state.compare_exchange_strong(state, Running)) return state;
	return _resumed.Signal();
}

void Thread::suspend() {
	State state = Running;
	_state.compare_exchange_strong(state, Suspended);
}

void Thread::signal() { _flags.Signal(EventFlag); }

void Thread::close() {
	State state = _state;
	// A failed exchange loads the present state, so an Ended set meanwhile isn't overwritten.
	while (state != Ended && !_state.compare_exchange_weak(state, Closing)) {}
	_flags.Signal(CloseFlag);
	// A parked thread has to wake to find CloseFlag.
	_resumed.Signal();
}

}  // namespace base

// Waking, parking and ending a second thread.
#include "net/link/Thread.h"

#include <gtest/gtest.h>

using namespace base;

namespace {

TEST(Event, eachSignalReleasesOneWait) {
	MyEvent event;
	event.Signal();
	// The signal came before the wait and is remembered. It is used up by this wait, so the next
	// one runs out of time.
	EXPECT_EQ(event.Wait(-1), 0);
	EXPECT_EQ(event.Wait(1), WAIT_TIMED_OUT);

	MyMultiEvent flags(2);
	// Two flags have the indexes 0 and 1, so 2 is refused.
	EXPECT_EQ(flags.Signal(2), -1);
	flags.Signal(1);
	flags.Signal(0);
	// Flag 0 is reported first although 1 was signalled earlier.
	EXPECT_EQ(flags.Wait(50), 0);
	EXPECT_EQ(flags.Wait(50), 1);
	EXPECT_EQ(flags.Wait(1), WAIT_TIMED_OUT);
}

// The handlers run on the thread and pass on what happened through events and an atomic. The
// answer is a plain int, so it must be set before the thread is created.
struct Worker : IThreadEvent {
	int OnThreadCreate() override { return answer; }
	int OnThreadDestroy() override { return destroyed = 1; }
	int OnThreadEvent() override { return woken.Signal(); }
	int OnThreadProcess() override { return passed.Signal(); }

	int answer = 0;
	std::atomic<int> destroyed = 0;
	MyEvent passed, woken;
};

TEST(Thread, worksBetweenWaitsUntilItIsClosed) {
	Worker worker;
	// Created parked: no turn may pass until it is resumed.
	auto thread = Thread::createNew(&worker, true, 1);
	EXPECT_EQ(worker.passed.Wait(20), WAIT_TIMED_OUT);
	EXPECT_EQ(thread->resume(), 0);
	// Resuming a thread that already runs gives its state instead of 0.
	EXPECT_EQ(thread->resume(), Thread::Running);
	EXPECT_EQ(worker.passed.Wait(2000), 0);
	thread->signal();
	EXPECT_EQ(worker.woken.Wait(2000), 0);
	// Returns only when the thread has ended, so the destroy handler has already run in the next
	// line.
	thread.reset();
	EXPECT_EQ(worker.destroyed, 1);
}

// Resumed before it has parked, the next suspension must hold all the same.
TEST(Thread, parksEachTimeItIsSuspended) {
	Worker worker;
	auto thread = Thread::createNew(&worker, false, 1);
	for (int i = 0; i < 100; ++i) {
		thread->suspend();
		thread->resume();
	}
	thread->suspend();
	// A thread that wasn't parked would take a turn about every millisecond and reach 10 at once.
	int more = 0;  // a turn may have begun before
	while (more < 10 && worker.passed.Wait(50) == 0) ++more;
	EXPECT_LT(more, 10);
}

TEST(Thread, endsWhenItsHandlerRefuses) {
	Worker worker;
	worker.answer = -1;
	auto thread = Thread::createNew(&worker, false, 1);
	while (thread->state() != Thread::Ended) std::this_thread::yield();
	thread.reset();
	EXPECT_EQ(worker.passed.Wait(0), WAIT_TIMED_OUT);
	// A handler that refused its creation isn't asked to clean up either.
	EXPECT_EQ(worker.destroyed, 0);
}

}  // namespace

/*
 * Carries messages both ways between the game and whichever JavaSide is in use. What the game
 * sends goes straight to that side's receive() on the calling thread, after the listener has seen
 * it. What comes back becomes a call that ends in distributeMsg(): it runs at once on the main
 * thread, or waits in a locked inbox until deliverAnswers() takes it out. The main thread is the
 * one that last called deliverAnswers(), so before the first such call everything waits.
 */
#include "java/Channel.h"

#include <algorithm>
#include <iterator>
#include <memory>
#include <mutex>
#include <thread>
#include <utility>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"

namespace eng::java {
namespace {

// What waits for the main loop. Never destroyed: another thread may still have something to say when the game goes.
struct Inbox {
	struct Call {
		std::function<void()> run;
		std::int64_t at;  // by the steady clock; 0: at once
	};
	std::mutex mutex;
	std::vector<Call> calls;
	std::thread::id mainThread;
};
Inbox& inbox = *new Inbox;

JavaSide nobody;
JavaSide* current = &nobody;
std::function<void(int, const Table&)> listener;

void dropCalls() {
	const std::lock_guard lock(inbox.mutex);
	inbox.calls.clear();
}

bool isMainThread() {
	const std::lock_guard lock(inbox.mutex);
	return inbox.mainThread == std::this_thread::get_id();
}

// Takes the calls out under the lock, but leaves running them to the caller, when the lock is free
// again. So a call may itself use later() without a deadlock, and what it adds waits for the next
// round.
std::vector<Inbox::Call> takeDueCalls() {
	const std::int64_t now = steadyMillis();
	const std::lock_guard lock(inbox.mutex);
	inbox.mainThread = std::this_thread::get_id();
	// Stable, so that due calls keep the order in which they were added. With now at 500, entries
	// for 0, 900 and 400 give 0 and 400 to run, and 900 stays.
	const auto rest = std::stable_partition(inbox.calls.begin(), inbox.calls.end(),
	                                        [now](const Inbox::Call& call) { return call.at <= now; });
	std::vector<Inbox::Call> due(std::make_move_iterator(inbox.calls.begin()), std::make_move_iterator(rest));
	inbox.calls.erase(inbox.calls.begin(), rest);
	return due;
}

// The manager is looked up when the call runs, so no pointer to it is kept while the message
// waits.
auto handling(int id, Table table) {
	return [id, table = std::move(table)]() mutable { sharedRecevieMsgFromJavaMgr()->distributeMsg(id, table); };
}

}  // namespace

// Keeps only the pointer: the side must live as long as it is in use. Null becomes a side that
// does nothing, so users of side() need no test for null.
void use(JavaSide* other) {
	current = other ? other : &nobody;
	dropCalls();
}

JavaSide& side() { return *current; }

void deliver(int id, Table table) { onMainThread(handling(id, std::move(table))); }
void answerLater(int id, Table table) { later(handling(id, std::move(table))); }

void onMainThread(std::function<void()> call) {
	if (isMainThread()) return call();
	later(std::move(call));
}

void later(std::function<void()> call, double seconds) {
	// Without a delay the time is 0, which is due in the next round; 1.5 seconds, asked for at
	// 10000, give 11500.
	const std::int64_t at = seconds > 0 ? steadyMillis() + static_cast<std::int64_t>(seconds * 1000) : 0;
	const std::lock_guard lock(inbox.mutex);
	inbox.calls.push_back({std::move(call), at});
}

void deliverAnswers() {
	for (const Inbox::Call& call : takeDueCalls()) call.run();
}

void onSent(std::function<void(int, const Table&)> other) { listener = std::move(other); }

}  // namespace eng::java

namespace {

constexpr int messageOpenPage = 493825;

std::unique_ptr<RecevieMsgFromJavaMgr> shared;

template <class T>
bool holds(const std::vector<T>& list, T value) {
	return std::find(list.begin(), list.end(), value) != list.end();
}

}  // namespace

void SendMessageToJava(int id, const eng::Table& data) {
	using namespace eng::java;
	if (listener) listener(id, data);
	side().receive(id, data);
}

bool isWebAddress(const std::string& text) { return text.starts_with("https://") || text.starts_with("http://"); }

void openPlatformURL(const std::string& url) {
	if (isWebAddress(url) || url.starts_with("market://")) return SendMessageToJava(messageOpenPage, {{"url", url}});
	eng::log("This address is no page and stays closed");
}

bool identifier::uniqueDeviceIdentifier(std::string& out) { return eng::java::side().deviceId(out); }
std::string getDeviceNameStr() { return eng::java::side().deviceName(); }
std::string getVersionStr() { return eng::java::side().appVersion(); }

void RecevieMsgFromJavaHandler::addInterestID(int id) {
	if (!isInterested(id)) _ids.push_back(id);
}

bool RecevieMsgFromJavaHandler::isInterested(int id) const { return holds(_ids, id); }

void RecevieMsgFromJavaMgr::addHandler(RecevieMsgFromJavaHandler* handler) {
	if (!holds(_handlers, handler)) _handlers.push_back(handler);
}

void RecevieMsgFromJavaMgr::removeHandler(RecevieMsgFromJavaHandler* handler) { std::erase(_handlers, handler); }

void RecevieMsgFromJavaMgr::distributeMsg(int id, eng::Table& data) {
	// A copy is walked, so a handler may add or remove handlers without upsetting this loop. The
	// change counts from the next message on. The table is shared, though: what one handler alters
	// in it, the next one sees.
	for (RecevieMsgFromJavaHandler* handler : std::vector(_handlers)) {
		if (!handler->isInterested(id)) continue;
		eng::log("b4 distributeMsg========%d", id);
		handler->OnReceiveMessageFromJava(id, data);
	}
}

RecevieMsgFromJavaMgr* sharedRecevieMsgFromJavaMgr() {
	if (!shared) shared = std::make_unique<RecevieMsgFromJavaMgr>();
	return shared.get();
}

// The registrations go with the manager, but not the handlers, which it doesn't own. Whoever asks
// for the manager later gets a new one without handlers.
void purgeRecevieMsgFromJavaMgr() {
	eng::java::dropCalls();
	shared.reset();
}

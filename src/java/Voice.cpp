/*
 * Passes the game's voice calls to the Java side in use and brings the results back through two
 * stored handlers, one for recordings and one for the end of playing. Results may come from any
 * thread, but the handlers are looked up and called on the main one.
 */
#include "java/Voice.h"

#include <algorithm>
#include <utility>

#include "engine/core/Log.h"
#include "java/Channel.h"

void android_StartRecordVoice() {
	eng::java::side().startRecording();
	eng::log("A voice is being recorded");
}

void android_EndRecordVoice(bool flag) {
	eng::java::side().endRecording(flag);
	eng::log("The recording has been ended");
}

void android_PlayVoice(const char* data, int length) {
	// A negative length counts as 0; as a size it would turn into an enormous number.
	eng::java::side().playVoice(std::string(data, std::max(length, 0)));
	eng::log("A voice of %d bytes is being played", length);
}

namespace eng::java {
namespace {

std::function<void(const std::string&, int)> recorded;
std::function<void()> played;

}  // namespace

void onRecording(std::function<void(const std::string&, int)> other) { recorded = std::move(other); }
void onPlayed(std::function<void()> other) { played = std::move(other); }

// Copies are called, since a handler may set another one.
void deliverRecording(std::string bytes, int seconds) {
	onMainThread([bytes = std::move(bytes), seconds] {
		if (const auto handler = recorded) handler(bytes, seconds);
	});
}

void deliverPlayed() {
	onMainThread([] {
		if (const auto handler = played) handler();
	});
}

}  // namespace eng::java

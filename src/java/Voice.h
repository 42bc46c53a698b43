// Voice messages: the app's Java side records and plays them, the game only carries their bytes.
#pragma once

#include <functional>
#include <string>

// ---- from the game

void android_StartRecordVoice();
void android_EndRecordVoice(bool flag);  // the recording then comes back; the game always says false
void android_PlayVoice(const char* data, int length);

namespace eng::java {

// ---- to the game. Nobody hears it until a function is set; an empty one ends that.

void onRecording(std::function<void(const std::string& bytes, int seconds)>);
void onPlayed(std::function<void()>);

// ---- for the Java side, from any thread: the game hears it on the main thread

void deliverRecording(std::string bytes, int seconds);
void deliverPlayed();

}  // namespace eng::java

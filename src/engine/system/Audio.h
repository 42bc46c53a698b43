// Music and sound effects. Without a device or a file there is silence, never an error.
#pragma once

#include <string_view>

namespace eng::audio {

void open();  // the stage does it, when there is a window
void close();

// A handle to stop it by, 0 when nothing plays.
unsigned play(std::string_view file, bool loop = false, float pitch = 1, float pan = 0, float gain = 1);
void stop(unsigned handle);
void stopAll();
void pauseAll();  // what plays now
void resumeAll();
void unload(std::string_view file);
void volume(float);  // of all effects, 0..1

void music(std::string_view file, bool loop);
void preloadMusic(std::string_view file);
void stopMusic(bool release = false);
void pauseMusic(bool paused);
void musicVolume(float);

}  // namespace eng::audio

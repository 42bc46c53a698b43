#include "engine/system/Audio.h"

namespace eng::audio {

void open() {}
void close() {}
unsigned play(std::string_view, bool, float, float, float) { return 0; }
void stop(unsigned) {}
void stopAll() {}
void pauseAll() {}
void resumeAll() {}
void unload(std::string_view) {}
void volume(float) {}
void music(std::string_view, bool) {}
void preloadMusic(std::string_view) {}
void stopMusic(bool) {}
void pauseMusic(bool) {}
void musicVolume(float) {}
void nextFrame() {}

}  // namespace eng::audio

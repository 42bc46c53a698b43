// Music and sound effects by id. So far it only has its place.
#pragma once

class MgrSound {
public:
	bool init() { return true; }
	unsigned playEffect(int, bool /*loop*/) { return 0; }
	void playBackgroundMusic(int) {}
	void pauseBgMusic() {}
	void resumeBgMusic() {}
	void pauseAllEffect() {}
	void resumeAllEffect() {}
	void unloadAllEffects() {}
};

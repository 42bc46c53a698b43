// Music and sound effects by number. Silent for what the player has muted, and in a fight an effect that asks again too
// soon stays silent, so that hits and explosions don't pile up.
#pragma once

#include <map>
#include <string>

struct InfoSound {
	enum Type : int { none = 0, music = 1, effect = 2 };

	int id_sound_type = none;
	std::string file;  // its path, "Sound/100.wav"
	float time = 0;    // seconds before a fight may play the effect again
};

class MgrSound {
public:
	bool init();
	const InfoSound* findById(int id) const;  // null when missing

	// A handle to stop it by, 0 when nothing plays. The buttons' sound starts once a frame, all others as often as asked.
	unsigned playEffect(int id, bool loop = false);
	void stopEffect(unsigned handle);
	void stopAllEffect();
	void pauseAllEffect();
	void resumeAllEffect();

	void playBackgroundMusic(int id);  // loops; quieter in a fight
	void pauseBgMusic();
	void resumeBgMusic();
	void stopBgMusic();

	void update(float dt);  // each frame of a fight; elsewhere every effect plays
	void resetDataTime();   // the fight is left

	void preloadAllEffects();  // leaves the effects' volume at 0
	void unloadAllEffects();   // the music too

private:
	struct DataSound : InfoSound {
		float sincePlayed = 0;  // 0 also when it was never played, or in this very frame
		bool resting() const;
	};
	DataSound* find(int id, InfoSound::Type);  // null also without a file

	bool buttonSoundsAlready();  // in this frame

	std::map<int, DataSound> _sounds;
	unsigned _buttonSoundIn = 0;  // the frame that last played it
};

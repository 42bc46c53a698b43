/*
 * Plays the sounds of the table by id, if their type fits and they have a file. An effect must
 * also pass the player's mute flag, its own rest and, for buttons, a once-a-frame test.
 * playEffect() sets a sound's timer to 0, update() runs it up to the rest time, and
 * resetDataTime() clears them all. The player's state flags are true when muted.
 */
#include "content/MgrSound.h"

#include "app/Global.h"
#include "app/utils/checkFileIsExist.h"
#include "content/readTable.h"
#include "player/DataPlayer.h"

namespace {

constexpr int buttonSound = 3001;  // asked for by every button, and again by many of their handlers

}  // namespace

// With a time of 0.5, a sound played 0.3 seconds ago rests and one played 0.5 seconds ago does
// not. A timer at 0 is not resting, so several calls within one frame all play.
bool MgrSound::DataSound::resting() const { return sincePlayed > EPSINON && sincePlayed < time; }

bool MgrSound::init() {
	const bool read =
	    readTable("SELECT `id`,`id_sound_type`,`file`, `time` FROM `sound`", [this](int id, IdbEnumerator& row) {
		    DataSound& sound = _sounds[id];
		    readColumns(row, 1, sound.id_sound_type, sound.file, sound.time);
		    // An unknown type becomes none, which no play method asks for.
		    if (sound.id_sound_type != InfoSound::music && sound.id_sound_type != InfoSound::effect)
			    sound.id_sound_type = InfoSound::none;
		    // An empty name stays empty instead of turning into the bare folder, because find()
		    // tells by it that there is nothing to play.
		    if (!sound.file.empty()) sound.file.insert(0, DIR_SOUND);
	    });
	for (const auto& [id, sound] : _sounds)
		checkFileIsExist(
		    "Note : The sound file does not exist, please check the configuration planners! \n"
		    " database : Sound\nId : %d\nfile : %s",
		    id, sound.file);
	return read;
}

const InfoSound* MgrSound::findById(int id) const { return findRow(_sounds, id); }

MgrSound::DataSound* MgrSound::find(int id, InfoSound::Type type) {
	const auto found = _sounds.find(id);
	if (found == _sounds.end() || found->second.id_sound_type != type || found->second.file.empty()) return nullptr;
	return &found->second;
}

bool MgrSound::buttonSoundsAlready() {
	const unsigned now = Stage::get()->frames();
	// Stores this frame and compares the one stored before, so asking also marks the frame as
	// used.
	return std::exchange(_buttonSoundIn, now) == now;
}

unsigned MgrSound::playEffect(int id, bool loop) {
	DataSound* sound = find(id, InfoSound::effect);
	if (!sound || g->_dataPlayer->getStateEffect() || sound->resting()) return 0;
	// Tested last because it marks the frame: a muted or resting call must not use it up.
	if (id == buttonSound && buttonSoundsAlready()) return 0;
	sound->sincePlayed = 0;
	return audio::play(sound->file, loop);
}

void MgrSound::stopEffect(unsigned handle) { audio::stop(handle); }
void MgrSound::stopAllEffect() { audio::stopAll(); }
void MgrSound::pauseAllEffect() { audio::pauseAll(); }

void MgrSound::resumeAllEffect() {
	if (!g->_dataPlayer->getStateEffect()) audio::resumeAll();
}

void MgrSound::playBackgroundMusic(int id) {
	const DataSound* sound = find(id, InfoSound::music);
	if (sound && !g->_dataPlayer->getStateMusic()) {
		audio::stopMusic();
		audio::music(sound->file, true);
	}
	// The volume is set even when no music was started, so music that plays on also follows the
	// change of scene.
	const bool inFight = g->_dataPlayer->getSceneKind() == InFight;
	audio::musicVolume(inFight ? 0.8f : 1);
}

void MgrSound::pauseBgMusic() { audio::pauseMusic(true); }
void MgrSound::stopBgMusic() { audio::stopMusic(); }

void MgrSound::resumeBgMusic() {
	if (!g->_dataPlayer->getStateMusic()) audio::pauseMusic(false);
}

void MgrSound::update(float dt) {
	// A timer stops counting once it has reached its rest time.
	for (auto& [id, sound] : _sounds)
		if (sound.sincePlayed < sound.time) sound.sincePlayed += dt;
}

void MgrSound::resetDataTime() {
	// Outside a fight no update() runs, so a sound left in the middle of its rest would otherwise
	// stay silent.
	for (auto& [id, sound] : _sounds) sound.sincePlayed = 0;
}

void MgrSound::preloadAllEffects() {
	// Comes first so that the effects played below for loading are not heard.
	audio::volume(0);
	for (const auto& [id, sound] : _sounds) {
		if (sound.id_sound_type == InfoSound::effect) audio::play(sound.file);
		if (sound.id_sound_type == InfoSound::music) audio::preloadMusic(sound.file);
	}
}

void MgrSound::unloadAllEffects() {
	audio::stopMusic(true);
	// Everything is stopped before the files are unloaded.
	audio::stopAll();
	for (const auto& [id, sound] : _sounds)
		if (sound.id_sound_type == InfoSound::effect) audio::unload(sound.file);
}

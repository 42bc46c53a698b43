// The banner over the hub that announces something new, such as a function that has just opened. It stays until the
// player touches it.
#pragma once

#include <functional>
#include <string>

#include "app/frame/LayerBase.h"

enum NOTE_POP_TYPES : int { NoteSignal = 0, NoteChat = 1, NoteCup = 2 };  // by its picture

class LayerPOPNotes : public ScreenOf<LayerPOPNotes, TypeLayerPOPNotes> {
public:
	// Over an open banner the new note takes the old one's place. Under the stage map there is none.
	static void POPNotes(NOTE_POP_TYPES, const std::string& text, std::function<void()> onTouch);
	static void CloseNotes();

	void onEnter() override;
	void setContent(NOTE_POP_TYPES, const std::string& text, std::function<void()> onTouch);
	void HideNotes() { show(false); }  // while the hub's start menu is open
	void ShowNotes() { show(true); }
	void checkPOPNoteShow();  // closes it when the stage map covers the hub

private:
	void show(bool);
	void touched();

	Layout* _root = nullptr;
	std::function<void()> _onTouch;
};

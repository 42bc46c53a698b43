// Base of every screen. While on stage it is known to MgrLayer under its id, so that nobody keeps a pointer to it.
#pragma once

#include "app/frame/TypeLayer.h"
#include "engine/Engine.h"

class LayerBase : public Layer {
public:
	explicit LayerBase(TypeLayer id) : _id(id) {}

	// Overrides call the base first; one that overrides update() must call it for closeNextTime() to work.
	void onEnter() override;
	void onExit() override;
	void update(float dt) override;

	TypeLayer id() const { return _id; }
	void closeNextTime();  // goes in the next frame; counts as closed from now on
	bool closing() const { return _closing; }
	void onMenuClose(Object* sender);  // ends the game

protected:
	// Loads a file of UI/ in the player's language and stands it in the middle. Never null: a missing one is empty.
	Layout* addLayout(const char* file, int z = 0);

private:
	const TypeLayer _id;
	bool _closing = false;
};

// Opens or closes the screen with this id: payload of "start_show_ui" and "finish_close_ui".
struct NOTIFICATION_UI : Object {
	explicit NOTIFICATION_UI(int id) : id(static_cast<TypeLayer>(id)) {}
	TypeLayer id;
};

// A general payload: the notification's name and its data.
struct NOTIFICATION_COMMON_STRUCT : Object {
	NOTIFICATION_COMMON_STRUCT(const char* name, void* data) : name(name), data(data) {}
	const char* name;
	void* data;
};

// When openScreen() returns, the screen stands and can be filled.
void openScreen(int id);
void closeScreen(int id);
Layer* findScreen(int id);  // null when it isn't open

// The screen, opened and ready to be filled; null when the running scene has none of this id.
template <class T>
T* openScreen(int id) {
	openScreen(id);
	return dynamic_cast<T*>(findScreen(id));
}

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
	// The connection was lost, and the server has taken the player back; or he was away from the game for a while.
	// Whatever was asked before is answered no more: frees who waits for that, and asks anew for the page on view. Open
	// screens hear it, a fight's too; none that is closing. What managers wait for is free by then, and a held result goes
	// out before anything that is asked here.
	virtual void onReturn() {}

	TypeLayer id() const { return _id; }
	std::string_view getLayerName() const { return typeLayerName(_id); }  // "TypeLayerTask"
	void closeNextTime();  // goes in the next frame; counts as closed from now on
	// Plays a closing animation of its layout, and then closes. Meanwhile it takes no touches, so that a second tap asks
	// the server for nothing, and counts as closed: whoever opens its kind gets a new one.
	void closeAfter(Layout* root, const char* animation);
	void closeAfter(float seconds);  // the same for a screen that moves away by other means
	bool closing() const { return _closing || _closingShield; }
	void onMenuClose(Object* sender);  // ends the game

protected:
	// Loads a file of UI/ in the player's language and stands it in the middle. Never null: a missing one is empty.
	Layout* addLayout(const char* file, int z = 0);
	Layout* addShield(int z = 0);  // unseen, keeps touches from all that lies below

private:
	bool beginClosing();  // false: it has begun already

	const TypeLayer _id;
	bool _closing = false;
	Layout* _closingShield = nullptr;
};

// Base of a screen's class, by which it knows its id:
// class LayerShop : public ScreenOf<LayerShop, TypeLayerShop>
template <class T, TypeLayer screenId, class Base = LayerBase>
class ScreenOf : public Base {
public:
	static constexpr TypeLayer ID = screenId;
	static T* create() { return make<T>(); }

protected:
	template <class... Args>
	explicit ScreenOf(Args... args) : Base(ID, args...) {}
};

// Opens or closes the screen with this id: payload of "start_show_ui" and "finish_close_ui".
struct NOTIFICATION_UI : Object {
	explicit NOTIFICATION_UI(int id) : id(static_cast<TypeLayer>(id)) {}
	TypeLayer id;
};

// ---- screens by their class or their id. When openScreen() returns, the screen stands and can be filled.
void openScreen(int id);
void closeScreen(int id);
LayerBase* findScreen(int id);  // null when it isn't open

template <class T>
T* findScreen() {
	return dynamic_cast<T*>(findScreen(T::ID));
}
template <class T>
T* openScreen() {  // null when the running scene has none of this kind
	openScreen(T::ID);
	return findScreen<T>();
}

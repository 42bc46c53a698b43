// Whatever stands on the stage: a place in the tree, a position, and what it does from frame to frame.
#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/core/Object.h"
#include "engine/motion/Act.h"

namespace eng {

class ActionRunner;
class Painter;
struct Motion;  // what a node has once it moves: its actions and timers

// What anybody may set on a node: plain fields, read back exactly as set.
struct NodeFields {
	// A child's position counts from its parent's lower left corner when that has a size (widgets, pictures), else from
	// the parent's own origin (scenes, layers, plain nodes, skeletons).
	Vec2 pos;
	Vec2 anchor{0.5f, 0.5f};  // the point of its own box, as a fraction, that sits on pos
	float scaleX = 1, scaleY = 1;
	float rotation = 0;        // degrees, clockwise
	float rotX = 0, rotY = 0;  // about the flat axes: the node looks thinner
	int opacity = 255;         // reaches all that is below, as the tint does
	RGBA tint;
	int z = 0;        // among its siblings; below 0 behind the parent's own picture
	int globalZ = 0;  // above 0: drawn above, and touched before, everything else
	int tag = -1;
	bool visible = true;  // a hidden node keeps moving
	std::intptr_t userData = 0;
};

class Node : public Object, public NodeFields {
public:
	std::string name;

	Node();
	~Node() override;
	virtual bool init() { return true; }
	// Makes it as it was when new, with its name and picture, for who uses it again: no children, no motion, nothing set.
	virtual void renew();

	// ---- life: on stage from onEnter to onExit. Overrides call the base first, which also enters the children.
	virtual void onEnter();
	virtual void onExit();
	virtual void update(float dt);   // each frame while updateOn(true)
	virtual void advance(float dt);  // each frame while advanceOn(true), after the actions and also when paused
	virtual void draw(Painter&);     // its own picture, in its own space
	bool running() const { return _running; }

	virtual Size size() const { return _size; }
	virtual void setSize(Size size) { _size = size; }
	void setScale(float scale) { scaleX = scaleY = scale; }
	virtual RGBA& ownColour() { return tint; }                  // what tintTo() changes; texts give their letters'
	virtual std::string_view sourceFile() const { return {}; }  // of a layout's root: the file it was loaded from

	// ---- the tree. Adding to a running node enters the child before add() returns.
	void add(Node* child);  // keeps the child's z and tag
	void add(Node* child, int z, int tag = -1);
	// Without clean-up, actions, updates and timers go on after re-adding. All but layers stay usable to the end of the
	// frame, to be added elsewhere.
	void removeFromParent(bool cleanUp = true);
	void removeAll(bool cleanUp = true);
	void removeTag(int tag);
	void removeName(std::string_view name);
	Node* parent() const { return _parent; }
	// In drawing order, as far as z was set by add().
	const std::vector<Ptr<Node>>& children() const { return _children; }
	std::vector<Node*> drawingOrder() const;  // by z, then in order of adding: a copy, safe while the tree changes
	Node* child(int tag) const;               // direct children only
	Node* child(std::string_view name) const;
	// "Panel_A>Button_B": each step looks breadth-first below the last; null when absent.
	Node* find(std::string_view path) const;
	template <class T>
	T* find(std::string_view path) const {  // null also when of another kind
		return dynamic_cast<T*>(find(path));
	}
	// Never null: a missing widget is logged once and answered by a stand-in off stage.
	template <class T>
	T& ui(std::string_view path) const;

	// ---- motion. Starting an action runs nothing of it before the next pass. All of it stands still off stage.
	Act* run(Act*, int tag = 0);  // the running copy
	void stopAction(Act*);        // the object given to run(), or its running copy
	void stopTag(int tag);
	void stopActions();  // pending after() calls too
	bool moving() const;
	void useActions(ActionRunner*);  // null: the stage's. Before they start
	void updateOn(bool);
	void every(std::string_view key, float seconds, std::function<void(float sinceLast)>);
	void after(float seconds, std::function<void()>);  // 0: in the next pass
	void stopTimer(std::string_view key);
	void pause();  // its own actions and timers, not its children's
	void resume();
	bool paused() const { return _paused; }
	// It and all below it get no passes: no updates, timers, actions, skeletons, layout animations. What is added there
	// meanwhile waits, too.
	void still(bool on) { _still = on; }
	void awake(bool on) { _awake = on; }  // goes on within a still subtree
	bool isStill() const;                 // by itself or by what is above it
	bool mayMove() const { return _running && !_paused && !isStill(); }

	// ---- geometry
	virtual Vec2 origin() const { return {}; }  // where the point (0, 0) of its own space lies in its box
	Rect box() const;                           // its box in its own space
	Rect bounds() const;                        // and what it covers in its parent's
	Matrix toParent() const;
	Matrix toWindow() const;
	Vec2 toWindow(Vec2 point) const { return toWindow() * point; }
	Vec2 toNode(Vec2 windowPoint) const { return toWindow().inverse() * windowPoint; }
	bool shown() const;  // it and all above it are visible

protected:
	void advanceOn(bool);  // for what plays by itself: skeletons, layout animations. Kept by clean-ups

	Size _size;

private:
	friend class ActionRunner;
	friend class Stage;
	void tellMissing(std::string_view path, const char* kind) const;
	Motion& motion();
	void joinRolls();
	void leaveRolls();
	void tick(float dt, unsigned pass);  // its update and timers
	void cleanUp();                      // drops the actions, updates and timers of the subtree
	void addTimer(std::string_view key, float seconds, std::function<void(float)>, bool once);

	Node* _parent = nullptr;
	std::vector<Ptr<Node>> _children;
	std::unique_ptr<Motion> _motion;
	bool _running = false, _paused = false, _still = false, _awake = false;
};

template <class T>
T& Node::ui(std::string_view path) const {
	if (T* found = find<T>(path)) return *found;
	tellMissing(path, typeid(T).name());
	static const auto standIn = new Ptr<T>(make<T>());  // one for all, to the end of the process
	(*standIn)->removeFromParent();
	return **standIn;
}

}  // namespace eng

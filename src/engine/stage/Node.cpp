/*
 * Keeps the tree of nodes, their life on and off the stage, their actions and timers, and their
 * place in the window. Entering and leaving spread from a node to its children, and meanwhile the
 * node joins or leaves the rolls by which the stage calls it. What moves a node lives in a Motion
 * that is made at first need. Calls into a node may change the tree or the lists being walked, so
 * children are walked as a copy, and actions and timers are marked as gone before tidy() is
 * called.
 */
#include "engine/stage/Node.h"

#include <cxxabi.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <numbers>

#include "engine/core/Log.h"
#include "engine/core/Witness.h"
#include "engine/motion/Motion.h"
#include "engine/stage/Stage.h"
#include "engine/system/Notice.h"

namespace eng {
namespace {

std::string readable(const char* kind) {
	// The demangled name comes from malloc, hence free; when there is none, the raw name serves.
	const std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(kind, nullptr, nullptr, nullptr), std::free);
	return name ? name.get() : kind;
}

}  // namespace

Node::Node() = default;

Node::~Node() {
	notice::forget(this);
	if (_motion) {
		leaveRolls();
		if (_motion->runner) _motion->runner->_nodes.leave(_motion->acting);
	}
	// Others may still hold a child, which must not point to a parent that is gone.
	for (const Ptr<Node>& child : _children) child->_parent = nullptr;
}

void Node::renew() {
	removeAll();
	cleanUp();
	// Gives up a chosen runner, but makes no Motion just for that.
	if (_motion) useActions(nullptr);
	_paused = _still = _awake = false;
	static_cast<NodeFields&>(*this) = {};
}

void Node::update(float) {}
void Node::advance(float) {}
void Node::draw(Painter&) {}

// ---- life

void Node::onEnter() {
	if (_running) return;
	_running = true;
	joinRolls();
	// The copy holds the children while their onEnter() adds, moves or removes nodes. Each is
	// checked again before its turn; one added meanwhile is entered by add(), since _running is
	// already set.
	const std::vector<Ptr<Node>> children = _children;
	for (const Ptr<Node>& child : children)
		if (_running && child->_parent == this && !child->_running) child->onEnter();
}

void Node::onExit() {
	if (!_running) return;
	_running = false;
	leaveRolls();
	// As in onEnter(): stops calling children once this node has been entered again.
	const std::vector<Ptr<Node>> children = _children;
	for (const Ptr<Node>& child : children)
		if (!_running && child->_parent == this && child->_running) child->onExit();
}

void Node::cleanUp() {
	stopActions();
	if (_motion) {
		_motion->updates = false;
		// Marked and not erased, as tick() may be in the middle of this list.
		for (const auto& timer : _motion->timers) timer->gone = true;
		_motion->holes = true;
		_motion->tidy();
	}
	const std::vector<Ptr<Node>> children = _children;
	for (const Ptr<Node>& child : children) child->cleanUp();
}

// ---- the tree

void Node::add(Node* child) {
	if (child) add(child, child->z, child->tag);
}

void Node::add(Node* child, int z, int tag) {
	if (!child) return;
	// A ring of parents would make every walk up the tree endless.
	for (const Node* above = this; above; above = above->_parent) {
		if (above != child) continue;
		log("A node can't be added to itself or below itself: '%s'", child->name.c_str());
		return;
	}
	// Leaving the old parent could otherwise let go of the last count.
	const Ptr<Node> held(child);
	if (child->_parent) {
		log("Node '%s' still has a parent: moved", child->name.c_str());
		child->removeFromParent(false);
		// The second call finds no parent and goes on to the lines below.
		if (!child->_parent) add(child, z, tag);  // else its exit has put it elsewhere
		return;
	}
	child->z = z;
	if (tag != -1) child->tag = tag;
	child->_parent = this;
	// Goes behind the last sibling whose z is no greater: a new 0 among 0, 0, 5 lands third, so
	// equals stay in the order of adding.
	auto place = _children.end();
	while (place != _children.begin() && (*(place - 1))->z > z) --place;
	_children.insert(place, held);
	// Last, so that onEnter() finds its parent and its siblings in place.
	if (_running) child->onEnter();
}

void Node::removeFromParent(bool cleanUp) {
	if (!_parent) return;
	// The erase below drops the parent's count, and this node is still needed after it.
	const Ptr<Node> held(this);
	const Node* const parent = _parent;
	if (_running) onExit();
	// Exit code may have moved the node or entered it again; that later wish wins.
	if (_parent != parent || _running) return;  // it was added anew on its way out
	auto& siblings = std::exchange(_parent, nullptr)->_children;
	siblings.erase(std::ranges::find(siblings, this, &Ptr<Node>::get));
	if (cleanUp) this->cleanUp();
	// Whoever removed it may go on with its plain pointer. Screens go at once: they would hear what is meant for the
	// next one of their kind.
	if (!counted() || dynamic_cast<Layer*>(this)) return;
	// This extra count outlasts `held` and is left to releaseLater().
	hold();
	releaseLater();
}

void Node::removeAll(bool cleanUp) {
	const std::vector<Ptr<Node>> children = _children;
	for (const Ptr<Node>& child : children)
		if (child->_parent == this) child->removeFromParent(cleanUp);
}

void Node::removeTag(int tag) {
	if (Node* found = child(tag)) found->removeFromParent();
}

void Node::removeName(std::string_view name) {
	if (Node* found = child(name)) found->removeFromParent();
}

std::vector<Node*> Node::drawingOrder() const {
	// Children are placed by z only in add(); a z changed since then counts from here on. Equals
	// keep their order.
	std::vector<Node*> order(_children.begin(), _children.end());
	std::ranges::stable_sort(order, {}, &Node::z);
	return order;
}

Node* Node::child(int tag) const {
	const auto found = std::ranges::find(_children, tag, [](const Ptr<Node>& child) { return child->tag; });
	return found == _children.end() ? nullptr : found->get();
}

Node* Node::child(std::string_view name) const {
	for (const Ptr<Node>& child : _children)
		if (child->name == name) return child;
	return nullptr;
}

// Searches level by level below this node, so the nearest match wins. For "menu>ok" it finds the
// first "menu" and looks for "ok" below that one alone, even if another "menu" would have it.
Node* Node::find(std::string_view path) const {
	const std::size_t end = path.find('>');
	const std::string_view name = path.substr(0, end);
	if (name.empty()) return nullptr;
	std::vector<const Node*> level{this}, next;
	for (; !level.empty(); level.swap(next), next.clear()) {
		for (const Node* node : level) {
			if (Node* found = node->child(name))
				return end == std::string_view::npos ? found : found->find(path.substr(end + 1));
			next.insert(next.end(), node->_children.begin(), node->_children.end());
		}
	}
	return nullptr;
}

void Node::tellMissing(std::string_view path, const char* kind) const {
	// Climbs to the nearest node that came from a file, to name that file in the message; failing
	// that, this node's own name is told.
	const Node* root = this;
	while (root->_parent && root->sourceFile().empty()) root = root->_parent;
	const std::string_view place = root->sourceFile().empty() ? std::string_view(name) : root->sourceFile();
	missing(readable(kind), std::string(place) + (place.empty() ? "" : ": ") + std::string(path));
}

// ---- motion

Motion& Node::motion() {
	if (!_motion) _motion = std::make_unique<Motion>();
	return *_motion;
}

void Node::joinRolls() {
	if (!_motion) return;
	Motion& motion = *_motion;
	Stage* stage = Stage::get();
	// The runner is joined as soon as there are actions, whether or not the node is on the stage.
	// The stage's own rolls below take running nodes only.
	if (!motion.runner && (motion.chosen || !motion.actions.empty()))
		if ((motion.runner = motion.chosen ? motion.chosen : stage ? &stage->actions() : nullptr))
			motion.runner->_nodes.join(this, motion.acting);
	if (!_running || !stage) return;
	if (motion.updates || !motion.timers.empty()) stage->_updating.join(this, motion.updating);
	if (motion.advances) stage->_advancing.join(this, motion.advancing);
}

// Leaves the action runner's roll alone; ~Node() and useActions() see to that one.
void Node::leaveRolls() {
	Stage* stage = Stage::get();
	if (!_motion || !stage) return;
	stage->_updating.leave(_motion->updating);
	stage->_advancing.leave(_motion->advancing);
}

// Runs a copy, so one act may be given to many nodes. The given one is kept beside it, and
// stopAction() accepts either.
Act* Node::run(Act* act, int tag) {
	if (!act) return nullptr;
	Act* copy = act->clone();
	Motion& motion = this->motion();
	motion.actions.push_back({.act = copy, .given = act, .tag = tag});
	// Gives back the count that came with clone(), now that the list holds the copy.
	copy->release();
	joinRolls();
	// Only after joinRolls(), which may just have found the runner.
	if (motion.runner) motion.actions.back().addedIn = motion.runner->_pass;
	motion.actions.back().spare = SpareTime::of(this);
	return copy;
}

namespace {

// Empties the entries that `which` picks and leaves them as holes for tidy(). Entries without an
// act are already stopped.
template <class Which>
void stopWhere(Motion* motion, Which&& which) {
	if (!motion) return;
	std::vector<Ptr<Act>> stopped;  // may take others with them when they go
	for (Motion::Running& running : motion->actions) {
		if (!running.act || !which(running)) continue;
		running.act->stopped();
		stopped.push_back(std::move(running.act));
		stopped.push_back(std::move(running.given));
	}
	motion->holes |= !stopped.empty();
	motion->tidy();
}

}  // namespace

void Node::stopAction(Act* act) {
	if (act)
		stopWhere(_motion.get(), [act](const auto& running) { return running.act == act || running.given == act; });
}

void Node::stopTag(int tag) {
	stopWhere(_motion.get(), [tag](const auto& running) { return running.tag == tag; });
}

void Node::stopActions() {
	stopWhere(_motion.get(), [](const auto&) { return true; });
	if (!_motion) return;
	// Timers from after() end along with the actions; those from every() go on.
	for (const auto& timer : _motion->timers) timer->gone |= timer->once;
	_motion->holes = true;
	_motion->tidy();
}

bool Node::moving() const {
	// Entries already stopped may still be in the list, without an act.
	return _motion && std::ranges::any_of(_motion->actions, [](const auto& running) { return running.act != nullptr; });
}

void Node::useActions(ActionRunner* runner) {
	Motion& motion = this->motion();
	if (motion.chosen == runner) return;
	if (motion.runner) motion.runner->_nodes.leave(motion.acting);
	// joinRolls() looks for a runner only while there is none. With null chosen it falls back on
	// the stage's.
	motion.runner = nullptr;
	motion.chosen = runner;
	joinRolls();
}

void Node::updateOn(bool on) {
	if (!on && !_motion) return;
	Motion& motion = this->motion();
	// Noted so that tick() leaves out the pass in which updates were turned on. Turning them off
	// takes the node from the roll only at its next tick().
	if (on && !motion.updates && Stage::get()) motion.updatesSince = Stage::get()->_pass;
	motion.updates = on;
	joinRolls();
}

void Node::advanceOn(bool on) {
	if (!on && !_motion) return;
	Motion& motion = this->motion();
	motion.advances = on;
	if (on) return joinRolls();
	if (Stage::get()) Stage::get()->_advancing.leave(motion.advancing);
}

void Node::addTimer(std::string_view key, float seconds, std::function<void(float)> call, bool once) {
	const Stage* stage = Stage::get();
	// Shared, so that a timer outlives its removal from the list during its own call.
	motion().timers.push_back(std::make_shared<Motion::Timer>(
	    Motion::Timer{std::string(key), std::move(call), Countdown(seconds), once, stage ? stage->_pass : 0}));
	joinRolls();
}

void Node::every(std::string_view key, float seconds, std::function<void(float)> call) {
	// A key stands for one repeating timer: the new one replaces the old.
	stopTimer(key);
	addTimer(key, seconds, std::move(call), false);
}

void Node::after(float seconds, std::function<void()> call) {
	if (!call) return;
	addTimer(
	    {}, seconds, [call = std::move(call)](float) { call(); }, true);
}

void Node::stopTimer(std::string_view key) {
	if (!_motion) return;
	// One-time timers are spared, even for an empty key, which is what they all have.
	for (const auto& timer : _motion->timers) timer->gone |= !timer->once && timer->key == key;
	_motion->holes = true;
	_motion->tidy();
}

void Node::tick(float dt, unsigned pass) {
	Motion& motion = *_motion;
	// Counts the walks under way, nested ones too, so that tidy() can tell that the timers are in
	// use.
	++motion.walks;
	if (motion.updates && mayMove() && motion.updatesSince != pass) update(dt);
	// By index, as a call may add timers and move the list. mayMove() is asked anew each time
	// because a call may also have changed the answer.
	for (std::size_t i = 0; i < motion.timers.size() && mayMove(); ++i) {
		const std::shared_ptr<Motion::Timer> timer = motion.timers[i];
		if (timer->gone || timer->addedIn == pass) continue;
		const auto sinceLast = timer->countdown.pass(dt);
		if (!sinceLast) continue;
		// Marked before the call, so that a nested tick() can't fire it again.
		if (timer->once) motion.holes = timer->gone = true;
		timer->call(*sinceLast);
	}
	--motion.walks;
	motion.tidy();
	if (!motion.updates && motion.timers.empty() && Stage::get()) Stage::get()->_updating.leave(motion.updating);
}

void Node::pause() { _paused = true; }
void Node::resume() { _paused = false; }

bool Node::isStill() const {
	// The first awake node on the way up, this one included, ends the search: its own stillness
	// and all above it no longer count.
	for (const Node* node = this; node && !node->_awake; node = node->_parent)
		if (node->_still) return true;
	return false;
}

// ---- geometry

Rect Node::box() const {
	const Vec2 zero = origin();
	const Size size = this->size();
	return {-zero.x, -zero.y, size.width, size.height};
}

Rect Node::bounds() const {
	const Matrix place = toParent();
	// A turned box needs all four corners: 100 by 50 turned by 90 degrees is bounded by 50 by 100.
	std::array<Vec2, 4> corners = box().corners();
	for (Vec2& corner : corners) corner = place * corner;
	const auto [left, right] = std::ranges::minmax(corners, {}, &Vec2::x);
	const auto [low, high] = std::ranges::minmax(corners, {}, &Vec2::y);
	return {left.x, low.y, right.x - left.x, high.y - low.y};
}

Matrix Node::toParent() const {
	const Vec2 zero = origin();
	const Size size = this->size();
	// Moves the anchor onto pos. With origin (0, 0), size 100 by 40 and anchor (0.5, 0.5) it is
	// (-50, -20), so point (50, 20) lands on pos. Where origin() equals the anchor's point it is
	// zero, and (0, 0) lands there.
	const Vec2 shift{zero.x - anchor.x * size.width, zero.y - anchor.y * size.height};
	Matrix m{scaleX, 0, 0, scaleY, pos.x, pos.y};
	constexpr float radians = std::numbers::pi_v<float> / 180;
	// Turns out of the plane only narrow the picture, without perspective: 60 degrees halve it, 90
	// leave nothing.
	if (rotY != 0) m.a *= std::cos(rotY * radians);
	if (rotX != 0) m.d *= std::cos(rotX * radians);
	if (rotation != 0) {
		const float sine = std::sin(rotation * radians), cosine = std::cos(rotation * radians);
		// Scales first, then turns; with y upward, positive degrees go clockwise.
		m = {m.a * cosine, -m.a * sine, m.d * sine, m.d * cosine, pos.x, pos.y};
	}
	// The shift passes through the finished matrix, so the node turns and grows about its anchor.
	m.tx += m.a * shift.x + m.c * shift.y;
	m.ty += m.b * shift.x + m.d * shift.y;
	return m;
}

Matrix Node::toWindow() const {
	Matrix m = toParent();
	// Parents multiply from the left: a point goes through its own node first and the root last.
	for (const Node* above = _parent; above; above = above->_parent) m = above->toParent() * m;
	return m;
}

bool Node::shown() const {
	for (const Node* node = this; node; node = node->_parent)
		if (!node->visible) return false;
	return true;
}

}  // namespace eng

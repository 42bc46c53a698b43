// Objects that several owners share: each owner holds, and the last one to let go deletes.
#pragma once

#include <functional>
#include <utility>

namespace eng {

// Base of everything that travels as a notification's payload, a timer's or a callback's target. Counts one owner
// from birth, so a payload on the stack survives balanced holds; on the heap only make() creates objects.
class Object {
public:
	Object() = default;
	Object(const Object&) {}
	Object& operator=(const Object&) { return *this; }
	virtual ~Object() = default;

	void hold() { ++_owners; }
	void release();
	void releaseLater();  // at the end of the frame
	bool counted() const { return _counted; }

private:
	int _owners = 1;
	bool _counted = false;  // made by make(): goes with its last owner, and not by delete or from the stack
};

// Lets go of all that waits for the end of the frame; the stage calls it, and tests after themselves.
void releaseWaiting();

// Holds an object while it lives itself.
template <class T>
class Ptr {
public:
	Ptr(T* object = nullptr) : _object(object) { hold(); }
	Ptr(const Ptr& other) : _object(other._object) { hold(); }
	Ptr(Ptr&& other) noexcept : _object(std::exchange(other._object, nullptr)) {}
	~Ptr() {
		if (_object) _object->release();
	}
	Ptr& operator=(const Ptr& other) { return *this = Ptr(other); }
	Ptr& operator=(Ptr&& other) noexcept {  // thousands of them move up when a sibling goes
		std::swap(_object, other._object);
		return *this;
	}

	T* get() const { return _object; }
	T* operator->() const { return _object; }
	operator T*() const { return _object; }

private:
	void hold() {
		if (_object) _object->hold();
	}

	T* _object;
};

// Keeps a counted object alive while one of its own functions runs; what somebody else owns looks after itself.
class Alive {
public:
	explicit Alive(Object* object) : _held(object && object->counted() ? object : nullptr) {}

private:
	Ptr<Object> _held;
};

// Calls the handler that somebody has set on an object, which may replace itself there and take the object away.
template <class T, class... Params, class... Args>
void callHandler(T* sender, std::function<void(Params...)> handler, Args... args) {
	const Ptr<T> held(sender);
	if (handler) handler(sender, args...);
}

// Creates a T and runs its init(args...); null when that fails. It goes at the end of the frame unless held.
template <class T, class... Args>
T* make(Args&&... args) {
	T* object = new T;
	if (!object->init(std::forward<Args>(args)...)) {
		object->release();
		return nullptr;
	}
	object->releaseLater();
	return object;
}

}  // namespace eng

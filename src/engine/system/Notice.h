// Notifications by name: how rooms of the game tell each other what happened without knowing each other.
#pragma once

#include <functional>
#include <string_view>

#include "engine/core/Object.h"

namespace eng::notice {

// The same target and name count once.
void observe(Object* target, std::string_view name, std::function<void(Object* payload)>);
template <class C>
void observe(C* target, std::string_view name, void (C::*method)(Object*)) {
	observe(target, name,
	        std::function<void(Object*)>([target, method](Object* payload) { (target->*method)(payload); }));
}
void forget(Object* target);  // objects that are no nodes must do it before they go
void forget(Object* target, std::string_view name);

// Runs every handler before it returns, in order of observing; the payload may live on the caller's stack.
void post(std::string_view name, Object* payload = nullptr);
void close();  // the end of the run: calls after it do nothing
void open();   // a new run

}  // namespace eng::notice

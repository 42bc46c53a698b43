#include "engine/core/Object.h"

#include <vector>

namespace eng {
namespace {

// Outlives every static object that may still let go of others.
std::vector<Object*>& waiting = *new std::vector<Object*>;

}  // namespace

void Object::release() {
	if (--_owners > 0) return;
	_owners = 1 << 30;  // who holds it for a moment while it goes must not delete it again
	delete this;
}

void Object::releaseLater() {
	_counted = true;
	waiting.push_back(this);
}

void releaseWaiting() {
	while (!waiting.empty()) {  // a destructor may add more
		std::vector<Object*> now;
		now.swap(waiting);
		for (Object* object : now) object->release();
	}
}

}  // namespace eng

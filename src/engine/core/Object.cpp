#include "engine/core/Object.h"

#include <vector>

namespace eng {
namespace {

// Outlives every static object that may still let go of others.
std::vector<Object*>& waiting = *new std::vector<Object*>;

}  // namespace

void Object::release() {
	if (--_owners > 0) return;
	_owners = 1 << 30;  // a Ptr made during the destructor must not delete the object a second time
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

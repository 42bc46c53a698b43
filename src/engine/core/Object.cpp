#include "engine/core/Object.h"

#include <vector>

namespace eng {
namespace {

std::vector<Object*> waiting;

}  // namespace

void Object::release() {
	if (--_owners == 0) delete this;
}

void Object::releaseLater() { waiting.push_back(this); }

void releaseWaiting() {
	while (!waiting.empty()) {  // a destructor may add more
		std::vector<Object*> now;
		now.swap(waiting);
		for (Object* object : now) object->release();
	}
}

}  // namespace eng

// Deletes at the end of the frame what may still be running one of its own functions, or be walked over by others.
#pragma once

#include <memory>

#include "engine/core/Object.h"

template <class T>
void deleteLater(std::unique_ptr<T> last) {
	struct Keeper : eng::Object {
		bool init(std::unique_ptr<T> object) {
			kept = std::move(object);
			return true;
		}
		std::unique_ptr<T> kept;
	};
	eng::make<Keeper>(std::move(last));
}

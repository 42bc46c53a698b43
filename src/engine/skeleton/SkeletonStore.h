// What has been read of the skeletons' files. Living skeletons keep their data whatever is dropped here.
#pragma once

#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/core/Object.h"

namespace eng {
struct SkeletonData;
}

namespace eng::skeletons {

bool load(std::string_view image, std::string_view sheet, std::string_view description);  // twice is harmless
// In the background: one file a frame; told after each with finished / queued, at once when it is there already.
void loadLater(std::string_view name, std::function<void(float share)>);
template <class C>
void loadLater(std::string_view name, C* listener, void (C::*told)(float share)) {  // held until it has been told
	loadLater(name, [held = Ptr<C>(listener), told](float share) { (held.get()->*told)(share); });
}
int queued();
int finished();
void loadNext();  // the stage calls it each frame
bool knows(std::string_view name);
// Both read the skeleton now when it isn't known; null when it, or its contour, is missing.
std::shared_ptr<const SkeletonData> data(std::string_view name);
const std::vector<Vec2>* contour(std::string_view name);  // what can be hit; good until it is dropped
void drop(std::string_view description);
void dropAll();

}  // namespace eng::skeletons

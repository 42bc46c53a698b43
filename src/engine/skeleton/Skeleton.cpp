#include "engine/skeleton/Skeleton.h"

namespace eng {

Skeleton* Skeleton::create(std::string_view) { return nullptr; }
bool Skeleton::init(std::string_view) { return false; }
void Skeleton::play(std::string_view, int, int) {}
void Skeleton::playIndex(int, int, int) {}
void Skeleton::stop() { _playing = false; }
void Skeleton::pauseAt(int) {}
void Skeleton::finishNow() {}
std::string Skeleton::movement() const { return {}; }
int Skeleton::frames(std::string_view) const { return 0; }
void Skeleton::onMovement(std::function<void(Skeleton*, int, const std::string&)>) {}
void Skeleton::onFrame(std::function<void(const BonePose&, const std::string&, int, int)>) {}
std::optional<Vec2> Skeleton::bone(std::string_view) const { return {}; }
Vec2 Skeleton::origin() const { return {}; }
Size Skeleton::size() const { return {}; }
void Skeleton::draw(Painter&) {}
void Skeleton::onEnter() { Node::onEnter(); }
void Skeleton::onExit() { Node::onExit(); }
void Skeleton::advance(float) {}

namespace skeletons {

bool load(std::string_view, std::string_view, std::string_view) { return false; }
void loadLater(std::string_view, std::function<void(float)>) {}
int queued() { return 0; }
int finished() { return 0; }
void loadNext() {}
bool knows(std::string_view) { return false; }
void drop(std::string_view) {}
void dropAll() {}
const std::vector<Vec2>* contour(std::string_view) { return nullptr; }

}  // namespace skeletons
}  // namespace eng

#include "engine/stage/Particles.h"

namespace eng {

struct Particles::Grain {};
struct Particles::Recipe {};

Particles* Particles::file(std::string_view) { return nullptr; }
Particles::Particles() = default;
Particles::~Particles() = default;
bool Particles::init(std::string_view) { return false; }
void Particles::onEnter() { Node::onEnter(); }
void Particles::update(float) {}
void Particles::draw(Painter&) {}

}  // namespace eng

#include "fightui/LayerBg.h"

#include <cstdlib>

#include "app/Global.h"
#include "player/DataGameInfo.h"

namespace {

constexpr std::size_t effect = 3;  // the slot that only a sprint shows
constexpr float sprintFactor = 15;
constexpr float spare = 1.08f;  // larger than the window: it fills it while the screen shakes, too

// The panels' names, up to the number that gives their speed.
constexpr struct {
	std::string_view name;
	float pointsFor1;
} slots[] = {
    {"Panel_Bottom_", 0.1f}, {"Panel_Middle_", 0.1f}, {"Panel_Top_", 0.1f}, {"Panel_Effect_", 1}, {"Panel_Sth_", 0.1f}};

}  // namespace

void LayerBg::setBgData(const std::string& layoutFile, float base) {
	resetBgData();
	pos = Vec2{-size().width / 2, -size().height / 2} * spare;  // the panels count from the window's corner
	setScale(spare);
	const Ptr<Layout> map = Layout::load(layoutFile);
	if (!map) return;
	take(*map, base);
	if (const Node* behind = map->child("Panel_Bg")) take(*behind, base);
}

void LayerBg::take(const Node& panels, float base) {
	for (const Ptr<Node>& child : panels.children()) {
		const auto* panel = dynamic_cast<const Layout*>(child.get());
		for (std::size_t i = 0; panel && i < _slots.size(); ++i)
			if (panel->name.find(slots[i].name) != std::string::npos) fill(i, *panel, base * slots[i].pointsFor1);
	}
}

void LayerBg::fill(std::size_t i, const Layout& panel, float pointsFor1) {
	Slot& slot = _slots[i];
	const std::size_t number = panel.name.rfind('_') + 1;
	slot.speed = slot.speedAtFirst = std::strtof(panel.name.c_str() + number, nullptr) * pointsFor1;
	for (Layout** half : {&slot.front, &slot.back}) {
		if (*half) (*half)->removeFromParent();  // two panels of one kind: the last one counts
		*half = panel.clone<Layout>();
		(*half)->anchor = {0, 0};
		(*half)->visible = i != effect;
		add(*half, static_cast<int>(i));
	}
	slot.back->pos.y = slot.front->pos.y + slot.front->size().height;
}

void LayerBg::moveBg(float) {
	for (Slot& slot : _slots) {
		if (!slot.front) continue;
		const float way = slot.speed * g->_dataGameInfo->backgroundSpeed;
		if (slot.back->pos.y <= way) std::swap(slot.front, slot.back);  // else a gap would open above
		slot.front->pos.y -= way;
		slot.back->pos.y = slot.front->pos.y + slot.front->size().height;
	}
}

void LayerBg::setSprint(bool on) {
	for (Slot& slot : _slots) slot.speed = on ? slot.speed * sprintFactor : slot.speedAtFirst;
	for (Layout* half : {_slots[effect].front, _slots[effect].back})
		if (half) half->visible = on;
}

void LayerBg::resetBgData() {
	removeAll();
	_slots = {};
}

// The sky of a fight: up to five panels of a map's layout, each scrolling down at its own speed over and over.
#pragma once

#include <array>

#include "app/frame/LayerBase.h"

class LayerBg : public ScreenOf<LayerBg, TypeLayerBg> {
public:
	void setBgData(const std::string& layoutFile, float base);  // anew, at so many times the map's speeds
	void moveBg(float dt);                                      // by one frame, however long that was
	void setSprint(bool on);
	void resetBgData();

private:
	struct Slot {
		Layout *front = nullptr, *back = nullptr;  // the same panel twice, the back one above
		float speed = 0, speedAtFirst = 0;         // points a frame
	};
	void take(const Node& panels, float base);
	void fill(std::size_t slot, const Layout& panel, float pointsFor1);

	std::array<Slot, 5> _slots;  // the fourth is seen in a sprint only
};

// The energy in the display of a fight: up to twelve bars, and how far the next one has come.
#pragma once

#include <array>
#include <string>

#include "engine/Engine.h"

class EnergyBars {
public:
	void take(Layout& fighterPanel);  // the widgets that it fills

	void setFull(int bars, bool gained);
	void setNext(float percent);
	void markNeeded(int bars);  // by the next skill; they pulse
	int needed() const { return _needed; }

private:
	void flashAt(int bar, const std::string& skeleton);
	void sparkAlongNext();

	std::array<Image*, 12> _bars{};
	Layout* _panel = nullptr;
	LoadingBar* _next = nullptr;
	int _needed = 0;
};

// Stands for a web page that the Java side lays over the screen: tells it where, and which. Draws nothing itself.
#pragma once

#include <string>

#include "engine/Engine.h"

class ControlWebView : public Layout {
public:
	static ControlWebView* create(Rect area) { return make<ControlWebView>(area); }
	bool init(Rect area);  // in the design's coordinates, from the lower left corner
	~ControlWebView() override;

	void updateURL(const std::string& url);  // half a second later

private:
	std::string _url;
};

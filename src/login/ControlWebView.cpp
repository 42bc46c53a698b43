#include "login/ControlWebView.h"

#include <algorithm>

#include "java/Channel.h"

namespace {

constexpr int createView = 3355715, loadPage = 3355716, removeView = 3355717;

// Pixels of the frame, in which the design stands centred.
Table pixels(Rect area) {
	const Stage& stage = *Stage::get();
	const Size frame = stage.frame(), design = stage.design();
	const float scale = std::min(stage.factor().x, stage.factor().y);
	const int x = static_cast<int>((frame.width - scale * design.width) * 0.5f + scale * area.x);
	const int y = static_cast<int>((frame.height - scale * design.height) * 0.5f + scale * area.y);
	const int width = static_cast<int>(scale * area.width), height = static_cast<int>(scale * area.height);
	log("----------------------------------------------x:[%d],y:[%d],width:[%d],height:[%d]", x, y, width, height);
	return {{"x", std::to_string(x)},
	        {"y", std::to_string(y)},
	        {"width", std::to_string(width)},
	        {"height", std::to_string(height)}};
}

}  // namespace

bool ControlWebView::init(Rect area) {
	after(0, [area] { SendMessageToJava(createView, pixels(area)); });
	return Layout::init();
}

ControlWebView::~ControlWebView() { SendMessageToJava(removeView); }

void ControlWebView::updateURL(const std::string& url) {
	_url = url;
	after(0.5f, [this] { SendMessageToJava(loadPage, {{"url", _url}}); });
}

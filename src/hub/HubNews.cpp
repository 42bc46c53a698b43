#include "hub/HubNews.h"

#include <algorithm>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "social/MgrChat.h"

namespace {

float randomPart() { return static_cast<float>(nextRandom()) / 2147483648.f; }

std::string takeFirst(std::deque<std::string>& texts) {
	std::string first = std::move(texts.front());
	texts.pop_front();
	return first;
}

}  // namespace

void HubNews::init(Layout& hub, Node& sky) {
	_hub = &hub;
	_sky = &sky;
	_hub->play("News_Energy");
}

void HubNews::showBar(bool show) {
	if (_barShown == show) return;
	_barShown = show;
	_hub->play(show ? "Energy_News" : "News_Energy");
}

void HubNews::nextNotice() {
	if (_noticeRuns || findScreen(TypeLayerChat)) return;  // which covers the bar, and comes back here
	auto& notices = g->_mgrChat->notices;
	showBar(!notices.empty());
	if (notices.empty()) return;

	_noticeRuns = true;
	constexpr Vec2 start{0, 15};
	auto& text = _hub->ui<TextBox>("Panel_NewsBox>Label_103");
	text.set(takeFirst(notices));
	text.pos = start;
	text.run(act::seq({act::delay(1), act::moveTo(3.5f, {-50 - text.size().width, start.y}), act::call([this] {
		                   _noticeRuns = false;
		                   nextNotice();
	                   })}));
}

void HubNews::nextLine() {
	auto& lines = g->_mgrChat->worldLines;
	if (_lineFlies || lines.empty() || !g->_mgrChat->getkeyOpenPrint()) return;
	_lineFlies = true;
	constexpr float width = 640, height = 1136;
	const float y = 200 - height / 2 + 500 * randomPart();
	TextBox* line = TextBox::create(takeFirst(lines), 32);
	line->outline(colour::black, 2);
	line->anchor = {0, 0};
	line->pos = {width / 2 + 50, y};
	_sky->add(line);
	// Until its end has been seen: a long one takes longer.
	constexpr float way = 400 + width + width / 2 + 50;
	const float far = std::max(way, width + 100 + line->size().width);
	const float seconds = (2 + randomPart()) * far / way;
	line->run(act::seq({act::moveTo(seconds, {line->pos.x - far, y}), act::call([this] {
		                    _lineFlies = false;
		                    nextLine();
	                    }),
	                    act::removeSelf()}));
}

#include "hub/city/CityTicker.h"

#include <iterator>

#include "app/Global.h"
#include "content/MgrString.h"
#include "hub/city/MgrBuilds.h"

namespace {

constexpr float lineHeight = 30;

constexpr struct {
	int name;  // a string id
	std::uint8_t MSG_RESP_CITYINFO::*whole;
	std::uint8_t MSG_RESP_CITYINFO::*now;
} values[] = {
    {28178, &MSG_RESP_CITYINFO::hall, &MSG_RESP_CITYINFO::hallNow},
    {28179, &MSG_RESP_CITYINFO::armory, &MSG_RESP_CITYINFO::armoryNow},
    {28180, &MSG_RESP_CITYINFO::star, &MSG_RESP_CITYINFO::starNow},
    {28178, &MSG_RESP_CITYINFO::hall,
     &MSG_RESP_CITYINFO::hallNow},  // again, so that the way back to the top isn't seen
};

}  // namespace

void CityTicker::init(Layout& window) {
	_strip = Layout::create();
	_strip->pos = {0, lineHeight};
	window.add(_strip);
	for (std::size_t i = 0; i < std::size(values); ++i) {
		TextBox* line = TextBox::create("", 20);
		line->anchor = {0, 1};
		line->pos = {0, -5 - lineHeight * static_cast<float>(i)};
		_strip->add(line);
	}
	refresh();
}

void CityTicker::refresh() {
	const MSG_RESP_CITYINFO& city = g->_mgrBuilds->getbuildMsgInfo();
	for (std::size_t i = 0; i < std::size(values); ++i) {
		const auto& [name, whole, now] = values[i];
		auto& line = static_cast<TextBox&>(*_strip->children()[i]);
		line.set(text(name) + " " + std::to_string(city.*now));
		line.colour = city.*now >= city.*whole ? colour::white : colour::orange;
	}
}

void CityTicker::step() {
	constexpr int secondsEach = 3;
	if (++_seconds % secondsEach != 0) return;
	_strip->run(act::seq({act::moveBy(0.5f, {0, lineHeight}), act::call([strip = _strip] {
		                      if (strip->pos.y > 3 * lineHeight + 1) strip->pos.y = lineHeight;
	                      })}));
}

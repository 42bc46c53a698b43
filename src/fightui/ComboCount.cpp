#include "fightui/ComboCount.h"

#include <string>

namespace {

constexpr int fresh = 200, faint = 70;  // shots fly below it
constexpr float wordAt = 100, digitsAt[] = {210, 245, 280};

std::string pictureOf(char digit) { return std::string("Animation/combo") + digit + ".png"; }

}  // namespace

bool ComboCount::init() {
	const auto addImage = [this](const std::string& picture, float x) {
		Image* image = Image::create(picture);
		image->pos.x = x;
		image->setScale(0.7f);
		image->visible = false;
		add(image, 0);
		return image;
	};
	_word = addImage("Animation/combo.png", wordAt);
	for (std::size_t i = 0; i < _digits.size(); ++i) _digits[i] = addImage(pictureOf('9'), digitsAt[i]);
	return true;
}

void ComboCount::raise(int hits) {
	_count = hits < 1 ? 0 : _count + hits;
	_word->visible = _count > 0;
	stopActions();
	opacity = fresh;
	run(act::fadeTo(2, faint));
	const std::string number = _count > 0 ? std::to_string(_count) : "";
	for (std::size_t i = 0; i < _digits.size(); ++i) {
		_digits[i]->visible = i < number.size() && number.size() <= _digits.size();
		if (_digits[i]->visible) _digits[i]->load(pictureOf(number[i]));
	}
}

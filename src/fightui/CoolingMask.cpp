#include "fightui/CoolingMask.h"

#include "app/utils/NumberActs.h"
#include "app/utils/uiText.h"

bool CoolingMask::init(const std::string& picture, bool mirrored) {
	Picture* dark = Picture::file(picture);
	if (!dark) dark = Picture::empty();
	add(_disc = Progress::radial(dark), 0);
	_disc->mirrored = mirrored;
	add(_left = LabelUtils::createWithFont("", FontTitle), 1);
	_left->outline({33, 58, 68}, 3);
	return true;
}

void CoolingMask::begin(float seconds, std::function<void()> done) {
	visible = true;
	_disc->stopActions();
	_left->stopActions();
	_disc->run(act::seq({act::progress(seconds, 100, 0), act::call(std::move(done))}));
	_left->run(LabelChange::create(seconds, static_cast<int>(seconds), 0));
}

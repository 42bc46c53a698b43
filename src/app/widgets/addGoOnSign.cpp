/*
 * Puts a picture into a box and bobs it forever; the two moves cancel out, so it doesn't drift.
 */
#include "app/widgets/addGoOnSign.h"

Picture* addGoOnSign(Node& box) {
	Picture* sign = Picture::file("UI/UI_Lead_Part1.png");
	if (!sign) return nullptr;
	sign->anchor = {1, 0};
	sign->pos = {box.size().width - 40, 30};
	box.add(sign);
	sign->run(
	    act::forever(act::seq({act::moveBy(0.3f, {0, 15}), act::ease(act::Ease::in, act::moveBy(0.3f, {0, -15}), 6)})));
	return sign;
}

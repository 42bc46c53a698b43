#include "login/AnswerWait.h"

#include <algorithm>

#include "app/Global.h"
#include "login/MgrLogin.h"

bool AnswerWait::isOver(float dt) {
	constexpr float afterReturn = 3;
	const bool lost = g->_mgrLogin->getReState() != 0;
	if (_wasLost && !lost) _left = std::min(_left, afterReturn);
	_wasLost = lost;
	if (lost || !waits()) return false;
	_left -= dt;
	return !waits();
}

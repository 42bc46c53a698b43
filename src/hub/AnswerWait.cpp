#include "hub/AnswerWait.h"

#include "app/Global.h"
#include "login/MgrLogin.h"

void AnswerWait::hurry() {
	constexpr float soon = 8;
	if (waits()) _left = soon;
}

bool AnswerWait::isOver(float dt) {
	if (!waits() || g->_mgrLogin->getReState() != 0) return false;
	_left -= dt;
	return !waits();
}

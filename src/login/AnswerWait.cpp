#include "login/AnswerWait.h"

#include "app/Global.h"
#include "login/MgrLogin.h"

bool AnswerWait::isOver(float dt) {
	if (!waits() || g->_mgrLogin->getReState() != 0) return false;
	_left -= dt;
	return !waits();
}

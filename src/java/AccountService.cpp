#include "java/AccountService.h"

bool AccountService::receive(int id, const eng::Table&) {
	if (id != 341845) return false;
	makeGuest();
	return true;
}

void AccountService::makeGuest() {
	eng::java::answerLater(
	    341846, {{"login", "yes"}, {"isBind", "no"}, {"acckey", "guest"}, {"qorid", "1001"}, {"channelId", "NONE"}});
}

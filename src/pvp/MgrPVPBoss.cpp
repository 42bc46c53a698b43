#include "pvp/MgrPVPBoss.h"

#include "app/Global.h"
#include "net/MgrNetMsg.h"

void MgrPVPBoss::reqBossList() {
	g->_mgrNetMsg->ask(10752);
	g->_mgrNetMsg->ask(10700);
}

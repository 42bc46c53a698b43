#include "pvp/MgrPVPBoss.h"

#include "app/Global.h"
#include "net/MgrNetMsg.h"

void MgrPVPBoss::reqBossList() {
	g->_mgrNetMsg->sendMsg(MsgHead{sizeof(MsgHead), 10752});
	g->_mgrNetMsg->sendMsg(MsgHead{sizeof(MsgHead), 10700});
}

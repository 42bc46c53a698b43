#include "pvp/MgrBossBuild.h"

#include "app/Global.h"
#include "net/MgrNetMsg.h"

void MgrBossBuild::sendRequestBossBuild() { g->_mgrNetMsg->ask(10702); }

#include "hub/MgrUnlimit.h"

#include "app/Global.h"
#include "net/MgrNetMsg.h"
#include "net/messages/FightPurchases.h"

void MgrUnlimit::postBuyUnlimitProps(int goods) { g->_mgrNetMsg->sendMsg(MSG_REQ_BUY_UNLIMIT_PROPS(goods)); }

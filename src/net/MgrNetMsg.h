// Carries messages between the game and the server. So far it only has its place.
#pragma once

#include "net/MsgHead.h"

class MgrNetMsg {
public:
	bool init() { return true; }
	void loop() {}                    // hands every received message to the message servers
	void sendMsg(MsgHead&) {}         // a whole record, head first
	void sendMsgToOwner(MsgHead&) {}  // a message of the game to itself
};

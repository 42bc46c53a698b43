// Asks to lock, unlock or sell items, or for a larger backpack.
#pragma once

#include "net/NetMsg.h"
#include "net/messages/ItemRecords.h"

class MsgRequestUseProp : public wirlon::TNetMsg<MSG_REQUEST_USEPROP, 10104> {
public:
	explicit MsgRequestUseProp(UsePropOperation, int itemId = 0);
	bool appendItemIndex(int itemId);  // false: the request is full

	void ProcessMsg() override {}  // the server never sends it
};

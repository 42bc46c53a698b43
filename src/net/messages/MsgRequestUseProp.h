// Asks to lock, unlock or sell items, or for a larger backpack.
#pragma once

#include "net/MsgReader.h"
#include "net/NetMsg.h"
#include "net/messages/ItemRecords.h"

class MsgRequestUseProp : public wirlon::TNetMsg<MSG_REQUEST_USEPROP> {
public:
	explicit MsgRequestUseProp(UsePropOperation operation, int itemId = 0) {
		record().operation = operation;
		appendItemIndex(itemId);
	}

	bool appendItemIndex(int itemId) {  // false: the request is full
		MSG_REQUEST_USEPROP& request = record();
		if (request.count == MSG_REQUEST_USEPROP::MOST) return false;
		request.items[request.count++] = {static_cast<std::uint32_t>(itemId)};
		endAfter(request, request.items, request.count);
		return true;
	}
};

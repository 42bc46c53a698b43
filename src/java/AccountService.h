// Stands in for the maker's account service and for the store's accounts on this device: whatever a player can log in
// with. So far it makes guest accounts.
#pragma once

#include "java/Channel.h"

class AccountService {
public:
	bool receive(int id, const eng::Table&);  // false: the message isn't for this service

private:
	void makeGuest();
};

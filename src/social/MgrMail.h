// The mailbox. So far it only has its place.
#pragma once

class MgrMail {
public:
	bool init() { return true; }
};

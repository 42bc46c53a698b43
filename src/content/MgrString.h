// Every text that the player sees. So far it only has its place.
#pragma once

class MgrString {
public:
	bool init() { return true; }
};

// Production of bosses and the engineers at work. So far it only asks for them.
#pragma once

class MgrBossBuild {
public:
	bool init() { return true; }
	void sendRequestBossBuild();
};

// The stack of the boss fleet's windows. So far there are none.
#pragma once

class MgrPVPBossView {
public:
	static MgrPVPBossView* getInstance() {
		static MgrPVPBossView instance;
		return &instance;
	}
	void initMVC() {}
	bool hasWindowOpened() const { return false; }
	void pushView(int /*screen*/) {}
	void popView() {}
};

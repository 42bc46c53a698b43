// The lottery. So far it only hears what a draw has brought, and tells the screens that show it.
#pragma once

class MgrLotto {
public:
	bool init();
};

// The newest row of the table `version`: which build this is and where its servers are.
#pragma once

#include <string>

#include "content/DbMgrSqlite.h"

struct InfoVersion {
	int id = 0;
	std::string ver;
	int lan = 0;
	int location = 0;  // 0: live servers
	std::string IP;
	int Port = 0;
};

class CheckVersion : public IsqlRead, public InfoVersion {
public:
	static constexpr char sql[] =
	    "SELECT `id`,`ver`,`lan` ,`location`, `IP`, `Port` FROM `version` WHERE `id`=(SELECT MAX(`id`) AS `id` FROM "
	    "`version`)";

	void readDbRecords(IdbEnumerator* rows) override {
		if (!rows->moveNext()) return;
		rows->getIntAt(0, id);
		rows->getStringAt(1, ver);
		rows->getIntAt(2, lan);
		rows->getIntAt(3, location);
		rows->getStringAt(4, IP);
		rows->getIntAt(5, Port);
	}
};

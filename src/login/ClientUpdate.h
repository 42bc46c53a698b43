// One version configuration: which clients may play, and where. The last one is kept in the settings store, for when no
// new one can be had.
#pragma once

#include <string>

class AccountInfo;

struct ClientUpdate {
	std::string version;
	std::string forceVersion;  // the lowest client that may play
	std::string content;       // the text of update notices
	std::string message;       // while the servers are in maintenance
	std::string url;           // where the update is
	std::string noticeUrl;     // a pattern, as MgrLogin::popNoticeUrl() takes it
	std::string serverAddr;    // of the login server
	int serverPort = 0;
	int isUpdate = 0;  // 1: there is an update that may be skipped
	int isMaintain = 0;

	static ClientUpdate read(const AccountInfo&);
	void save(AccountInfo&) const;
};

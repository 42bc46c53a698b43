// Stands in for the app's Java side on a desktop. Answers the version check, opens web pages and mails, records and
// plays voices; accounts and purchases have files of their own.
#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "java/AccountService.h"
#include "java/Channel.h"

class Desktop : public eng::JavaSide {
public:
	explicit Desktop(std::string folder);  // where the game writes, and this the device's id; ends with the separator

	// ---- what the version check answers
	void loginServer(const std::string& ip, int port) { _ip = ip, _port = port; }
	eng::Table update;      // "ForceVersion", "isMaintain" and so on
	std::string noticeUrl;  // of the page with news
	enum { answers, hasNoNews, isSilent } versionCheck = answers;

	AccountService accounts;
	std::function<void(const std::string& url)> openPage;  // the browser or the mail program, unless replaced

	void receive(int id, const eng::Table&) override;
	bool deviceId(std::string& out) override;
	std::string deviceName() override;
	std::string appVersion() override;

	// Every voice is the same hum: a fixed number of bytes for each second, and nothing to hear.
	void startRecording() override;
	void endRecording(bool) override;
	void playVoice(const std::string& bytes) override;

private:
	void checkVersion();
	void browse(eng::Table);
	void composeMail(eng::Table);
	void announceNotices() const;

	const std::string _folder;
	std::string _ip, _device;
	int _port = 0;
	std::int64_t _recordingSince = 0;  // by the steady clock; 0: nothing is being recorded
};

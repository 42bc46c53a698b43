// The two-way channel to the app's Java side, which owns what the platform offers: accounts, purchases, web pages. A
// message is a number and a table of texts.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

namespace eng {

using Table = std::map<std::string, std::string>;

// Who stands at the other end: the wrapper over the virtual machine, the desktop's stand-in, or a test.
struct JavaSide {
	virtual ~JavaSide() = default;
	virtual void receive(int id, const Table&) = 0;
	virtual bool deviceId(std::string& /*out*/) { return false; }
};

namespace java {

void use(JavaSide*);  // drops the answers that still wait

// Messages to the game are handled completely before deliver() returns; main thread only. A stand-in that answers from
// inside receive() uses answerLater(): the main loop delivers it.
void deliver(int id, Table);
void answerLater(int id, Table);
void deliverAnswers();

void onSent(std::function<void(int id, const Table&)>);  // hears each message of the game, for tests and scripts

}  // namespace java
}  // namespace eng

// ---- from the game

void SendMessageToJava(int id, const eng::Table& = {});
bool isWebAddress(const std::string&);         // http or https
void openPlatformURL(const std::string& url);  // a web page or a store's; anything else is refused

namespace identifier {
bool uniqueDeviceIdentifier(std::string& out);  // false, and no change, when there is none
}

// ---- to the game

// Hears the messages whose ids it has asked for.
class RecevieMsgFromJavaHandler {
public:
	virtual ~RecevieMsgFromJavaHandler() = default;
	virtual void OnReceiveMessageFromJava(int /*id*/, eng::Table& /*data*/) {}

	void addInterestID(int id);
	bool isInterested(int id) const;

private:
	std::vector<int> _ids;
};

// Hands each message to all who want it, in order of registration.
class RecevieMsgFromJavaMgr {
public:
	void addHandler(RecevieMsgFromJavaHandler*);
	void removeHandler(RecevieMsgFromJavaHandler*);
	void distributeMsg(int id, eng::Table& data);

private:
	std::vector<RecevieMsgFromJavaHandler*> _handlers;
};

RecevieMsgFromJavaMgr* sharedRecevieMsgFromJavaMgr();  // created when first asked for
void purgeRecevieMsgFromJavaMgr();

// The two-way channel to the app's Java side, which owns what the platform offers: accounts, purchases, web pages. A
// message is a number and a table of texts.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

namespace eng {

using Table = std::map<std::string, std::string>;

// Who stands at the other end: the wrapper over the virtual machine, the desktop's stand-in, or a test. What it lacks
// does nothing.
struct JavaSide {
	virtual ~JavaSide() = default;
	virtual void receive(int /*id*/, const Table&) {}

	virtual bool deviceId(std::string& /*out*/) { return false; }
	virtual std::string deviceName() { return ""; }
	virtual std::string appVersion() { return ""; }

	// What comes of them goes to java::deliverRecording() and java::deliverPlayed().
	virtual void startRecording() {}
	virtual void endRecording(bool /*flag*/) {}
	virtual void playVoice(const std::string& /*bytes*/) {}
};

namespace java {

void use(JavaSide*);  // drops what still waits for the main loop; null: nobody is there
JavaSide& side();

// ---- From the Java side to the game, whose code runs on the main thread only: the one that calls deliverAnswers() in
// each frame. On it a message is handled completely before deliver() returns; from any other thread it waits for the
// next frame. What waits when the game ends is dropped.
void deliver(int id, Table);
void answerLater(int id, Table);  // always waits: for a stand-in that answers from inside receive()
void deliverAnswers();

// The same two roads for what isn't a message.
void onMainThread(std::function<void()>);
void later(std::function<void()>, double seconds = 0);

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
std::string getDeviceNameStr();  // empty when unknown, like the next
std::string getVersionStr();     // of the installed app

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
void purgeRecevieMsgFromJavaMgr();                     // with all that still waits for the main loop

// What the desktop does in place of the phone's Java side.
#include "java/Desktop.h"

#include <algorithm>
#include <cstdlib>
#include <thread>

#include "StageTest.h"
#include "StandIn.h"
#include "java/Voice.h"

namespace {

class DesktopTest : public StageTest {
protected:
	DesktopTest() : desktop(folder.path) {
		desktop.loginServer("127.0.0.1", server.port());
		// Notes the address instead of opening it; otherwise the tests would start a real browser.
		desktop.openPage = [this](const std::string& url) { opened.push_back(url); };
		java::use(&desktop);
		stage.perFrame([](float) { java::deliverAnswers(); });
	}
	// The desktop is a member and dies right after this body, so the channel must let go of it
	// first.
	~DesktopTest() override { java::use(nullptr); }

	bool logged(const std::string& part) const {
		return std::any_of(probe.log.begin(), probe.log.end(),
		                   [&](const std::string& line) { return line.find(part) != std::string::npos; });
	}

	// Declared before the desktop, so the server is destroyed after it and is there as long as the
	// desktop may talk to it.
	StandIn server;
	Desktop desktop;
	std::vector<std::string> opened;
};

TEST_F(DesktopTest, KnowsEveryMessageAndKeepsSecretsOutOfTheLog) {
	const std::string page = "https://a.b/?signed_key=SECRET";
	for (const int id : {341841, 341842, 341843, 341847, 393219, 393220, 393248, 493825, 493826, 493828, 3355715,
	                     3355716, 3355717, 3355989})
		SendMessageToJava(id, {{"url", page}, {"accessKey", "SECRET"}, {"session_id", "SECRET"}});
	stage.step();
	// All the messages carry the address, yet it is opened once: carrying a url isn't enough to
	// open it.
	EXPECT_EQ(opened, std::vector{page});
	EXPECT_FALSE(logged("SECRET"));
	EXPECT_FALSE(logged("no answer"));
	SendMessageToJava(5);
	EXPECT_TRUE(logged("The desktop has no answer to message 5"));
}

TEST_F(DesktopTest, OpensWebPagesOnly) {
	// A local file, a foreign scheme, something an opener could take for an option, and nothing at
	// all.
	for (const char* url : {"file:///etc/passwd", "market://details?id=1", "-a Calculator", ""})
		SendMessageToJava(493825, {{"url", url}});
	EXPECT_TRUE(opened.empty());
}

TEST_F(DesktopTest, MailHoldsItsTextsAndNothingElse) {
	SendMessageToJava(493828, {{"to", "help@a.b?cc=x@y"}, {"title", "1&2"}, {"content", "Name: \"Ada\""}});
	SendMessageToJava(493828, {{"title", "to nobody"}});
	// Signs with a meaning in a mail address are encoded: the "?" and "=" in the receiver become
	// %3F and %3D, so no cc is added, and the "&" in the title becomes %26 and starts no new
	// field. The mail without a receiver opens nothing.
	EXPECT_EQ(opened, std::vector<std::string>{"mailto:help@a.b%3Fcc%3Dx%40y?subject=1%262&body=Name%3A%20%22Ada%22"});
}

// The opener of this test notes what it got and complains about it, as the real one does when it finds no browser.
TEST_F(DesktopTest, AddressReachesTheBrowserAsOneArgumentAndNobodyElse) {
	// The script writes to "new" and renames it to "got" as its last step. So the wait below can't
	// read half a line, and the complaint has been made by the time "got" appears.
	folder.write("bin/xdg-open", "#!/bin/sh\nprintf '%s:%s' $# \"$1\" > " + folder.path +
	                                 "new\necho \"can't open $1\" >&2\nmv " + folder.path + "new " + folder.path +
	                                 "got\n");
	std::filesystem::permissions(folder.path + "bin/xdg-open", std::filesystem::perms::owner_all);
	// A shell would run the commands in this address, and touch would leave the file "owned"
	// behind.
	const std::string before = std::getenv("PATH"), url = "https://a.b/?k='$(touch " + folder.path + "owned)`id`;x y";
	setenv("PATH", (folder.path + "bin:" + before).c_str(), 1);
	testing::internal::CaptureStderr();
	// The fixture has replaced openPage, so a fresh Desktop lends the one that really starts a
	// program.
	desktop.openPage = Desktop(folder.path).openPage;
	SendMessageToJava(493825, {{"url", url}});

	std::string got;
	// The opener runs on its own, so this waits for its file, at most 100 times 100 milliseconds.
	for (int tenths = 0; tenths < 100 && got.empty(); ++tenths) {
		std::this_thread::sleep_for(std::chrono::milliseconds(100));
		std::getline(std::ifstream(folder.path + "got"), got);
	}
	setenv("PATH", before.c_str(), 1);
	// The part before the colon is the number of arguments: the blank in the address must not
	// split it in two.
	EXPECT_EQ(got, "1:" + url);
	EXPECT_EQ(testing::internal::GetCapturedStderr(), "A web page opens\n");
	EXPECT_FALSE(std::filesystem::exists(folder.path + "owned"));
}

// The server keeps the players, so that a second account mustn't get the number of the first one after a restart.
TEST_F(DesktopTest, AccountsOfOtherPlatformsKeepTheirPlayers) {
	const auto switchTo = [](const char* account) { SendMessageToJava(393225, {{"GoogleAccount", account}}); };
	switchTo("nova@example.com");
	// A second Desktop on the same folder stands for a restart: it must read from the file that
	// 1002 is taken and give 1003 to the next account. Coming back to the first account then adds
	// no line.
	Desktop again(folder.path);
	java::use(&again);
	switchTo("vega@example.com");
	switchTo("nova@example.com");
	java::use(&desktop);
	std::string known;
	// The file holds no zero byte, so this delimiter reads all its lines at once.
	std::getline(std::ifstream(folder.path + "accounts"), known, '\0');
	EXPECT_EQ(known, "1002 nova@example.com\n1003 vega@example.com\n");
}

TEST_F(DesktopTest, ServerCreditsAPackToItsOwnPlayerOnly) {
	const auto buy = [&](const char* pack, const char* account) {
		SendMessageToJava(493826, {{"id", pack}, {"qorid", account}, {"serverid", "1"}});
		server.pass();
		return server.player.diamond;
	};
	EXPECT_EQ(buy("2", "1001"), 830);
	// Another player, no player, an unknown pack, a number with a letter behind it and nothing at
	// all: each leaves the balance at the 830 of the first purchase.
	for (const auto& [pack, account] : {std::pair("2", "1002"), {"2", ""}, {"99", "1001"}, {"2x", "1001"}, {"", ""}})
		EXPECT_EQ(buy(pack, account), 830) << pack << " for " << account;
	EXPECT_EQ(server.player.recharge, 300);

	server.down();
	EXPECT_EQ(buy("2", "1001"), 830);
	EXPECT_TRUE(logged("so it isn't sold"));
}

TEST_F(DesktopTest, VoiceTakesItsTime) {
	std::string recording;
	int length = 0, played = 0;
	java::onRecording([&](const std::string& bytes, int seconds) { recording = bytes, length = seconds; });
	java::onPlayed([&] { ++played; });

	android_EndRecordVoice(false);  // of nothing
	android_StartRecordVoice();
	stage.step(200);
	// Neither the end without a start nor the running recording reports a length.
	EXPECT_EQ(length, 0);
	android_EndRecordVoice(false);
	stage.step();
	EXPECT_EQ(length, 3);

	android_PlayVoice(recording.data(), static_cast<int>(recording.size()));
	// The 200 frames of recording take about as long to play: after 195 the end isn't reported
	// yet, after 205 it is.
	stage.step(195);
	EXPECT_EQ(played, 0);
	stage.step(10);
	EXPECT_EQ(played, 1);
	// Both handlers refer to locals of this test and must not outlive them.
	java::onRecording({});
	java::onPlayed({});
}

TEST_F(DesktopTest, TellsWhichNoticesAPhoneWouldShow) {
	// The text has an "&" of its own, so splitting has to stop after the first two fields.
	folder.write("dustlence_notify_file.txt", "0&900&Ready & waiting\n");
	SendMessageToJava(3355989, {{"left", "900"}, {"one", "300"}});
	EXPECT_TRUE(logged("In 900 seconds a phone would show: Ready & waiting"));
}

// ---- the channel itself

struct Ear : RecevieMsgFromJavaHandler {
	Ear() {
		addInterestID(7);
		sharedRecevieMsgFromJavaMgr()->addHandler(this);
	}
	// Clears the whole channel, its waiting messages included, so that no pointer to this object
	// stays behind.
	~Ear() override { purgeRecevieMsgFromJavaMgr(); }
	void OnReceiveMessageFromJava(int, Table&) override { heardOn.push_back(std::this_thread::get_id()); }

	std::vector<std::thread::id> heardOn;
};

TEST_F(DesktopTest, GameHearsEveryThreadOnTheMainOne) {
	Ear ear;
	java::deliver(7, {});
	EXPECT_EQ(ear.heardOn.size(), 1U) << "before the call returns";

	// Messages from another thread wait for the next frame. The thread has been joined before the
	// count is read, so the 1 shows that they wait and not that they are late; the step then makes
	// it 1 + 100.
	std::thread([] {
		for (int i = 0; i < 100; ++i) java::deliver(7, {{"key", "value"}});
	}).join();
	EXPECT_EQ(ear.heardOn.size(), 1U);
	stage.step();
	EXPECT_EQ(ear.heardOn, std::vector(101, std::this_thread::get_id()));
}

TEST_F(DesktopTest, WhatWaitsAtTheEndIsDropped) {
	{
		const Ear closing;
		// The message is still waiting when this scope ends, and the next listener must not hear
		// what was meant for the closed one.
		std::thread([] { java::deliver(7, {}); }).join();
	}
	const Ear next;
	stage.step();
	EXPECT_TRUE(next.heardOn.empty());
}

}  // namespace

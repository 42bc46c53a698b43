/*
 * Tests what the first screen makes of the answer to its version request: it goes on to the hub,
 * shows a notice or reports a failure. answer() delivers the JSON as message 341844, requests()
 * counts the questions sent as 341843, and seen() puts what is on the screen into one string to
 * compare. Other tests cover silence, late answers, the login server that is remembered, and the
 * pages opened for a notice.
 */
#include <algorithm>

#include "GameTest.h"
#include "app/GameApp.h"
#include "app/frame/LayerBase.h"
#include "app/scenes/SceneGuiMain.h"
#include "login/LayerNetmsg.h"
#include "login/LayerNotice.h"
#include "login/MgrLogin.h"

namespace {

// The game on its first screen, version 1.0.0, with nobody on the Java side.
class VersionCheckTest : public GameTest {
protected:
	// Uses the real GameApp, unlike run(), so the game's own start leads to the first screen.
	VersionCheckTest() {
		stage->begin(std::make_unique<GameApp>());
		stage->step(2);
	}

	void answer(const std::string& json) {
		java::deliver(341844, {{"data", json}});
		stage->step(2);
	}
	long requests() const {
		return std::count_if(toJava.begin(), toJava.end(), [](auto& message) { return message.first == 341843; });
	}

	// What stands before the player: "hub", "box", "waits", or a notice's text with its buttons.
	std::string seen() const {
		// The hub is asked for first and the box before the notice, so the string names the
		// foremost state even if several are there.
		if (dynamic_cast<SceneGuiMain*>(stage->running())) return "hub";
		if (g->_mgrLogin->getLayerNetmsgUI()) return "box";
		const auto* notice = findScreen<LayerNotice>();
		if (!notice) return "waits";
		const auto& text = notice->ui<TextBox>("Label_NoticeContent");
		// With the text hidden, the notice shows a web page instead.
		std::string all = text.shown() ? text.text() : "page";
		for (const char* button : {"Update", "Skip", "IKnown"})
			if (notice->ui<Button>(std::string("Button_") + button).shown()) all += std::string(" ") + button;
		return all;
	}
};

struct Answer {
	const char *json, *seen;
};
class AnswerTest : public VersionCheckTest, public testing::WithParamInterface<Answer> {};
// An update comes before maintenance: version 1.0.1 with isMaintain 1 gives the update notice. A
// "%s" in a text stays as it is, so the text is not used as a format. Numbers are taken like
// strings, and values of a wrong type like missing ones. JSON that is cut off or empty counts as
// no answer, so the screen waits on; "[]" can be read but says nothing, which gives the box.
INSTANTIATE_TEST_SUITE_P(
    Answers, AnswerTest,
    testing::Values(
        Answer{R"({"Update": {"ForceVersion": "1.0.0", "isUpdate": "0", "isMaintain": "0"}})", "hub"},
        Answer{R"({"Update": {"ForceVersion": "1.0.1", "isMaintain": "1", "content": "New!"}})", "New! Update Skip"},
        Answer{R"({"Update": {"ForceVersion": "1.0.0", "isUpdate": "1", "content": "100%s"}})", "100%s Update Skip"},
        Answer{R"({"Update": {"ForceVersion": "1.0.0", "isMaintain": "1", "Message": "50% done"}})", "50% done IKnown"},
        Answer{R"({"Update": {"ForceVersion": "1.0.0", "isMaintain": 1, "Message": "http://a.b"}})", "page IKnown"},
        Answer{R"({"Update": {"ForceVersion": 1.5, "content": 1.5}})", "1.5 Update Skip"},
        Answer{R"({"Update": {"ForceVersion": ["1.0.0"], "content": null}, "LoginServer": [7], "Notice": 1})",
               " Update Skip"},
        Answer{R"({"Notice": {"Url": "http://a.b"}})", "box"},  // says nothing, and no earlier answer is known
        Answer{"[]", "box"}, Answer{"{\"Update\": {", "waits"}, Answer{"", "waits"}));

TEST_P(AnswerTest, LeadsToWhatItSays) {
	answer(GetParam().json);
	EXPECT_EQ(seen(), GetParam().seen);
}

TEST_F(VersionCheckTest, ALateAnswerTakesTheFailureAway) {
	// Longer than the two attempts of 7 seconds each. No earlier answer is known here, so the box
	// appears.
	stage->step(15 * 60);
	ASSERT_EQ(seen(), "box");
	answer(R"({"Update": {"ForceVersion": "1.0.0", "isMaintain": "1", "Message": "Back soon"}})");
	EXPECT_EQ(seen(), "Back soon IKnown");
}

TEST_F(VersionCheckTest, AsksTwiceAndThenFollowsTheLastAnswer) {
	answer(R"({"Update": {"ForceVersion": "1.0.0", "isUpdate": "0", "isMaintain": "0"},
	           "LoginServer": [{"IP": "10.0.0.1", "PORT": "9000", "Weights": "1"}]})");
	ASSERT_EQ(seen(), "hub");

	// Clears the server, so the address checked at the end can only come from the answer that was
	// kept.
	g->_mgrLogin->setLoginServer("", 0);
	toJava.clear();
	stage->replace(g->getScene(SceneKindCheckGame));
	// Stops 10 frames short of 7 seconds, with one request sent; 20 frames later the second is
	// out. After 7 more seconds the game stops waiting and follows the kept answer into the hub.
	stage->step(7 * 60 - 10);
	EXPECT_EQ(requests(), 1);
	stage->step(20);
	EXPECT_EQ(requests(), 2);
	EXPECT_EQ(seen(), "waits");
	stage->step(7 * 60);
	EXPECT_EQ(seen(), "hub");
	EXPECT_EQ(g->_mgrLogin->loginServerIp(), "10.0.0.1");
	EXPECT_EQ(g->_mgrLogin->loginServerPort(), 9000);
}

TEST_F(VersionCheckTest, AnAnswerWithoutServersKeepsTheLastOne) {
	answer(R"({"Update": {"ForceVersion": "1.0.0", "isUpdate": "0", "isMaintain": "0"},
	           "LoginServer": [{"IP": "10.0.0.1", "PORT": "9000", "Weights": "1"}]})");
	g->_mgrLogin->setLoginServer("", 0);  // as at the next start
	stage->replace(g->getScene(SceneKindCheckGame));
	stage->step(2);
	answer(R"({"Update": {"ForceVersion": "1.0.0", "isUpdate": "0", "isMaintain": "0"}})");
	EXPECT_EQ(g->_mgrLogin->loginServerIp(), "10.0.0.1");
	// The two settings are joined with nothing between them, so the port follows the last digit of
	// the address.
	EXPECT_EQ(settings::getText("ServerAddr") + settings::getText("ServerPort"), "10.0.0.19000");
}

TEST_F(VersionCheckTest, LateAnswerDisturbsNobody) {
	const char* open = R"({"Update": {"ForceVersion": "1.0.0", "isUpdate": "0", "isMaintain": "0"}})";
	answer(open);
	const SceneRoot* hub = stage->running();
	// The same answer again, now in the hub: the scene must stay the same object, not be replaced
	// by a new one.
	answer(open);
	EXPECT_EQ(stage->running(), hub);
}

// The login that was left may still get its last answer, here on the first screen.
TEST_F(VersionCheckTest, SkippingAnUpdateLeadsToALogin) {
	answer(R"({"Update": {"ForceVersion": "1.0.0", "isUpdate": "1", "content": "New!"}})");
	// With this action set, Skip leads to the loading screen.
	SceneGuiMain::setSwitchSceneAction(SwitchLoggedIn);
	stage->step(60);
	ASSERT_TRUE(probe.tap("Button_Skip"));
	stage->step(2);
	EXPECT_TRUE(findScreen(TypeLayerLoadRes));
}

TEST_F(VersionCheckTest, ComparesVersionsPartByPart) {
	const struct {
		const char *mine, *other;
		// 1 stands for equal, 0 for mine being lower and 2 for mine being higher. Parts are
		// compared as numbers, so 1.10.0 is above 1.9.0. A missing part ranks above a usual one:
		// 1.2.3 is lower than 1.2, while 1.2.70000 equals it.
		int expected;
	} cases[] = {{"1.2.3", "1.2.3", 1}, {"1.2.3", "1.3.0", 0},   {"1.10.0", "1.9.0", 2}, {"1.2.3", "1.2", 0},
	             {"", "", 1},           {"1.2.70000", "1.2", 1}, {"1.", "1.0", 1},       {"2", "", 0}};
	for (const auto& [mine, other, expected] : cases)
		EXPECT_EQ(g->_mgrLogin->CompareVersion(mine, other), expected) << mine << " and " << other;
}

// Whoever writes the configuration names the page; only an encrypted one hears the login key, and no log does.
TEST_F(VersionCheckTest, LoginKeyGoesToEncryptedPagesOnly) {
	g->_mgrLogin->account.saveLoginKey("key&1");
	// The first %s takes the key and the second the other value; a third stays in the address. The
	// key's & is written as %26, so "key&1" becomes "key%261" and can't start a parameter of its
	// own. Over plain http the key's place stays empty.
	const std::pair<const char*, std::string> cases[] = {
	    {"https://a.b/?k=%s&g=%s&%s", "https://a.b/?k=key%261&g=7316054428&%s"},
	    {"http://a.b/?k=%s&g=%s", "http://a.b/?k=&g=7316054428"},
	};
	for (const auto& [pattern, url] : cases) {
		g->_mgrLogin->popLayerMaintainNotice(pattern);
		stage->step(40);
		ASSERT_FALSE(toJava.empty());
		EXPECT_EQ(toJava.back(), std::pair(3355716, Table({{"url", url}})));
	}
	EXPECT_TRUE(std::none_of(probe.log.begin(), probe.log.end(),
	                         [](const std::string& line) { return line.find("key") != std::string::npos; }));
}

TEST_F(VersionCheckTest, WebViewStandsWhereTheDesignSays) {
	// 1704 is 1.5 times 1136, so the design's sizes grow by 1.5: 540 by 670 become 810 by 1005,
	// and 200 becomes 300 for y. x also contains the strip beside the design, which doesn't fill
	// the width.
	stage->view("A wide window", {1280, 1704});  // the design fills its height, one and a half times as large
	g->_mgrLogin->popLayerMaintainNotice("https://a.b");
	stage->step(2);
	// After two frames the latest message is the one with the place; the address, as 3355716, is
	// looked for after 40 frames in the test above.
	ASSERT_EQ(toJava.back().first, 3355715);
	EXPECT_EQ(toJava.back().second, Table({{"x", "220"}, {"y", "300"}, {"width", "810"}, {"height", "1005"}}));
}

}  // namespace

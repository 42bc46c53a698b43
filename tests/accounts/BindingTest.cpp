// Accounts of other platforms: what each answer does to the account that is kept, and what a change of player leaves.
#include "dialogs/Dialogs.h"
#include "login/LayerBindAccount.h"
#include "login/MgrLogin.h"
#include "net/MgrNetMsg.h"
#include "net/messages/ItemRecords.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "session/Session.h"

namespace {

// Starts with the device's account, id 1001 with its key, and the screen open for switching to
// another one.
class BindingTest : public DialogsTest {
protected:
	BindingTest() {
		account.keep("1001", "guest-key");
		screen = openScreen<LayerBindAccount>();
		screen->onShowOperateionItem(LayerBindAccount::Switch);
		// Drops what opening the screen has sent, as outcome() lists each message that is left.
		toJava.clear();
	}

	// "1001 guest-key 1 bound", and what became of the screen.
	std::string outcome() {
		stage->step(2);
		std::string all = account.getQorID() + " " + account.getLoginKey() + " " +
		                  std::to_string(account.getLoginType()) + (account.getAccountIsBind() ? " bound" : "");
		// After a switch the game goes back to its first screen, so there is no tip or closing to
		// look for.
		if (g->_mgrLogin->getLayerCheckGameUI()) return all + ", restart";
		for (const auto& [id, message] : toJava) all += ", asks " + std::to_string(id);
		// Gives the tip time to appear and the screen time to close.
		stage->step(40);
		if (auto* tip = findScreen(TypeLayerTip)) all += ", " + tip->ui<TextBox>("Label_Tip").text();
		return all + (findScreen(TypeLayerBindAccount) ? "" : ", closed");
	}

	AccountInfo& account = g->_mgrLogin->account;
	Ptr<LayerBindAccount> screen;
};

struct Answer {
	int id;
	Table answer;
	const char* outcome;
};
class AccountAnswerTest : public BindingTest, public testing::WithParamInterface<Answer> {};

// The id and the key each go out under two names, so a handler finds them by whichever it reads.
Answer platform(const char* type, const char* code, const char* id, const char* key, const char* outcome) {
	return {
	    393222,
	    {{"invokeType", type}, {"ReturnCode", code}, {"QorId", id}, {"AccessKey", key}, {"token", key}, {"guest", id}},
	    outcome};
}
Answer login(const std::string& json, const char* outcome) {
	// Each answer made here has 32 more characters behind its JSON, which must not disturb the
	// reading. So "{" arrives as an empty object with braces after it, and "" as braces alone.
	return {341856, {{"error", "no"}, {"data", json + std::string(32, '}')}}, outcome};
}

// After a failure the id, the key and type 0 are as the setup left them. A platform's own refusal
// closes the screen as well; a failed answer 341856 leaves it open.
constexpr char loginFailed[] = "1001 guest-key 0, Login failed. Please try again., closed";
constexpr char loginFailedHere[] = "1001 guest-key 0, Login failed. Please try again.";
constexpr char notBound[] = "1001 guest-key 0, The account could not be bound., closed";

// Facebook's success changes nothing yet: it only sends 341849 to bind or 341856 to switch, and
// the answer to that decides. For Google, code 0 binds and takes a new id and key if they are
// there, 1 counts as bound but ignores the foreign id 7, 2 fails, and an empty code just closes
// the screen. A switch with an id but no key keeps the old pair whole, never 7 with the old key.
// The types seen at the end are 1 for the device, 2 for Facebook and 4 for Google.
INSTANTIATE_TEST_SUITE_P(
    Answers, AccountAnswerTest,
    testing::Values(
        // Facebook's own id and key are none of the game's.
        platform("BindToFaceBook", "0", "fb", "token", "1001 guest-key 0, asks 341849"),
        platform("BindToFaceBook", "1", "", "", notBound),
        platform("switchToFacebook", "0", "fb", "token", "1001 guest-key 0, asks 341856"),
        platform("switchToFacebook", "1", "fb", "token", loginFailed),
        platform("switchToFacebook", "0", "", "token", loginFailed),

        platform("BindToGoogle", "0", "1001", "new-key", "1001 new-key 1 bound, Account bound, closed"),
        platform("BindToGoogle", "0", "", "", "1001 guest-key 1 bound, Account bound, closed"),
        platform("BindToGoogle", "1", "7", "k", "1001 guest-key 1 bound, This account is already bound., closed"),
        platform("BindToGoogle", "2", "7", "k", notBound),
        platform("BindToGoogle", "", "7", "k", "1001 guest-key 0, closed"),
        platform("SwitchToGoogle", "0", "7", "k", "7 k 4 bound, restart"),
        platform("SwitchToGoogle", "0", "7", "", "1001 guest-key 4 bound, restart"),
        platform("SwitchToGoogle", "1", "7", "k", loginFailed), platform("SwitchToGoogle", "2", "7", "k", loginFailed),
        platform("SwitchToDevice", "0", "7", "k", "7 k 1, restart"),
        platform("SwitchToDevice", "", "7", "k", loginFailed), platform("Else", "0", "7", "k", "1001 guest-key 0"),

        Answer{341849, {{"error", "no"}}, "1001 guest-key 1 bound, Account bound, closed"},
        Answer{341849, {{"error", "yes"}}, "1001 guest-key 0, The account could not be bound."},
        login(R"({"result": {"qorid": "7", "access_key": "k"}})", "7 k 2 bound, restart"),
        login(R"({"result": {"qorid": 7, "access_key": "k"}})", "7 k 2 bound, restart"),
        login(R"({"result": {"qorid": "7", "access_key": null}})", loginFailedHere),
        login(R"({"result": ["7", "k"]})", loginFailedHere), login("", loginFailedHere), login("{", loginFailedHere),
        Answer{341856, {{"data", "short"}}, loginFailedHere}, Answer{341856, {{"error", "yes"}}, loginFailedHere}));

TEST_P(AccountAnswerTest, KeepsOneWholeAccount) {
	const auto& [id, answer, expected] = GetParam();
	java::deliver(id, answer);
	EXPECT_EQ(outcome(), expected);
	// The kept key and the new one contain "key", so a line that logged either would be found.
	for (const std::string& line : probe.log) EXPECT_EQ(line.find("key"), line.npos) << line;
}

TEST_F(BindingTest, ExpiredKeyOrNoGoogleAccountEndsTheAttempt) {
	// Puts the key's time in the past, so getLoginKey() gives nothing. That is why the outcome has
	// two spaces after the id, and why no request to bind goes out.
	account.saveData("time", "0");
	java::deliver(393222, platform("BindToFaceBook", "0", "fb", "token", "").answer);
	EXPECT_EQ(outcome(), "1001  0, The account could not be bound., closed");

	// Lets the first attempt's tip go away, so that the text read below belongs to the second one.
	stage->step(200);
	openScreen<LayerBindAccount>()->onShowOperateionItem(LayerBindAccount::Bind);
	stage->step(20);
	// The second entry of the list is Google; the Java side has named no account in this test, so
	// a tap can only end in the tip.
	const Widget* google = findScreen(TypeLayerBindAccount)->ui<List>("ListView_Binding").item(1);
	probe.tap(google->toWindow(google->box().middle()));
	EXPECT_EQ(findScreen(TypeLayerTip)->ui<TextBox>("Label_Tip").text(), "There is no Google account on this device.");
	EXPECT_FALSE(findScreen(TypeLayerBindAccount));
}

// The device's own bound flag, 0 and then 1, has to survive two switches in a row, although the
// account counts as bound while another platform's is in use.
TEST_F(BindingTest, DevicesAccountComesBackAsItWas) {
	for (const int bound : {0, 1}) {
		account.saveAccountIsBind(bound);
		account.switchTo(LoginByFacebook);
		account.switchTo(LoginByGoogle);
		EXPECT_TRUE(account.getAccountIsBind());
		account.switchTo(LoginByDevice);
		EXPECT_EQ(account.getAccountIsBind(), bound > 0);
	}
	// A rejected key ends in the device's account, too.
	account.switchTo(LoginByGoogle);
	java::deliver(341846, {{"login", "yes"}, {"acckey", "k"}, {"qorid", "7"}});
	EXPECT_TRUE(account.isOfDevice());
}

TEST_F(SessionTest, ChangeOfPlayerLeavesNothingBehind) {
	constexpr std::uint16_t result = 10208;
	// Counts the results that have reached the server, by the message type in the head that each
	// request begins with.
	const auto results = [&] {
		return std::count_if(server.requests.begin(), server.requests.end(), [](const std::string& request) {
			return reinterpret_cast<const MsgHead&>(*request.data()).usMsgType == result;
		});
	};
	ASSERT_TRUE(enterHub());
	g->_dataPlayer->setunionId(5);
	// The result goes out once and is also held. If it outlived the change of player, the
	// reconnection at the end would send it a second time.
	g->_mgrNetMsg->setReconnecting(true);  // so the result is held, to be sent again
	g->_mgrNetMsg->sendMsg(MsgHead{sizeof(MsgHead), result});
	stage->step(10);
	ASSERT_EQ(results(), 1);

	// Once a Google account is known, opening the screen is enough to switch the player and go
	// back to the first screen.
	desktop.receive(393225, {{"GoogleAccount", "vega@example.com"}});
	openScreen(TypeLayerBindAccount);
	stage->step(2);
	ASSERT_TRUE(g->_mgrLogin->getLayerCheckGameUI());
	EXPECT_FALSE(g->_mgrItem->queryItemByID(1));
	// News for the former player: a copy of his item 1 under the id 100. It is sent while the new
	// player is still loading, and must not turn up among his items.
	Props late = *server.player.item(1);
	late.id = 100;
	MSG_RESP_REFRESHPROPS news{};
	news.count = 1;
	news.changes[0] = {PropsChange::add, {}, late};
	ASSERT_TRUE(until([] { return findScreen(TypeLayerLoadRes); }, 5));
	server.send(news);

	ASSERT_TRUE(until([] { return findScreen(TypeLayerGuiMain); }, 15));
	EXPECT_EQ(g->_dataPlayer->getPlayerName(), "Pilot 1002");
	EXPECT_EQ(g->_dataPlayer->getunionId(), 0);
	EXPECT_TRUE(g->_mgrItem->queryItemByID(1));
	EXPECT_FALSE(g->_mgrItem->queryItemByID(100));

	// Breaks the connection and waits until the state has left 0 and come back to it, so the game
	// has reconnected. The count of 1 then shows that the old result was dropped.
	server.drop();
	ASSERT_TRUE(until([] { return g->_mgrLogin->getReState() != 0; }, 1));
	ASSERT_TRUE(until([] { return g->_mgrLogin->getReState() == 0; }, 5));
	stage->step(10);
	EXPECT_EQ(results(), 1);
}

}  // namespace

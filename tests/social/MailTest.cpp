// The mailbox, as lists fill it.
#include "../GameTest.h"
#include "content/MgrSetting.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/MailRecords.h"
#include "social/MgrMail.h"

namespace {

// Each test starts with the game set up and then the mailbox, in that order. Lists come in through
// the message dispatcher, as packets would.
struct Mail : GameTest {
	Mail() {
		global->init();
		g->_mgrMail->init();
	}

	static EmailContent mail(int id, int time, const std::string& content = "") {
		EmailContent one{};
		one.id = id;
		one.time = time;
		one.kind = MailRaid;
		fillText(one.content, content);
		return one;
	}
	// The announced number is given apart from the mails copied in, so a list may claim more than
	// it holds.
	static void receive(int kind, std::initializer_list<EmailContent> mails, int announced) {
		MSG_RESP_EMAILLIST list{};
		list.kind = kind;
		list.count = announced;
		list.pages = 2;
		std::copy(mails.begin(), mails.end(), list.mails);
		endAfter(list, list.mails, mails.size());
		g->_mgrMsgProcess->prosssMsg(&list);
	}
};

TEST_F(Mail, aListReplacesAllButTheReportsOfRaids) {
	receive(MailRaid, {mail(7, 1)}, 1);
	// The later mail of id 2 takes the place of the first, so two remain. Time 20 stands before
	// time 10: the newest comes first.
	receive(MailAction, {mail(1, 10), mail(2, 30), mail(2, 20)}, 3);  // the second of an id counts
	ASSERT_EQ(g->_mgrMail->getMailsBySort(MailAction).size(), 2u);
	EXPECT_EQ(int{g->_mgrMail->getMailsBySort(MailAction)[0].id}, 2);
	EXPECT_TRUE(g->_mgrMail->hasNextPage());
	EXPECT_FALSE(g->_mgrMail->hasLastPage());

	// This list drops the action mails, but raid mail 7 stays until forget().
	receive(MailSystem, {mail(3, 5)}, 500);  // more than have come
	EXPECT_EQ(g->_mgrMail->getMails(MailSystem).size(), 1u);
	EXPECT_TRUE(g->_mgrMail->getMails(MailAction).empty());
	EXPECT_TRUE(g->_mgrMail->getMail(MailRaid, 7));
	EXPECT_FALSE(g->_mgrMail->getMail(9, 7));

	g->_mgrMail->forget();
	EXPECT_FALSE(g->_mgrMail->getMail(MailRaid, 7));
}

TEST_F(Mail, aReportTellsOfItsRaid) {
	const PvpContent report = mail(1, 0, "2,101,Bex,0,5,6").GetPvpContent();
	EXPECT_EQ(report.kind, 2);
	EXPECT_EQ(report.playerId, 101);
	EXPECT_EQ(report.name, "Bex");
	EXPECT_EQ(report.involved, 0);
	// Six fields are needed. With five the report stays at kind 0.
	EXPECT_EQ(mail(1, 0, "2,101,Bex,0,5").GetPvpContent().kind, 0);
	// Splitting drops empty fields, so this text yields five as well.
	EXPECT_EQ(mail(1, 0, "2,,101,Bex,0,5").GetPvpContent().kind, 0);  // an empty field is none
	EXPECT_EQ(EmailContent::split("a,,b,", ","), (std::vector<std::string>{"a", "b"}));
}

TEST_F(Mail, timesAreTheServers) {
	EXPECT_EQ(MgrMail::getTime(0), "Thu Jan  1 08:00:00 1970 (GMT-8)");
	// The language changes only how the moment is written; both texts read 08:00 for time 0.
	for (const Language* language : g->_mgrSetting->getLanguages())
		if (language->string_type == "chs") g->_mgrSetting->setLanguageId(language->id);
	EXPECT_EQ(MgrMail::getTime(0), "1970-01-01 08:00:00");
}

}  // namespace

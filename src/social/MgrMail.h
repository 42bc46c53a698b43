// The mailbox as the server sent it last: a page of one kind of mail, and how many wait of each. Only raids' reports stay,
// since they have a list of their own.
#pragma once

#include <array>
#include <map>
#include <string>
#include <vector>

#include "app/frame/MgrActiveView.h"
#include "net/messages/MailRecords.h"

class MgrMail {
public:
	using Mails = std::map<int, EmailContent>;  // by id

	bool init();
	void clear();   // all but the raids' reports
	void forget();  // another player has logged in

	void heard(int voice);                        // it is no news any more
	void addMail(int kind, const EmailContent&);  // in place of one with its id
	const EmailContent* getMail(int kind, int id) const;
	const Mails& getMails(int kind) const;
	std::vector<EmailContent> getMailsBySort(int kind) const;  // the newest first; none of the raids' reports

	// ---- requests
	void postMailList(int kind, int page);
	void postAgain() { postMailList(_askedKind, _askedPage); }  // for the page that was asked for last
	void postReadMail(int kind, int id, bool all);              // all: every one of a friend's gifts, or of his help
	bool hasNextPage() const { return _page < _pages - 1; }
	bool hasLastPage() const { return _page > 0; }
	void postNextPage();
	void postLastPage();  // the one before

	// ---- the last list
	int getUnreadNum(int kind) const;
	int getPage() const { return _page; }  // from 0 on
	int getPageCount() const { return _pages; }
	int getType() const { return _kind; }
	int getAskedType() const { return _askedKind; }  // by the tab that was touched last

	// The mail screen stands, and is filled by what comes. Without it a list opens it, unless the screen itself has asked
	// for that and was closed meanwhile.
	void setIsLoadUI(bool loaded) { _screenLoaded = loaded; }
	bool isLoadUI() const { return _screenLoaded; }

	// A server's time, as the player reads it; in English in this format.
	static std::string getTime(int seconds, const char* english = "%c");

	// Who has helped, by player. The screen that shows them empties it.
	std::map<int, MSG_RESP_READMAIL_RESULT_INFO> readResults;

private:
	void listCame(const MSG_RESP_EMAILLIST&);
	void helpersCame(const MSG_RESP_READMAIL_RESULT&);
	void mailRead(const MSG_RESP_READEMAIL&);
	void showReward(const MailAttachment* first, int count) const;

	std::array<Mails, 5> _mails;  // by kind, as the unread ones
	std::array<int, 5> _unread{};
	int _page = 0, _pages = 0;
	int _kind = MailSystem;
	int _askedKind = MailSystem, _askedPage = 0;
	int _readKind = MailSystem;  // whose answer is awaited
	AskedFrom _asked;            // for raids' reports, which open a screen
	bool _screenLoaded = false;
	bool _screenAsked = false;  // the screen was open then: what comes must not open it again
};

// The mails of a player of the stand-in. What brings something goes once that was taken; voices stay, and of the
// raids' reports the last fifty.
#pragma once

#include <string>
#include <vector>

#include "Keeps.h"
#include "net/messages/MailRecords.h"

struct Person;

class Mailbox {
public:
	// ---- who writes to him. The game hears of it by Player::news().
	void giveAction(const Person&, int points);
	void payHelp(const Person&, int gold);  // for what the player, or his plane, has done for another
	// From the server: the text gets the name of what comes, and how much.
	void reward(int text, const MailAttachment&);
	int leaveVoice(const Person&);  // the mail's id, by which the game asks for the voice
	EmailContent& add(MailKind, const std::string& content, const std::string& sender = "");

	// ---- the player reads
	EmailContent* find(int id);                    // null: it has gone
	std::vector<EmailContent> of(MailKind) const;  // the newest first
	void remove(int id);
	int unread(MailKind) const;
	int unread() const;  // without the raids' reports, which have a badge of their own
	MSG_RESP_EMAILLIST page(int kind, int page) const;

private:
	void forgetRaids();

	std::vector<EmailContent> _mails;  // the oldest first
	int _lastId = 0;

public:
	KEEPS(_mails, _lastId);
};

// Mails: lists of them, and what reading one brings.
#pragma once

#include <string>
#include <vector>

#include "net/MsgHead.h"

enum MailKind : int { MailSystem = 0, MailAction = 1, MailAssist = 2, MailRaid = 3, MailVoice = 4 };

// What a raid's report says. Kind 0: it can't be read.
struct PvpContent {
	int kind = 0;  // 1: a message that can't be answered
	int playerId = 0;
	std::string name;
	int involved = 0;  // the player who was raided; 0: the reader
	int more[2] = {};
};

#pragma pack(push, 1)

struct MailAttachment {
	std::int32_t type, item, count;
	std::int32_t unused;
};
static_assert(sizeof(MailAttachment) == 16);

struct EmailContent {
	enum Flags : std::uint8_t { answerable = 1, revenged = 2, calledForHelp = 4 };

	char content[128];  // fields with commas between them, by the mail's kind
	char sender[32];
	std::int32_t time;  // seconds since 1970
	std::uint32_t unused;
	std::int32_t id;
	std::int32_t target;  // of a raid's report: whom an answer to it concerns
	MailAttachment attachments[5];
	std::uint8_t kind;
	std::uint8_t heard;  // of a voice
	std::uint8_t flags;
	std::uint8_t filler;

	PvpContent GetPvpContent() const;
	static std::vector<std::string> split(const std::string& text, const std::string& separator);  // no empty pieces
};
static_assert(sizeof(EmailContent) == 260);

struct MSG_REQ_EMAILLIST : Message<MSG_REQ_EMAILLIST, 10031> {
	MSG_REQ_EMAILLIST(int kind, int page) : kind(kind), page(page) {}
	std::int32_t kind;
	std::int32_t unused = 0;
	std::int32_t page;  // from 0 on
};
static_assert(sizeof(MSG_REQ_EMAILLIST) == 24);

struct MSG_RESP_EMAILLIST : Message<MSG_RESP_EMAILLIST, 10032> {
	std::int32_t kind, page, pages;
	std::int32_t unread[5];  // by kind
	std::int32_t count;
	EmailContent mails[10];
};
static_assert(sizeof(MSG_RESP_EMAILLIST) == 2648);

// Reads a mail, and takes what it brings.
struct MSG_REQ_READEMAIL : Message<MSG_REQ_READEMAIL, 10033> {
	enum Mode : std::int32_t { one = 2, allActions = 3, allAssists = 4 };
	MSG_REQ_READEMAIL(Mode mode, int mail) : mode(mode), mail(mail) {}
	Mode mode;
	std::int32_t mail;
};
static_assert(sizeof(MSG_REQ_READEMAIL) == 20);

struct MSG_RESP_READEMAIL : Message<MSG_RESP_READEMAIL, 10034> {
	std::uint32_t unused;
	std::uint32_t result;  // 3007: the backpack is full
	std::uint32_t unused2[2];
	std::int32_t count;
	MailAttachment rewards[6];
	std::uint32_t unused3;
};
static_assert(sizeof(MSG_RESP_READEMAIL) == 132);

// A friend who has helped. What several mails tell of one friend is added up.
struct MSG_RESP_READMAIL_RESULT_INFO {
	std::int32_t playerId;
	std::int32_t sum;
	std::int32_t vip;
	std::int32_t head;
	std::int32_t help;
	char name[32];
};
static_assert(sizeof(MSG_RESP_READMAIL_RESULT_INFO) == 52);

// Comes before the answer to who reads a friend's mail.
struct MSG_RESP_READMAIL_RESULT : Message<MSG_RESP_READMAIL_RESULT, 10038> {
	std::uint8_t unused;
	std::int32_t count;
	MSG_RESP_READMAIL_RESULT_INFO results[5];
};
static_assert(sizeof(MSG_RESP_READMAIL_RESULT) == 277);

#pragma pack(pop)

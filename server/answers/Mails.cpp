// The player's mails, and what they bring.
#include <algorithm>
#include <iterator>

#include "Answers.h"
#include "People.h"

namespace {

constexpr int mostAction = 50;  // from friends a day, as the content has it

void sendList(Client& to, const MSG_REQ_EMAILLIST& request) {
	Mailbox& mails = to.player.mails;
	to.send(mails.page(request.kind, request.page));
	if (request.kind != MailRaid) return;
	for (const EmailContent& report : mails.of(MailRaid)) mails.find(report.id)->heard = 1;  // the list tells all
	to.send(to.player.news());
}

// Resources go to the player's values, all else into his backpack.
void take(Client& to, const MailAttachment& what) {
	if (int* resource = to.player.resource(what.type)) {
		*resource += what.count;
	} else if (what.item) {
		give(to, static_cast<std::uint32_t>(what.item), what.count);
	}
}

// A mail that brings something goes with it. What several bring of one kind is told as one.
void read(Client& to, const EmailContent& mail, MSG_RESP_READEMAIL& answer) {
	Player& player = to.player;
	for (MailAttachment what : mail.attachments) {
		if (!what.count) continue;
		if (mail.kind == MailAction) player.actionGot += what.count;
		if (mail.kind == MailAssist) player.assGold += what.count;
		take(to, what);
		auto* end = answer.rewards + answer.count;
		auto* same = std::find_if(answer.rewards, end,
		                          [&](auto& other) { return other.type == what.type && other.item == what.item; });
		if (same != end)
			same->count += what.count;
		else if (end != std::end(answer.rewards))
			answer.rewards[answer.count++] = what;
	}
	if (mail.kind == MailVoice || mail.kind == MailRaid)
		player.mails.find(mail.id)->heard = 1;
	else
		player.mails.remove(mail.id);
}

// In parts, as many as it takes.
void tellHelpers(Client& to, const std::vector<EmailContent>& mails) {
	MSG_RESP_READMAIL_RESULT helpers{};
	const auto flush = [&] {
		if (helpers.count) to.send(helpers);
		helpers = {};
	};
	for (const EmailContent& mail : mails) {
		const Person* person = findPerson(static_cast<std::uint32_t>(mail.target));
		if (!person) continue;
		auto& row = helpers.results[helpers.count++];
		row.playerId = mail.target;
		row.vip = person->vip;
		row.head = person->head;
		row.sum = row.help = mail.attachments[0].count;
		fillText(row.name, person->name);
		if (helpers.count == std::ssize(helpers.results)) flush();
	}
	flush();
}

void readMails(Client& to, const MSG_REQ_READEMAIL& request) {
	Player& player = to.player;
	std::vector<EmailContent> mails;
	if (request.mode == request.allActions) mails = player.mails.of(MailAction);
	if (request.mode == request.allAssists) mails = player.mails.of(MailAssist);
	if (const EmailContent* mail = request.mode == request.one ? player.mails.find(request.mail) : nullptr)
		mails = {*mail};
	if (request.mode == request.allAssists) tellHelpers(to, mails);

	MSG_RESP_READEMAIL answer{};
	for (const EmailContent& mail : mails)
		if (mail.kind != MailAction || player.actionGot < mostAction) read(to, mail, answer);
	to.send(player.values());
	to.send(player.news());
	to.send(answer);
}

}  // namespace

const AnswerTable mailAnswers = {on(sendList), on(readMails, refusal<MSG_RESP_READEMAIL>)};

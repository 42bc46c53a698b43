#include "Mailbox.h"

#include <algorithm>

#include "People.h"
#include "engine/core/Clock.h"
#include "net/MsgReader.h"

namespace {

constexpr int gold = 2, actionPoints = 3;  // kinds of resources
constexpr int sentAction = 16003, flewWithYou = 16010;

std::string textOf(std::initializer_list<int> numbers, const std::string& end) {
	std::string text;
	for (const int number : numbers) text += std::to_string(number) + ',';
	return text + end;
}

void attach(EmailContent& mail, const Person& from, const MailAttachment& what) {
	mail.target = static_cast<std::int32_t>(from.id);
	mail.attachments[0] = what;
}

}  // namespace

void Mailbox::giveAction(const Person& from, int points) {
	attach(add(MailAction, textOf({sentAction, 0, 0, from.vip, from.head}, from.name), from.name), from,
	       {actionPoints, 0, points, 0});
}

void Mailbox::payHelp(const Person& from, int pay) {
	attach(
	    add(MailAssist, textOf({flewWithYou, 0, pay, from.vip, from.head}, from.name + std::string(",0")), from.name),
	    from, {gold, 0, pay, 0});
}

void Mailbox::reward(int text, const MailAttachment& what) {
	add(MailSystem, textOf({text, what.type, what.item}, std::to_string(what.count))).attachments[0] = what;
}

int Mailbox::leaveVoice(const Person& from) {
	EmailContent& mail = add(MailVoice, "", from.name);
	mail.target = static_cast<std::int32_t>(from.id);
	return mail.id;
}

EmailContent& Mailbox::add(MailKind kind, const std::string& content, const std::string& sender) {
	if (kind == MailRaid) forgetRaids();
	EmailContent& mail = _mails.emplace_back();
	mail = {};
	mail.id = ++_lastId;
	mail.kind = static_cast<std::uint8_t>(kind);
	mail.time = static_cast<std::int32_t>(eng::wallSeconds());
	fillText(mail.content, content);
	fillText(mail.sender, sender);
	return mail;
}

// Before a new report comes: nothing else takes old ones away.
void Mailbox::forgetRaids() {
	constexpr std::size_t most = 50;
	std::vector<EmailContent> reports = of(MailRaid);
	for (; reports.size() >= most; reports.pop_back()) remove(reports.back().id);
}

EmailContent* Mailbox::find(int id) {
	const auto found = std::ranges::find_if(_mails, [id](const EmailContent& mail) { return mail.id == id; });
	return found == _mails.end() ? nullptr : &*found;
}

std::vector<EmailContent> Mailbox::of(MailKind kind) const {
	std::vector<EmailContent> mails;
	for (const EmailContent& mail : _mails)
		if (mail.kind == kind) mails.insert(mails.begin(), mail);
	return mails;
}

void Mailbox::remove(int id) {
	std::erase_if(_mails, [id](const EmailContent& mail) { return mail.id == id; });
}

int Mailbox::unread(MailKind kind) const {
	return static_cast<int>(
	    std::ranges::count_if(_mails, [kind](const EmailContent& mail) { return mail.kind == kind && !mail.heard; }));
}

int Mailbox::unread() const { return unread(MailSystem) + unread(MailAction) + unread(MailAssist) + unread(MailVoice); }

MSG_RESP_EMAILLIST Mailbox::page(int kind, int page) const {
	MSG_RESP_EMAILLIST list{};
	constexpr int rows = std::size(decltype(list.mails){});
	const std::vector<EmailContent> mails = of(static_cast<MailKind>(kind));
	const int count = static_cast<int>(mails.size());
	list.kind = kind;
	list.pages = std::max(1, (count + rows - 1) / rows);
	list.page = std::clamp(page, 0, list.pages - 1);
	for (int i = MailSystem; i <= MailVoice; ++i) list.unread[i] = unread(static_cast<MailKind>(i));
	for (int i = list.page * rows; i < count && list.count < rows; ++i) list.mails[list.count++] = mails[i];
	return list;
}

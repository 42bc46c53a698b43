#include "social/MgrMail.h"

#include <algorithm>
#include <cstdlib>
#include <ctime>
#include <iterator>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrConst.h"
#include "content/MgrSetting.h"
#include "content/MgrString.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "pvp/LayerPVPEmail.h"
#include "social/LayerHelpFriend.h"
#include "social/LayerMail.h"

namespace {

bool isKind(int kind) { return kind >= MailSystem && kind <= MailVoice; }

// Resources are told by their type, all else by the item's.
rewardObj rewardOf(const MailAttachment& one) { return rewardObj::of(one.type, one.item, one.count); }

}  // namespace

// ---- a raid's report

std::vector<std::string> EmailContent::split(const std::string& text, const std::string& separator) {
	if (separator.empty()) return {};
	std::vector<std::string> pieces = eng::split(text, separator);
	std::erase(pieces, "");
	return pieces;
}

PvpContent EmailContent::GetPvpContent() const {
	constexpr std::size_t longestName = 31;
	if (kind != MailRaid) return {};
	const std::vector<std::string> fields = split(fieldText(content), ",");
	if (fields.size() < 6) return {};
	const auto number = [&fields](int field) { return std::atoi(fields[field].c_str()); };
	return {number(0), number(1), wholeCharacters(fields[2], longestName), number(3), {number(4), number(5)}};
}

// ---- the mailbox

bool MgrMail::init() {
	g->_mgrMsgProcess->handle<MSG_RESP_EMAILLIST>([](const auto& list) { g->_mgrMail->listCame(list); });
	g->_mgrMsgProcess->handle<MSG_RESP_READMAIL_RESULT>([](const auto& helpers) { g->_mgrMail->helpersCame(helpers); });
	g->_mgrMsgProcess->handle<MSG_RESP_READEMAIL>([](const auto& answer) { g->_mgrMail->mailRead(answer); });
	return true;
}

void MgrMail::clear() {
	readResults.clear();
	for (int kind = MailSystem; kind <= MailVoice; ++kind)
		if (kind != MailRaid) _mails[kind].clear();
}

void MgrMail::forget() {
	clear();
	_mails[MailRaid].clear();
	_unread = {};
	_page = _pages = 0;
}

void MgrMail::addMail(int kind, const EmailContent& mail) {
	if (isKind(kind)) _mails[kind].insert_or_assign(int{mail.id}, mail);
}

void MgrMail::heard(int voice) {
	const auto mail = _mails[MailVoice].find(voice);
	if (mail == _mails[MailVoice].end() || mail->second.heard) return;
	mail->second.heard = 1;
	_unread[MailVoice] = std::max(0, _unread[MailVoice] - 1);
}

const EmailContent* MgrMail::getMail(int kind, int id) const {
	const Mails& mails = getMails(kind);
	const auto found = mails.find(id);
	return found == mails.end() ? nullptr : &found->second;
}

const MgrMail::Mails& MgrMail::getMails(int kind) const {
	static const Mails none;
	return isKind(kind) ? _mails[kind] : none;
}

std::vector<EmailContent> MgrMail::getMailsBySort(int kind) const {
	std::vector<EmailContent> sorted;
	if (kind == MailRaid) return sorted;
	for (const auto& [id, mail] : getMails(kind)) sorted.push_back(mail);
	std::ranges::stable_sort(sorted, [](const EmailContent& a, const EmailContent& b) { return a.time > b.time; });
	return sorted;
}

int MgrMail::getUnreadNum(int kind) const { return isKind(kind) ? _unread[kind] : 0; }

std::string MgrMail::getTime(int seconds, const char* english) {
	constexpr int hoursAhead = 100;
	const int hours = g->_mgrConst->integer(hoursAhead, 8);
	const std::time_t time = std::time_t{seconds} + hours * 3600;
	std::tm parts{};
	gmtime_r(&time, &parts);
	const bool isEnglish = g->_mgrSetting->getLanguageCol() == "eng";
	char text[100];
	std::strftime(text, sizeof text, isEnglish ? english : "%Y-%m-%d %X", &parts);
	return isEnglish ? format("%s (GMT-%d)", {text, hours}) : text;
}

// ---- requests

void MgrMail::postMailList(int kind, int page) {
	_askedKind = kind;
	_askedPage = page;
	if (kind == MailRaid) _asked.here();
	_screenAsked = kind != MailRaid && findScreen<LayerMail>();
	g->_mgrNetMsg->sendAlways(MSG_REQ_EMAILLIST(kind, page));
}

void MgrMail::postReadMail(int kind, int id, bool all) {
	using Request = MSG_REQ_READEMAIL;
	Request::Mode mode = Request::one;
	if (all && kind == MailAction) mode = Request::allActions;
	if (all && kind == MailAssist) mode = Request::allAssists;
	_readKind = kind;
	g->_mgrNetMsg->sendAlways(Request(mode, id));
}

void MgrMail::postNextPage() {
	if (hasNextPage()) postMailList(_kind, _page + 1);
}

void MgrMail::postLastPage() {
	if (hasLastPage()) postMailList(_kind, _page - 1);
}

// ---- answers

void MgrMail::listCame(const MSG_RESP_EMAILLIST& list) {
	auto* screen = findScreen<LayerMail>();
	const bool isLeft = !screen || list.kind != _askedKind;  // the player has closed it since, or turned to another tab
	if (_screenAsked && list.kind != MailRaid && isLeft) return;
	clear();
	_kind = list.kind;
	_page = list.page;
	_pages = boundedPages(list.pages);
	for (int kind = MailSystem; kind <= MailVoice; ++kind) _unread[kind] = list.unread[kind];
	for (const EmailContent& mail : arrived(list, list.mails, list.count)) addMail(_kind, mail);

	if (_kind == MailRaid) {
		auto* reports = _asked.isLeft() ? findScreen<LayerPVPEmail>() : openScreen<LayerPVPEmail>();
		if (reports) reports->initPVPMailList();
		return;
	}
	if (!_screenLoaded || !screen) return openScreen(TypeLayerMail);
	screen->loadListView(_kind);
}

void MgrMail::helpersCame(const MSG_RESP_READMAIL_RESULT& helpers) {
	for (auto one : arrived(helpers, helpers.results, helpers.count)) {
		one.sum = bounded(one.sum);
		one.help = bounded(one.help);
		const auto [known, isNew] = readResults.try_emplace(int{one.playerId}, one);
		if (isNew) continue;
		known->second.sum += one.sum;
		known->second.help += one.help;
	}
}

void MgrMail::mailRead(const MSG_RESP_READEMAIL& answer) {
	constexpr std::uint32_t backpackFull = 3007;
	if (answer.result == backpackFull) return LayerTip::OpenConfirmExtendPack();
	if (answer.result) return LayerTip::OpenDialog(static_cast<int>(answer.result));
	const auto rewards = arrived(answer, answer.rewards, answer.count);
	showReward(rewards.data(), static_cast<int>(rewards.size()));
	if (auto* screen = findScreen<LayerMail>()) screen->refreshContent();
}

void MgrMail::showReward(const MailAttachment* first, int count) const {
	constexpr int received = 12023, goldReceived = 16014, actionReceived = 16007;
	if (count < 1) return;
	if (_readKind == MailSystem) {
		std::vector<rewardObj> rewards;
		std::transform(first, first + count, std::back_inserter(rewards), rewardOf);
		return LayerTip::OpenRewardConfirmBox(rewards, "", false);
	}
	if (_readKind == MailAssist) {
		if (readResults.empty()) return;
		if (auto* helpers = openScreen<LayerHelpFriend>()) helpers->initContent(first->count);
		return;
	}
	const auto tell = [first](int words) { LayerTip::OpenDialog(format(text(words), {int{first->count}})); };
	switch (first->type) {
		case 1: return;
		case 2: return tell(goldReceived);
		case 3: return tell(actionReceived);
		default: return LayerTip::OpenDialog(received);
	}
}

/*
 * Answers the game's requests for logging in, binding and switching accounts. receive() finds the
 * handler by the request's number, and the handler replies through answerLater() instead of
 * returning a result. The handlers share _accounts, which maps an outside account (Google or
 * Facebook) to a game account and is kept in a text file, and _playing, the account that binding
 * applies to, so notePlayer() has to run before a binding. mood decides whether requests are
 * answered, refused, cancelled or left without a reply.
 */
#include "java/AccountService.h"

#include <algorithm>
#include <cstdlib>
#include <fstream>
#include <utility>

using eng::Table;

namespace {

constexpr int loggedIn = 341841, platformAnswer = 393222;
constexpr char deviceAccount[] = "1001";
constexpr char facebookAccount[] = "facebook-77", facebookToken[] = "facebook-token";

// The keys that the caller hasn't given are added without a value, so each answer has all four.
// Neither insert nor try_emplace replaces what is already in more.
void answerPlatform(const char* invokeType, const char* code, const Table& more = {}) {
	Table answer = more;
	answer.insert({{"invokeType", invokeType}, {"ReturnCode", code}});
	for (const char* key : {"QorId", "AccessKey", "token", "guest"}) answer.try_emplace(key);
	eng::java::answerLater(platformAnswer, std::move(answer));
}

}  // namespace

// Each line holds the game account, a space and the outside account. The latter takes the rest of
// the line, so it may contain spaces. Without a file the table starts empty.
AccountService::AccountService(std::string file) : _file(std::move(file)) {
	std::ifstream known(_file);
	std::string account, outside;
	while (known >> account >> std::ws && std::getline(known, outside)) _accounts[outside] = account;
}

bool AccountService::receive(int id, Table data) {
	static const std::map<int, void (AccountService::*)(Table&)> all = {
	    {loggedIn, &AccountService::notePlayer},   {341845, &AccountService::makeGuest},
	    {341849, &AccountService::bind},           {341856, &AccountService::logIn},
	    {393220, &AccountService::tellBound},      {393223, &AccountService::listGoogle},
	    {393221, &AccountService::bindGoogle},     {393225, &AccountService::switchToGoogle},
	    {393233, &AccountService::bindFacebook},   {393234, &AccountService::switchToFacebook},
	    {393232, &AccountService::switchToDevice},
	};
	const auto found = all.find(id);
	if (found == all.end()) return false;
	// A silent service still returns true, for the number is known; only the reply stays away. The
	// login is noted even then, or later bindings would go to the wrong account.
	if (mood != isSilent || id == loggedIn) (this->*found->second)(data);
	return true;
}

// ---- the game's accounts

std::string AccountService::keyOf(const std::string& account) {
	// The key follows from the account, so it needn't be stored: 1002 has "key-of-1002".
	return account == deviceAccount ? "guest" : "key-of-" + account;
}

// Finds the game account, or makes one with the next number: with 1002 and 1004 in the table a new
// one gets 1005, with an empty table 1002. For a known outside account bindTo() returns the old
// entry, and the new number goes unused.
std::string AccountService::accountOf(const std::string& outside) {
	int last = std::atoi(deviceAccount);
	for (const auto& [other, account] : _accounts) last = std::max(last, std::atoi(account.c_str()));
	return bindTo(outside, std::to_string(last + 1));
}

// The first binding stays. Callers compare the returned account with the one they wanted, to learn
// whether the outside account already belongs to another. Only a new entry is appended, so the
// file doesn't collect duplicates.
std::string AccountService::bindTo(const std::string& outside, const std::string& account) {
	const auto [entry, isNew] = _accounts.try_emplace(outside, account);
	if (isNew) std::ofstream(_file, std::ios::app) << account << ' ' << outside << '\n';
	return entry->second;
}

bool AccountService::isBound(const std::string& account) const {
	return std::any_of(_accounts.begin(), _accounts.end(), [&](auto& entry) { return entry.second == account; });
}

void AccountService::tellBound(Table&) { eng::java::answerLater(393220, {{"isBind", isBound(_playing) ? "1" : "0"}}); }

void AccountService::notePlayer(Table& data) { _playing = data["qorid"]; }

// The guest is the same account each time, so whoever comes back as a guest finds it again. The
// reply has a number of its own, one above the request's.
void AccountService::makeGuest(Table&) {
	if (mood == refuses) return eng::java::answerLater(341846, {{"login", "no"}});
	eng::java::answerLater(341846, {{"login", "yes"},
	                                {"isBind", isBound(deviceAccount) ? "yes" : "no"},
	                                {"acckey", keyOf(deviceAccount)},
	                                {"qorid", deviceAccount},
	                                {"channelId", "NONE"}});
}

void AccountService::bind(Table& data) {
	const bool known = data["access_key"] == keyOf(_playing) && data["3rd_access_key"] == facebookToken;
	// The order matters: bindTo() writes to the file, so it may run only after the keys have
	// matched and the mood allows it. Binding the same pair again succeeds; a Facebook account
	// that belongs to another player is an error.
	const bool bound = known && mood != refuses && bindTo(facebookAccount, _playing) == _playing;
	eng::java::answerLater(341849, {{"error", bound ? "no" : "yes"}});
}

void AccountService::logIn(Table& data) {
	// platform_id is compared with the token and platform_key with the account, not the other way
	// round.
	const bool known = data["platform_id"] == facebookToken && data["platform_key"] == facebookAccount;
	if (!known || mood == refuses) return eng::java::answerLater(341856, {{"error", "yes"}, {"data", ""}});
	const std::string account = accountOf(facebookAccount);
	const std::string json = R"({"result": {"qorid": ")" + account + R"(", "access_key": ")" + keyOf(account) + "\"}}";
	// 32 more characters follow the JSON, so data as a whole doesn't parse: a reader has to cut
	// them off first.
	eng::java::answerLater(341856, {{"error", "no"}, {"data", json + std::string(32, '0')}});
}

// ---- the platforms

void AccountService::listGoogle(Table&) {
	eng::java::answerLater(393224, {{"0", "nova@example.com"}, {"1", "vega@example.com"}});
}

void AccountService::bindGoogle(Table& data) {
	constexpr char type[] = "BindToGoogle";
	if (mood == isCancelled) return answerPlatform(type, "3");
	if (mood == refuses) return answerPlatform(type, "2");
	// Has to be asked before bindTo(), which adds the entry. It tells a new binding, "0", from one
	// that this player already had, "1". An account bound to another player gives "2", like a
	// refusal.
	const bool isNew = !_accounts.contains(data["GoogleAccount"]);
	if (bindTo(data["GoogleAccount"], _playing) != _playing) return answerPlatform(type, "2");
	answerPlatform(type, isNew ? "0" : "1", {{"QorId", _playing}, {"AccessKey", keyOf(_playing)}});
}

void AccountService::switchToGoogle(Table& data) { change("SwitchToGoogle", data["GoogleAccount"]); }

void AccountService::switchToDevice(Table&) { change("SwitchToDevice", ""); }

// Switching to an outside account seen for the first time creates a game account for it, through
// accountOf(). Refused and cancelled both give "1" here, unlike in bindGoogle().
void AccountService::change(const char* invokeType, const std::string& outside) {
	if (mood != answers) return answerPlatform(invokeType, "1");
	const std::string account = outside.empty() ? deviceAccount : accountOf(outside);
	answerPlatform(invokeType, "0", {{"QorId", account}, {"AccessKey", keyOf(account)}});
}

// The game hands what Facebook gives it to the account service.
void AccountService::bindFacebook(Table&) {
	constexpr char type[] = "BindToFaceBook";
	if (mood == isCancelled) return answerPlatform(type, "1");
	// QorId and AccessKey carry Facebook's account and token here, not the game's. Nothing is
	// bound yet: that happens in bind(), which is also where a refusal takes effect.
	answerPlatform(type, "0", {{"QorId", facebookAccount}, {"AccessKey", facebookToken}});
}

void AccountService::switchToFacebook(Table&) {
	constexpr char type[] = "switchToFacebook";
	if (mood == isCancelled) return answerPlatform(type, "1");
	// The Facebook account travels as guest, and no game account is named: logIn() finds or
	// creates that from the token and the account.
	answerPlatform(type, "0", {{"AccessKey", facebookToken}, {"token", facebookToken}, {"guest", facebookAccount}});
}

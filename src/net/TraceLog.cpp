// The part of MgrLogin that reports how far players come between the start and the hub.
#include <ctime>

#include "app/BuildSettings.h"
#include "app/Global.h"
#include "java/Channel.h"
#include "net/Encrypt.h"
#include "net/MgrLogin.h"

namespace {

constexpr int traceLog = 341847;
constexpr std::int64_t newbieSeconds = 86'400'000;

std::string md5(const std::string& text) {
	std::string digest;
	Encrypt().ASymEncryptStr(text, digest, 0);
	return digest;
}

std::string localTime(std::time_t now) {
	char text[32] = "";
	std::tm parts{};
	if (localtime_r(&now, &parts)) std::strftime(text, sizeof text, "%Y-%m-%d %H:%M:%S", &parts);
	return text;
}

std::string device(const AccountInfo& account) {
	std::string id = account.getDeviceCode();
	if (id.empty()) identifier::uniqueDeviceIdentifier(id);
	return id;
}

}  // namespace

void MgrLogin::postTraceLog(int step) {
	const std::int64_t now = wallSeconds();
	const bool newbie = now - std::atoll(account.getGameStartTIme().c_str()) < newbieSeconds;
	SendMessageToJava(traceLog, {{"url", TRACE_LOG_URL},
	                             {"game_id", GAME_ID},
	                             {"cookie_id", md5(device(account))},
	                             {"session_id", md5(std::to_string(static_cast<std::uint32_t>(wallMillis())))},
	                             {"time", localTime(now)},
	                             {"newbie", newbie ? "0" : "1"},
	                             {"step", std::to_string(step)}});
}

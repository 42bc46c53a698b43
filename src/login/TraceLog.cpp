// The part of MgrLogin that reports how far players come between the start and the hub.
#include <ctime>

#include "app/BuildSettings.h"
#include "app/Global.h"
#include "java/Channel.h"
#include "login/MgrLogin.h"
#include "net/Encrypt.h"

namespace {

constexpr int traceLog = 341847;
// A thousand days of 86,400 seconds.
constexpr std::int64_t newbieSeconds = 86'400'000;

std::string md5(const std::string& text) {
	std::string digest;
	Encrypt().ASymEncryptStr(text, digest, 0);
	return digest;
}

std::string device(const AccountInfo& account) {
	std::string id = account.getDeviceCode();
	// Reports may be due before a code is saved, so the device is asked then.
	if (id.empty()) identifier::uniqueDeviceIdentifier(id);
	return id;
}

}  // namespace

std::string MgrLogin::getTime(std::time_t time) const {
	// Stays empty if the time can't be converted.
	char text[32] = "";
	std::tm parts{};
	if (localtime_r(&time, &parts)) std::strftime(text, sizeof text, "%Y-%m-%d %H:%M:%S", &parts);
	return text;
}

bool MgrLogin::isNewbie(const long& now) const {
	// Without a saved start time atoll() gives 0, and the present time in seconds since 1970 is
	// far above the limit, so such a player isn't new.
	return now - std::atoll(account.getGameStartTIme().c_str()) < newbieSeconds;
}

void MgrLogin::postTraceLog(std::int64_t step) {
	const long now = wallSeconds();
	// The session id comes from the clock's milliseconds, cut to 32 bits, so it differs from
	// report to report and can't link them.
	SendMessageToJava(traceLog, {{"url", TRACE_LOG_URL},
	                             {"game_id", GAME_ID},
	                             {"cookie_id", md5(device(account))},
	                             {"session_id", md5(std::to_string(static_cast<std::uint32_t>(wallMillis())))},
	                             {"time", getTime(now)},
	                             {"newbie", isNewbie(now) ? "0" : "1"},
	                             {"step", std::to_string(step)}});
}

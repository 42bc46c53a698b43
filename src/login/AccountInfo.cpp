#include "login/AccountInfo.h"

#include <algorithm>
#include <cstdlib>

#include "engine/Engine.h"

namespace {

constexpr std::int64_t SIGN_KEY_TIME = 30 * 24 * 60 * 60;

}  // namespace

void AccountInfo::saveLoginKey(const std::string& key) { settings::setText("signedkey", key); }

void AccountInfo::saveQorID(const std::string& id) {
	if (id != getQorID()) log("local QORID is changed to: %s", id.c_str());
	settings::setText("qorID", id);
}

void AccountInfo::commit() {
	const std::int64_t stored = std::atoll(settings::getText("time").c_str());
	settings::setText("time", std::to_string(std::max(stored, wallSeconds() + SIGN_KEY_TIME)));
	settings::flush();
}

bool AccountInfo::keep(const std::string& id, const std::string& key) {
	if (id.empty() || key.empty()) return false;
	saveQorID(id);
	saveLoginKey(key);
	commit();
	return true;
}

std::string AccountInfo::getLoginKey() const {
	if (wallSeconds() < std::atoll(settings::getText("time").c_str())) return getSignedKey();
	log("=============session id invalid==============");
	return "";
}

std::string AccountInfo::getSignedKey() const { return settings::getText("signedkey"); }
std::string AccountInfo::getQorID() const { return settings::getText("qorID"); }

void AccountInfo::saveAccountIsBind(int bound) { settings::setBool("AccountIsBind", bound > 0); }
bool AccountInfo::getAccountIsBind() const { return settings::getBool("AccountIsBind"); }
void AccountInfo::setLoginType(int type) { settings::setInt("logintype", type); }
int AccountInfo::getLoginType() const { return settings::getInt("logintype"); }

bool AccountInfo::isOfDevice() const { return getLoginType() != LoginByFacebook && getLoginType() != LoginByGoogle; }

void AccountInfo::switchTo(LoginType type) {
	if (isOfDevice()) settings::setBool("DeviceIsBind", getAccountIsBind());
	setLoginType(type);
	saveAccountIsBind(!isOfDevice() || settings::getBool("DeviceIsBind"));
}

void AccountInfo::ChannelId(int id) { settings::setInt("channelId", id); }
int AccountInfo::ChannelId() const { return settings::getInt("channelId"); }

void AccountInfo::saveDeviceCode(const std::string& code) { settings::setText("device_code", code); }
std::string AccountInfo::getDeviceCode() const { return settings::getText("device_code"); }
void AccountInfo::saveGameStartTime(const std::string& seconds) { settings::setText("game_start_time", seconds); }
std::string AccountInfo::getGameStartTIme() const { return settings::getText("game_start_time"); }
void AccountInfo::saveVersion(const std::string& version) { settings::setText("current-version-code", version); }

int AccountInfo::getIsMaintain() const {
	const std::string stored = settings::getText("IsMaintain");
	return stored.empty() ? -1 : std::atoi(stored.c_str());
}

void AccountInfo::saveData(const char* key, const std::string& value) { settings::setText(key, value); }
std::string AccountInfo::getStringData(const char* key) const { return settings::getText(key); }

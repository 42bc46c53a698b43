#include "login/ClientUpdate.h"

#include <cstdlib>
#include <iterator>

#include "login/AccountInfo.h"

namespace {

constexpr struct {
	const char* key;
	std::string ClientUpdate::*text;
} texts[] = {
    {"GameVersion", &ClientUpdate::version},
    {"ForceVersion", &ClientUpdate::forceVersion},
    {"ForceUpdateContent", &ClientUpdate::content},
    {"MaintainMesssage", &ClientUpdate::message},
    {"MessageUrl", &ClientUpdate::url},
    {"NoticeUrl", &ClientUpdate::noticeUrl},
    {"ServerAddr", &ClientUpdate::serverAddr},
};
constexpr struct {
	const char* key;
	int ClientUpdate::*number;
} numbers[] = {
    {"ServerPort", &ClientUpdate::serverPort},
    {"IsUpdate", &ClientUpdate::isUpdate},
    {"IsMaintain", &ClientUpdate::isMaintain},
};

}  // namespace

ClientUpdate ClientUpdate::read(const AccountInfo& account) {
	ClientUpdate update;
	for (const auto& [key, text] : texts) update.*text = account.getStringData(key);
	for (const auto& [key, number] : numbers) update.*number = std::atoi(account.getStringData(key).c_str());
	return update;
}

void ClientUpdate::save(AccountInfo& account) const {
	for (const auto& [key, text] : texts) account.saveData(key, this->*text);
	for (const auto& [key, number] : numbers) account.saveData(key, std::to_string(this->*number));
}

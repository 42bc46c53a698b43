#include "Player.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>

#include "engine/core/Clock.h"
#include "java/AccountService.h"
#include "net/MsgReader.h"

namespace {

constexpr struct {
	const char* name;
	int Player::*value;
} settable[] = {
    {"id", &Player::id},
    {"head", &Player::head},
    {"vip", &Player::vip},
    {"action", &Player::action},
    {"diamond", &Player::diamond},
    {"gold", &Player::gold},
    {"energy", &Player::energy},
    {"honor", &Player::honor},
    {"buyActionNum", &Player::buyActionNum},
    {"backPackMax", &Player::backPackMax},
    {"guideStep", &Player::guideStep},
    {"unionId", &Player::unionId},
    {"activityId", &Player::activityId},
    {"sweepCards", &Player::sweepCards},
    {"recharge", &Player::recharge},
    {"sequence", &Player::sequence},
};

constexpr int actionMax = 100, actionSeconds = 300;  // until one more point has come back

Props equipment(std::uint32_t id, std::uint32_t typeId, std::uint32_t usedBy = 0) {
	Props item{};
	item.resType = 6;
	item.typeId = typeId;
	item.id = id;
	item.usedBy = usedBy;
	item.count = item.level = 1;
	return item;
}

Props material(std::uint32_t id, std::int8_t resType, std::uint32_t typeId, int count) {
	Props item = equipment(id, typeId);
	item.resType = resType;
	item.count = count;
	return item;
}

}  // namespace

// A whole plane in the first group, and some spare parts.
Player::Player(std::int64_t account)
    : items{equipment(1, 301001, 1), equipment(2, 401001, 1),   equipment(3, 501001, 1),
            equipment(4, 601001, 1), equipment(5, 302001),      equipment(6, 401002),
            equipment(7, 501002),    material(8, 7, 100011, 5), material(9, 8, 100021, 4)},
      account(account),
      loginKey(AccountService::keyOf(std::to_string(account))) {
	if (account == 1001) return;
	id = static_cast<int>(account);
	name = "Pilot " + std::to_string(account);
}

bool Player::set(const std::string& what, const std::string& value) {
	if (what == "name") {
		name = value;
		return true;
	}
	const auto* found = std::find_if(std::begin(settable), std::end(settable), [&](auto& v) { return v.name == what; });
	if (found == std::end(settable)) return false;
	this->*found->value = std::atoi(value.c_str());
	return true;
}

Props* Player::item(std::uint32_t id) {
	const auto found = std::find_if(items.begin(), items.end(), [id](const Props& item) { return item.id == id; });
	return found == items.end() ? nullptr : &*found;
}

bool Player::regainAction() {
	const std::int64_t now = eng::wallSeconds();
	if (action >= actionMax) {
		_nextPoint = 0;
	} else if (_nextPoint == 0) {
		_nextPoint = now + actionSeconds;
	} else if (now >= _nextPoint) {
		_nextPoint = now + actionSeconds;
		++action;
		return true;
	}
	return false;
}

template <class Record>
void Player::fill(Record& record) const {
	record.headIcon = static_cast<std::int8_t>(head);
	record.vipLevel = vip;
	record.action = action;
	record.diamond = diamond;
	record.gold = gold;
	record.energy = energy;
	record.honor = honor;
	record.buyActionNum = static_cast<std::int8_t>(buyActionNum);
	record.backPackMax = backPackMax;
	record.guideStep = static_cast<std::int16_t>(guideStep);
	record.sweepCards = sweepCards;
	record.rechargeTotal = recharge;
	for (std::uint32_t i = 0; i < 4; ++i) record.groups[i].group = i + 1;
}

MSG_RESP_LOGIN_USERINFO Player::state() const {
	MSG_RESP_LOGIN_USERINFO record{};
	record.unParam = 1;  // the game ignores a 0
	fill(record);
	record.playerId = id;
	record.qorId = account;
	// The game takes it from the time.
	record.actionAge = _nextPoint ? static_cast<std::uint32_t>(2 * eng::wallSeconds() - _nextPoint) : 0;
	fillText(record.name, name);
	fillText(record.authToken, authToken);
	return record;
}

MSG_RESP_REFRESHPLAYER Player::values() const {
	MSG_RESP_REFRESHPLAYER record{};
	fill(record);
	record.actionTime = _nextPoint ? static_cast<std::uint32_t>(_nextPoint - eng::wallSeconds()) : 0;
	record.unionId = unionId;
	record.activityId = activityId;
	return record;
}

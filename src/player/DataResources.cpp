#include "player/DataResources.h"

#include <algorithm>

#include "app/Global.h"
#include "content/MgrConst.h"
#include "events/shop/MgrVip.h"
#include "net/MsgReader.h"
#include "net/messages/PlayerRecords.h"
#include "player/DataPlayer.h"

namespace {

constexpr int most = 1'000'000'000;  // of each resource

}  // namespace

void DataResources::init(const MSG_RESP_LOGIN_USERINFO& record) {
	name = fieldText(record.name);
	action = bounded(record.action);
	const int left = DataPlayer::getOneActionBackTime() - bounded(record.actionAge);
	actionTime = record.actionAge ? std::max(0, left) : 0;
	actionGot = record.actionGot;
	gold = bounded(record.gold, most);
	diamond = bounded(record.diamond, most);
	honor = bounded(record.honor, most);
	energy = bounded(record.energy, most);
}

void DataResources::refresh(const MSG_RESP_REFRESHPLAYER& record) {
	action = bounded(record.action);
	actionTime = record.actionTime;
	actionGot = record.actionGot;
	assGold = bounded(record.assGold, most);
	gold = bounded(record.gold, most);
	diamond = bounded(record.diamond, most);
	honor = bounded(record.honor, most);
	energy = bounded(record.energy, most);
}

int DataResources::getMaxAction() const { return g->_mgrVip->CalcEffect(MAX_ACTION, EffectMaxAction); }

int DataResources::getGetAction() const {
	return g->_mgrVip->CalcEffect(g->_mgrConst->integer(1008, 0), EffectGetAction) - actionGot;
}

int DataResources::getMaxAssGold() const {
	return g->_mgrVip->CalcEffect(g->_mgrConst->integer(1009, 0), EffectAssGold);
}

int DataResources::changeHonor(int delta) {
	honor = static_cast<int>(std::clamp(1LL * honor + delta, 0LL, 1LL * MAX_HONOR));
	return honor;
}

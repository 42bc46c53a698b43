#include "heroes/MgrTalent.h"

#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/readTable.h"
#include "heroes/LayerTalent.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"

bool MgrTalent::init() {
	_talents.clear();
	_levels.clear();
	readTable(
	    "SELECT `id`,`type`,`player_lv`,`pre_tech`,`lv`,`name`,`icon`,`desc`,`class`,`percent` FROM `player_tech`",
	    [this](int id, IdbEnumerator& row) {
		    TalentData& talent = _talents[id];
		    talent.id = id;
		    readColumns(row, 2, talent.playerLevel, talent.preTech, talent.levels, talent.name, talent.icon,
		                talent.desc, talent.tab, talent.percent);
	    });
	readTable("SELECT `id`,`might`,`title`,`FunctionId`,`BaseId`, `GroupId` FROM `player_lv`",
	          [this](int id, IdbEnumerator& row) {
		          PlayerLV& level = _levels[id];
		          level.id = id;
		          readColumns(row, 3, level.FunctionId, level.BaseId, level.GroupId);
	          });
	g->_mgrMsgProcess->handle<MSG_RESP_POTENTIAL>([](const auto& answer) { g->_mgrTalent->RespTalent(answer); });
	return true;
}

// ---- talents

void MgrTalent::forget() {
	_states.clear();
	_kingLevel = _stars = 0;
}

// Until the answer has come the levels and stars on view may be old ones, and nothing is paid.
bool MgrTalent::ReqTalent(MSG_REQ_POTENTIAL::Operation operation, int talent) {
	MSG_REQ_POTENTIAL request;
	request.operation = operation;
	request.talent = static_cast<std::uint16_t>(talent);
	if (operation != MSG_REQ_POTENTIAL::query) return g->_mgrMsgProcess->askOnce(request, MSG_RESP_POTENTIAL::ID);
	g->_mgrNetMsg->sendAlways(request);
	g->_mgrMsgProcess->await(MSG_RESP_POTENTIAL::ID);
	return true;
}

void MgrTalent::RespTalent(const MSG_RESP_POTENTIAL& answer) {
	constexpr int refused = 28125;
	const auto states = arrived(answer, answer.talents, answer.count);
	_states.assign(states.begin(), states.end());
	auto* screen = findScreen<LayerTalent>();
	if (answer.result == 0) {
		_kingLevel = answer.kingLevel;
		_stars = answer.stars;
		if (screen) screen->initPageView();
	} else if (answer.reason == MSG_RESP_POTENTIAL::unpayable) {
		LayerTip::OpenDialog(refused);
	}
}

const TalentData* MgrTalent::getTalentDataById(int id) const { return findRow(_talents, id); }

std::vector<const TalentData*> MgrTalent::getTalentDataByClassType(int tab) const {
	std::vector<const TalentData*> talents;
	for (const auto& [id, talent] : _talents)
		if (talent.tab == tab) talents.push_back(&talent);
	return talents;
}

const PotentialInfo* MgrTalent::getInfoData(int id) const {
	const auto found = std::ranges::find(_states, id, &PotentialInfo::id);
	return found == _states.end() ? nullptr : &*found;
}

bool MgrTalent::hasLearned() const {
	return std::ranges::any_of(_states, [](const PotentialInfo& state) { return state.level > 0; });
}

// ---- what opens with the city's level

const PlayerLV* MgrTalent::getPlayerUpgradeByLv(int level) const { return findRow(_levels, level); }

const PlayerLV* MgrTalent::getPlayerUpgradeByBaseId(int base) const {
	const auto found = std::ranges::find_if(_levels, [base](const auto& level) { return level.second.BaseId == base; });
	return found == _levels.end() ? nullptr : &found->second;
}

int MgrTalent::levelOfGroup(int group) const {
	int level = 0;
	for (const auto& [id, opens] : _levels)
		if (opens.GroupId == group) level = id + 1;
	return level;
}

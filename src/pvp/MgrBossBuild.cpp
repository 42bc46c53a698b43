#include "pvp/MgrBossBuild.h"

#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/frame/LayerBase.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "content/readTable.h"
#include "net/MgrMsgProcess.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/fleetNews.h"

namespace {

constexpr char clockKey[] = "bossBuild";

template <class Rows>
auto find(Rows& rows, int id) {
	return std::ranges::find_if(rows, [id](const auto& row) { return row.id == id; });
}
template <class Rows>
auto* findIn(Rows& rows, int id) {
	const auto found = find(rows, id);
	return found == rows.end() ? nullptr : &*found;
}

void buildsCame(const MSG_RESP_BOSSBUILD_LIST& answer) {
	constexpr int noPlanetYet = 28006;
	if (answer.buildCount <= 0) {
		if (findScreen(TypeLayerUIBase)) LayerTip::OpenDialog(noPlanetYet);
		return closeScreen(TypeLayerUIBase);
	}
	MgrBossBuild& builds = *g->_mgrBossBuild;
	for (const BossBuild& build : arrived(answer, answer.builds, answer.buildCount)) builds.addBossBuild(build);
	builds.cleanQueueList();
	for (const BossQueue& queue : arrived(answer, answer.queues, answer.queueCount)) builds.addBossQueueData(queue);
	builds.toggleSchedule(true);
	tellFleet(answer);
}

void energyGathered(const MSG_RESP_GATHERENEGAY& answer) {
	constexpr std::uint32_t full = 1021;
	constexpr int gathered = 28008, storeFull = 28017, failed = 28106;
	if (answer.result != 0) return LayerTip::OpenDialog(answer.result == full ? storeFull : failed);
	LayerTip::OpenDialog(format(text(gathered), {int(answer.energy)}));
	g->_mgrBossBuild->sendRequestBossBuild();
}

void bossStationed(const MSG_RESP_CHANGEBOSS& answer) {
	constexpr int failed = 28019, stationed = 28020;
	const bool done = answer.result == 0;
	log(done ? "MsgRespChangeBoss:Success." : "MsgRespChangeBoss:Fail.");
	if (done) {
		g->_mgrBossBuild->sendRequestBossBuild();
		g->_mgrPVPBoss->reqBossList();
	}
	LayerTip::OpenDialog(done && answer.outcome > 0 ? stationed : failed);
	tellFleet(answer);
}

}  // namespace

MgrBossBuild::~MgrBossBuild() { toggleSchedule(false); }

bool MgrBossBuild::init() {
	g->_mgrMsgProcess->handle(buildsCame);
	g->_mgrMsgProcess->handle(energyGathered);
	g->_mgrMsgProcess->handle(bossStationed);
	_amounts.clear();
	readTable("SELECT `id`,`name`,`base_production` FROM `base_amount`", [this](int id, IdbEnumerator& row) {
		BaseAmount amount{id};
		readColumns(row, 1, amount.name, amount.base_production);
		_amounts.emplace(id, amount);
	});
	return true;  // without it the planets make nothing
}

void MgrBossBuild::clear() {
	_builds.clear();
	_queues.clear();
}

void MgrBossBuild::sendRequestBossBuild() { g->_mgrNetMsg->ask(10702); }

// ---- planets and engineers

void MgrBossBuild::addBossBuild(const BossBuild& build) {
	const DataBossBuild told{build.id, build.boss, build.seconds};
	DataBossBuild* known = findIn(_builds, told.id);
	known ? static_cast<void>(*known = told) : _builds.push_back(told);
}

void MgrBossBuild::addBossQueueData(const BossQueue& queue) {
	const DataBossQueue told{queue.id, queue.seconds};
	DataBossQueue* known = told.id < 0 ? nullptr : findIn(_queues, told.id);
	known ? static_cast<void>(*known = told) : _queues.push_back(told);
}

void MgrBossBuild::removeQueueById(int id) {
	const auto found = find(_queues, id);
	if (id >= 0 && found != _queues.end()) _queues.erase(found);
}

const DataBossQueue* MgrBossBuild::getBossQueueById(int id) const { return id < 0 ? nullptr : findIn(_queues, id); }
const DataBossBuild* MgrBossBuild::getBossBuildByBuildId(int id) const { return findIn(_builds, id); }
const BaseAmount* MgrBossBuild::getBaseAmountDataByBuildID(int id) const { return findRow(_amounts, id); }

const DataBossBuild* MgrBossBuild::getBossBuildByBossId(int bossId) const {
	const auto found = std::ranges::find(_builds, bossId, &DataBossBuild::boss);
	return bossId <= 0 || found == _builds.end() ? nullptr : &*found;
}

// ---- production

float MgrBossBuild::rateOf(const DataBossBuild& build, const BaseAmount& amount) const {
	const DataPVPBoss* boss = g->_mgrPVPBoss->getPVPBossData(build.boss, true);
	const InfoPVPBossUpgrade* level = boss ? g->_mgrPVPBoss->getBossUpgrade(boss->boss.level) : nullptr;
	return amount.base_production + (level ? level->production : 0);
}

int MgrBossBuild::getBuildProduction(int buildId) const {
	constexpr int cycle = 1301;
	const DataBossBuild* build = getBossBuildByBuildId(buildId);
	const BaseAmount* amount = getBaseAmountDataByBuildID(buildId);
	if (!build || !amount) return 0;
	const auto elapsed =
	    static_cast<float>(std::max<std::int64_t>(0, g->_mgrConst->integer(cycle, 0) - build->seconds));
	return g->_dataPlayer->techEffect.CalcEffect(static_cast<int>(rateOf(*build, *amount) * elapsed), EffectProduction);
}

int MgrBossBuild::getTotalProductivity() const {
	constexpr float hour = 3600;
	float rate = 0;
	for (const DataBossBuild& build : _builds)
		if (const BaseAmount* amount = getBaseAmountDataByBuildID(build.id)) rate += rateOf(build, *amount);
	return g->_dataPlayer->techEffect.CalcEffect(static_cast<int>(rate * hour), EffectProduction);
}

// ---- the clock

void MgrBossBuild::toggleSchedule(bool on) {
	if (_runs == on) return;
	_runs = on;
	if (!Stage::get()) return;
	if (on) {
		Stage::get()->ticker().every(this, clockKey, 1, [this](float) { onTimerTick(); });
	} else {
		Stage::get()->ticker().stop(this, clockKey);
	}
}

void MgrBossBuild::onTimerTick() {
	for (DataBossBuild& build : _builds)
		if (build.seconds > 0) --build.seconds;
	// An engineer is free a second after his work is done; one without a number stays until the server tells anew.
	std::erase_if(_queues, [](const DataBossQueue& queue) { return queue.seconds <= 0 && queue.id >= 0; });
	for (DataBossQueue& queue : _queues)
		if (queue.seconds > 0) --queue.seconds;
	g->_mgrPVPBoss->repairGoesOn();
	notice::post(fleetSecond);
}

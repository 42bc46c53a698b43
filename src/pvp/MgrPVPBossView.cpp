#include "pvp/MgrPVPBossView.h"

#include <algorithm>
#include <vector>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrString.h"
#include "hub/stages/MgrTollgate.h"
#include "net/MessageNotice.h"
#include "net/MsgReader.h"
#include "net/messages/PaidAction.h"
#include "net/messages/RaidRecords.h"
#include "pvp/LayerEnemyPlanetBase.h"
#include "pvp/LayerPVPBossDetail.h"
#include "pvp/LayerPVPBossInfo.h"
#include "pvp/LayerPVPBossList.h"
#include "pvp/LayerPVPBossSkillDetail.h"
#include "pvp/LayerPVPPlanetBase.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/fleetNews.h"

namespace {

template <class Screen>
void refresh(void (Screen::*how)()) {
	if (auto* screen = findScreen<Screen>()) (screen->*how)();
}

}  // namespace

MgrPVPBossView* MgrPVPBossView::getInstance() {
	static MgrPVPBossView instance;
	return &instance;
}

void MgrPVPBossView::initMVC() { notice::observe(this, fleetNews, &MgrPVPBossView::handleNotification); }

bool MgrPVPBossView::mayOpenPlanets() {
	constexpr int opensLater = 28006;
	const MgrTollgate& stages = *g->_mgrTollgate;
	if (stages.userCanGoPlanetBase()) return true;
	LayerTip::OpenDialog(format(text(opensLater), {stages.getPVPBossAvailableChapter()}));
	return false;
}

// ---- the windows

DLViewStack& MgrPVPBossView::stackOf(TypeLayer id) {
	const bool isBase = id == TypeLayerPVPPlanetBase || id == TypeLayerEnemyPlanetBase || id == TypeLayerPVPBossInfo;
	return isBase ? *_bases : *_popups;
}

bool MgrPVPBossView::isWindow(int id) const {
	const auto holds = [id](const DLViewStack& stack) {
		return std::ranges::find(stack.views(), id) != stack.views().end();
	};
	return holds(*_bases) || holds(*_popups);
}

void MgrPVPBossView::pushView(TypeLayer id) { stackOf(id).pushView(id); }
void MgrPVPBossView::popView(TypeLayer like) { stackOf(like).popView(); }

void MgrPVPBossView::popView() {
	while (!_popups->views().empty()) _popups->popView();
	_bases->popView();
}

void MgrPVPBossView::resetViewStack() {
	_popups->reset();
	_bases->reset();
}

// ---- the server's news

void MgrPVPBossView::handleNotification(Object* payload) {
	const MsgHead* news = messageOf(payload);
	if (!news) return;
	switch (news->usMsgType) {
		case MSG_RESP_OPENQUEU::ID:
		case MSG_RESP_CHANGEBOSS::ID: _diff = changed; break;
		case MSG_RESP_JOIN_PVP::ID: return raidJoined(*news);
		case MSG_RESP_PVP_BATTLE::ID:
			if (static_cast<const MSG_RESP_PVP_BATTLE&>(*news).result == 0) resetViewStack();
			break;
		case MSG_RESP_BOSS_LIST::ID:
			refresh(&LayerPVPPlanetBase::refreshBases);
			refresh(&LayerPVPBossList::renderBossList);
			break;
		case MSG_RESP_BOSSBUILD_LIST::ID:
			refresh(&LayerPVPBossInfo::doRefresh);
			refresh(&LayerPVPBossList::renderBossList);
			refresh(&LayerPVPPlanetBase::refreshBases);
			break;
		case MSG_RESP_BOSSCHIP::ID: return chipsCollected(*news);
		case MSG_RESP_BOSSUPLV::ID:
			_diff = levelledUp;
			refresh(&LayerPVPBossInfo::playAniBossLvlUp);
			break;
		case MSG_RESP_BOSSADVANCED::ID:
			_diff = advanced;
			refresh(&LayerPVPBossInfo::playAniBossAdvance);
			g->_mgrPVPBoss->spendBossChip(static_cast<const MSG_RESP_BOSSADVANCED&>(*news).spent);
			break;
		case MSG_RESP_REFRESHBOSSS::ID: return bossesRefreshed();
		case MSG_RESP_BOSSCHIPLIST::ID: refresh(&LayerPVPBossInfo::doRefresh); break;
		case MSG_RESP_AWAKEBOSSSKILL::ID: return skillChanged(*news);
	}
}

void MgrPVPBossView::bossesRefreshed() {
	log("RefreshBoss %d", _diff);
	refresh(&LayerPVPBossList::renderBossList);
	refresh(&LayerPVPBossInfo::doRefresh);
	refresh(&LayerPVPBossSkillDetail::doRefresh);
	_diff = refreshed;
}

void MgrPVPBossView::raidJoined(const MsgHead& answer) {
	for (const TypeLayer id : {TypeLayerPVPEmail, TypeLayerPVPResult}) closeScreen(id);
	if (!findScreen<LayerEnemyPlanetBase>()) pushView(TypeLayerEnemyPlanetBase);
	if (auto* base = findScreen<LayerEnemyPlanetBase>()) base->setPvpJoinData(answer);
	// The search may have begun at a chip in the backpack, and all that would cover the base.
	for (const TypeLayer id : {TypeLayerPVPBossAdvComps, TypeLayerBackpack, TypeLayerCabin}) closeScreen(id);
}

void MgrPVPBossView::chipsCollected(const MsgHead& message) {
	constexpr int title = 28007, energy = 5;
	const auto& answer = static_cast<const MSG_RESP_BOSSCHIP&>(message);
	std::vector<rewardObj> rewards;
	if (answer.energy > 0) rewards.push_back({energy, answer.energy});
	for (const int chip : arrived(answer, answer.chips, answer.count)) rewards.push_back({chip, 1});
	if (rewards.empty()) return log("_MSG_RESP_BOSSCHIP's content is empty");
	LayerTip::OpenRewardConfirmBox(rewards, text(title), false);
}

void MgrPVPBossView::skillChanged(const MsgHead& message) {
	constexpr std::uint32_t refused = 27021;
	constexpr int cannotChange = 27367;
	constexpr int texts[] = {27376, 27377, 27375, 27378, 0, 0, 27379};  // by outcome, from -1 on
	const auto& answer = static_cast<const MSG_RESP_AWAKEBOSSSKILL&>(message);
	const InfoPVPBossSkill* skill = answer.result ? nullptr : g->_mgrPVPBoss->getPVPBossSkillInf(answer.skill);
	if (auto* detail = findScreen<LayerPVPBossSkillDetail>()) detail->answered(skill);
	if (answer.result != 0)
		return LayerTip::OpenDialog(answer.result == refused ? cannotChange : static_cast<int>(answer.result));
	if (!skill) return;
	const int outcome = answer.outcome + 1;
	if (outcome >= 0 && outcome < static_cast<int>(std::size(texts)) && texts[outcome])
		LayerTip::OpenDialog(texts[outcome]);
	refresh(&LayerPVPBossInfo::doRefresh);
	refresh(&LayerPVPBossDetail::doRefresh);
}

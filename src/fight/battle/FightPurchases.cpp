#include "fight/battle/FightPurchases.h"

#include <utility>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrConst.h"
#include "events/shop/MgrShop.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerCrash.h"
#include "fightui/LayerGuiFight.h"
#include "hub/endless/MgrUnlimit.h"
#include "hub/stages/MgrTollgate.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/FightPurchases.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

constexpr std::uint32_t backpackFull = 3007;
constexpr int firstRevival = 1117;  // a constant, in diamonds

void bought(const MSG_RESP_BUY_UNLIMIT_PROPS& answer) {
	if (answer.result == backpackFull) LayerTip::OpenConfirmExtendPack();
	const bool prop = answer.bought.resType == ResUnlimit;
	const bool inFight = answer.where == MSG_RESP_BUY_UNLIMIT_PROPS::inFight;
	if (answer.result != 0 || (prop && inFight)) return g->_mgrBattle->purchases.bombsCame(answer.result == 0);
	if (prop) g->_mgrUnlimit->bought(answer.bought);
}

void revived(const MSG_RESP_RELIVE& answer) { g->_mgrBattle->purchases.revivalCame(answer.result); }

}  // namespace

void FightPurchases::hearServer() {
	g->_mgrMsgProcess->handle(bought);
	g->_mgrMsgProcess->handle(revived);
	g->_mgrMsgProcess->onReturn([] { g->_mgrBattle->purchases._bombs = {}; });
}

bool FightPurchases::settle(const Request& request, bool paid) {
	if (paid) g->_dataPlayer->getDataResource().diamond -= request.price;
	return request.fight != 0 && request.fight == g->_mgrBattle->getFight();
}

// ---- bombs

void FightPurchases::buyBombs(const InfoShop& goods) {
	if (!g->_mgrUnlimit->postBuyUnlimitProps(goods.id)) return;
	_bombs = {goods.price, g->_mgrBattle->getFight()};
	MgrMsgProcess::closeConnect();  // the fight goes on, and the plane must be steered
}

bool FightPurchases::awaitsBombs() { return g->_mgrMsgProcess->awaits({MSG_RESP_BUY_UNLIMIT_PROPS::ID}); }

void FightPurchases::countBombs() {
	if (DataPlane* plane = g->_mgrPlane->getDataPlane())
		plane->setBomb(g->_mgrItem->countOf(ITEM_BOMB) - plane->record.bombsUsed);
}

// The first one goes off at once. When something else holds the fight, it stays with the others.
void FightPurchases::bombsCame(bool paid) {
	constexpr std::uint16_t playersValues = 10020;
	const Request request = std::exchange(_bombs, {});
	if (!request.fight) return g->_mgrNetMsg->ask(playersValues);  // held until a return, and paid since
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!settle(request, paid) || !paid || !plane) return;
	countBombs();
	auto* hud = findScreen<LayerGuiFight>();
	if (hud && plane->record.bombs > 0) hud->doBomb();
}

// ---- a revival

int FightPurchases::revivalPrice() { return g->_mgrConst->integer(firstRevival, 0) * (g->_mgrPlane->reliveCount + 1); }

void FightPurchases::buyRevival() {
	const bool campaign = g->_dataPlayer->stageJoined;
	const MSG_REQ_RELIVE request(campaign ? g->_mgrTollgate->getBattleId() : g->_mgrUnlimit->getBattleID());
	if (g->_mgrMsgProcess->askOnce(request, MSG_RESP_RELIVE::ID))
		_revival = {revivalPrice(), g->_mgrBattle->getFight()};
}

void FightPurchases::revivalCame(std::uint32_t result) {
	if (!settle(std::exchange(_revival, {}), result == 0) || g->_mgrBattle->getState() != BattleCrash) return;
	if (auto* offer = findScreen<LayerCrash>()) offer->onHide();
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (result != 0 || !plane) {
		LayerTip::OpenDialog(static_cast<int>(result));
		g->_mgrBattle->doState(BattleQuit);
		return;
	}
	++g->_mgrPlane->reliveCount;
	if (auto* hud = findScreen<LayerGuiFight>()) hud->reliveAllPlane();
	plane->reLive();
}

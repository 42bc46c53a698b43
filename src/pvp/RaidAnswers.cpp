// What the server says about raids, and the offer of one more attempt when none is left.
#include <cstdlib>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "events/shop/MgrShop.h"
#include "fight/battle/MgrBattle.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/PaidAction.h"
#include "player/DataPlayer.h"
#include "pvp/LayerPVPEmail.h"
#include "pvp/MgrBattlePVP.h"
#include "pvp/fleetNews.h"

namespace {

enum JoinResult : std::uint32_t {
	success = 0,
	noAttemptLeft = 1039,
	nobodyFree = 1043,
	noToken = 1044,
	noRaidLeft = 1049,
	guideOpponent = 1052,
	isProtected = 1053,
	refusedForToday = 1054,
	attemptForSale = 3001,
	nobodyFound = 3002,
	tooManyGalaxies = 27490,
	inFight = 27495,
};

// ---- one more attempt

// What another attempt is called and how it is paid for, by the kind of the raid. The constant holds how many there are a day,
// and "number,diamonds" for each.
constexpr struct {
	RaidKind kind;
	int attempts, question;
	PaidAction::Kind action;
} offers[] = {{RaidPlayer, 1369, 28275, PaidAction::raid},
              {RaidForFriend, 1369, 28275, PaidAction::raid},
              {RaidChallenge, 1372, 28276, PaidAction::challenge},
              {RaidPirates, 1375, 28277, PaidAction::pirates}};

void offer(int diamonds, const std::string& question, PaidAction::Kind action) {
	LayerTip::OpenConfirmConsumeDialog(diamonds, question, [diamonds, action] {
		if (g->_dataPlayer->getDiamondData() < diamonds) return LayerTip::OpenConfirmBuyDialog();
		g->_mgrShop->buy(action);
	});
}

void offerGalaxy(int bought, int base) {
	constexpr int attempts = 1380, cheap = 1384, dear = 1383, question = 28281, dearQuestion = 28280;
	const int most = g->_mgrConst->integer(attempts, 0);
	if (most - bought < 1) return LayerTip::OpenDialog(noAttemptLeft);
	const bool isCheap = most >= base;
	const float each = isCheap ? g->_mgrConst->real(cheap, 0) : g->_mgrConst->real(dear, 0) * 0.5f;
	if (each <= 0) return LayerTip::OpenDialog("MsgRespJoinPVP==> Cost Diamond Value Error...");
	offer(static_cast<int>(static_cast<float>(base) * each), format(text(isCheap ? question : dearQuestion), {base}),
	      PaidAction::galaxyAttack);
}

void checkLimitTimeStatue(const MSG_RESP_JOIN_PVP& answer) {
	const int kind = g->_mgrBattlePVP->joinKind, bought = answer.bought;
	g->_mgrBattlePVP->addPVPBattleTimeLimitData(kind, bought);
	if (kind == RaidUnionWar) return offerGalaxy(bought, answer.energy);
	for (const auto& one : offers) {
		if (one.kind != kind) continue;
		const int left = g->_mgrConst->integer(one.attempts, 0) - bought;
		if (left < 1) break;
		if (g->_mgrConst->text(one.attempts).empty())
			return LayerTip::OpenDialog("MsgRespJoinPVP==> Cost Diamond Value Error...");
		const int diamonds = g->_mgrConst->priceOfNext(one.attempts, bought);
		if (diamonds < 0) return LayerTip::OpenDialog("MsgRespJoinPVP==> times limit Error...");
		return offer(diamonds, format(text(one.question), {left, bought}), one.action);
	}
	LayerTip::OpenDialog(noAttemptLeft);
}

// ---- the answers

void refused(const MSG_RESP_JOIN_PVP& answer) {
	const bool quiet = g->_mgrBattlePVP->isQuiet();
	log("join pvp state code :%d", answer.result);
	if (auto* reports = findScreen<LayerPVPEmail>()) reports->initPVPMailList();  // which may offer it again
	switch (answer.result) {
		case nobodyFree: return LayerTip::OpenConfirmDialog(text(29109), [] { LayerTip::DoFightEndless(); }, {});
		case noToken: return LayerTip::OpenDialog(29020);
		case noRaidLeft: return LayerTip::OpenDialog(29000);
		case isProtected: return LayerTip::OpenDialog(28042);
		case refusedForToday:
			if (!quiet) LayerTip::OpenDialog(noAttemptLeft);
			return;
		case noAttemptLeft:
			if (!quiet) checkLimitTimeStatue(answer);
			return;
		case attemptForSale: return checkLimitTimeStatue(answer);
		case nobodyFound: return LayerTip::OpenDialog(27474);
		case tooManyGalaxies:
		case inFight: return LayerTip::OpenDialog(static_cast<int>(answer.result));
		default: return;
	}
}

// Once a fight has begun, the answers to an earlier search come too late.
bool isInFight() { return g->_dataPlayer->getSceneKind() == InFight; }

void mayJoin(const MSG_RESP_JOIN_PVP& answer) {
	if (isInFight()) return;
	if (answer.result != success && answer.result != guideOpponent) return refused(answer);
	MgrBattlePVP& raid = *g->_mgrBattlePVP;
	raid.joined(answer);
	if (raid.joinKind != RaidPirates) tellFleet(answer);
	if (raid.joinKind >= RaidChallenge) LayerBusy::ask(MSG_REQ_PVP_BATTLE(raid.joinKind, 0), MSG_RESP_PVP_BATTLE::ID);
	if (answer.result == guideOpponent) MgrMsgProcess::tellGuide(answer);
}

void mayFight(const MSG_RESP_PVP_BATTLE& answer) {
	if (isInFight() && g->_mgrBattle->getTypeBattle() != TollgatePVP) return;
	g->_mgrBattlePVP->processRespPVPBattle(answer);
	g->_mgrBattlePVP->setLastTime(answer.seconds);
	tellFleet(answer);
}

void hasEnded(const MSG_RESP_QUIT_PVP& answer) {
	g->_mgrBattlePVP->over(answer);
	MgrMsgProcess::tellGuide(answer);
}

}  // namespace

bool MgrBattlePVP::init() {
	g->_mgrMsgProcess->handle(mayJoin);
	g->_mgrMsgProcess->handle(mayFight);
	g->_mgrMsgProcess->handle(hasEnded);
	return true;
}

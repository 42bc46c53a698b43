#include "hub/LayerGuiMain.h"

#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerDebugDialogue.h"
#include "app/dialogs/LayerPOPNotes.h"
#include "app/dialogs/LayerTip.h"
#include "app/frame/MgrActiveView.h"
#include "app/overlays/LayerBusy.h"
#include "app/utils/DLTimerHelper.h"
#include "app/utils/WaitingTodoObj.h"
#include "app/widgets/addFigure.h"
#include "app/widgets/showBadge.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "events/activity/LayerActivity.h"
#include "events/shop/offerShop.h"
#include "events/tasks/MgrTask.h"
#include "fight/battle/MgrBattle.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/city/LayerGuiMainNew.h"
#include "hub/city/MgrBuilds.h"
#include "hub/endless/LayerUnlimitRankUp.h"
#include "hub/endless/LayerUnlimitResult.h"
#include "hub/endless/MgrUnlimit.h"
#include "hub/guide/LayerHelpPlot.h"
#include "hub/guide/MgrPlot.h"
#include "hub/guide/NewGuideManager.h"
#include "hub/stages/LayerTollgate.h"
#include "login/LayerNetmsg.h"
#include "login/MgrLogin.h"
#include "net/MgrNetMsg.h"
#include "net/messages/AuctionRecords.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/MgrBattlePVP.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/MgrPVPBossView.h"

namespace {

constexpr int stageMapTag = 900;   // and its place above the rest of the layout
constexpr int goFightTag = 10099;  // of the badges on the start menu
constexpr char startBadge[] = "Image_Hint_Start", hangarBadge[] = "Image_Hint_Hangar",
               drawBadge[] = "Button_MainUI_DrawButton>Image_Hint";
constexpr char bossesCame[] = "NotificationPVPBossRespInfo";

// What a touch leads to. Without a function it opens the screen.
constexpr struct {
	const char* widget;
	TypeLayer screen;
	void (*open)();
} entries[] = {
    {"Button_MainUI_FriendsButton", TypeLayerFriends, nullptr},
    {"Button_MainUI_NewsButton", TypeLayerMail, nullptr},
    {"Button__MainUI_TaskButton", TypeLayerTask, [] { g->_mgrTask->postTaskRequest(3); }},
    {"Button_MainUI_Vitality", TypeLayerActiveReward, nullptr},
    {"Button_Button_MenuButton", TypeLayerSetting, nullptr},
    {"Button__MainUI_DrawButton", TypeLayerActivity, LayerActivity::openCurrent},
    {"Button_MainUI_DrawButton", TypeLayerLotto, nullptr},
    {"Button_VIP", TypeLayerVip, nullptr},
    {"Button_Chat", TypeLayerChat, nullptr},
    {"Button_FirstBuy", TypeLayerRecharge, nullptr},
    {"Button_MainUI_BuyDiamond", TypeLayerShop, [] { openShop(ShopDiamonds); }},
    {"Panel_ClickDiamond", TypeLayerShop, [] { openShop(ShopDiamonds); }},
    {"Button_MainUI_BuyEnergy", TypeLayerShop, [] { openShop(ShopEnergy); }},
    {"Panel_ClickEnergy", TypeLayerShop, [] { openShop(ShopEnergy); }},
};

void tellIncome() {
	constexpr int goldOfCity = 28112;
	LayerTip::OpenDialog(format(text(goldOfCity), {g->_mgrBuilds->getbuildMsgInfo().income}));
}

// The start menu. The guide knows each tab by the name of its touch area.
constexpr struct {
	const char* button;
	const char* area;
	TypeLayer screen;
	void (*open)(LayerGuiMain&);
} tabs[] = {
    {"Button_MainUI_Interstellar", "_buttonInterstellar", TypeLayerTollgate,
     [](LayerGuiMain& hub) { hub.doShowTollgate(); }},
    {"Button_MainUI_World", "_buttonWorld", TypeLayerUnlimit, [](LayerGuiMain& hub) { hub.doShowGuiMain2Unlimit(); }},
    {"Button_MainUI_Cabin", "_buttonCabin", TypeLayerEnemyPlanetBase,
     [](LayerGuiMain&) { g->_mgrBattlePVP->sendRequestJoinPVP(RaidPlayer, 0, true); }},
    {"Button_MainUI_Pilots", "_buttonPilots", TypeLayerFlyChess, [](LayerGuiMain&) { openScreen(TypeLayerFlyChess); }},
};

}  // namespace

void LayerGuiMain::onEnter() {
	FighterPlaneForceManager& planes = g->_dataPlayer->getFighterPlaneForceManager();
	const FighterPlaneObject* plane = planes.getCurPlane();
	if (!plane || !plane->IsIntegral()) planes.SetCurrentGroup(Group1);

	LayerBase::onEnter();
	_root = addLayout("UI_MainUI.json", 99);
	addCity();
	bindEntries();
	bindTabs();
	addHelpButton();
	addLights();
	_city.init(_root->ui<Layout>("Panel_PanelInfo"));
	Node* sky = make<Node>();
	add(sky, 999999);
	_news.init(*_root, *sky);

	updatePlayerInfo();
	updateTopBannerState();
	everySecond();
	every("second", 1, [this](float) { everySecond(); });
	if (g->_mgrLogin->getReState() != 0) {
		const bool tries = g->_reconnectWanted || g->_mgrLogin->awaitsAnswer();
		g->_mgrLogin->startNetErrorUI(ReTryReconnect, tries ? textReconnecting : textGivenUp);
	}
	notice::observe(this, bossesCame, [this](Object*) { askForBosses(); });
	askForBosses();
	comeFromFight();
	g->_mgrTask->refreshTaskStack();  // tasks that were finished in a fight
	handleNotifyHint();               // after them, since a queue without tasks takes its toast away
	_news.nextNotice();               // those that came meanwhile
	_news.nextLine();
}

void LayerGuiMain::onExit() {
	LayerBase::onExit();
	notice::forget(this);
}

// ---- the ways out

void LayerGuiMain::lead(const char* widget, std::function<void()> open) {
	_root->ui<Widget>(widget).onClick([this, open = std::move(open)] {
		hideStartMenu();
		open();
	});
}

void LayerGuiMain::bindEntries() {
	for (const auto& [widget, screen, open] : entries) {
		if (open) {
			lead(widget, open);
		} else {
			lead(widget, [id = screen] { openScreen(id); });
		}
	}
	lead("Panel_ClickGold", tellIncome);
	lead("Button_MainUI_BuyEnergy_2", LayerTip::OpenConfirmBuyActionDialog);
	_root->ui<Button>("Button_Start").onClick([this] { actionStartMenu(); });
	_root->ui<Widget>("Image_MainUI_PicFrame").onTouch([this](Object*, TouchEventType type) { pressHead(type); });
}

void LayerGuiMain::bindTabs() {
	for (const auto& [name, areaName, screen, open] : tabs) {
		auto& button = _root->ui<Button>(name);
		auto& area = button.ui<Layout>("Panel_Click");
		area.name = areaName;
		area.onTouch([this, &button, id = screen, open = open](Object*, TouchEventType type) {
			if (type == TouchEventType::moved) return;
			button.look(type == TouchEventType::began ? Button::highlighted : Button::normal);
			if (type != TouchEventType::ended) return;
			hideStartMenu();
			if (NewGuideManager::CanOpenModel(id, true)) open(*this);
		});
	}
	showTabs(false);
}

// The hangar's badge hangs on its building, and goes with it when the city turns to its other page.
void LayerGuiMain::addCity() {
	_root->ui<Layout>("Panel_Bg").add(LayerGuiMainNew::create());
	auto* armory = _root->find<Layout>("Panel_Armory");
	if (!armory) return;
	auto& badge = _root->ui<Image>(hangarBadge);
	badge.removeFromParent();
	badge.pos = {armory->size().width - 50, armory->size().height - 50};
	armory->add(&badge, 20);
}

// Tells about the screen that the player sees.
void LayerGuiMain::addHelpButton() {
	constexpr char pressed[] = "UI/MainUI_HelpButton1.png";
	Button* help = Button::create("UI/MainUI_HelpButton.png", pressed, pressed);
	help->name = "Button_Help";
	help->pos = {_root->size().width / 2 - 100, _root->size().height / 2 - 100};
	help->onClick([this] {
		hideStartMenu();
		if (auto* talk = openScreen<LayerHelpPlot>()) talk->onShow(g->_mgrPlot->getCurrentViewId(), 0);
	});
	add(help, 1000);
}

void LayerGuiMain::addLights() {
	auto& gold = _root->ui<Image>("Image_Energy");
	if (Skeleton* shine = Skeleton::create("U02_Image_Gold")) {
		shine->pos = {gold.size().width * 0.8f, gold.size().height * 0.8f};
		gold.add(shine);
		shine->play("Stand");
	}
	if (Skeleton* start = addFigure(_root->ui<Layout>("Panel_EffectUp"), "U02_StartSG", {0, 60}, 110))
		start->playIndex(0);
	if (Skeleton* diamond = addFigure(_root->ui<Layout>("Panel_DiamondEffect"), "U02_Icon_Diamond_S", {}, 0))
		diamond->playIndex(0);
}

// Testers hold it down.
void LayerGuiMain::pressHead(TouchEventType type) {
	DLTimerHelper* held = DLTimerHelper::getInstance(18);
	if (type == TouchEventType::began) held->startRecording(true);
	if (type != TouchEventType::ended) return;
	hideStartMenu();
	for (const TypeLayer page : {TypeLayerShop, TypeLayerVip}) closeScreen(page);  // the profile would lie below them
	const bool tests = g->_mgrLogin->onTestServer() && held->getDurationInSecond() >= 3;
	held->stopRecording();
	// A release build has no such screen.
	if (!tests || !openScreen<LayerDebugDialogue>())
		g->_mgrPlayerInfo->postFindPlayerInfo(static_cast<int>(g->_dataPlayer->playerId));
}

void LayerGuiMain::CallNewGuideStep() { g->_newGuideManager->CheckCachedStep(); }

// ---- the start menu

void LayerGuiMain::hideStartMenu() {
	if (_startMenuOpen) actionStartMenu();
}

void LayerGuiMain::actionStartMenu() {
	_startMenuOpen = !_startMenuOpen;
	if (!_startLights[0]) {
		_startLights = {addFigure(_root->ui<Layout>("Panel_EffectUpDown"), "U02_expedition_Down", {}, 100),
		                addFigure(_root->ui<Layout>("Panel_EffectUp"), "U02_expedition_UP", {}, 100)};
	}
	for (Skeleton* light : _startLights) {
		if (!light) continue;
		light->onMovement([this](Skeleton* light, int kind, const std::string&) {
			if (kind == Skeleton::complete && _startMenuOpen) light->play("Stand");
		});
		light->play(_startMenuOpen ? "Click" : "End");
	}
	if (auto* note = findScreen<LayerPOPNotes>()) _startMenuOpen ? note->HideNotes() : note->ShowNotes();
	if (_startMenuOpen) {
		showTabs(true);
		_root->play("MainUI_Start");
	} else {
		_root->play("MainUI_StartEnd", [this] { showTabs(_startMenuOpen); });
	}
}

void LayerGuiMain::showTabs(bool show) {
	for (const auto& tab : tabs) _root->ui<Button>(tab.button).visible = show;
}

// ---- what covers the hub

bool LayerGuiMain::showsStageMap() const {
	const Node* map = _root ? _root->child(stageMapTag) : nullptr;
	return map && map->visible;
}

bool LayerGuiMain::stillWaits() const { return visible && g->_mgrActiveView->front() == TypeLayerGuiMain; }

bool LayerGuiMain::isInFront() const {
	constexpr TypeLayer overlays[] = {TypeLayerPOPNotes, TypeLayerNotifyUI, TypeLayerTip};
	const auto shown = [](TypeLayer id) {
		const LayerBase* screen = findScreen(id);
		return screen && screen->visible;
	};
	// Until the hub has asked for the result, only the battle knows that there is one.
	const int battle = g->_mgrBattle->getState();
	const bool resultFollows = _resultFollows || battle == BattleQuit || battle == BattlePlaneDown;
	return visible && !resultFollows && !showsStageMap() && !shown(TypeLayerLoadRes) && !shown(TypeLayerBusy) &&
	       std::ranges::all_of(g->_mgrActiveView->activeViews(),
	                           [&](int id) { return std::ranges::count(overlays, id) > 0; });
}

LayerTollgate* LayerGuiMain::CheckLayerTollgate() {
	if (Node* map = _root->child(stageMapTag)) return dynamic_cast<LayerTollgate*>(map);
	LayerTollgate* map = LayerTollgate::create();
	map->visible = false;
	map->pos = _root->box().middle();
	_root->add(map, stageMapTag, stageMapTag);
	return map;
}

void LayerGuiMain::doShowTollgate() { CheckLayerTollgate()->open(); }
void LayerGuiMain::doShowGuiMain2Unlimit() { g->_mgrUnlimit->postWeekRank(); }
void LayerGuiMain::doShowGuiMain2Auction() { g->_mgrNetMsg->sendMsg(MSG_REQ_AUCTION_LIST()); }

void LayerGuiMain::doHideGuiMain2PVPBase() {
	LayerPOPNotes::CloseNotes();
	MgrPVPBossView::getInstance()->pushView(TypeLayerPVPPlanetBase);
}

void LayerGuiMain::doShowGuiMainByLayer() {
	visible = true;
	askForBosses();
	CallNewGuideStep();
}

// The bosses that guard the planet base may have changed.
void LayerGuiMain::askForBosses() {
	constexpr std::uint16_t bossesOfGods = 10851;
	g->_mgrPVPBoss->clearAllGetId();
	g->_mgrNetMsg->ask(bossesOfGods);
}

// The settlement comes from the server, before the hub stands or after.
void LayerGuiMain::comeFromFight() {
	MgrBattle& battle = *g->_mgrBattle;
	if (g->_mgrTollgate->getTypeCurTollgate() == StagesPVP) {
		g->_mgrTollgate->setTypeCurTollgate(StagesNormal);
		g->_mgrBattlePVP->showResult();
	}
	if (battle.getState() != BattleQuit && battle.getState() != BattlePlaneDown) return CallNewGuideStep();
	const bool endless = battle.getTypeBattle() == TollgateEndless;
	battle.clearAll();
	if (endless) {
		auto* result = openScreen<LayerUnlimitResult>();
		if (result) result->waitForData();
		visible = !result;
		return;
	}
	_resultFollows = true;
	LayerBusy::show(!g->_mgrTollgate->getRecvCombatSettleFlag());
	WaitingTodoObj::DoSomething(WAIT_SETTLEMENT, WaitingTodoSecond);
	visible = !WaitingTodoObj::isWaiting(WAIT_SETTLEMENT);  // else it would flash up before the result
}

// A settlement that doesn't come is given up. One that came without the stages' records is asked for these again.
void LayerGuiMain::awaitResult() {
	constexpr float patience = 15;
	if (!WaitingTodoObj::isWaiting(WAIT_SETTLEMENT)) return _result.end();
	const bool settled = g->_mgrTollgate->getWaitRespStageFlag();
	if (!settled || !visible) LayerBusy::show(true);  // others that waited hide it, and so does a return
	if (!_result.waits()) return _result.begin(patience);
	if (!_result.isOver(1)) return;
	visible = true;
	LayerBusy::show(false);
	if (settled) return g->_mgrTollgate->sendRequestStage();
	WaitingTodoObj::forget(WAIT_SETTLEMENT);
	_resultFollows = false;
	g->_mgrLogin->tellResultLost();
	g->_mgrBuilds->showRise();
	CallNewGuideStep();
}

void LayerGuiMain::doRecvMsgRespStage() {
	_resultFollows = false;
	visible = true;
	LayerTollgate* map = CheckLayerTollgate();
	map->setshowPanelType(ShowResult);
	map->doShow(true);
}

// ---- what the player has

void LayerGuiMain::updatePlayerInfo() {
	const DataPlayer& player = *g->_dataPlayer;
	const std::pair<const char*, std::string> texts[] = {
	    {"Label_MainUI_PlayerName", player.getPlayerName()}, {"Label_MainUI_Gold", player.getGold()},
	    {"Label_MainUI_Diamond", player.getDiamond()},       {"Label_MainUI_Energy", player.getEnergy()},
	    {"Label_MainUI_Honor", player.getHonor()},
	};
	for (const auto& [label, text] : texts) _root->ui<TextBox>(label).set(text);
	const int energy = g->_dataPlayer->getDataResource().energy, most = g->_mgrPVPBoss->getMaxEnergyStorage();
	_root->ui<TextBox>("Label_MainUI_Energy").colour = energy >= most        ? colour::orange
	                                                   : energy > 0.8 * most ? colour::green
	                                                                         : colour::white;
	showAction();
	if (auto* map = findScreen<LayerTollgate>()) map->updatePlayerForces();

	const int head = g->_mgrPlayerInfo->getPlayerHeadIconID(player.headIcon);
	_root->ui<Image>("Image_MainUI_Pic").load(g->_mgrIcon->findById(head));

	_root->ui<Image>(drawBadge).visible = player.freeDraws() > 0;
	if (player.freeDraws() > 0) g->_mgrBuilds->CheckNewGuideStep(HintFreeDraw);
}

void LayerGuiMain::showAction() {
	_root->ui<LoadingBar>("ProgressBar_MainUI_BloodMob").setPercent(g->_dataPlayer->getActionPrecent());
	_root->ui<TextBox>("Label_MainUI_BloodMob").set(_countdown + g->_dataPlayer->getActionandMax());
}

void LayerGuiMain::countDown() {
	const int whole = g->_dataPlayer->getActionTime();
	if (_untilAction < 1) _untilAction = whole;
	const bool shown = whole != 0 && _untilAction >= 1 && !g->_dataPlayer->isFullTime();
	_countdown = shown ? format("%02u:%02u   ", {_untilAction / 60, _untilAction % 60}) : "";
	if (shown) --_untilAction;
	showAction();
}

void LayerGuiMain::everySecond() {
	countDown();
	awaitResult();
	if (g->_mgrLogin->isResultLost() && isInFront()) g->_mgrLogin->tellResultLost();
	if ((g->_dataPlayer->freeDraws() > 0) != _root->ui<Image>(drawBadge).visible) updatePlayerInfo();
	tipGoFight();
	tellRankChange();
	g->_mgrBuilds->showRise();
	LayerTip::ShowRewardDialog();
	_city.step();
}

// Once nothing else asks for the player.
void LayerGuiMain::tellRankChange() {
	if (!g->_mgrActivity->isRankChangePending() || !isInFront()) return;
	if (NewGuideManager::getNewGuideState() == GuideShowing) return;
	if (auto* rise = openScreen<LayerUnlimitRankUp>()) rise->initActiveContent();
}

// ---- badges

void LayerGuiMain::updateTopBannerState() {
	const DataPlayer& player = *g->_dataPlayer;
	constexpr std::pair<const char*, NotifyNumber> badges[] = {
	    {"Button_MainUI_FriendsButton>Image_Hint", NotifyFriends},
	    {"Button_MainUI_NewsButton>Image_Hint", NotifyMail},
	    {"Button__MainUI_TaskButton>Image_Hint", NotifyTasks},
	    {"Button_MainUI_Vitality>Image_Hint", NotifyVitality},
	    {"Button_MainUI_Pilots>pvpHint", NotifyRaids},
	    {"Button_Chat>Image_Hint", NotifyChat},
	};
	for (const auto& [path, number] : badges) showBadge(_root->ui<Image>(path), player.notifyNumbers[number]);
	_root->ui<TextBox>("Button_Chat>Label_Value").set(std::to_string(player.notifyNumbers[NotifyChat]));  // all of them
	showBadge(_root->ui<Image>("Button_Button_MenuButton>Image_Hint"), 0);

	const int canAdvance = g->_mgrItem->getTotalNumByType(ResEquip);
	g->_mgrBuilds->CheckNewGuideStep(canAdvance < 1 ? HintNothingToAdvance : HintCanAdvance);
	showBadge(_root->ui<Image>(startBadge), canAdvance);
	showBadge(_root->ui<Image>(hangarBadge), canAdvance);

	if (player.rechargeTotal != 0) _root->ui<Button>("Button_FirstBuy").visible = false;
	constexpr int firstGrade = 400;
	auto& grade = _root->ui<Layout>("Panel_VIPGrade");
	if (player.vipLevel < 1) return;
	grade.removeAll();
	Image* picture = Image::create(g->_mgrIcon->findById(firstGrade + player.vipLevel));
	picture->setSize(grade.size());
	picture->pos = grade.box().middle();
	grade.add(picture);
}

// Whoever can pay for a fight is shown where to find one.
void LayerGuiMain::tipGoFight() {
	constexpr std::pair<const char*, int> fights[] = {{"Button_MainUI_World", 1}, {"Button_MainUI_Interstellar", 6}};
	const int points = g->_dataPlayer->getAction();
	auto& badge = _root->ui<Image>(startBadge);
	if (points >= 1) {
		badge.visible = true;
		badge.ui<TextBox>("Label_Value").set("!");
	} else {
		updateTopBannerState();
	}
	for (const auto& [name, least] : fights) {
		auto& button = _root->ui<Button>(name);
		Node* mark = button.child(goFightTag);
		if (!mark && points >= least) {
			mark = badge.clone();
			mark->pos = {button.size().width - 30, button.size().height - 30};
			button.add(mark, 0, goFightTag);
		}
		if (mark) mark->visible = points >= least;
	}
}

void LayerGuiMain::handleNotifyHint() {
	_root->ui<Image>("Button__MainUI_DrawButton>Image_Hint").visible =
	    g->_mgrActivity->checkRewardNotify(g->_dataPlayer->getActivityPoint());
}

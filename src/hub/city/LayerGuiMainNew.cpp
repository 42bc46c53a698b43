#include "hub/city/LayerGuiMainNew.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/DLStringHelper.h"
#include "app/utils/uiText.h"
#include "content/MgrString.h"
#include "hangar/LayerCabin.h"
#include "heroes/LayerCardShow.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/LayerToucher.h"
#include "hub/city/MgrBuilds.h"
#include "hub/guide/NewGuideManager.h"
#include "hub/stages/MgrTollgate.h"
#include "player/DataPlayer.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/MgrPVPBossView.h"
#include "social/LayerRank.h"

namespace {

constexpr int repairCosts = 28264, noEnergy = 8014;  // texts
constexpr int firstOfPage2 = BuildingLeaderboard;

// By building: its panel, its name's text and the screen behind it.
constexpr struct {
	const char* panel;
	int name;
	TypeLayer screen;
} buildings[] = {{},
                 {"Panel_Hall", 28251, TypeLayerTalent},
                 {"Panel_Armory", 28253, TypeLayerCabin},
                 {"Panel_Temple", 28252, TypeLayerCardShow},
                 {"Panel_Star", 28250, TypeLayerPVPPlanetBase},
                 {"Panel_Leaderboard", 28254, TypeLayerRank},
                 {"Panel_Alliance", 28255, TypeLayerUnionMain},
                 {"Panel_Auction", 28256, TypeLayerAuction}};

// What the server says of a building. Those that can't be damaged have no level as built.
struct State {
	int built = 0, now = 0, repairCost = 0;
};

State stateOf(int building) {
	const MSG_RESP_CITYINFO& city = g->_mgrBuilds->getbuildMsgInfo();
	switch (building) {
		case BuildingHall: return {city.hall, city.hallNow, static_cast<int>(city.hallCost)};
		case BuildingArmory: return {city.armory, city.armoryNow, static_cast<int>(city.armoryCost)};
		case BuildingStar: return {city.star, city.starNow};
		case BuildingTemple: return {0, city.temple};
		case BuildingAlliance: return {0, city.alliance};
		default: return {};
	}
}

}  // namespace

void LayerGuiMainNew::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_HomePage.json", 100);
	_root->anchor = {0, 0};  // the hub's frame begins at its corner, too
	add(make<LayerToucher>(), 10000);
	notice::observe(this, "onLayerTouchBegin",
	                [this](Object* touch) { touchBegan(*static_cast<LayerTouchObj*>(touch)); });
	notice::observe(this, "onLayerTouchMove",
	                [this](Object* touch) { touchEnded(*static_cast<LayerTouchObj*>(touch)); });
	for (int id = BuildingHall; id <= BuildingAuction; ++id) addBuilding(id);
	makeMenu();
	doRefurbishCity();
	doRespPirate();
}

void LayerGuiMainNew::onExit() {
	notice::forget(this);
	LayerBase::onExit();
}

void LayerGuiMainNew::addBuilding(int id) {
	Place& place = _places[id];
	place.panel = &_root->ui<Layout>(buildings[id].panel);
	place.building = InnerBuilding::CreateBuilding(id);
	if (!place.building) return;
	const Size size = place.panel->size();
	place.building->pos = {size.width / 2, size.height / 2};
	place.panel->add(place.building);
	place.building->initUIElement(*place.panel);
	place.name = TextUtils::createWithFont("", FontSmall);
	place.name->outline(colour::black, 2);
	place.name->pos = {size.width / 2, 4};
	place.panel->add(place.name, 20);
}

void LayerGuiMainNew::doRefurbishCity() {
	for (const auto& [id, place] : _places) {
		if (!place.building) continue;
		const State state = stateOf(id);
		const BuildingRepair repair = g->_mgrBuilds->repairOf(id);
		const InnerBuldingStatue before = place.building->getbuildStatue();
		const bool wasDamaged = before == BuildingDamaged || before == BuildingInRepair;
		const bool planetsRest = id == BuildingStar && !g->_mgrTollgate->userCanGoPlanetBase();
		if (!NewGuideManager::CanOpenBuild(id, false) || planetsRest) {
			place.building->doLock();
		} else if (before == BuildingLocked || (wasDamaged && state.now >= state.built && repair.left() < 1)) {
			place.building->doNormal();
		}
		if (state.now < state.built) place.building->doBroken(100 * state.now / state.built);
		if (repair.left() > 0) place.building->doRepair(repair.left(), repair.whole);
		const std::string level = state.now > 0 ? " " + std::to_string(state.now) : "";
		place.name->set(text(buildings[id].name) + level);
	}
}

// ---- touches

int LayerGuiMainNew::buildingAt(Vec2 point) const {
	for (const auto& [id, place] : _places)
		if ((id >= firstOfPage2) == (_page == 1) && place.panel->box().contains(place.panel->toNode(point))) return id;
	return 0;
}

// While it runs, only the building that it points at takes a touch.
bool LayerGuiMainNew::guideAgrees() {
	return NewGuideManager::getNewGuideState() != GuideShowing ||
	       NOTIFICATION_NEWGUIDEMGR::Notify(GuideMayTouch, _places.at(_touched).panel, 0, false);
}

void LayerGuiMainNew::touchBegan(const LayerTouchObj& touch) {
	popMenu(false);
	_touched = buildingAt(touch.point);
	if (!_touched) return;
	if (!_places.at(_touched).building || !guideAgrees())
		_touched = 0;
	else
		_places.at(_touched).building->doTouchBeginEffect();
}

void LayerGuiMainNew::touchEnded(const LayerTouchObj& touch) {
	popMenu(false);
	if (_touched) {
		const Place& place = _places.at(_touched);
		place.building->doTouchEndEffect();
		if (touch.move == MovedNot) {
			const bool guided = NewGuideManager::getNewGuideState() == GuideShowing;
			if (guided && !guideAgrees()) return;
			if (NewGuideManager::CanOpenBuild(_touched, true)) {
				if (place.building->getbuildStatue() == BuildingInRepair && !guided)
					popMenu(true);
				else
					popView(_touched);
			}
			if (guided) NOTIFICATION_NEWGUIDEMGR::Notify(GuideClicked, place.panel, 0, false);
		}
	}
	if (NewGuideManager::getNewGuideState() == GuideShowing) return;  // which has chosen the page
	if (touch.move == MovedRight) goToSceen(1);
	if (touch.move == MovedLeft) goToSceen(2);
	const auto& dots = _root->ui<Layout>("Panel_Pages");
	if (!_touched && touch.move == MovedNot && dots.box().contains(dots.toNode(touch.point))) goToSceen(2 - _page);
}

void LayerGuiMainNew::scrollToPage(int page) {
	constexpr float untilItRests = 0.1f;
	if (_slides) return after(untilItRests, [this, page] { scrollToPage(page); });
	goToSceen(page + 1);
}

void LayerGuiMainNew::goToSceen(int page) {
	if (_slides || page == _page + 1) return;
	popMenu(false);
	_page = page - 1;
	_slides = true;
	_root->play(_page == 1 ? "Left to Right" : "Right to Left", [this] { _slides = false; });
}

void LayerGuiMainNew::popView(int building) {
	const TypeLayer screen = buildings[building].screen;
	if (building == BuildingStar && !MgrPVPBossView::mayOpenPlanets()) return;
	if (building == BuildingStar) return MgrPVPBossView::getInstance()->pushView(screen);
	auto* hub = findScreen<LayerGuiMain>();
	if (building == BuildingAuction && hub) return hub->doShowGuiMain2Auction();
	openScreen(screen);
	if (auto* hangar = findScreen<LayerCabin>(); hangar && screen == LayerCabin::ID) hangar->initEnter(1);
	if (auto* ranking = findScreen<LayerRank>()) ranking->requestPage(0);
	if (auto* gods = findScreen<LayerCardShow>()) {
		const FighterPlaneObject* plane = g->_dataPlayer->getFighterPlaneForceManager().getCurPlane();
		if (plane) gods->showGod(plane->god().id);
	}
}

// ---- the menu

void LayerGuiMainNew::makeMenu() {
	_menu = _root->ui<Layout>("Panel_Button_4").clone<Layout>();
	_menu->name = "menu";
	_menu->visible = false;
	add(_menu, 10005);
	const auto bind = [this](const char* button, auto act) {
		_menu->ui<Button>(button).onClick([this, act] {
			popMenu(false);
			if (_touched) act(_touched);
		});
	};
	bind("Button_1", [this](int building) { askForHelp(building); });
	bind("Button_2", [](int building) { popView(building); });
	bind("Button_3", [this](int building) { offerRepair(building); });
	bind("Button_4", [](int) { g->_mgrBuilds->ReqBaseEnergy(); });
}

void LayerGuiMainNew::popMenu(bool show) {
	_menu->visible = show;
	if (!show) return;
	const Layout& panel = *_places.at(_touched).panel;
	_menu->setScale(0.85f);
	_menu->ui<Button>("Button_4").visible = _touched == BuildingStar;
	_menu->ui<Button>("Button_1").visible = !_helpRests.contains(_touched);
	constexpr float belowBanner = 880;  // the hub's, which would hide the hall's
	const float room = SIZE_FRAME.width - _menu->size().width * _menu->scaleX;
	_menu->pos = {std::clamp(panel.pos.x, 0.0f, room), std::min(panel.pos.y + panel.size().height, belowBanner)};
}

void LayerGuiMainNew::askForHelp(int building) {
	constexpr int rest = 6;
	if (_helpRests.contains(building)) return;
	if (building == BuildingHall) g->_mgrBuilds->ReqRepairInnerCityByFriend();
	if (building == BuildingArmory) g->_mgrBuilds->ReqRepairDepotByFriend();
	if (building == BuildingStar) g->_mgrBuilds->ReqRepairBaseByFriend();
	_helpRests[building] = rest;
	every("help", 1, [this](float) {
		for (auto& [building, left] : _helpRests) --left;
		std::erase_if(_helpRests, [](const auto& one) { return one.second < 0; });
		if (_helpRests.empty()) stopTimer("help");
	});
}

void LayerGuiMainNew::offerRepair(int building) const {
	const int left = g->_mgrBuilds->repairOf(building).left();
	if (left < 1) return popView(building);  // it is whole again since the menu came up
	State state = stateOf(building);
	const auto guard = static_cast<int>(g->_mgrBuilds->getbuildMsgInfo().starBoss);
	if (building == BuildingStar) {
		const DataPVPBoss* boss = g->_mgrPVPBoss->getPVPBossData(guard, true);
		if (!boss) return;
		state.repairCost = g->_mgrPVPBoss->getRepairCost(*boss);
	}
	LayerTip::OpenConfirmDialog(
	    format(text(repairCosts), {DLStringHelper::getTimeHMSBySeconds(left), state.repairCost}),
	    [building, state, guard] {
		    if (g->_dataPlayer->getDataResource().energy < state.repairCost) return LayerTip::OpenDialog(noEnergy);
		    if (building == BuildingHall) g->_mgrBuilds->ReqRepairInnerCity();
		    if (building == BuildingArmory) g->_mgrBuilds->ReqRepairDepot();
		    if (building == BuildingStar) g->_mgrBuilds->ReqRepairBase(guard);
	    },
	    {});
}

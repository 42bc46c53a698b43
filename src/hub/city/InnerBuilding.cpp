#include "hub/city/InnerBuilding.h"

#include <algorithm>

#include "app/Global.h"
#include "hub/city/MgrBuilds.h"

namespace {

constexpr struct {
	const char *figure, *icon, *bar;  // the pictures of its repair, where it can be damaged
} buildings[] = {
    {"UI_MainUI_Hall", "UI/UI_MainUI_Icon_Hall.png", "UI/UI_MainUI_Icon_Hall1.png"},
    {"UI_MainUI_Armory", "UI/UI_MainUI_Icon_Armory.png", "UI/UI_MainUI_Icon_Armory1.png"},
    {"UI_MainUI_Temple", nullptr, nullptr},
    {"UI_MainUI_Star", "UI/UI_MainUI_Icon_Star.png", "UI/UI_MainUI_Icon_Star1.png"},
    {"UI_MainUI_Leaderboard", nullptr, nullptr},
    {"UI_MainUI_Alliance", nullptr, nullptr},
    {"UI_MainUI_Auction", nullptr, nullptr},
};

constexpr char repair[] = "repair", shine[] = "shine";

}  // namespace

bool InnerBuilding::init(int id) {
	if (id < 1 || id > static_cast<int>(std::size(buildings))) return false;
	_id = id;
	_figure = Skeleton::create(buildings[id - 1].figure);
	if (!_figure) return false;
	add(_figure);
	doNormal();
	return true;
}

void InnerBuilding::onEnter() {
	Node::onEnter();
	g->_mgrBuilds->addBuilds(this);
}

void InnerBuilding::onExit() {
	g->_mgrBuilds->removeBuilds(this);
	Node::onExit();
}

void InnerBuilding::initUIElement(Layout& panel) {
	_barPanel = panel.find<Layout>("Panel_Lording");
	if (!_barPanel) return;
	_barPanel->z = 10;
	_barPanel->visible = false;
	const auto& [figure, icon, bar] = buildings[_id - 1];
	Picture* sign = icon ? Picture::file(icon) : nullptr;
	Picture* filled = bar ? Picture::file(bar) : nullptr;
	if (!sign || !filled) return;
	sign->anchor = {0, 0};
	sign->additive = true;
	_barPanel->add(sign);
	_bar = Progress::bar(filled, {0.5f, 1}, {0, 1});
	_bar->anchor = {0, 0};
	_bar->percent = 50;
	_barPanel->add(_bar, 10);
}

// ---- its states

void InnerBuilding::enter(InnerBuldingStatue statue, const char* movement) {
	_statue = statue;
	_figure->play(movement);
	stopTimer(shine);
}

void InnerBuilding::doNormal() {
	enter(BuildingNormal, "Stand");
	stopTimer(repair);
	_repairTotal = 0;
	showBar(false);
}

void InnerBuilding::doLock() {
	enter(BuildingLocked, _figure->frames("Closed") ? "Closed" : "Lock");
	showBar(false);
}

void InnerBuilding::doBroken(int percent) {
	enter(BuildingDamaged, percent >= 100 ? "Stand" : percent >= 75 ? "Lock" : "Bad");
}

void InnerBuilding::doRepair(int left, int whole) {
	if (_statue == BuildingDamaged) {
		_statue = BuildingInRepair;  // and looks as damaged as it is
	} else {
		enter(BuildingInRepair, "Lock");
	}
	_repairTotal = std::max(whole, left);
	_repairedAt = wallSeconds() + left;
	if (!_bar) return;
	showBar(true);
	every(repair, 1, [this](float) { repairGoesOn(); });
	repairGoesOn();
}

int InnerBuilding::getrepairTime() const {
	return _repairTotal < 1 ? 0 : static_cast<int>(std::max<std::int64_t>(_repairedAt - wallSeconds(), 0));
}

void InnerBuilding::repairGoesOn() {
	const int left = getrepairTime();
	if (left < 1) return doNormal();
	_bar->percent = 100.f * left / _repairTotal;
}

void InnerBuilding::doSupper() {
	enter(BuildingRepaired, "Super");
	showBar(false);
	every(shine, 1.5f, [this](float) { doNormal(); });
}

void InnerBuilding::showBar(bool on) {
	if (_barPanel) _barPanel->visible = on;
}

// ---- touches

void InnerBuilding::doTouchBeginEffect() {
	_beforeTouch = _figure->movement();
	_figure->play("Click");
}

void InnerBuilding::doTouchEndEffect() {
	if (!_beforeTouch.empty()) _figure->play(_beforeTouch);
}

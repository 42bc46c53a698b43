/*
 * Builds the chart from a clone of the template that init() takes out of the page, so init() has
 * to come first and each build() starts without the points of the one before. build() walks the
 * current mode's stages, puts a point into each one's slot and colours the paths by passState.
 * After a first victory it is told which stage has just opened and shows it as locked. lightPath()
 * then starts a timer that lights one dot a tick, and when the dots have run out openTarget()
 * replaces the locked point. _pathFrom and _dot hold that progress between ticks.
 */
#include "hub/stages/StageChart.h"

#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/DB_TableList.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "heroes/LayerCardShow.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/stages/MgrTollgate.h"
#include "hub/stages/StageFriends.h"
#include "player/DataPlayer.h"
#include "social/MgrFriends.h"

namespace {

constexpr int lastChapter = 9;         // of the campaign's chart
constexpr float aboveLastStage = 340;  // of the chart, from the stage's place on
constexpr RGBA night{120, 110, 200};   // over the hero stages
// Twelve dots a second: a path with the full 12 pieces of 6 dots takes 6 seconds.
constexpr float dotSeconds = 5 / 60.f;
constexpr int opensLater = 7019;  // a string id

struct PointLook {
	const char *open, *locked, *effect;
};
constexpr PointLook blue{"Panel_PVE_Points_B", "Panel_PVE_Points_M", "U02_PVE_Points_B"},
    yellow{"Panel_PVE_Points_Y", "Panel_PVE_Points_M", "U02_PVE_Points_Y"},
    red{"Panel_PVE_Points_R", "Panel_PVE_Points_Boss", "U02_PVE_Points_R"},
    bigHero{"Panel_PVE_Points_Y", "Panel_PVE_Points_Boss", "U02_PVE_Points_Y"};

// Among the hero stages (type 500) each fourth looks different: 8 % 4 is 0 and gives bigHero, 7 is
// blue.
const PointLook& lookOf(const DataTollgate& stage) {
	switch (stage.section.type) {
		case 102: return yellow;
		case 103: return red;
		case 500: return stage.section.id_tollgate % 4 == 0 ? bigHero : blue;
		default: return blue;
	}
}

const MgrTollgate::Tollgates& stagesOfMode() {
	return g->_mgrTollgate->getTollgates(g->_mgrTollgate->getTypeCurTollgate());
}

// The last two digits of the chapter's id count: 109 gives 9 and is on the chart, 110 gives 10 and
// isn't.
bool onChart(const DataTollgate& stage) { return stage.chapter.id % 100 <= lastChapter; }

// As wide as its frame; what is higher is cut off below.
void showHead(Layout& frame, int icon) {
	Image* picture = Image::create(g->_mgrIcon->findById(icon));
	const Size size = picture->size(), room = frame.size();
	// The next line divides by the width. A picture of 200 x 300 in a frame 100 wide becomes 100 x
	// 150, and hangs from the frame's top edge.
	if (size.width <= 0) return;
	picture->setSize({room.width, size.height * room.width / size.width});
	picture->anchor = {0, 1};
	picture->pos = {0, room.height};
	frame.add(picture);
}

}  // namespace

void StageChart::init(Layout& page, std::function<void(int)> onStage) {
	_page = &page;
	_onStage = std::move(onStage);
	_template = &page.ui<Scroll>("ScrollView_Chapters1");
	_template->removeFromParent();
}

void StageChart::build(int justOpened) {
	_pathFrom = 0;
	if (_chart) _chart->removeFromParent();
	_chart = _template->clone<Scroll>();
	_page->add(_chart);
	const bool hero = g->_mgrTollgate->getTypeCurTollgate() == StagesHero;
	if (hero) _chart->ui<Layout>("Panel_Chart").tint = night;

	float top = 0;
	Layout* frontier = nullptr;
	for (const auto& stage : stagesOfMode()) {
		const int number = stage->section.id_tollgate;
		// place() uses the slot without asking whether there is one, so a stage without a slot has
		// to be left out here.
		if (!onChart(*stage) || !slotOf(number)) continue;
		Layout* point = place(*stage, stage->passState == PassLocked || number == justOpened);
		top = std::max(top, _chart->inner()->toNode(slotOf(number)->toWindow({})).y);
		// Ends up as the last passed stage in the list's order, and stays null while none is
		// passed: then the player's picture is left out.
		if (stage->passState == PassDone) frontier = point;
		if (!g->_mgrTollgate->FindTollgateByTid(number + 1)) continue;
		// With justOpened 6, stage 5 is passed, but its path stays unlit and point 6 locked until
		// lightPath(5) has run.
		const bool lit = stage->passState == PassDone && number + 1 != justOpened;
		for (Image* dot : dotsOf(number)) {
			dot->parent()->visible = true;
			if (lit) dot->takeFrom(_page->ui<Image>("Image_PVE_ConTri1_1"));
		}
	}
	if (frontier) addOwnPicture(*frontier);
	// The height follows the highest slot in use, so the player can't scroll far beyond the mode's
	// last stage: a slot at 1200 gives 1540.
	_chart->innerSize({_chart->innerSize().width, top + aboveLastStage});
}

// ---- a stage's point

Layout* StageChart::slotOf(int number) const {
	// The layout's panels have their size in their name, in a cycle of four: stage 1 is
	// Panel_001_Normal, 2 Small, 3 Normal, 4 Panel_004_Big.
	constexpr const char* sizes[] = {"Normal", "Small", "Normal", "Big"};
	return _chart->find<Layout>(format("Panel_%03d_%s", {number, sizes[(number + 3) % 4]}));
}

// Empties the slot first, so it can be called again for a stage: that is how openTarget() turns a
// locked point into an open one. The caller makes sure that the slot exists.
Layout* StageChart::place(const DataTollgate& stage, bool locked, bool opens) {
	const int number = stage.section.id_tollgate;
	const PointLook& look = lookOf(stage);
	Layout* slot = slotOf(number);
	slot->removeAll();
	auto* point = copyOf<Layout>(locked ? look.locked : look.open);
	point->pos = {};
	slot->add(point);
	addVisitor(*point, stage, locked);
	if (locked) {
		point->touchEnabled = true;
		// Names the stage that has to be passed first: a tap on locked stage 7 puts 6 into the
		// text.
		point->onClick([number] { LayerTip::OpenDialog(format(text(opensLater), {number - 1})); });
		return point;
	}

	auto* button = point->find<Button>("Button_PVE_Templates");
	if (!button) button = &point->ui<Button>("Button_PVE_Templates_1");
	button->onClick([this, number] { _onStage(number); });
	if (auto* label = point->find<TextBox>("Label_PointsNum")) label->set(std::to_string(number));
	for (int star = 1; star <= stage.stars; ++star) point->ui<Image>(format("Image_PVE_%dStar", {star})).visible = true;
	// Only the stage that is open and not yet passed goes on to get the effect.
	if (stage.passState == PassDone) return point;
	Skeleton* effect = Skeleton::create(look.effect);
	if (!effect) return point;
	point->ui<Layout>("Panel_PVE_Templates_Eff").add(effect);
	// Whatever has played to its end is followed by "Stand". So "Click" runs once, when the path
	// has reached the stage, and "Stand" goes on repeating.
	effect->onMovement([](Skeleton* effect, int kind, const std::string&) {
		if (kind == Skeleton::complete) effect->play("Stand");
	});
	effect->play(opens ? "Click" : "Stand");
	return point;
}

// A friend who has come as far as this, or the god who waits behind it.
void StageChart::addVisitor(Layout& point, const DataTollgate& stage, bool locked) {
	const int section = stage.section.id, godId = stage.section.activation_god;
	const auto& friends = g->_mgrFriends->friendsAt(section);
	const DB_God_Item* god = DB_TableList::getInstance().gods.FindItem(godId);
	// Friends come before the god, who shows only while the stage is locked. With neither the
	// point gets no frame.
	if (friends.empty() && !(locked && god)) return;

	auto* frame = copyOf<Layout>("Panel_FriendPic");
	frame->pos = {};
	frame->touchEnabled = true;
	point.ui<Layout>("Panel_FriendPic").add(frame);
	auto& picture = frame->ui<Layout>("Panel_FriendPic");
	frame->name = friends.empty() ? "layoutpanelGod" : "layoutpanelFriendPic";
	if (!friends.empty()) {
		showHead(picture, g->_mgrPlayerInfo->getPlayerHeadIconID(friends.front().head));
		frame->onClick([section] { LayerPveFriends::showFriendsAt(section); });
	} else {
		// god can't be null here: without friends, the check above lets through only a locked
		// stage that has one.
		showHead(picture, god->head_icon);
		frame->onClick([godId] {
			if (auto* cards = openScreen<LayerCardShow>()) cards->showGod(godId);
		});
	}
}

void StageChart::addOwnPicture(Layout& point) {
	auto* frame = copyOf<Layout>("Panel_MyPic");
	showHead(frame->ui<Layout>("Panel_MyPic"), g->_mgrPlayerInfo->getPlayerHeadIconID(g->_dataPlayer->headIcon));
	frame->pos = point.box().middle();
	point.add(frame, 1);
}

// ---- the paths

std::vector<Image*> StageChart::dotsOf(int number) const {
	// The dots come in the order in which they light up. For the path from stage 3 that is
	// Panel_00301 to Panel_00312, in each Image_PVE_ConTri1 to 6. A panel or dot that the layout
	// lacks is skipped, so paths may differ in length.
	constexpr int pieces = 12, dotsOfPiece = 6;
	std::vector<Image*> dots;
	for (int piece = 1; piece <= pieces; ++piece) {
		const auto* panel = _chart->find<Layout>(format("Panel_%03d%02d", {number, piece}));
		for (int i = 1; panel && i <= dotsOfPiece; ++i) {
			if (auto* dot = panel->find<Image>(format("Image_PVE_ConTri%d", {i}))) dots.push_back(dot);
		}
	}
	return dots;
}

void StageChart::lightPath(int from) {
	if (!g->_mgrTollgate->FindTollgateByTid(from + 1)) return;
	_pathFrom = from;
	_dot = 0;
	_chart->every("path", dotSeconds, [this](float) { lightNextDot(); });
}

// One step of the path. The call after the last dot opens the stage: with 4 dots the fifth does,
// and a path without dots opens it at the first.
void StageChart::lightNextDot() {
	const std::vector<Image*> dots = dotsOf(_pathFrom);
	if (_dot < static_cast<int>(dots.size())) {
		dots[_dot++]->takeFrom(_page->ui<Image>("Image_PVE_ConTri1_1"));
	} else {
		openTarget();
	}
}

void StageChart::openTarget() {
	_chart->stopTimer("path");
	// _pathFrom is cleared before anything can return, for finishPath() loops until it is 0.
	const DataTollgate* stage = g->_mgrTollgate->FindTollgateByTid(std::exchange(_pathFrom, 0) + 1);
	// Lighting the path doesn't open a stage by itself: if its record still says locked, the point
	// stays as it is.
	if (!stage || stage->passState == PassLocked || !slotOf(stage->section.id_tollgate)) return;
	place(*stage, false, true);
}

void StageChart::finishPath() {
	while (_pathFrom) lightNextDot();
}

// Brings the stage to the middle of the view. The scroll position is a percentage counted from the
// top, while y grows upwards, hence the 100 minus. With a view of 800 and a chart of 2000 the
// range is 1200: a stage at 1000 gives 100 - 100 * 600 / 1200 = 50, one at 1600 gives 0. The range
// is at least 1, so a chart no higher than the view doesn't divide by zero.
void StageChart::scrollTo(int number, float seconds) {
	const Layout* slot = _chart ? slotOf(number) : nullptr;
	if (!slot) return;
	const float view = _chart->size().height, range = std::max(1.f, _chart->innerSize().height - view);
	const float middle = _chart->inner()->toNode(slot->toWindow(slot->box().middle())).y;
	_chart->scrollTo({0, 100 - 100 * (middle - view / 2) / range}, seconds);
}

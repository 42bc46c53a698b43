#include "hub/guide/NewGuideManager.h"

#include <algorithm>
#include <cstdlib>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/frame/MgrLayer.h"
#include "app/scenes/SceneBase.h"
#include "app/utils/logAt.h"
#include "content/DB_BaseItem.h"
#include "content/MgrString.h"
#include "content/readTable.h"
#include "engine/input/TouchRouter.h"
#include "events/tasks/LayerTask.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/LayerGuiMainNew.h"
#include "hub/city/MgrBuilds.h"
#include "hub/guide/LayerHelpPlot.h"
#include "hub/guide/LayerNewGuide.h"
#include "hub/stages/MgrTollgate.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/PlayerEvent.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "social/MgrFriends.h"

namespace {

constexpr char question[] = "NOTIFY_CHECKNEWGUIDE", skipButton[] = "NEWGUIDE_SKIP";
constexpr int patienceMillis = 3000;  // for a widget that can't be touched yet, and for an answer

void eventHeard(const MSG_RESP_EVALUATESTAR& answer) {
	if (answer.kind == PlayerEvent::guideLeft) NOTIFICATION_NEWGUIDEMGR::Notify(GuideSkip, nullptr, 0, false);
	auto* tasks = findScreen<LayerTask>();
	if (tasks && (answer.kind == PlayerEvent::rated || answer.kind == PlayerEvent::liked))
		tasks->refreshTaskListByMarkStarReq();
}

std::string nameOf(const Node* screen) {
	const auto* layer = dynamic_cast<const LayerBase*>(screen);
	return layer ? std::string(layer->getLayerName()) : "";
}

const LayerBase* screenOf(const Node* node) {
	while (node && !dynamic_cast<const LayerBase*>(node)) node = node->parent();
	return static_cast<const LayerBase*>(node);
}

const Node* touchedAt(const Node& node) { return Stage::get()->touches().target(node.toWindow(node.box().middle())); }

// Whether a touch on this node that reached the other one is meant for it. The city's buildings hear of theirs from a
// layer above them.
bool takes(const Node& node, const Node& reached) {
	const Node* within = &reached;
	while (within && within != &node) within = within->parent();
	return within || (!dynamic_cast<const Widget*>(&reached) && screenOf(&reached) == screenOf(&node));
}

// The nearest one first; a hidden one, such as the original of many copies, only where nothing else has the name.
Node* seek(Node* node, const std::string& name, bool shown) {
	const auto fits = [&](const Node* found) { return found->name == name && (!shown || found->shown()); };
	if (fits(node)) return node;
	for (const Ptr<Node>& child : node->children())
		if (fits(child)) return child;
	for (const Ptr<Node>& child : node->children())
		if (Node* found = seek(child, name, shown)) return found;
	return nullptr;
}

Node* seekChildByName(Node* node, const std::string& name) {
	if (!node) return nullptr;
	Node* shown = seek(node, name, true);
	return shown ? shown : seek(node, name, false);
}

void closeByName(const std::string& screen) {
	if (const int id = typeLayerByName(screen); id >= 0) closeScreen(id);
}

// ---- what a step can demand

// In the backpack's second row, below the one that the plane has.
bool hasBetterPart(int slot) {
	const ItemPages pages = g->_mgrItem->arrangeItemByTypeandEquip(ResEquip, static_cast<EquipType>(slot), 2);
	if (pages.empty() || pages.at(0).size() < 2) return false;
	const Item* own = g->_mgrItem->queryItemByID(pages.at(0)[0]);
	const Item* other = g->_mgrItem->queryItemByID(pages.at(0)[1]);
	const auto strength = [](const Item& item) { return item.getAttackByDPSFloat() + item.getHPByDPSFloat(); };
	return other->getAttr(AttrUsed) == 0 && strength(*other) > strength(*own);
}

bool hasCells(int least) {
	return std::ssize(g->_mgrItem->arrangeItemByTypeAndExp({ResExp}, least, ExpAscending, AttrLock, 0)) >= least;
}

// Parts at the last level of their tier, which only advancing lifts any further.
int partsAtTheirLimit() {
	const std::vector<Item*> parts = g->_mgrItem->queryItemByUsed(Group1);
	return static_cast<int>(std::ranges::count_if(parts, [](const Item* part) {
		return part->getAttr(AttrLevel) >= part->getItemType().lev_limit &&
		       g->_mgrItem->queryItemAdvanceRequireById(part->getAttr(AttrTypeId));
	}));
}

// A bit for each notice whose lesson this player has had. He may log in anew every day, and would hear it again.
std::string lessonsKey() { return "lessons" + std::to_string(g->_dataPlayer->playerId); }
int bitOf(int notice) { return 1 << (notice - UnlockNotices::first); }

// Once its last step is done, or the player has broken it off. Until then it is offered again.
void noteHad(int lesson) {
	if (!UnlockNotices::isOne(lesson)) return;
	settings::setInt(lessonsKey(), settings::getInt(lessonsKey()) | bitOf(lesson));
	settings::flush();
}

constexpr struct {
	const char* name;
	bool (*holds)(int value);
} demandsOfSteps[] = {
    {"new", [](int notice) { return (settings::getInt(lessonsKey()) & bitOf(notice)) == 0; }},
    {"friend",
     [](int least) { return std::ssize(g->_mgrFriends->friendsAt(g->_mgrTollgate->getCurSectionId())) >= least; }},
    {"stars", [](int least) { return g->_mgrTollgate->getDataCombatSettle().stars >= least; }},
    {"cells", hasCells},
    {"better", hasBetterPart},
    {"gains", [](int slot) { return hasBetterPart(slot) || hasCells(1); }},
    {"city", [](int least) { return g->_mgrBuilds->getbuildMsgInfo().hall >= least; }},
    {"draws", [](int least) { return g->_dataPlayer->freeDraws() >= least; }},
    {"advances", [](int least) { return g->_mgrItem->getTotalNumByType(ResEquip) >= least; }},
    {"stuck", [](int least) { return partsAtTheirLimit() - g->_mgrItem->getTotalNumByType(ResEquip) >= least; }},
    {"raids", [](int least) { return g->_dataPlayer->notifyNumbers[NotifyRaids] >= least; }},
};

}  // namespace

bool NOTIFICATION_NEWGUIDEMGR::Notify(GuideNotifyType type, Node* node, int value, bool flag) {
	NOTIFICATION_NEWGUIDEMGR asked(type, node, value, flag);
	notice::post(question, &asked);
	return asked.answer;
}

NewGuideManager::~NewGuideManager() { notice::forget(&_ear); }

bool NewGuideManager::init() {
	logAt("Enter", "loadData", __LINE__);
	const std::string xml = files::read("NewGuide.xml");
	if (xml.empty()) log("can not read xml file");
	_script = readGuide(xml);
	for (const auto& [id, node] : _script) _steps += node.steps.size();
	logAt("Leave", "loadData", __LINE__);

	g->_mgrMsgProcess->handle(eventHeard);
	notice::observe(&_ear, question,
	                [this](Object* asked) { checkNewGuide(static_cast<NOTIFICATION_NEWGUIDEMGR&>(*asked)); });
	return true;
}

void NewGuideManager::forget() {
	rest(GuideIdle);
	_step = _allowed = nullptr;
	_notices.clear();
	_loginDone.clear();
}

// ---- what it hears

void NewGuideManager::checkNewGuide(NOTIFICATION_NEWGUIDEMGR& asked) {
	if (_state == GuideOver) return;
	switch (asked.type) {
		case GuideMayTouch: asked.answer = !asked.node || mayTouch(*asked.node); break;
		case GuideClicked:
			if (asked.node) clicked(*asked.node);
			break;
		case GuideMessage: messageCame(asked.value); break;
		case GuideTrigger: triggered(asked.value, asked.flag); break;
		case GuideEnter: screenOpened(asked.node); break;
		case GuideExit: screenClosed(asked.node); break;
		case GuideSkip: skip(); break;
		case GuideResume: resume(asked.value, asked.flag); break;
		case GuideBackKey:
			if (_step) noteHad(_step->node);
			g->_mgrNetMsg->sendMsg(PlayerEvent(PlayerEvent::guideLeft));
			waitForAnswer();
			break;
	}
}

bool NewGuideManager::mayTouch(const Node& touched) {
	if (_state != GuideShowing || g->_dataPlayer->getSceneKind() == InFight || touched.name == skipButton) return true;
	if (!_step) {
		rest(GuideIdle);
		return false;
	}
	if (const LayerBase* message = findScreen(TypeLayerNetmsg); message && message->visible) {
		rest(GuideIdle);
		return true;
	}
	if (findScreen(TypeLayerLoadRes)) return false;
	if (_step->touch == GuideOtherScreen) return true;
	if (_step->touch == GuideAnyTouch) {
		goOn();
		return false;
	}
	const Node* target = findTargetNode();
	if (target && touched.name == _step->widget) {
		_allowed = _step;
		return true;
	}
	const Node* reached = target && target->shown() ? touchedAt(*target) : nullptr;
	const LayerBase* front = screenOf(reached);
	if (front && front != screenOf(target) && front == screenOf(&touched)) return true;  // a question wants its answer
	if ((_awaitsAnswer || !reached || !takes(*target, *reached)) && steadyMillis() - _waitsSince >= patienceMillis)
		rest(GuideIdle);
	return false;
}

// The widget may be gone by now.
void NewGuideManager::clicked(const Node& touched) {
	if (!_step || _allowed != _step || touched.name != _step->widget) return;
	if (_step->message >= 1) return waitForAnswer();
	if (_step->closesScreen) closeByName(_step->screen);
	closeByName(_step->alsoCloses);
	goOn();
}

void NewGuideManager::waitForAnswer() {
	if (!std::exchange(_awaitsAnswer, true)) _waitsSince = steadyMillis();
}

void NewGuideManager::messageCame(int id) {
	if (!_step || _step->message < 1 || _step->message != id) return;
	_state = GuideShowing;  // the screens stay: the next step needs those that the player has opened for this one
	goOn();
}

void NewGuideManager::triggered(int code, bool resuming) {
	if (UnlockNotices::isOne(code)) {
		_notices.add(code);
		const auto* hub = findScreen<LayerGuiMain>();
		if (hub && hub->isInFront()) CheckCachedStep();
		return;
	}
	if (code < 1 || (_step && !(node()->sleeps && _step->node < code))) return;
	GotoSimStep(code, 1, resuming);
	Execute();
}

void NewGuideManager::screenOpened(const Node* screen) {
	if (!_step || _state != GuideAsleep || nameOf(screen) != _step->screen) return;
	if (!requireCheckPassed(_step->demands)) return;
	OpenGuide();
	Execute();
}

void NewGuideManager::screenClosed(const Node* screen) {
	if (!_step || g->_dataPlayer->getSceneKind() == InFight) return;
	if (_step->message < 1 && _step->touch == GuideOtherScreen && nameOf(screen) == _step->screen) {
		OpenGuide();
		GotoNextStep(false);
	}
	Execute();
}

// Past the points where it sleeps in the middle of a lesson, or it would wake there and point at nothing.
void NewGuideManager::skip() {
	for (std::size_t jumps = 0; jumps < _script.size() && _step && node()->next; ++jumps)
		GotoSimStep(node()->next, 1, true);
	rest(GuideAsleep);
	showPopUps();
}

void NewGuideManager::resume(int savedNode, bool resuming) {
	if (UnlockNotices::isOne(savedNode)) return _notices.add(savedNode);
	if (savedNode < 1) {
		rest(GuideAsleep);
		return showPopUps();
	}
	const bool isFurther = _step && (_step->node > savedNode || (_step->node == savedNode && _step->id != 1));
	if (isFurther) return _state == GuideAsleep ? void() : rest(GuideIdle);
	if (savedNode == 1) {  // who begins has had no lesson, whoever had his number before
		settings::setInt(lessonsKey(), 0);
		settings::flush();
	}
	OpenGuide();
	GotoSimStep(savedNode, 1, resuming);
	Execute();
}

// ---- its picture

void NewGuideManager::OpenGuide() {
	_state = GuideShowing;
	if (_step && _step->node >= 101 && _step->node <= 110) g->_mgrLayer->closeAllLayerForAssemblyMessage();
}

void NewGuideManager::rest(GuideState state) {
	_state = state;
	closeScreen(TypeLayerNewGuide);
}

void NewGuideManager::CloseGuide() {
	rest(GuideOver);
	_step = nullptr;
}

void NewGuideManager::Execute() {
	if (_state != GuideShowing) return;
	for (const int covering : {TypeLayerUnlimitRankUp, TypeLayerUnlimitWeekRank}) closeScreen(covering);
	if (!_step) return rest(GuideIdle);
	auto* picture = openScreen<LayerNewGuide>();
	if (!picture) {
		rest(GuideIdle);
		return log("Warning: Creating LayerNewGuide failed.");
	}
	_waitsSince = steadyMillis();
	_awaitsAnswer = false;
	picture->doShowStep(*_step);
}

Node* NewGuideManager::findTargetNode() const {
	Node* screen = _step ? g->_mgrLayer->getLayer(_step->screen) : nullptr;
	if (!screen) return nullptr;
	if (_step->row >= 0) {
		const auto* list = dynamic_cast<const List*>(seekChildByName(screen, _step->list));
		return list ? seekChildByName(list->item(_step->row), _step->widget) : nullptr;
	}
	return seekChildByName(_step->parent.empty() ? screen : seekChildByName(screen, _step->parent), _step->widget);
}

// ---- its way through the script

const GuideNode* NewGuideManager::node() const { return &_script.at(_step->node); }

void NewGuideManager::goOn() {
	if (GotoNextStep(false)) Execute();
}

std::optional<std::pair<int, int>> NewGuideManager::after(const GuideStep& step) const {
	if (step.next != 0) return std::pair(step.node, step.next);
	const int next = _script.at(step.node).next;
	return next ? std::optional(std::pair(next, 1)) : std::nullopt;
}

bool NewGuideManager::GotoNextStep(bool resuming) {
	const auto next = _step ? after(*_step) : std::nullopt;
	if (_step && _step->next == 0) noteHad(_step->node);
	if (next) return GotoSimStep(next->first, next->second, resuming);
	CloseGuide();
	showPopUps();
	return false;
}

// Steps that this player needn't do are passed over; in a circle of such steps the guide ends.
bool NewGuideManager::GotoSimStep(int nodeId, int stepId, bool resuming) {
	for (std::size_t jumps = 0; jumps <= _steps; ++jumps) {
		const GuideNode* in = findRow(_script, nodeId);
		const GuideStep* step = in ? findRow(in->steps, stepId) : nullptr;
		if (!step) break;
		_step = step;
		const bool needless = (step->skipped && resuming) || !requireCheckPassed(step->demands);
		if (in->sleeps || step->touch == GuideOtherScreen || !needless) {
			begin();
			return true;
		}
		const auto next = after(*step);
		if (!next) return GotoNextStep(resuming);
		std::tie(nodeId, stepId) = *next;
	}
	CloseGuide();
	return false;
}

void NewGuideManager::begin() {
	if (node()->sleeps) {
		rest(GuideAsleep);
		return showPopUps();
	}
	if (_step->touch == GuideOtherScreen) {
		rest(GuideIdle);
		if (_step->pilot != GuideStep::HELP_TALK) return;
		if (auto* talk = openScreen<LayerHelpPlot>()) talk->onShow(_step->tip, 0);
		return;
	}
	auto* city = _step->cityPage >= 1 ? findScreen<LayerGuiMainNew>() : nullptr;
	if (city) city->scrollToPage(_step->cityPage - 1);
}

bool NewGuideManager::requireCheckPassed(const std::string& demands) {
	return std::ranges::all_of(DB_BaseItem::split(demands, ";"), [](const std::string& demand) {
		const std::vector<std::string> words = DB_BaseItem::split(demand, ",");
		const auto* known = std::ranges::find_if(
		    demandsOfSteps, [&](const auto& one) { return words.size() > 1 && words[0] == one.name; });
		return known == std::end(demandsOfSteps) || known->holds(std::atoi(words[1].c_str()));
	});
}

// ---- what opens with the city's level

bool NewGuideManager::CanOpenModel(int screen, bool showTip) {
	constexpr int opensLater = 28182;
	constexpr std::pair<TypeLayer, int> levels[] = {
	    {TypeLayerPVPPlanetBase, 1}, {TypeLayerEnemyPlanetBase, 1}, {TypeLayerHero, 1},
	    {TypeLayerUnionMain, 8},     {TypeLayerTalent, 12},         {TypeLayerUnlimit, 1},
	    {TypeLayerRank, 1},          {TypeLayerFlyChess, 1},        {TypeLayerAuction, 20},
	};
	const auto* gate = std::ranges::find(levels, screen, [](const auto& gate) { return gate.first; });
	if (gate == std::end(levels) || g->_mgrBuilds->getbuildMsgInfo().hall >= gate->second) return true;
	if (showTip) LayerTip::OpenDialog(format(text(opensLater), {gate->second}));
	return false;
}

bool NewGuideManager::CanOpenBuild(int building, bool showTip) {
	constexpr std::pair<int, TypeLayer> screens[] = {
	    {BuildingHall, TypeLayerTalent},        {BuildingTemple, TypeLayerHero},
	    {BuildingStar, TypeLayerPVPPlanetBase}, {BuildingLeaderboard, TypeLayerRank},
	    {BuildingAlliance, TypeLayerUnionMain}, {BuildingAuction, TypeLayerAuction}};
	const auto* known = std::ranges::find(screens, building, [](const auto& screen) { return screen.first; });
	return known == std::end(screens) || CanOpenModel(known->second, showTip);
}

// Whether it helps this player now, and there are all the screens that it leads through.
bool NewGuideManager::canTeach(int lesson) const {
	const GuideNode* node = findRow(_script, lesson);
	const GuideStep* first = node ? findRow(node->steps, 1) : nullptr;
	return first && requireCheckPassed(first->demands) && std::ranges::all_of(node->steps, [](const auto& step) {
		       const auto screen = static_cast<TypeLayer>(typeLayerByName(step.second.screen));
		       const bool isInHub = screen == TypeLayerTollgate;  // which makes it when it is needed
		       return isInHub || findScreen(screen) || hubScreens.contains(screen);
	       });
}

void NewGuideManager::CheckCachedStep() {
	if (_state == GuideShowing) return;
	const int code = _notices.newest([this](int lesson) { return canTeach(lesson); });
	code ? UnlockNotices::show(code) : closeScreen(TypeLayerPOPNotes);
}

void NewGuideManager::startLesson(int code) {
	constexpr int unionLessons[] = {113, 114};
	if (_state == GuideShowing) return;
	_notices.remove(code);
	closeScreen(TypeLayerPOPNotes);
	if (std::ranges::count(unionLessons, code) && g->_dataPlayer->getunionId() < 1) return;
	if (_state == GuideOver) return;
	_state = GuideAsleep;  // also when something had come between
	if (GotoSimStep(code, 1, false)) screenOpened(findScreen(TypeLayerGuiMain));
}

void NewGuideManager::showPopUps() {
	if (!findScreen(TypeLayerGuiMain)) return;  // it shows them when it comes
	LayerTip::ShowRewardDialog();
	const LayerBase* map = findScreen(TypeLayerTollgate);
	if (!map || !map->visible) CheckCachedStep();
}

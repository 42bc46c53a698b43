/*
 * Runs the card of one stage, remembering the stage's number and looking the stage up again in the
 * current mode whenever it is needed. show() picks one of two panels and fills it; refresh() later
 * repaints the numbers alone. From the open card a touch sends the request to fight or to sweep,
 * or leads to the advice when the player is too weak. _open shuts out further touches once the
 * card is closing, while _number and _panel keep what was shown last.
 */
#include "hub/stages/LayerTollgateConfirm.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/DLColorUtil.h"
#include "app/utils/uiText.h"
#include "app/widgets/rewards.h"
#include "content/MgrAnimation.h"
#include "content/MgrString.h"
#include "fight/battle/MgrBattle.h"
#include "hub/stages/LayerTollgate.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

constexpr char ordinary[] = "Panel_TollgateGeneralInfo", boss[] = "Panel_TollgateBossInfo";
constexpr int bossStage = 103, starsToSweep = 3, needsStars = 29103;
constexpr int sweepGuard = 2000;  // milliseconds

void setNumber(TextBox& label, int number, bool enough) {
	label.set(std::to_string(number));
	// Ends the blinking that showNumbers() may have started on this label, which would go on
	// tinting it over the new colour.
	label.stopActions();
	showMet(label, enough);
}

}  // namespace

void LayerTollgateConfirm::init(Layout& map) {
	_map = &map;
	for (const char* name : {ordinary, boss}) {
		auto& panel = map.ui<Layout>(name);
		panel.ui<Button>("Button_ButtonAtk").onClick([this] { onAtk(); });
		panel.ui<Button>("Button_107").onClick([this] { onRush(); });
		// onAtk() closes the card too, but without this reset, so a helper chosen before isn't
		// dropped on the way to the fight.
		panel.ui<Button>("Button_Close").onClick([this] {
			onHide();
			g->_mgrTollgate->resetAssistantData();
		});
	}
}

const DataTollgate* LayerTollgateConfirm::stage() const { return g->_mgrTollgate->FindTollgateByTid(_number); }

// ---- what it shows

void LayerTollgateConfirm::show(int stageNumber) {
	if (_open) return;
	// Kept even if no such stage exists: the card then stays closed, and stageNumber() still gives
	// this number.
	_number = stageNumber;
	const DataTollgate* shown = stage();
	if (!shown) return;
	_open = true;
	const bool hasBoss = shown->section.type == bossStage;
	_panel = &_map->ui<Layout>(hasBoss ? boss : ordinary);
	_map->play(hasBoss ? "BossInfo_Show" : "GeneralInfo_Show");
	setDetailInfo(*shown);
	if (shown->timesLeft < 1) g->_mgrTollgate->sendRequestStage();  // a new day may have begun
}

void LayerTollgateConfirm::refresh() {
	const DataTollgate* shown = _open ? stage() : nullptr;
	if (!shown) return;
	showNumbers(*shown);
	refreshSweepCardNum();
}

void LayerTollgateConfirm::setDetailInfo(const DataTollgate& stage) {
	const InfoTollgateSection& section = stage.section;
	_panel->ui<TextBox>("Label_PointsName").set(format(text(3000), {section.id_tollgate, text(section.name)}));
	_panel->ui<TextBox>("Label_IntroContent").set(text(section.brief));
	showNumbers(stage);
	if (section.type == bossStage) showBoss(stage);
	showRewards(stage);
	refreshSweepCardNum();
}

void LayerTollgateConfirm::showNumbers(const DataTollgate& stage) {
	const int power = stage.section.power;
	g->_mgrBattle->setBattleBossForce(power);
	auto& force = _panel->ui<TextBox>(stage.section.type == bossStage ? "LabelCombatValue" : "Label_CombatValue");
	const bool strong = static_cast<int>(g->_dataPlayer->forces) >= power;
	setNumber(force, power, strong);
	// Has to follow setNumber(), which stops the label's actions.
	if (!strong) force.run(act::forever(act::seq({act::tintTo(1, {100, 100, 100}), act::tintTo(1, DLColorUtil::RED)})));

	setNumber(_panel->ui<TextBox>("Label_PhysicalValue"), stage.actionCost,
	          g->_dataPlayer->getAction() >= stage.actionCost);
	auto& attempts = _panel->ui<TextBox>("Label_LaveValue");
	setNumber(attempts, stage.timesLeft, stage.timesLeft > 0);
	// The value for no limit is a plain number, so it was written as one above and now gives way
	// to words.
	if (stage.timesLeft == DataTollgate::UNLIMITED) attempts.set(text(3013));
}

void LayerTollgateConfirm::showBoss(const DataTollgate& stage) {
	auto& place = _panel->ui<Layout>("Panel_Boss");
	place.removeAll();
	Skeleton* figure = Skeleton::create(g->_mgrAnimation->findById(stage.section.boss_icon));
	if (!figure) return;
	figure->setScale(0.5f);
	place.add(figure);
	figure->play("Stand1", -1, 1);
}

// Side by side from the first slot on, whichever columns of the stage they stand in. One comes only with the first victory,
// and another only with later ones: what the next one doesn't bring is dim.
void LayerTollgateConfirm::showRewards(const DataTollgate& stage) {
	constexpr std::size_t firstTime = 0, later = 2;
	constexpr int dim = 90;
	// Dims by column, not by slot. Before the first victory that is index 2: if the second icon
	// names no item, icons 0, 2 and 3 go to slots 1, 2 and 3, slot 2 is dim, and slot 4 is left
	// without a reward. Afterwards index 0 is dim.
	const std::size_t missing = stage.passState == PassDone ? firstTime : later;
	const auto& icons = stage.section.reward_icon;
	int slots = 0;
	const auto fillNext = [&](const InfoItem* type, int opacity) {
		auto& slot = _panel->ui<Image>(format("Image_IconBox_%d", {++slots}));
		showReward(slot, type);
		slot.opacity = opacity;
	};
	for (std::size_t i = 0; i < icons.size(); ++i)
		if (const InfoItem* type = g->_mgrItem->queryItemTypeById(icons[i])) fillNext(type, i == missing ? dim : 255);
	while (slots < std::ssize(icons)) fillNext(nullptr, 255);
}

void LayerTollgateConfirm::refreshSweepCardNum() {
	// No panel is chosen until a card has been shown once. From then on the last one is updated,
	// open or not.
	if (!_panel) return;
	const int cards = g->_dataPlayer->getSweepCardNum();
	setNumber(_panel->ui<TextBox>("Panel_Sweep>Label_109"), cards, cards > 0);
	const DataTollgate* target = stage();
	const bool can = cards > 0 && target && target->stars >= starsToSweep;
	_panel->ui<Button>("Panel_Sweep>Button_107").look(can ? Button::normal : Button::dimmed);  // a touch tells why
}

void LayerTollgateConfirm::doRefLimitTimeExtendFun() {
	DataTollgate* extended = g->_mgrTollgate->FindTollgateByTid(_number);
	if (!extended || !_panel) return;
	// Written into the stage that the manager owns, not into a copy, so the repaint below and
	// later lookups see it.
	extended->timesLeft = 1;
	setDetailInfo(*extended);
}

// ---- what the player does

void LayerTollgateConfirm::onAtk() {
	const DataTollgate* target = stage();
	if (!_open || !target) return;
	onHide();
	// Equal is enough: with 5000 asked for, 5000 attacks at once and 4999 gets the advice.
	if (g->_dataPlayer->forces >= target->getPower()) return g->_mgrTollgate->reqJoinStage(target->section.id, false);
	if (auto* map = findScreen<LayerTollgate>()) map->showPowerStrength(*target);
}

void LayerTollgateConfirm::onRush() {
	const DataTollgate* target = stage();
	if (!_open || !target || steadyMillis() < _nextSweep) return;
	// Starts before the stars are checked, so the tip is held back as well: after a touch at 10000
	// the next one counts from 12000 on.
	_nextSweep = steadyMillis() + sweepGuard;
	if (target->stars < starsToSweep) return LayerTip::OpenDialog(needsStars);
	g->_mgrTollgate->reqJoinStage(target->section.id, true);
}

void LayerTollgateConfirm::onHide() {
	if (!_open) return;
	_open = false;
	_map->play(_panel->name == boss ? "BossInfo_Hide" : "GeneralInfo_Hide");
}

#include "hangar/LayerEquipUpgrade.h"

#include <algorithm>
#include <utility>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/DLArmatureHelper.h"
#include "app/utils/LoadingBarUtils.h"
#include "app/utils/uiText.h"
#include "content/MgrConst.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/shop/MgrVip.h"
#include "events/shop/offerShop.h"
#include "hangar/LayerAssemblyAdvanced.h"
#include "hangar/LayerAssemblyBackPack.h"
#include "hangar/LayerAssemblyEquipUpgrade.h"
#include "hangar/LayerCabin.h"
#include "hangar/LayerMaterialDisplay.h"
#include "hangar/itemIcon.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/ItemRecords.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

constexpr int nothingChosen = 8006, fullLevel = 8007, noFood = 8008, noGold = 8009, rareFood = 8030,
              nothingToFeed = 8033;
constexpr int hitPoints = 11063;  // the caption of armour
constexpr int soundRisen = 3009, soundFullLevel = 3010;
constexpr int goldOfPoint = 1021;  // a constant
constexpr char slotEffect[] = "U02_EquipUpgrade_2";

float percentOf(const Item& item) {
	const int need = g->_mgrItem->queryItemNextLevelNeedExp(static_cast<int>(item.getAttr(AttrLevel)));
	return item.isFullLevel() || need <= 0 ? 0 : 100.0f * static_cast<float>(item.getExpReturnInt()) / need;
}

}  // namespace

const Item* LayerEquipUpgrade::equipment() const { return g->_mgrItem->queryItemByID(_equipment); }

// The piece rises with a message of its own, some time behind the answer.
bool LayerEquipUpgrade::feeds() const { return g->_mgrMsgProcess->awaits({MSG_RESP_EQUIPMENT_UP::ID}) || _eats; }

Layout& LayerEquipUpgrade::slot(int index) {
	return _root->ui<Layout>(format("Panel_Image>Panel_Icon_Assembly_%d", {index + 1}));
}

// ---- coming and going

void LayerEquipUpgrade::onEnter() {
	LayerBase::onEnter();
	LayerAssemblyBackPack::select(0);
	_root = addLayout("UI_EquipUpgrade.json");
	_root->pos = {0, -93};  // below the hub's banner
	DLArmatureHelper::registerArmature(slotEffect, 1);
	_root->ui<Layout>("Panel_BottomFrame>Panel_Value").visible = false;
	_root->ui<LoadingBar>("ProgressBar_EquipStrengthen").setPercent(0);
	for (int i = 0; i < slots; ++i) {
		_slotGlows[i] = addGlow(slot(i).ui<Layout>("Panel_Icon_Effect"), slotEffect);
		for (const char* hint : {"Label_EquipChoose1", "Label_EquipChoose2"}) slot(i).ui<Widget>(hint).visible = false;
	}
	bindButtons();
	setAdvanceEquipHint();
	setCostMoney(0);
	showForce();
	_root->play("EquipUpgrade_Show", [this] {
		if (!_equipment) chooseFirst();
	});
}

void LayerEquipUpgrade::onExit() {
	LoadingBarUtils::purgeInstance();
	LayerBase::onExit();
	if (auto* hangar = findScreen<LayerCabin>()) hangar->initEnter(0);
}

void LayerEquipUpgrade::bindButtons() {
	const auto bind = [this](const char* path, auto&& action) { _root->ui<Widget>(path).onClick(action); };
	bind("Panel_Button_Cabin>Button_Cabin", [this] {
		closeNextTime();
		if (auto* screen = openScreen<LayerAssemblyAdvanced>()) screen->initEnter();
	});
	bind("Panel_Button_Return>Button_Return", [this] { closeAfter(_root, "EquipUpgrade_Hide"); });
	bind("Panel_Button_Type>Button_Type", [] { openScreen<LayerMaterialDisplay>(); });
	bind("Panel_Button_Function>Button_Function", [this] { pressUpgrade(); });
	bind("Panel_IconButtom", [] {
		if (auto* picker = openScreen<LayerAssemblyBackPack>()) picker->doShow(LayerAssemblyBackPack::upgrade);
	});
	bind("Panel_IconAssButtom", [this] { openMaterialPicker(); });
	bind("Panel_Touch", [this] {
		if (!_rising) return;
		LoadingBarUtils::getInstance()->stop();
		endRise();
	});
}

// The first part of the plane that can still rise.
void LayerEquipUpgrade::chooseFirst() {
	const FighterPlaneObject* plane = g->_dataPlayer->getFighterPlaneForceManager().getCurPlane();
	for (const EquipType type : {EquipFighter, EquipTurret, EquipArmor, EquipWingman}) {
		const Item* part = plane ? plane->getComponent(type) : nullptr;
		if (part && part->getUpgradeLevelNeedExpReturnInt(part->getExpReturnInt()) >= 1)
			return fillPanelEquipInfo(part->id());
	}
}

void LayerEquipUpgrade::showForce() {
	const FighterPlaneObject* plane = g->_dataPlayer->getFighterPlaneForceManager().getCurPlane();
	const int force = plane && plane->IsIntegral() ? plane->forceValue() : 0;
	_root->ui<TextBox>("Label_TotalForceValue").set(std::to_string(force));
}

void LayerEquipUpgrade::setAdvanceEquipHint() {
	const bool some = g->_mgrItem->getTotalNumByType(ResEquip) != 0;
	_root->ui<TextBox>("Label_HintValue").set("!");
	for (const char* mark : {"Label_HintValue", "Image_Hint"}) _root->ui<Widget>(mark).visible = some;
}

// ---- the piece

void LayerEquipUpgrade::fillPanelEquipInfo(int itemId) {
	const Item* item = g->_mgrItem->queryItemByID(itemId);
	if (!item) return;
	clearMaterialList();
	_equipment = itemId;
	_levelBefore = static_cast<int>(item->getAttr(AttrLevel));
	auto& values = _root->ui<Layout>("Panel_BottomFrame>Panel_Value");
	visible = values.visible = true;
	values.ui<TextBox>("Label_EquipName").set(item->getName());
	fillStars(values.ui<Layout>("Panel_Star_1"), _root->ui<Widget>("Panel_Templates>Image_Star_M"),
	          item->getItemType().star);
	showIcon(_root->ui<Layout>("Panel_Icon_1"), *item);
	updatePanelEquipInfo(itemId, true);
	AutoFillMaterial();
}

void LayerEquipUpgrade::showIcon(Layout& holder, const Item& item) {
	holder.removeAll();
	if (Layout* icon = itemIcon(_root->ui<Widget>("Panel_Templates"), item)) {
		const Size room = holder.size(), size = icon->size();
		icon->pos = {(room.width - size.width) / 2, (room.height - size.height) / 2};
		holder.add(icon);
	}
	if (!_glow) _glow = addGlow(_root->ui<Layout>("Panel_Image>Panel_Icon_Effect"), "U02_EquipUpgrade_1");
	for (int i = 0; i < slots; ++i)
		for (const char* hint : {"Label_EquipChoose1", "Label_EquipChoose2"}) slot(i).ui<Widget>(hint).visible = true;
	_root->play("EquipUpgrade_Stand");
}

void LayerEquipUpgrade::changeLock(const Item& item) {
	if (shows(item.id())) showIcon(_root->ui<Layout>("Panel_Icon_1"), item);
	takeOutLost();
}

void LayerEquipUpgrade::updatePanelEquipInfo(int itemId, bool animateBar) {
	const Item* item = g->_mgrItem->queryItemByID(itemId);
	if (!item || itemId != _equipment) return;
	const auto set = [this](const char* label, const std::string& value) { _root->ui<TextBox>(label).set(value); };
	const bool armour = item->slot() == EquipArmor;
	const int exp = item->getExpReturnInt();
	set("Label_GradeValue", item->getLvAndMaxLv());
	set("Label_WingmanAtk", text(armour ? hitPoints : 11024));
	set("Label_WingmanAtkValue", armour ? item->getHp() : item->getAttackByDPS());
	set("Label_ScoreMultiplierValue", item->getScoreMultiplier());
	set("Label_UpgradeValue", item->getUpgradeLevelNeedExp(exp));
	_fullNeed = item->getFullLevelNeedExpReturnInt(exp);
	set("Label_FullLevelValue", std::to_string(_fullNeed));
	setGainTotalExp(0);
	setUpgradeUIShow(false);
	setAdvanceEquipHint();
	if (animateBar) runBar(percentOf(*item));
}

// ---- what it is fed

int LayerEquipUpgrade::AutoFillMaterial() {
	const Item* item = equipment();
	if (!item || item->isFullLevel()) return 0;
	const auto food = g->_mgrItem->arrangeItemByTypeAndExp({ResExp}, slots, ExpAscending, AttrLock, _equipment);
	if (!food.empty()) fillMaterialList(food);
	return static_cast<int>(food.size());
}

void LayerEquipUpgrade::clearMaterialList() {
	_eaten = static_cast<int>(_materials.size());
	_eats = false;
	_chosen.clear();
	_materials.clear();
	for (int i = 0; i < slots; ++i) slot(i).ui<Layout>("Panel_Icon").removeAll();
	_cost = 0;
	setCostMoney(0);
}

bool LayerEquipUpgrade::takeOutLost() {
	if (feeds()) return false;
	std::vector<int> left = _materials;
	const auto isLost = [](int id) {
		const Item* food = g->_mgrItem->queryItemByID(id);
		return !food || !food->isFree();
	};
	if (std::erase_if(left, isLost) == 0) return false;
	fillMaterialList(left);
	return true;
}

void LayerEquipUpgrade::fillMaterialList(const std::vector<int>& ids) {
	clearMaterialList();
	setUpgradeUIShow(false);
	setGainTotalExp(0);
	const Item* item = equipment();
	if (!item || ids.empty()) return;
	_chosen = ids;
	_levelBefore = static_cast<int>(item->getAttr(AttrLevel));

	int sum = 0, gain = 0;
	for (const int id : ids) {
		const Item* food = g->_mgrItem->queryItemByID(id);
		if (!food || _materials.size() == slots || gain >= _fullNeed) continue;
		showIcon(slot(static_cast<int>(_materials.size())).ui<Layout>("Panel_Icon"), *food);
		_materials.push_back(id);
		sum += food->getItemLevelTotalExp();
		gain = g->_mgrVip->CalcEffect(sum, EffectExperience);
	}
	_chosen = _materials;  // without those that it doesn't need
	_cost = static_cast<int>(static_cast<float>(std::min(_fullNeed, sum)) * g->_mgrConst->real(goldOfPoint, 0));
	setCostMoney(_cost);
	setGainTotalExp(gain);
	const int need = item->getUpgradeLevelNeedExpReturnInt(item->getExpReturnInt());
	if (need < gain) setUpgradeUIShow(true);
	setUpgradeEquipInfo(*item, gain);
}

void LayerEquipUpgrade::setUpgradeUIShow(bool on) {
	for (const char* preview : {"Image_Arrow_1", "Image_Arrow_2", "Image_Arrow_3", "Label_GradeValue_0",
	                            "Label_WingmanAtkValue_0", "Label_ScoreMultiplierValue_0"})
		_root->ui<Widget>(preview).visible = on;
}

void LayerEquipUpgrade::setUpgradeEquipInfo(const Item& item, int gain) {
	const int level = static_cast<int>(item.getAttr(AttrLevel)), last = item.getItemType().lev_limit;
	int levels = 0, rest = 0;
	g->_mgrItem->queryItemCanUpgradeLevelNum(levels, rest, level, gain,
	                                         item.getUpgradeLevelNeedExpReturnInt(item.getExpReturnInt()));
	const int next = std::min(level + levels, last);
	const auto set = [this](const char* label, const std::string& value) { _root->ui<TextBox>(label).set(value); };
	set("Label_GradeValue_0", format("%d/%d", {next, last}));
	set("Label_WingmanAtkValue_0",
	    item.slot() == EquipArmor ? item.getSomeLevelHp(next) : item.getNextSomeLevelAttack(next));
	set("Label_ScoreMultiplierValue_0", item.getScoreInSomelevel(next));
}

void LayerEquipUpgrade::setCostMoney(int cost) {
	auto& label = _root->ui<TextBox>("Label_GoldValue");
	label.set(std::to_string(cost));
	showMet(label, g->_dataPlayer->getDataResource().gold >= cost);
}

void LayerEquipUpgrade::updateCostMoney() {
	setCostMoney(_cost);
	showForce();
}

void LayerEquipUpgrade::setGainTotalExp(int gain) {
	for (const char* label : {"Label_GainExp", "Label_GainExpValue"}) {
		auto& box = _root->ui<TextBox>(label);
		box.visible = gain != 0;
		box.outline({42, 32, 12, 255}, 1);
	}
	_root->ui<TextBox>("Label_GainExpValue").set(std::to_string(gain));
}

void LayerEquipUpgrade::openMaterialPicker() {
	if (!_equipment) return LayerTip::OpenDialog(nothingChosen);
	if (!ready()) return;
	constexpr int all = 5000;
	auto candidates = g->_mgrItem->arrangeItemByType({ResExp, ResEquip}, all, {AttrUsed, AttrLock}, _equipment);
	if (candidates.empty()) return LayerTip::OpenDialog(nothingToFeed);
	if (auto* picker = openScreen<LayerAssemblyEquipUpgrade>())
		picker->initEnter(_equipment, std::move(candidates), _chosen);
}

// ---- the request

void LayerEquipUpgrade::pressUpgrade() {
	const Item* item = equipment();
	if (!item) return LayerTip::OpenDialog(nothingChosen);
	if (item->isFullLevel()) return LayerTip::OpenDialog(fullLevel);
	if (takeOutLost()) return;
	if (_materials.empty()) {
		if (AutoFillMaterial() == 0) LayerTip::OpenDialog(noFood);
		return;
	}
	if (g->_dataPlayer->getDataResource().gold < _cost) {
		offerShop(text(noGold), ShopGold);
		return;
	}
	const bool rare = std::ranges::any_of(_materials, [](int id) {
		const Item* food = g->_mgrItem->queryItemByID(id);
		return food && food->getAttr(AttrResType) != ResExp && food->getItemType().star > 1;
	});
	if (!rare) return sendEquipmentUp();
	LayerTip::OpenConfirmDialog(text(rareFood), [this, held = Ptr<LayerEquipUpgrade>(this)] { sendEquipmentUp(); }, {});
}

void LayerEquipUpgrade::sendEquipmentUp() {
	if (!ready() || _materials.empty()) return;
	MSG_REQUEST_EQUIPMENT_UP request;
	request.itemId = _equipment;
	for (const int id : _materials) request.materials[request.materialCount++].number = id;
	g->_mgrMsgProcess->askOnce(request, MSG_RESP_EQUIPMENT_UP::ID);
}

// ---- the piece rises

void LayerEquipUpgrade::playPercentAnimation() {
	showForce();
	auto& shield = _root->ui<Layout>("Panel_Touch");
	shield.visible = shield.touchEnabled = true;
	_rising = true;
	flash(_glow);
	for (int i = 0, eaten = std::exchange(_eaten, 0); i < eaten; ++i) {
		log("LayerEquipUpgrade::playMaterialUsedEffect %d", i);
		flash(_slotGlows[i]);
	}
	const Item* item = equipment();
	if (!item) return endRise();
	runBar(static_cast<float>((item->getAttr(AttrLevel) - _levelBefore) * 100) + percentOf(*item));
}

void LayerEquipUpgrade::runBar(float target) {
	constexpr int step = 20;  // percent
	_target = target;
	LoadingBarUtils::getInstance()->play(
	    &_root->ui<LoadingBar>("ProgressBar_EquipStrengthen"), target, this,
	    [this](LoadingBar*) {
		    if (_rising) endRise();
	    },
	    0, step);
}

void LayerEquipUpgrade::endRise() {
	auto& bar = _root->ui<LoadingBar>("ProgressBar_EquipStrengthen");
	if (bar.percent() >= 100) bar.setPercent(0);
	const Item* item = equipment();
	if (item) _levelBefore = static_cast<int>(item->getAttr(AttrLevel));
	g->_mgrSound->playEffect(item && item->isFullLevel() ? soundFullLevel : soundRisen);
	auto& shield = _root->ui<Layout>("Panel_Touch");
	shield.visible = shield.touchEnabled = false;
	_rising = false;
}

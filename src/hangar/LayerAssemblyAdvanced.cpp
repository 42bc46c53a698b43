#include "hangar/LayerAssemblyAdvanced.h"

#include <algorithm>
#include <map>
#include <tuple>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/DLArmatureHelper.h"
#include "app/utils/uiText.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/shop/offerShop.h"
#include "hangar/LayerAssemblyBackPack.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerCabin.h"
#include "hangar/LayerEquipUpgrade.h"
#include "hangar/LayerMaterialDisplay.h"
#include "hangar/LayerMaterialInfo.h"
#include "hangar/itemIcon.h"
#include "hub/LayerGuiMain.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/ItemRecords.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

constexpr int noGold = 8009, noPiece = 8011, lastTier = 8012, noMaterial = 8013, lowLevel = 8029, notOwned = 18052;
constexpr int amountOf = 2004, attack = 11024, hitPoints = 11063;
constexpr RGBA GRAY{160, 160, 160};

const InfoItem* typeOf(int id) { return g->_mgrItem->queryItemTypeById(id); }

// It lets touches through to what lies below.
Skeleton* glow(Layout& holder, const char* name) {
	holder.touchEnabled = false;
	return addGlow(holder, name);
}

}  // namespace

bool FunOrderByAutoSelectItem(const Item* a, const Item* b) {
	const auto rank = [](const Item& item) {
		return std::tuple(-item.getAttr(AttrLevel), item.getAttr(AttrLock) > 0, item.id());
	};
	return rank(*a) < rank(*b);
}

const InfoItemAddvance* LayerAssemblyAdvanced::rowOf(int typeId) {
	return g->_mgrItem->queryItemAdvanceRequireById(typeId);
}

const InfoItem* LayerAssemblyAdvanced::nextOf(int typeId) {
	const InfoItemAddvance* row = rowOf(typeId);
	return row ? typeOf(row->advanced) : nullptr;
}

Layout& LayerAssemblyAdvanced::slot(int index) {
	return _root->ui<Layout>(format("Panel_Image>Panel_Icon_Assembly_%d", {index + 1}));
}

// ---- coming and going

void LayerAssemblyAdvanced::onEnter() {
	LayerBase::onEnter();
	LayerAssemblyBackPack::select(0);
	_root = addLayout("UI_AssemblyAdvanced.json");
	_root->pos = {0, -93};  // below the hub's banner
	for (const char* name : {"U02_AssemblyAdvanced", "U02_EquipUpgrade_2"}) DLArmatureHelper::registerArmature(name, 1);
	for (const char* panel : {"Panel_01Value", "Panel_02Value"}) {
		for (const char* label :
		     {"Label_GradeValue", "Label_WingmanAtk", "Label_WingmanAtkValue", "Label_ScoreMultiplierValue"})
			_root->ui<Layout>(panel).ui<TextBox>(label).set("");
		for (const char* label : {"Label_Skill", "Label_SkillValue"})
			_root->ui<Layout>(panel).ui<Widget>(label).visible = false;
	}
	_root->ui<TextBox>("Label_GoldValue").set("");
	for (const char* widget : {"Image_Hint", "Button_Left", "Button_Right"}) _root->ui<Widget>(widget).visible = false;
	for (int i = 0; i < slots; ++i) {
		slot(i).ui<Widget>("Label_HiatusMaterial").visible = false;
		_slotGlows[i] = glow(slot(i).ui<Layout>("Panel_Icon_Effect"), "U02_EquipUpgrade_2");
		slot(i).onClick([this, i] { onTouchLayout(i); });
	}
	bindButtons();
	UpdateForceValue();
	_root->play("AssemblyAdvanced_Show");
	_root->play("AssemblyAdvanced_Stand");
}

void LayerAssemblyAdvanced::onExit() {
	LayerBase::onExit();
	if (auto* hangar = findScreen<LayerCabin>()) hangar->initEnter(0);
}

void LayerAssemblyAdvanced::bindButtons() {
	const auto bind = [this](const char* path, auto&& action) { _root->ui<Widget>(path).onClick(action); };
	bind("Panel_Button_Cabin>Button_Cabin", [this] {
		closeNextTime();
		openScreen<LayerEquipUpgrade>();
	});
	bind("Panel_Button_Return>Button_Return", [this] { closeNextTime(); });
	bind("Panel_Button_Type>Button_Type", [] { openScreen<LayerMaterialDisplay>(); });
	bind("Panel_Button_Function>Button_Function", [this] { sendAdvancedMsg(); });
	bind("Panel_IconButtom1", [] {
		if (auto* picker = openScreen<LayerAssemblyBackPack>()) picker->doShow(LayerAssemblyBackPack::advance);
	});
	bind("Panel_IconButtom2", [this] {
		const InfoItem* type = nextOf(_type) ? typeOf(_type) : nullptr;
		auto* details = type ? openScreen<LayerAssemblyMessage>() : nullptr;
		if (details) details->showByAdvance(*type);
	});
	bind("Image_Hint", [this] {
		const InfoItem* type = typeOf(_type);
		auto* details = type ? openScreen<LayerAssemblyMessage>() : nullptr;
		const InfoItemAddvance* before = rowOf(_type - 1);
		if (details) details->showByInfoItem(*type, before ? before->level : 1, false);
	});
	bind("Button_Left", [this] { showTier(_type - 1); });
	bind("Button_Right", [this] {
		if (const InfoItemAddvance* row = rowOf(_type)) showTier(row->advanced);
	});
}

void LayerAssemblyAdvanced::UpdateForceValue() {
	const FighterPlaneObject* plane = g->_dataPlayer->getFighterPlaneForceManager().getCurPlane();
	_root->ui<TextBox>("Label_TotalForceValue").set(std::to_string(plane ? plane->forceValue() : 0));
}

// ---- what is shown

void LayerAssemblyAdvanced::setItemData(int itemId) {
	const Item* item = g->_mgrItem->queryItemByID(itemId);
	if (!item) return;
	_item = itemId;
	_root->ui<Widget>("Image_Hint").visible = false;
	const InfoItem& type = item->getItemType();
	const int level = static_cast<int>(item->getAttr(AttrLevel));
	nextOf(type.id) ? show(type, level, rowOf(type.id)->level) : showLast(type, level);
}

// No tier follows on this one.
void LayerAssemblyAdvanced::showLast(const InfoItem& type, int level) {
	_type = type.id;
	_cost = 0;
	showValues("Panel_01Value", type, level);
	for (const char* label :
	     {"Label_GradeValue", "Label_WingmanAtk", "Label_WingmanAtkValue", "Label_ScoreMultiplierValue"})
		_root->ui<Layout>("Panel_02Value").ui<TextBox>(label).set("");
	_root->ui<Widget>("Button_Left").visible = rowOf(_type - 1);
	_root->ui<Widget>("Button_Right").visible = false;
	setAssemblyImage(1, type, g->_mgrItem->queryItemByID(_item)->getAttr(AttrLock) > 0, true);
	_root->ui<Layout>("Panel_Image>Panel_Icon_2").removeAll();
	fillStars(_root->ui<Layout>("Panel_Image>Panel_Star_2"), _root->ui<Widget>("Panel_Templates>Image_Star_M"), -1);
	setImageMaterial();
	updateCostMoney();
}

void LayerAssemblyAdvanced::setItemData2(const InfoItem& type) {
	if (!nextOf(type.id)) return;
	_item = 0;
	_root->ui<Widget>("Image_Hint").visible = true;
	show(type, type.lev_limit, rowOf(type.id)->level);
}

void LayerAssemblyAdvanced::show(const InfoItem& type, int level, int nextLevel) {
	const InfoItem& next = *nextOf(type.id);
	_type = type.id;
	showValues("Panel_01Value", type, level);
	showValues("Panel_02Value", next, nextLevel);
	_root->ui<Widget>("Button_Left").visible = rowOf(_type - 1);
	_root->ui<Widget>("Button_Right").visible = rowOf(next.id);
	_cost = rowOf(_type)->cost_money;
	updateCostMoney();
	const Item* item = g->_mgrItem->queryItemByID(_item);
	setAssemblyImage(1, type, item && item->getAttr(AttrLock) > 0, item);
	setAssemblyImage(2, next, false, true);
	setImageMaterial();
	UpdateForceValue();
}

void LayerAssemblyAdvanced::showValues(const char* panel, const InfoItem& type, int level) {
	const auto set = [&](const char* label, const std::string& value) {
		_root->ui<Layout>(panel).ui<TextBox>(label).set(value);
	};
	const bool armour = type.id / 100000 == EquipArmor;
	const auto steps = static_cast<float>(level - 1);
	set("Label_GradeValue", format(text(amountOf), {level, type.lev_limit}));
	set("Label_WingmanAtk", text(armour ? hitPoints : attack));
	set("Label_WingmanAtkValue", std::to_string(static_cast<int>(type.dps_init + type.dps_growth * steps)));
	const float score = (type.pointup_init + type.pointup_growth * steps) * 100;
	set("Label_ScoreMultiplierValue", format("%d%%", {static_cast<int>(score)}));
}

void LayerAssemblyAdvanced::setAssemblyImage(int place, const InfoItem& type, bool locked, bool owned) {
	auto& templates = _root->ui<Widget>("Panel_Templates");
	auto& holder = _root->ui<Layout>(format("Panel_Image>Panel_Icon_%d", {place}));
	holder.removeAll();
	if (Layout* icon = itemIcon(templates, type, locked)) {
		const Size room = holder.size(), size = icon->size();
		icon->pos = {(room.width - size.width) / 2, (room.height - size.height) / 2};
		if (!owned) icon->ui<Image>("Image_Icon").tint = GRAY;
		holder.add(icon);
	}
	auto& stars = _root->ui<Layout>(format("Panel_Image>Panel_Star_%d", {place}));
	fillStars(stars, templates.ui<Widget>("Image_Star_M"), type.star);
	if (!_glow) _glow = glow(_root->ui<Layout>("Panel_Image>Panel_Effect1"), "U02_AssemblyAdvanced");
}

void LayerAssemblyAdvanced::updateCostMoney() {
	if (!_type) return;
	auto& label = _root->ui<TextBox>("Label_GoldValue");
	label.set(std::to_string(_cost));
	showMet(label, g->_dataPlayer->getDataResource().gold >= _cost);
	UpdateForceValue();
}

// ---- materials

void LayerAssemblyAdvanced::setImageMaterial() {
	_materials.clear();
	_missing = false;
	std::map<int, long long> assigned;  // of each type
	const InfoItemAddvance* row = rowOf(_type);
	for (int i = 0; i < slots; ++i) {
		const auto [type, num] = row ? row->materials[i] : InfoItemAddvance::Material{};
		slot(i).removeName("material");
		slot(i).ui<Widget>("Label_HiatusMaterial").visible = false;
		_shownMaterial[i] = 0;
		const InfoItem* wanted = type ? typeOf(type) : nullptr;
		if (!wanted) continue;

		const auto items = g->_mgrItem->queryAddvanceItemByidType(type, _item);
		const long long stack = items.size() == 1 ? items.front()->getAttr(AttrCount) : 0;
		std::vector<int> chosen;  // a stack is named once
		for (const Item* item : items) {
			const bool taken = std::ranges::find(_materials, item->id()) != _materials.end();
			if (!taken && static_cast<int>(chosen.size()) < num) chosen.push_back(item->id());
		}
		const long long available = std::max<long long>(stack, items.size()) - assigned[type];
		const bool missing = available < num || _materials.size() + chosen.size() > slots;
		assigned[type] += num;
		if (missing) {
			_missing = true;
		} else {
			_materials.insert(_materials.end(), chosen.begin(), chosen.end());
			_shownMaterial[i] = items.front()->id();
		}
		auto& shortage = slot(i).ui<TextBox>("Label_HiatusMaterial");
		shortage.visible = missing;
		shortage.set(format(text(amountOf), {std::max(0LL, available), num}));
		showMaterial(i, *wanted, missing);
	}
}

void LayerAssemblyAdvanced::showMaterial(int index, const InfoItem& type, bool missing) {
	Layout* icon = itemFrame(_root->ui<Widget>("Panel_Templates"), type.star, type.icon);
	if (!icon) return;
	const Size room = slot(index).size(), size = icon->size();
	icon->pos = {(room.width - size.width) / 2, (room.height - size.height) / 2};
	icon->name = "material";
	if (missing) icon->ui<Image>("Image_Icon").tint = GRAY;
	slot(index).add(icon);
}

void LayerAssemblyAdvanced::onTouchLayout(int index) {
	const InfoItemAddvance* row = rowOf(_type);
	if (!_type) return LayerTip::OpenDialog(noPiece);
	if (!row) return;
	const InfoItem* wanted = typeOf(row->materials[index].type);
	if (!wanted) return;
	if (wanted->id_item_type_type == ResMaterial) return LayerMaterialInfo::Show(*wanted, true);
	const Item* item = g->_mgrItem->queryItemByID(_shownMaterial[index]);
	if (!item) return showTier(wanted->id - 1);
	if (auto* details = openScreen<LayerAssemblyMessage>()) details->show(*item, false, true);
}

// ---- the tiers of a series

void LayerAssemblyAdvanced::showTier(int typeId) {
	const InfoItem* type = typeOf(typeId);
	if (!type || !rowOf(typeId)) return;
	const auto owned = g->_mgrItem->queryItemByidType(typeId);
	if (owned.empty()) return setItemData2(*type);
	setItemData((*std::ranges::min_element(owned, FunOrderByAutoSelectItem))->id());
}

// ---- the request

void LayerAssemblyAdvanced::sendAdvancedMsg() {
	if (g->_mgrMsgProcess->awaits({MSG_RESP_EQUIPMENT_UP::ID})) return;
	setImageMaterial();  // one of them may have been locked since
	if (_type && !_item) return LayerTip::OpenDialog(notOwned);
	if (_missing) return LayerTip::OpenDialog(noMaterial);
	const Item* item = g->_mgrItem->queryItemByID(_item);
	if (!item) return LayerTip::OpenDialog(noPiece);
	const InfoItemAddvance* row = rowOf(_type);
	if (!row) return LayerTip::OpenDialog(lastTier);
	if (item->getAttr(AttrLevel) < item->getItemType().lev_limit) return LayerTip::OpenDialog(lowLevel);
	if (g->_dataPlayer->getDataResource().gold < row->cost_money) {
		const auto buy = [] {
			log("go layer for buy gold!!");
			openShop(ShopGold);
		};
		return LayerTip::OpenConfirmDialog(text(noGold), buy, {});
	}

	MSG_REQUEST_EQUIPMENT_UP request;
	request.kind = 2;
	request.itemId = _item;
	for (const int id : _materials) request.materials[request.materialCount++].number = id;
	if (!g->_mgrMsgProcess->askOnce(request, MSG_RESP_EQUIPMENT_UP::ID)) return;
	flash(_glow);
	for (std::size_t i = 0; i < _materials.size(); ++i) flash(_slotGlows[i]);
	LayerAssemblyBackPack::select(0);
}

void LayerAssemblyAdvanced::completeClickAni() {
	if (_glow) _glow->play("Stand", -1, 1);
}

void LayerAssemblyAdvanced::updatePanelEquipInfo(int itemId) {
	const Item* item = g->_mgrItem->queryItemByID(itemId);
	if (!item) return;
	constexpr int firstSound = 3011, sounds = 4;
	const int star = item->getItemType().star;
	if (star >= 1 && star <= sounds) g->_mgrSound->playEffect(firstSound + star - 1);
	LayerAssemblyBackPack::select(itemId);
	setItemData(itemId);
	if (auto* hub = findScreen<LayerGuiMain>()) hub->updateTopBannerState();
}

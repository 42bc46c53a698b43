#include "hangar/LayerCabin.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/frame/MgrActiveView.h"
#include "app/overlays/LayerGesture.h"
#include "content/DB_TableList.h"
#include "content/MgrConst.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "fightui/LayerPlaneAvatar.h"
#include "hangar/LayerBackpack.h"
#include "hangar/itemIcon.h"
#include "heroes/LayerHero.h"
#include "heroes/MgrTalent.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/MgrBuilds.h"
#include "hub/guide/NewGuideManager.h"
#include "hub/stages/LayerTollgate.h"
#include "net/MessageNotice.h"
#include "net/messages/ItemRecords.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

constexpr EquipType slots[] = {EquipFighter, EquipArmor, EquipTurret, EquipWingman};
constexpr char pilotSlot[] = "Panel_Icon_Assembly_5", pilotButton[] = "Panel_370_0>Button_199_0";
constexpr int godsCame = 10765;    // a message of the server
constexpr int stageOfGods = 1408;  // a constant: the section that must have been passed

constexpr struct {
	EquipType slot;
	em_Effect_Comm effect;
	const char* label;
} values[] = {
    {EquipFighter, EffectAttack, "Label_FighterAtkValue"},
    {EquipFighter, EffectCrit, "Label_FighterCritValue"},
    {EquipTurret, EffectAttack, "Label_TurretsAtkValue"},
    {EquipTurret, EffectCrit, "Label_TurretsCritValue"},
    {EquipArmor, EffectHp, "Label_ArmoredLifeValue"},
    {EquipArmor, EffectDefense, "Label_ArmoredDefValue"},
    {EquipArmor, EffectToughness, "Label_ArmoredTenacityValue"},
    {EquipWingman, EffectAttack, "Label_WingAtkValue"},
    {EquipWingman, EffectCrit, "Label_WingCritValu_0"},
};

FighterPlaneForceManager& groups() { return g->_dataPlayer->getFighterPlaneForceManager(); }

void lead(Widget& widget, std::function<void()> open) {
	constexpr int buttonSound = 3001;
	widget.onClick([open = std::move(open)] {
		g->_mgrSound->playEffect(buttonSound);
		open();
	});
}

void openBackpack(int slot) {  // 0: all of it
	auto* backpack = openScreen<LayerBackpack>();
	if (!backpack) return;
	if (slot) backpack->setTabResourcesOnce(slot);
	backpack->initEnter();
}

void hidePlane() {
	if (auto* plane = findScreen<LayerPlaneAvatar>()) plane->doHide();
}

// ---- the pilot

bool godsHaveCome() { return g->_mgrTollgate->getMaxSectionId(StagesNormal) >= g->_mgrConst->integer(stageOfGods, 0); }

void OpenLayerHeroPanel(bool list, bool garrison) {
	constexpr int godsComeLater = 29098;
	if (!NewGuideManager::CanOpenModel(TypeLayerHero, true)) return;
	if (!godsHaveCome())
		return LayerTip::OpenDialog(format(text(godsComeLater), {g->_mgrConst->integer(stageOfGods, 0)}));
	if (auto* gods = openScreen<LayerHero>()) gods->initEnter(list, garrison, 0);
}

// A god's suite names families of equipment, each with the least tier, such as 301002.
bool isOfSuite(const Item_Hero& god, int type) {
	return std::ranges::any_of(god.GetSuiteInfo(), [type](const std::string& piece) {
		const int least = std::atoi(piece.c_str());
		return type / 1000 == least / 1000 && type % 10 >= least % 10;
	});
}

}  // namespace

void LayerCabin::onEnter() {
	LayerBase::onEnter();
	visible = false;  // until initEnter()
	_root = addLayout("UI_Cabin.json");
	_root->pos = {0, -93};  // below the hub's banner
	bindSlots();
	bindButtons();
	LayerGesture::create(
	    _root,
	    [this](GestureDirection way) {
		    if (way == GestureRight) turn(-1);
		    if (way == GestureLeft) turn(1);
	    },
	    {500, 400}, 70, 400, false);
	refreshOn("N_UseEquip", MSG_RESP_USE_EQUIP::ID);
	refreshOn("Hero_Mgr_Msg", godsCame);
}

void LayerCabin::onExit() {
	LayerBase::onExit();
	notice::forget(this);
	leave();
	auto* hub = findScreen<LayerGuiMain>();
	if (!hub) return;
	hub->updatePlayerInfo();
	hub->doShowGuiMainByLayer();
}

void LayerCabin::refreshOn(const char* notification, int message) {
	notice::observe(this, notification, [this, message](Object* payload) {
		const MsgHead* news = messageOf(payload);
		if (news && news->usMsgType == message) refresh();
	});
}

// These screens lie over it and may change any group. When they close it shows that by itself.
bool LayerCabin::isOnView() const {
	constexpr TypeLayer above[] = {TypeLayerHero, TypeLayerEquipUpgrade, TypeLayerAssemblyAdvanced};
	return visible && std::ranges::none_of(above, [](TypeLayer id) { return findScreen(id); });
}

// ---- the ways out

void LayerCabin::bindSlots() {
	for (int slot = 1; slot <= 4; ++slot) {
		lead(_root->ui<Layout>(format("Panel_Icon_Assembly_%d", {slot})), [slot] { openBackpack(slot); });
		lead(_root->ui<Image>(format("Image_Triangle_%d", {slot})), [this, slot] { switchPlane(slot); });
	}
	lead(_root->ui<Layout>(pilotSlot), [] { OpenLayerHeroPanel(true, true); });
	lead(_root->ui<Button>(pilotButton), [] { OpenLayerHeroPanel(false, false); });
}

void LayerCabin::bindButtons() {
	lead(_root->ui<Button>("Button_backpack"), [] { openBackpack(0); });
	for (const auto& [panel, screen] : {std::pair("Panel_Button_Function_1", TypeLayerEquipUpgrade),
	                                    std::pair("Panel_Button_Function_2", TypeLayerAssemblyAdvanced)}) {
		lead(_root->ui<Layout>(panel).ui<Button>("Button_Function"), [id = screen] {
			hidePlane();
			openScreen(id);
		});
	}
	lead(_root->ui<Button>("Button_Return"), [this] { onButtonReturn(); });
	lead(_root->ui<Layout>("Panel_Button_Left"), [this] { turn(-1); });
	lead(_root->ui<Layout>("Panel_Button_Right"), [this] { turn(1); });
}

void LayerCabin::onButtonReturn() {
	if (_opener != FromStageMap) return closeScreen(ID);
	visible = false;
	g->_mgrActiveView->removeActiveLayer(ID);
	hidePlane();
	leave();
}

// An incomplete group can't fly.
void LayerCabin::leave() {
	const FighterPlaneObject* group = groups().getCurPlane();
	if (!group->IsIntegral()) groups().SetCurrentGroup(Group1);
	closeScreen(TypeLayerCabinPVPRemind);
	if (auto* map = findScreen<LayerTollgate>()) map->updatePlayerForces();
}

// ---- other groups

void LayerCabin::turn(int by) {
	constexpr int count = Group4;
	switchPlane((groups().GetCurrentGroup() - 1 + by + count) % count + 1);
}

void LayerCabin::switchPlane(int group) {
	constexpr int opensLater = 28182;
	const int level = g->_mgrTalent->levelOfGroup(group);
	if (g->_mgrBuilds->getbuildMsgInfo().hall < level) return LayerTip::OpenDialog(format(text(opensLater), {level}));
	groups().SetCurrentGroup(static_cast<EQUIP_USED_GROUP>(group));
	initEnter(FromSame);
}

// ---- what is shown

void LayerCabin::initEnter(int from) {
	if (from == FromSame && !visible) return;
	if (from != FromSame) _opener = from;
	visible = true;
	g->_mgrActiveView->setActiveLayer(ID);

	const FighterPlaneObject& group = *groups().getCurPlane();
	markGroup(group.getGroupId());
	for (int slot = 1; slot <= 4; ++slot) showPart(slot, group);
	showPilot(group);
	showValues(group);
	showForces(group);
	showPlane();
	_root->ui<Image>("Image_Hint1").visible = g->_mgrItem->getTotalNumByType(ResEquip) > 0;
}

void LayerCabin::refresh() {
	if (isOnView()) initEnter(FromSame);
}

void LayerCabin::updatePlayerInfo() {
	if (isOnView()) showForces(*groups().getCurPlane());
}

void LayerCabin::markGroup(int current) {
	for (int group = Group1; group <= Group4; ++group) {
		_root->ui<Image>(format("Image_Triangle_%d", {group})).visible = group != current;
		_root->ui<Image>(format("Image_Triangle_%d_0", {group})).visible = group == current;
	}
}

void LayerCabin::showPart(int slot, const FighterPlaneObject& group) {
	const Item* part = group.getComponent(slots[slot - 1]);
	_root->ui<TextBox>(format("Label_LvValue_%d", {slot})).set(part ? part->getLvAndMaxLv() : "lv0/0");
	auto& place = _root->ui<Layout>(format("Panel_Icon_Assembly_%d>Panel_Icon", {slot}));
	place.removeAll();
	if (!part) return;
	place.add(itemIcon(_root->ui<Layout>("Panel_Templates"), *part));
	if (!isOfSuite(group.god(), static_cast<int>(part->getAttr(AttrTypeId)))) return;
	Skeleton* mark = Skeleton::create("U02_EquipUpgrade_1");
	if (!mark) return;
	mark->setScale(0.7f);
	mark->pos = place.box().middle();
	place.add(mark);
	mark->play("Stand");
}

void LayerCabin::showPilot(const FighterPlaneObject& group) {
	constexpr int godsComeLater = 9106, nobody = 9107;  // icons
	constexpr int frames[] = {0, 1, 3, 4};              // by rarity
	const Item_Hero& god = group.god();
	const DB_God_Item* row = god.dbInfo();

	InfoItem look;
	look.star = frames[std::clamp(god.GetGodRare(), 0, 3)];
	look.icon = !godsHaveCome() ? godsComeLater : row ? row->head_icon : nobody;
	look.additional = godsHaveCome() ? god.GetGodGarde() - 1 : 0;
	auto& place = _root->ui<Layout>(pilotSlot).ui<Layout>("Panel_Icon");
	place.removeAll();
	place.add(itemIcon(_root->ui<Layout>("Panel_Templates"), look));

	auto& share = _root->ui<TextBox>("Label_LvValue_5");
	share.visible = god.id >= 1;
	share.set(format("%d%%", {std::lround(god.factor * 100)}));
}

void LayerCabin::showValues(const FighterPlaneObject& group) {
	_root->ui<Layout>("Panel_Value1").visible = group.IsIntegral();
	for (const auto& [slot, effect, label] : values) {
		const Item* part = group.getComponent(slot);
		if (!part) continue;
		const FightProperty worth = part->getFightProperty(&group.god());
		const int own = FightProperty::value(worth.own, effect), total = FightProperty::value(worth.total, effect);
		_root->ui<TextBox>(label).set(total > own ? format("%d + %d", {own, total - own}) : std::to_string(total));
	}
}

void LayerCabin::showForces(const FighterPlaneObject& group) {
	const bool complete = group.IsIntegral();
	_root->ui<TextBox>("Label_TotalForceValue").set(std::to_string(group.forceValue()));
	_root->ui<TextBox>("Label_GrossScoreValue").set(g->_dataPlayer->getforces());
	for (const char* only : {"Panel_Value3", "Label_GrossScore", "Label_GrossScoreValue"})
		_root->ui<Widget>(only).visible = complete;
	if (complete) return closeScreen(TypeLayerCabinPVPRemind);
	openScreen(TypeLayerCabinPVPRemind);
	g->_mgrActiveView->removeActiveLayer(TypeLayerCabinPVPRemind);  // the back key closes the hangar
}

void LayerCabin::showPlane() {
	if (!findScreen<LayerPlaneAvatar>()) {
		auto& place = _root->ui<Layout>("Panel_Fighters");
		Clip* window = LayerPlaneAvatar::create();
		window->pos = place.box().middle();
		place.add(window);
	}
	findScreen<LayerPlaneAvatar>()->doShow();
}

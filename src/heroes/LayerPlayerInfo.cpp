#include "heroes/LayerPlayerInfo.h"

#include <algorithm>
#include <cstring>
#include <iterator>
#include <tuple>

#include "app/Global.h"
#include "app/frame/MgrLayer.h"
#include "app/utils/uiText.h"
#include "app/widgets/putIcon.h"
#include "content/DB_TableList.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/itemIcon.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/LayerGuiMain.h"
#include "hub/endless/MgrUnlimit.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/LayerPVPBossDetail.h"
#include "pvp/MgrPVPBoss.h"
#include "social/LayerFriendPlaneAvatar.h"
#include "social/LayerVoice.h"
#include "social/MgrFriends.h"

namespace {

constexpr int stagesOfChapter = 8, groups = 4, godSlot = 5, bossSlots = 5, noGodIcon = 9107;
constexpr int stagesText = 23004, hitPoints = 11063, attackPower = 11024;

// Where a page shows each kind of equipment.
constexpr struct {
	EquipType type;
	const char* panel;
	int number;  // in the names of what lies there
} slots[] = {{EquipFighter, "Panel_Hull", 1},
             {EquipArmor, "Panel_Armor", 2},
             {EquipTurret, "Panel_Sub", 3},
             {EquipWingman, "Panel_Bots", 4}};

int stageNumber(int chapter, int stage, bool passed) {
	return (chapter - 1) * stagesOfChapter + stage - 1 + (passed ? 1 : 0);
}

// A slot's texts wait hidden until it has something to show.
void showValues(Widget& slot, int number, int mightCaption, const std::string& might, int level, int lastLevel) {
	const auto show = [&](const char* label, const std::string& text) {
		auto& box = slot.ui<TextBox>(format(label, {number}));
		box.visible = true;
		if (!text.empty()) box.set(text);
	};
	show("Label_Might_%d", mightCaption ? text(mightCaption) : "");
	show("Label_MightValue_%d", might);
	show("Label_Lv_%d", "");
	show("Label_LvValue_%d", format("%d/%d", {level, lastLevel}));
}

// Attack, or the hit points of armour.
std::string mightOf(const Props& props, const InfoItem& type, const Item* own) {
	const bool armour = type.id / 100000 == EquipArmor;
	if (own) return armour ? own->getHPByDSP() : own->getAttackByDPS();
	const float first = armour ? type.hp_init : type.dps_init, growth = armour ? type.hp_growth : type.dps_growth;
	return std::to_string(static_cast<int>(first + growth * (props.level - 1)));
}

}  // namespace

int normalStageNumber(int code) {
	const int section = code / 10;
	return section / 1000 ? stageNumber(section / 1000, section % 1000, code % 10) : 0;
}

int heroStageNumber(int code) {
	const int section = code / 10 % 10000;
	return section / 100 ? stageNumber(section / 100, section % 100, code % 10) : 0;
}

bool struct_cmp_by_types(const Props& a, const Props& b) {
	if (a.resType != b.resType) return a.resType > b.resType;
	if (a.resType == ResExp) return static_cast<std::uint32_t>(a.exp) > static_cast<std::uint32_t>(b.exp);
	const InfoItem* typeA = g->_mgrItem->queryItemTypeById(static_cast<int>(a.typeId));
	const InfoItem* typeB = g->_mgrItem->queryItemTypeById(static_cast<int>(b.typeId));
	if (!typeA || !typeB) return typeA && !typeB;
	const auto rank = [](const Props& item, const InfoItem& type) {
		return std::tuple(type.star, static_cast<std::int32_t>(item.exp), type.id / 100000, type.id);
	};
	return rank(a, *typeA) > rank(b, *typeB);
}

void LayerPlayerInfo::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_PlayerMessage.json");
	_pages = &_root->ui<Pages>("PageView_Backpack");
	_pages->touchEnabled = false;
	_root->ui<Layout>("Panel_Image").touchEnabled = false;
	_root->ui<Layout>("Panel_Title").visible = false;
	bindButtons();
}

void LayerPlayerInfo::onExit() {
	g->_mgrPlayerInfo->shownRank = -1;
	LayerBase::onExit();
}

void LayerPlayerInfo::bindButtons() {
	_root->ui<Button>("Button_Close").onClick([this] { closeAfter(_root, "PlayerMessage_Hide"); });
	_root->ui<Button>("Button_Replace").onClick([] { openScreen(TypeLayerPlayerChoose); });
	_root->ui<Layout>("Panel_Vip>Panel_ImageUp").onClick([] { openScreen(TypeLayerVip); });
	_root->ui<Layout>("Panel_Button_Left").onClick([this] { turn(-1); });
	_root->ui<Layout>("Panel_Button_Right").onClick([this] { turn(1); });
	_root->ui<Button>("Button_Play").onClick([this] { playVoice(); });
	_root->ui<Button>("Button_Explore").onClick([] {
		g->_mgrLayer->closeAllLayerForAssemblyMessage();
		if (auto* hub = findScreen<LayerGuiMain>()) hub->doShowTollgate();
	});
	_root->ui<Button>("Button_Expedition").onClick([] {
		g->_mgrLayer->closeAllLayerForAssemblyMessage();
		g->_mgrUnlimit->postWeekRank();
	});
}

// The player hears or records his own greeting, and only hears another's.
void LayerPlayerInfo::playVoice() {
	const DataPlayerInfo& player = g->_mgrPlayerInfo->getPlayerInfo();
	if (!player.isOwn() && !player.hasVoice) return;
	auto* voice = openScreen<LayerVoice>();
	if (!voice) return;
	if (!player.isOwn()) {
		voice->playVoiceAnimation(true);
		g->_dataPlayer->playGreeting(player.userId);
	} else if (player.hasVoice) {
		voice->showMySelfInfo(player.userId);
	} else {
		voice->showInfo(player.userId);
	}
}

void LayerPlayerInfo::turn(int step) {
	if (const int count = _pages->count()) _pages->scrollTo((_pages->current() + step + count) % count);
}

void LayerPlayerInfo::fillPlayerInfoDetail() {
	fillBaseInfo();
	fillPlayerEquip();
}

// ---- who he is

void LayerPlayerInfo::fillBaseInfo() {
	const DataPlayerInfo& player = g->_mgrPlayerInfo->getPlayerInfo();
	const bool own = player.isOwn();
	for (const char* button : {"Button_Replace", "Button_Expedition", "Button_Explore"})
		_root->ui<Button>(button).visible = own;
	auto& speaker = _root->ui<Button>("Button_Voice");  // on the button that plays it
	speaker.visible = !own && player.hasVoice;
	speaker.touchEnabled = false;
	auto& play = _root->ui<Button>("Button_Play");
	play.enabled = own || player.hasVoice;
	play.look(play.enabled ? Button::normal : Button::dimmed);

	auto& vip = _root->ui<Layout>("Panel_Vip");
	vip.visible = own || player.vip >= 1;
	vip.ui<Layout>("Panel_ImageUp").touchEnabled = own;
	vip.ui<TextBox>("Label_Vip").set(std::to_string(player.vip));

	showHead(player.head);
	setInLine(_root->ui<TextBox>("Label_Name"), player.name);
	_root->ui<TextBox>("Label_CombatData").set(std::to_string(player.force));
	_root->ui<TextBox>("Label_HighestScoreValue")
	    .set(format(text(stagesText), {normalStageNumber(player.bestStage), heroStageNumber(player.bestHeroStage)}));

	const int rank = g->_mgrPlayerInfo->shownRank;
	_root->ui<TextBox>("Label_Rank").visible = _root->ui<TextBox>("Label_RankValue").visible = rank >= 1;
	_root->ui<TextBox>("Label_RankValue").set(std::to_string(rank));
}

void LayerPlayerInfo::showHead(int head) {
	constexpr Vec2 edge{5, 4};
	auto& frame = _root->ui<Image>("Image_Icon");
	frame.removeAll();
	const int icon = g->_mgrPlayerInfo->getPlayerHeadIconID(head);
	if (!icon) return;
	Image* picture = Image::create(g->_mgrIcon->findById(icon));
	picture->anchor = {};
	picture->pos = edge;
	picture->setSize({frame.size().width - 2 * edge.x, frame.size().height - 2 * edge.y});
	frame.add(picture);
}

void LayerPlayerInfo::changePlayerIcon() {
	if (g->_mgrPlayerInfo->getPlayerInfo().isOwn()) showHead(g->_dataPlayer->headIcon);
}

// ---- what he has

void LayerPlayerInfo::fillPlayerEquip() {
	const DataPlayerInfo& player = g->_mgrPlayerInfo->getPlayerInfo();
	std::vector<Props> equipment = player.equipment;
	std::ranges::stable_sort(equipment, struct_cmp_by_types);

	_pages->clear();
	for (std::uint32_t group = 1; group <= groups; ++group) {
		std::vector<Props> parts;
		std::ranges::copy_if(equipment, std::back_inserter(parts), [&](auto& part) { return part.usedBy == group; });
		const MSG_REP_LOOKUSERINFO_GOD* stationed = nullptr;
		for (const auto& god : player.gods)
			if (god.group == group) stationed = &god;
		fillSingleSuite(parts, player.groupForces[group - 1], stationed);
	}
	for (const char* arrow : {"Panel_Button_Left", "Panel_Button_Right"})
		_root->ui<Layout>(arrow).visible = _pages->count() > 1;

	for (std::size_t i = 0; i < bossSlots; ++i)
		fillBoss(_root->ui<Layout>(format("Panel_Boss>Panel_Icon_Boss%d", {i + 1})),
		         i < player.bosses.size() ? &player.bosses[i] : nullptr);
}

// A group flies only with all four parts.
void LayerPlayerInfo::fillSingleSuite(const std::vector<Props>& parts, int force, const MSG_REP_LOOKUSERINFO_GOD* god) {
	if (parts.size() < std::size(slots)) return;
	auto* page = _root->ui<Layout>("Panel_FighterBox").clone<Layout>();
	page->visible = true;
	page->touchEnabled = false;
	for (const Props& part : parts) fillEquip(*page, part);
	fillGod(*page, god);
	auto& place = page->ui<Layout>("Panel_Fighters");
	if (auto* plane = MgrFriends::getFriendPlaneAvatar(parts)) {
		plane->pos = place.box().middle() + Vec2{0, 12};
		plane->setScale(0.8f);
		place.add(plane);
	}
	page->ui<TextBox>("Image_Show>Label_CopyScheduleValue_0").set(std::to_string(force));
	_pages->insert(page);
}

void LayerPlayerInfo::fillEquip(Widget& page, const Props& part) {
	const InfoItem* type = g->_mgrItem->queryItemTypeById(static_cast<int>(part.typeId));
	const auto* place =
	    std::ranges::find(slots, static_cast<EquipType>(part.typeId / 100000), [](auto& s) { return s.type; });
	if (!type || place == std::end(slots)) return;
	Layout* icon = itemIcon(_root->ui<Widget>("Panel_Templates"), *type);
	if (!icon) return;

	const bool own = g->_mgrPlayerInfo->getPlayerInfo().isOwn();
	const Item* item = own ? g->_mgrItem->queryItemByID(static_cast<int>(part.id)) : nullptr;
	icon->ui<Layout>("Panel_ImageUp").visible = g->_mgrItem->checkCanAdvance(item);
	auto& slot = page.ui<Layout>(place->panel);
	auto& box = slot.ui<Layout>(format("Panel_IconBox1_%d", {place->number}));
	box.removeAll();
	box.add(icon);
	showValues(slot, place->number, place->type == EquipArmor ? hitPoints : attackPower, mightOf(part, *type, item),
	           part.level, type->lev_limit);
	slot.ui<Layout>(format("Panel_IconClick_%d", {place->number})).onClick([part] { onPopPropInfo(part); });
}

void LayerPlayerInfo::onPopPropInfo(const Props& part) {
	if (auto* detail = openScreen<LayerAssemblyMessage>())
		detail->showByPrpps(part, g->_mgrPlayerInfo->getPlayerInfo().isOwn(), true);
}

void LayerPlayerInfo::fillGod(Widget& page, const MSG_REP_LOOKUSERINFO_GOD* god) {
	constexpr int frames[] = {1, 3, 4};  // green, purple and orange, by rarity
	auto& slot = page.ui<Layout>("Panel_Sentinel");
	auto& box = slot.ui<Layout>("Panel_IconBox1_5");
	if (!god) return putIcon(noGodIcon, box);

	const DB_God_Item* row = DB_TableList::getInstance().gods.FindItem(static_cast<int>(god->id));
	if (!row || row->rarity < 1 || row->rarity > static_cast<int>(std::size(frames))) return;
	Layout* icon = itemFrame(_root->ui<Widget>("Panel_Templates"), frames[row->rarity - 1], row->head_icon);
	icon->ui<Layout>("Panel_ImageUp").visible = false;
	if (const int grade = static_cast<int>(god->id % 100) + god->extraGrade; grade >= 2 && grade <= 4) {
		auto& corner = icon->ui<Image>("Image_IconShadows");
		corner.visible = true;
		corner.ui<Image>("Image_Properties").load(format("UI/UI_Backpack_Properties%d.png", {grade - 1}));
	}
	box.add(icon);
	slot.ui<Layout>("Panel_IconClick_5").onClick([god = *god] { LayerPVPBossDetail::showOther(god); });
	const int percent = god->percent < 1 ? 100 : god->percent;
	showValues(slot, godSlot, 0, format("%d%%", {percent}), static_cast<int>(god->level), row->lev_limit);
}

void LayerPlayerInfo::fillBoss(Widget& slot, const MSG_REP_LOOKUSERINFO_BOSS* boss) {
	auto& box = slot.ui<Layout>("Panel_Icon");
	box.removeAll();
	slot.onClick({});
	slot.ui<TextBox>("Label_Lv").visible = slot.ui<TextBox>("Label_LvValue").visible = boss != nullptr;
	const InfoPVPBoss* row = boss ? g->_mgrPVPBoss->getPVPBossInfoById(static_cast<int>(boss->id)) : nullptr;
	const int quality = boss ? static_cast<int>(boss->id % 10) : 0;
	Layout* icon = row ? itemFrame(_root->ui<Widget>("Panel_Templates"), quality - 1, row->icon) : nullptr;
	if (!icon) return;
	icon->ui<Layout>("Panel_ImageUp").visible = false;
	box.add(icon);
	slot.ui<TextBox>("Label_LvValue").set(format("%d/%d", {static_cast<int>(boss->level), row->levelCap()}));
	slot.onClick([boss = *boss] { tellAbout(boss); });
}

void LayerPlayerInfo::tellAbout(const MSG_REP_LOOKUSERINFO_BOSS& told) {
	Boss boss;
	boss.id = static_cast<std::int32_t>(told.id);
	boss.level = static_cast<std::int32_t>(told.level);
	std::memcpy(boss.skills, told.skills, sizeof boss.skills);
	if (g->_mgrPVPBoss->getPVPBossInfoById(boss.id)) LayerPVPBossDetail::showOther(g->_mgrPVPBoss->describe(boss));
}

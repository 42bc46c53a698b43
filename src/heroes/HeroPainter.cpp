#include "heroes/HeroPainter.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <iterator>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/widgets/putIcon.h"
#include "content/DB_TableList.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "events/lottery/MgrLotto.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerMaterialInfo.h"
#include "hangar/itemIcon.h"
#include "heroes/MgrGod.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "weapons/skills/MgrSkill.h"

namespace {

constexpr RGBA absent{54, 54, 54}, chosen{10, 231, 136};
constexpr int stars = 5, skills = 4;
constexpr int honourKind = 4;  // among the resources

void lightStars(Widget& row, const char* star, int count) {
	for (int i = 1; i <= stars; ++i)
		row.ui<Image>(format(star, {i})).load(i > count ? "UI/UI_Backpack_Star.png" : "UI/UI_Backpack_Star1.png");
}

std::string levelOf(const Item_Hero& god) { return format("%d/%d", {god.level, god.MaxLv()}); }

void showItem(int itemType) {
	const InfoItem* type = g->_mgrItem->queryItemTypeById(itemType);
	if (!type) return;
	if (type->id_item_type_type != ResEquip) return LayerMaterialInfo::Show(*type, true);
	if (auto* details = openScreen<LayerAssemblyMessage>()) details->showByInfoItem(*type, type->lev_limit, false);
}

void showSkill(const InfoSkill& skill, int slot, bool open) {
	constexpr int notOpen = 29045;
	if (open) return LayerMaterialInfo::Show(skill, true);
	LayerTip::OpenConfirmDialog(text(notOpen + slot),
	                            [id = skill.id] {
		                            if (const InfoSkill* locked = g->_mgrSkill->getInfoSkill(id))
			                            LayerMaterialInfo::Show(*locked, false);
	                            },
	                            {});
}

// Equipment of this family, from this tier on, that may fly with the god: none that flies with another one.
bool isOwnerItemLike(const Item_Hero& god, int itemType) {
	constexpr int lastTier = 9;
	if (god.garrisonGroup) return true;
	const int family = itemType / 1000 * 1000;
	for (int type = family + lastTier; type >= family + itemType % 10; --type) {
		for (const Item* item : g->_mgrItem->queryItemByidType(type)) {
			const auto group = static_cast<EQUIP_USED_GROUP>(item->getAttr(AttrUsed));
			const auto* plane = g->_dataPlayer->getFighterPlaneForceManager().getFighterPlane(group);
			if (!plane || plane->god().id < 1) return true;
		}
	}
	return false;
}

// How much a refund brings: "4,0,300". From random equipment on, which is 14, the lottery says how many.
int CheckGoodNum(const std::string& refund) {
	int number = 0;
	bool random = false;
	for (const std::string& entry : DB_BaseItem::split(refund, "|")) {
		const auto fields = DB_BaseItem::split(entry, ",");
		if (fields.size() < 3) continue;
		random |= fields[0] == "14";
		if (!random)
			number = std::atoi(fields[2].c_str());
		else if (const DataLottoInfo* prize = g->_mgrLotto->getLottoByType(std::atoi(fields[1].c_str())))
			number = prize->item_num;
	}
	return number;
}

}  // namespace

void showChipSource(int itemType) {
	if (const InfoItem* type = g->_mgrItem->queryItemTypeById(itemType)) LayerMaterialInfo::Show(*type, true);
}

// ---- the god

void HeroPainter::PaintHero(const Item_Hero& god) {
	auto& parts = _root->ui<Widget>("gurad_fighter");
	const int grade = god.GetGodGarde();
	parts.ui<TextBox>("god_name_text").set(grade > 1 ? format("%s +%d", {god.name(), grade - 1}) : god.name());
	constexpr const char* slots[] = {"gurad_hull_iocn", "gurad_armor_icon", "gurad_sub_icon", "gurad_bots_icon"};
	std::size_t slot = 0;
	for (const std::string& piece : god.GetSuiteInfo()) {
		const int type = std::atoi(piece.c_str());
		if (!g->_mgrItem->queryItemTypeById(type)) continue;
		PaintSingleComponent(parts.ui<Widget>(slots[slot]), type, isOwnerItemLike(god, type));
		slot = std::min(slot + 1, std::size(slots) - 1);
	}

	paintCard(god);
	auto& values = _root->ui<Widget>("power_text");
	const std::pair<const char*, float> shown[] = {{"atk_value", god.ATK()},
	                                               {"hp_value", god.HP()},
	                                               {"def_value", god.DEF()},
	                                               {"crit_value", god.CRIT()},
	                                               {"res_value", god.RES()}};
	for (const auto& [label, value] : shown) values.ui<TextBox>(label).set(format("%.0f", {value}));
	_root->ui<TextBox>("explain_text>explain").set(god.explain());
	_root->ui<TextBox>("god_body_img>lv_text").set("Lv." + levelOf(god));
	lightStars(_root->ui<Widget>("god_body_img>star_img"), "Image_Star%d", god.GetGodStar());
}

void HeroPainter::paintCard(const Item_Hero& god) {
	auto& place = _root->ui<Layout>("god_body_img>Panel_God");
	place.removeAll();
	constexpr const char* frames[] = {"Panel_GodBox_Green", "Panel_GodBox_Zise", "Panel_GodBox_Yellow"};
	const int rarity = god.GetGodRare();
	const DB_God_Item* row = god.dbInfo();
	if (!row || rarity < 1 || rarity > static_cast<int>(std::size(frames))) return;
	auto* card = _root->ui<Layout>(frames[rarity - 1]).clone<Layout>();
	card->visible = true;
	card->pos = {};
	place.add(card);
	auto& picture = card->ui<Layout>("Panel_God_Image");
	putIcon(row->body_icon, picture);
	picture.tint = god.owned ? colour::white : absent;
	putIcon(row->job_icon, card->ui<Layout>("Panel_Job"));
	putIcon(row->level_icon, card->ui<Layout>("Panel_Lv"));
	card->ui<TextBox>("Label_Name").set(god.name());
}

// ---- what he costs

void HeroPainter::SetFuncPanel(const Item_Hero& god, Panel panel) {
	auto& first = _root->ui<Layout>("cost_container");
	auto& second = _root->ui<Layout>("cost_container2");
	first.visible = panel == levelAndGrade;
	second.visible = panel == starAndReturn;
	first.ui<Widget>("bottom_container").visible = second.ui<Widget>("bottom_container2").visible = god.owned;
	_root->ui<Widget>("cost_container3").visible = !god.owned;
	_root->ui<Widget>("garrison_buttom").visible = god.owned;

	const auto honour = god.ResForUpdate();
	const auto needed = honour.find(honourKind);
	first.ui<TextBox>("lv_cost_value")
	    .set(format("%d/%d", {g->_dataPlayer->getDataResource().honor, needed == honour.end() ? 0 : needed->second}));
	const auto [chip, chips] = god.ChapForUpGrade();
	const Item_Clip* held = g->_mgrGod->getClip(chip);
	first.ui<TextBox>("order_cost_value").set(format("%d/%d", {held ? held->count : 0, chips - god.chipCredit}));
	auto& picture = first.ui<Widget>("order_cost_img");
	if (const InfoItem* type = g->_mgrItem->queryItemTypeById(chip)) {
		picture.removeAll();
		if (Layout* icon = initIconQulity(type->star, type->icon)) picture.add(icon);
	}
	for (int slot = 1; slot <= skills; ++slot)
		PaintSkillComponent(_root->ui<Widget>(format("god_skill>skill_img%d", {slot})), god, slot);

	constexpr const char* slots[] = {"hull_cost", "armor_cost", "sub_cost", "bots_cost"};
	const auto cost = god.GetStarCost();
	auto piece = cost.begin();
	for (const char* slot : slots) {
		auto& place = second.ui<Widget>("stra_cost_img").ui<Widget>(slot);
		place.removeAll();
		if (piece == cost.end()) continue;
		PaintSingleComponent(place, piece->first, piece->second);
		++piece;
	}
}

Layout* HeroPainter::initIconQulity(int quality, int icon) {
	return itemFrame(_root->ui<Widget>("Panel_Templates_0"), quality, icon);
}

void HeroPainter::PaintSingleComponent(Widget& place, int itemType, bool held) {
	const InfoItem* type = g->_mgrItem->queryItemTypeById(itemType);
	Layout* icon = type ? itemIcon(_root->ui<Widget>("Panel_Templates_0"), *type) : nullptr;
	place.removeAll();
	if (!icon) return;
	place.add(icon);
	place.tint = held ? colour::white : absent;
	place.touchEnabled = true;
	place.onClick([itemType] { showItem(itemType); });
}

void HeroPainter::PaintSkillComponent(Widget& place, const Item_Hero& god, int slot) {
	place.removeAll();
	const InfoSkill* skill = g->_mgrSkill->getInfoSkill(god.GetGodSkill(slot));
	const bool open = slot <= god.GetGodGarde();
	place.touchEnabled = true;
	place.onClick([id = skill ? skill->id : 0, slot, open] {
		const InfoSkill* skill = g->_mgrSkill->getInfoSkill(id);
		skill ? showSkill(*skill, slot, open) : LayerTip::OpenDialog("Skill Desc. Error Id");
	});
	if (!skill) return;
	place.tint = open ? colour::white : absent;
	if (Layout* icon = initIconQulity(std::clamp(skill->star, 0, 4), skill->icon)) place.add(icon);
}

// ---- the lists

void HeroPainter::fillGod(Layout& row, const Item_Hero& god) {
	constexpr int qualities[] = {1, 3, 4};  // by his rarity
	const DB_God_Item* known = god.dbInfo();
	if (!known) return;
	lightStars(row.ui<Widget>("star_hollow"), "star_img%d", god.GetGodStar());
	auto& place = row.ui<Widget>("head_icon>Panel_Icon");
	if (Layout* icon = initIconQulity(qualities[std::clamp(god.GetGodRare(), 1, 3) - 1], known->head_icon))
		place.add(icon);
	place.tint = god.owned ? colour::white : colour::grey;
	auto& content = row.ui<Widget>("content");
	content.ui<TextBox>("god_name").set(god.name());
	content.ui<TextBox>("explain_text").set(god.explain());
	content.ui<TextBox>("lv_value").set(levelOf(god));
}

void HeroPainter::fillChip(Layout& row, const Item_Clip& type) {
	const InfoItem* item = g->_mgrItem->queryItemTypeById(type.id);
	if (!item) return;
	auto& place = row.ui<Widget>("chip_icon>Panel_Icon");
	if (Layout* icon = initIconQulity(item->star, item->icon)) place.add(icon);
	row.ui<TextBox>("chip_name_explain>chaip_name").set(type.name());
	row.ui<TextBox>("chip_name_explain>chaip_explain").set(type.explain());
	const Item_Clip* held = g->_mgrGod->getClip(type.id);
	const int count = held ? held->count : 0;
	row.ui<TextBox>("Label_Num").set(std::to_string(count));
	if (count < 1) row.tint = colour::grey;
	row.touchEnabled = true;
	row.onClick([id = type.id] { showChipSource(id); });
}

// ---- his return

void HeroPainter::fillReturn(const Item_Hero& god) {
	auto& box = _root->ui<Widget>("return_content_1>return_content");
	box.ui<TextBox>("god_name").set(god.name());
	box.ui<TextBox>("lv_value").set(levelOf(god));
	lightStars(box.ui<Widget>("star_img"), "Image_Star%d", god.GetGodStar());
	const DB_TableList& tables = DB_TableList::getInstance();
	const DB_God_Lv_Item* level = tables.godLevels.FindItem(god.level);
	const DB_God_Return_Item* form = tables.godReturns.FindItem(god.id);
	const struct {
		const char* line;
		int text;
		const std::string* refunds;  // by VIP level; null: nothing is known
	} parts[] = {{"return_lv_vip%d", 29078, level ? level->refund : nullptr},
	             {"return_order_vip%d", 29081, form ? form->grade_refund : nullptr},
	             {"return_star_vip%d", 29084, form ? form->star_refund : nullptr}};
	constexpr int vipFrom[] = {0, 4, 7}, names[] = {0, 3, 5};
	const int vip = g->_dataPlayer->vipLevel;
	const int tier = vip < vipFrom[1] ? 0 : vip < vipFrom[2] ? 1 : 2;
	for (const auto& [line, id, refunds] : parts) {
		for (int i = 0; refunds && i < static_cast<int>(std::size(vipFrom)); ++i) {
			auto& label = box.ui<TextBox>(format(line, {names[i]}));
			label.set(format(text(id + i), {CheckGoodNum(refunds[vipFrom[i]])}));
			label.colour = i == tier ? chosen : colour::white;
		}
	}
	constexpr int price = 1407;
	box.ui<TextBox>("return_cost_value").set(format("%.0f", {g->_mgrConst->real(price, 0)}));
}

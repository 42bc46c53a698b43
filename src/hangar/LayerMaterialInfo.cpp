#include "hangar/LayerMaterialInfo.h"

#include <cstdlib>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/frame/MgrLayer.h"
#include "app/utils/uiText.h"
#include "content/MgrString.h"
#include "entities/InfoSkill.h"
#include "hangar/itemIcon.h"
#include "hub/stages/MgrTollgate.h"
#include "player/ItemTables.h"
#include "pvp/MgrBattlePVP.h"

namespace {

constexpr float iconScale = 1.5f;
constexpr char plain[] = "UI_MaterialMessage.json", withWays[] = "UI_MaterialMessage_1.json";

bool canBeWon(int kind) {
	constexpr int rareMaterial = 16;
	return kind == ResMaterial || kind == ResGodChip || kind == rareMaterial;
}

void toLottery() { openScreen(TypeLayerLotto); }

}  // namespace

void LayerMaterialInfo::Show(const InfoItem& type, bool showGo) {
	if (auto* info = openScreen<LayerMaterialInfo>()) info->show(type, showGo);
}

void LayerMaterialInfo::Show(const InfoSkill& skill, bool unlocked) {
	if (auto* info = openScreen<LayerMaterialInfo>()) info->show(skill, unlocked);
}

void LayerMaterialInfo::show(const InfoItem& type, bool showGo) {
	const int kind = type.id_item_type_type;
	initUI(canBeWon(kind) ? withWays : plain, type.name, type.star, type.icon);
	_root->ui<TextBox>("Label_TypeValue").set(text(type.type_dis));
	if (kind != ResEquip) _root->ui<TextBox>("Label_IntroduceValue").set(text(type.dis));
	if (!canBeWon(kind)) return;
	setTollgateInfo(type.in_section, showGo);
	if (kind == ResGodChip) setLottery();
	if (kind == ResMaterial && _root->ui<List>("ListView_Reference").count() == 0) setChests();
	_root->ui<TextBox>("Label_Reference").visible = _root->ui<List>("ListView_Reference").count() > 0;
}

void LayerMaterialInfo::show(const InfoSkill& skill, bool unlocked) {
	initUI(plain, skill.name, skill.star, skill.icon);
	_root->ui<TextBox>("Label_Type").visible = _root->ui<TextBox>("Label_TypeValue").visible = false;
	_root->ui<TextBox>("Label_IntroduceValue").set(text(skill.describe));
	if (auto* lock = _root->find<Image>("Panel_Image>Image_Lock")) lock->visible = !unlocked;
}

void LayerMaterialInfo::initUI(const char* file, int name, int quality, int icon) {
	if (_root) _root->removeFromParent();
	_root = addLayout(file);
	_root->ui<Button>("Button_Close").onClick([this] { closeAfter(_root, "AssemblyMessage_Hide"); });
	_root->ui<TextBox>("Panel_Value>Label_Name").set(text(name));

	auto& place = _root->ui<Image>("Panel_Image>Image_IconFrame");
	place.visible = false;
	if (Layout* frame = itemFrame(_root->ui<Widget>("Panel_Templates"), quality, icon)) {
		frame->setScale(iconScale);
		frame->pos = place.pos;
		place.parent()->add(frame);
	}
	_root->play("AssemblyMessage_Show");
}

// ---- where it can be won

void LayerMaterialInfo::setTollgateInfo(const std::string& sections, bool showGo) {
	for (const std::string& section : uiGlobalStringSplit(sections, ",")) {
		const DataTollgate* stage = g->_mgrTollgate->FindTollgateBySid(std::atoi(section.c_str()));
		if (stage) fillingListView(*stage, showGo);
	}
}

void LayerMaterialInfo::fillingListView(const DataTollgate& stage, bool showGo) {
	auto* row = _root->ui<Layout>("Panel_ReferenceValue").clone<Layout>();
	row->pos = {};
	row->ui<TextBox>("Label_Info").visible = false;
	row->ui<TextBox>("Label_Name").set(format(text(3000), {stage.section.id_tollgate, text(stage.section.name)}));

	const bool open = stage.passState != PassLocked;
	auto& attempts = row->ui<TextBox>("Label_TimeValue");
	attempts.visible = row->ui<TextBox>("Label_TriesLeft").visible = open;
	attempts.set(stage.timesLeft == DataTollgate::UNLIMITED ? text(3013) : std::to_string(stage.timesLeft));
	showMet(attempts, stage.timesLeft != 0);

	auto& go = row->ui<Button>("Button_Resume");
	go.title(text(11016));
	go.visible = showGo;
	go.enabled = open;
	go.look(open ? Button::normal : Button::dimmed);
	go.onClick([section = stage.section.id] { LayerTip::DoFightBySectionId(section); });
	_root->ui<List>("ListView_Reference").insert(row);
}

// What no stage brings.
void LayerMaterialInfo::setChests() {
	constexpr int inChests = 203031, go = 12018, lottery = 29043;
	addWay(0, inChests, go, [] { LayerTip::DoFightEndless(); });
	addWay(-1, lottery, go, toLottery);
}

void LayerMaterialInfo::setLottery() {
	addWay(0, 29043, 11001, toLottery);
	addWay(-1, 27018, 27044, [] { g->_mgrBattlePVP->sendRequestJoinPVP(RaidPlayer, 0, true); });
}

void LayerMaterialInfo::addWay(int row, int name, int button, std::function<void()> go) {
	auto* way = _root->ui<Layout>("Panel_ReferenceValue_1").clone<Layout>();
	way->pos = {};
	way->ui<TextBox>("Label_Info").set(text(name));
	auto& there = way->ui<Button>("Button_Resume");
	there.title(text(button));
	there.onClick([go = std::move(go)] {
		g->_mgrLayer->closeAllLayerForAssemblyMessage();
		go();
	});
	_root->ui<List>("ListView_Reference").insert(way, row);
}

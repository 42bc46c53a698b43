#include "pvp/LayerPVPBossAdvComps.h"

#include "app/Global.h"
#include "content/InfoItem.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "pvp/MgrBattlePVP.h"
#include "pvp/MgrPVPBossView.h"

void LayerPVPBossAdvComps::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_MaterialMessage_1.json", 100);
	_root->play("AssemblyMessage_Show", [this] {
		_root->ui<Button>("Button_Close").onClick([this] { closeAfter(_root, "AssemblyMessage_Hide"); });
	});
}

// It stays open until somebody to raid has been found.
void LayerPVPBossAdvComps::renderChip(const InfoItem& chip) {
	constexpr int raids = 27018, search = 27044;
	_root->ui<Image>("Image_IconFrame>Image_Icon").load(g->_mgrIcon->findById(chip.icon));
	_root->ui<TextBox>("Panel_Value>Label_Name").set(text(chip.name));
	_root->ui<TextBox>("Label_TypeValue").set(text(chip.type_dis));
	_root->ui<TextBox>("Label_IntroduceValue").set(text(chip.dis));

	auto* way = _root->ui<Layout>("Panel_ReferenceValue").clone<Layout>();
	way->pos = {};
	way->ui<TextBox>("Label_Info").set(text(raids));
	for (const char* ofStages : {"Label_Name", "Label_TriesLeft", "Label_TimeValue"})
		way->ui<TextBox>(ofStages).visible = false;
	auto& go = way->ui<Button>("Button_Resume");
	go.title(text(search));
	go.onClick([] {
		MgrPVPBossView::getInstance()->popView(TypeLayerPVPBossInfo);
		g->_mgrBattlePVP->sendRequestJoinPVP(RaidPlayer, 0, true);
	});
	auto& ways = _root->ui<List>("ListView_Reference");
	ways.clear();
	ways.insert(way);
}

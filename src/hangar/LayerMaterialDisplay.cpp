#include "hangar/LayerMaterialDisplay.h"

#include <vector>

#include "app/Global.h"
#include "hangar/LayerMaterialInfo.h"
#include "hangar/itemIcon.h"
#include "player/MgrItem.h"

void LayerMaterialDisplay::onEnter() {
	LayerBase::onEnter();
	Layout* root = addLayout("UI_MaterialSelect.json");
	root->ui<Widget>("Panel_Button").touchEnabled = root->ui<Widget>("Panel_Image").touchEnabled = false;
	root->ui<Button>("Panel_Button>Button_Close").onClick([this] { closeNextTime(); });
	refreshList(*root);
}

// A row for each quality from 1 to 4. Those without a material go.
void LayerMaterialDisplay::refreshList(Layout& root) {
	auto& list = root.ui<List>("ListView_Backpack");
	const auto types = g->_mgrItem->queryItemInfoByType(ResMaterial);
	for (int row = list.count() - 1; row >= 0; --row) {
		int places = 0;
		for (const auto& [id, type] : types)
			if (type->star == row + 1)
				fill(root.ui<Widget>("Panel_Templates"), dynamic_cast<Layout&>(*list.item(row)), ++places, *type);
		if (places == 0) list.erase(row);
		for (int unused = places + 1; places > 0 && unused <= 6; ++unused)
			for (const char* part : {"Panel_Icon_Assembly_%d", "Label_Num_%d"})
				list.item(row)->ui<Widget>(format(part, {unused})).visible = false;
	}
}

void LayerMaterialDisplay::fill(Widget& templates, Layout& row, int place, const InfoItem& type) {
	constexpr RGBA missing{160, 160, 160};
	Layout* icon = itemFrame(templates, type.star, type.icon);
	if (!icon) return;
	const int count = g->_mgrItem->countOf(type.id);
	if (count == 0) icon->ui<Image>("Image_Icon").tint = missing;
	icon->touchEnabled = true;
	icon->onClick([id = type.id] {
		if (const InfoItem* type = g->_mgrItem->queryItemTypeById(id)) LayerMaterialInfo::Show(*type, true);
	});
	row.ui<Layout>(format("Panel_Icon_Assembly_%d>Panel_Icon", {place})).add(icon);
	row.ui<TextBox>(format("Label_Num_%d", {place})).set(std::to_string(count));
}

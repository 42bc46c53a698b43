#include "hangar/itemIcon.h"

#include <algorithm>
#include <iterator>

#include "app/Global.h"
#include "app/utils/DLColorUtil.h"
#include "app/utils/uiText.h"
#include "content/MgrIcon.h"
#include "player/Item.h"

namespace {

constexpr int badges = 3, starSlots = 5;

constexpr const char* frames[] = {"Panel_Icon_White", "Panel_Icon_Green", "Panel_Icon_Blue", "Panel_Icon_Purple",
                                  "Panel_Icon_Orange"};

}  // namespace

Layout* itemFrame(Widget& templates, int quality, int icon) {
	if (quality < 0 || quality >= std::ssize(frames)) return nullptr;
	auto* frame = templates.ui<Layout>(frames[quality]).clone<Layout>();
	frame->pos = {};
	frame->touchEnabled = false;
	frame->ui<Image>("Image_Icon").load(g->_mgrIcon->findById(icon));
	frame->ui<Image>("Image_IconShadows").visible = frame->ui<Image>("Image_Lock").visible = false;
	return frame;
}

Layout* itemIcon(Widget& templates, const InfoItem& type, bool locked) {
	Layout* icon = itemFrame(templates, type.star, type.icon);
	if (!icon) return nullptr;
	icon->ui<Image>("Image_Lock").visible = locked;
	if (type.additional >= 1 && type.additional <= badges) {
		auto& corner = icon->ui<Image>("Image_IconShadows");
		corner.visible = true;
		corner.ui<Image>("Image_Properties").load(format("UI/UI_Backpack_Properties%d.png", {type.additional}));
	}
	return icon;
}

Layout* itemIcon(Widget& templates, const Item& item) {
	return itemIcon(templates, item.getItemType(), item.getAttr(AttrLock) > 0);
}

void showStars(Widget& slots, const Widget& star, int quality) {
	for (int i = 1; i <= starSlots; ++i) {
		auto& slot = slots.ui<Widget>(format("Image_Star%d", {i}));
		slot.removeAll();
		if (i < starSlots - quality) continue;
		auto* shining = star.clone();
		shining->anchor = shining->pos = {};
		shining->setSize(slot.size());
		slot.add(shining);
	}
}

void lightStars(Widget& slots, int quality) {
	for (int i = 1; i <= std::min(quality + 1, starSlots); ++i)
		slots.ui<Image>(format("Image_Star%d", {i})).load("UI/UI_Backpack_Star1.png");
}

void colourName(TextBox& name, int quality) { colourText(name, DLColorUtil::getColorByAdvanceLevel(quality + 1)); }

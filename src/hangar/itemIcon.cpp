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

}  // namespace

const char* frameOf(int quality) {
	constexpr const char* frames[] = {"Panel_Icon_White", "Panel_Icon_Green", "Panel_Icon_Blue", "Panel_Icon_Purple",
	                                  "Panel_Icon_Orange"};
	return quality >= 0 && quality < std::ssize(frames) ? frames[quality] : nullptr;
}

Layout* itemFrame(Widget& templates, int quality, int icon) {
	const char* name = frameOf(quality);
	if (!name) return nullptr;
	auto* frame = templates.ui<Layout>(name).clone<Layout>();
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

void showLock(const Pages& pages, const Item& item) {
	for (int page = 0; page < pages.count(); ++page) {
		const auto* list = dynamic_cast<List*>(pages.page(page));
		for (int row = 0; list && row < list->count(); ++row)
			if (list->item(row)->userData == item.id())
				list->item(row)->ui<Image>("Image_Lock").visible = item.getAttr(AttrLock) > 0;
	}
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

void fillStars(Widget& slots, const Widget& star, int quality) {
	for (int i = 0; i < starSlots; ++i) {
		auto& slot = slots.ui<Widget>(format("Image_Star_%d", {i + 1}));
		slot.removeAll();
		if (i > quality) continue;
		auto* shining = star.clone();
		shining->anchor = shining->pos = {};
		slot.add(shining);
	}
}

void lightStars(Widget& slots, int quality) {
	for (int i = 1; i <= std::min(quality + 1, starSlots); ++i)
		slots.ui<Image>(format("Image_Star%d", {i})).load("UI/UI_Backpack_Star1.png");
}

void colourName(TextBox& name, int quality) { colourText(name, DLColorUtil::getColorByAdvanceLevel(quality + 1)); }

Skeleton* addGlow(Layout& holder, const char* name) {
	Skeleton* glow = Skeleton::create(name);
	if (!glow) return nullptr;
	holder.add(glow);
	glow->onMovement([](Skeleton* glow, int kind, const std::string& movement) {
		if (kind == Skeleton::complete && movement == "Click") glow->play("Stand", -1, 1);
	});
	glow->play("Stand", -1, 1);
	return glow;
}

void flash(Skeleton* glow) {
	if (glow) glow->play("Click", -1, 0);
}

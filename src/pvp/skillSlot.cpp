#include "pvp/skillSlot.h"

#include "app/Global.h"
#include "content/MgrIcon.h"
#include "hangar/itemIcon.h"

namespace {

constexpr char picture[] = "ImageSkill";

}  // namespace

bool showSkill(Widget& slot, Widget& templates, int quality, int icon) {
	slot.removeName(picture);
	Layout* frame = itemFrame(templates, quality, icon);
	if (!frame) return false;
	frame->name = picture;
	slot.add(frame);
	return true;
}

void showSkillPicture(Widget& slot, int icon, RGBA tint) {
	slot.removeName(picture);
	if (!icon) return;
	Image* image = Image::create(g->_mgrIcon->findById(icon));
	image->setSize(slot.size());
	image->pos = slot.box().middle();
	image->tint = tint;
	image->name = picture;
	slot.add(image);
}

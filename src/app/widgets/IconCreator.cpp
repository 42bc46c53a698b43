/*
 * Makes an icon by cloning a frame from a template layout that is loaded once and kept. Picture,
 * count, lock and badge go into the clone, so the templates stay as they were loaded. After
 * dropTemplates() the next icon loads them again.
 */
#include "app/widgets/IconCreator.h"

#include <algorithm>

#include "app/Global.h"

namespace {

constexpr char ICON_COLLECTION[] = "ICON_COLLECTION.json";
constexpr char ICON_SIZE_NAME[] = "Panel_Templates_Size%d";
constexpr char ICON_RARITY_NAME[] = "Panel_Icon_%d";

}  // namespace

Layout* IconCreator::create(const std::string& picture, int, int quality, int addOn, int count, bool locked, int size,
                            bool shadow) {
	if (!_templates) _templates = Layout::load(std::string(DIR_UI) + ICON_COLLECTION);
	if (!_templates) return Layout::create();

	// Quality counts from 0, the frames from 1: quality 2 gives "Panel_Icon_3", and 9 is held at 4
	// and gives "Panel_Icon_5".
	const std::string frame = format(ICON_RARITY_NAME, {std::clamp(quality, 0, 4) + 1});
	auto* icon = _templates->ui<Layout>(format(ICON_SIZE_NAME, {size})).ui<Layout>(frame).clone<Layout>();
	icon->pos = {};
	icon->ui<Image>("Image_Icon").load(picture);
	icon->ui<TextBox>("Label_Num").set(count < 0 ? "" : std::to_string(count));
	icon->ui<Image>("Image_IconShadows").visible = addOn > 0 || count >= 0 || shadow;
	icon->ui<Image>("Image_Lock").visible = locked;

	auto& place = icon->ui<Layout>("Panel_Rarity");
	place.visible = addOn > 0;
	place.removeAll();
	if (addOn > 0) {
		const std::string name = format("Panel_AddOn>Image_Properties%d", {std::min(addOn, 3)});
		auto* badge = _templates->ui<Image>(name).clone();
		badge->pos = {};
		place.add(badge);
	}
	return icon;
}

void IconCreator::dropTemplates() { _templates = nullptr; }

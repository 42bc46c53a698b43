#include "WidgetPages.h"

#include "app/Global.h"
#include "app/widgets/DLPageView.h"
#include "app/widgets/IconCreator.h"
#include "content/MgrIcon.h"
#include "player/MgrItem.h"

namespace {

Layout* freshPage() {
	Layout* page = Layout::create(SIZE_FRAME);
	page->name = "page";
	page->background(RGBA{8, 20, 44, 255});
	page->touchEnabled = true;
	page->pos = {-SIZE_FRAME.width / 2, -SIZE_FRAME.height / 2};
	SceneRoot* scene = Stage::get()->running();
	scene->removeName(page->name);
	scene->add(page, 1000);
	return page;
}

TextBox* label(const std::string& text, Vec2 at) {
	TextBox* label = TextBox::create(text, 24);
	label->pos = at;
	return label;
}

// The picture of the slot's first item.
std::string pictureOf(EquipType slot) {
	const auto items = g->_mgrItem->queryAllItemType(ResEquip, slot);
	return items.empty() ? "" : g->_mgrIcon->findById(items.begin()->second->icon);
}

}  // namespace

// A column for each quality.
void showItemIcons() {
	const struct {
		const char* name;
		EquipType slot;
		int addOn, count;
		bool locked;
	} rows[] = {
	    {"Fighter", EquipFighter, 0, -1, false},    {"Turret", EquipTurret, 0, -1, false},
	    {"Armour", EquipArmor, 0, -1, false},       {"Wingman", EquipWingman, 0, -1, false},
	    {"Locked", EquipFighter, 0, -1, true},      {"Count", EquipTurret, 0, 128, false},
	    {"Add-on 1", EquipFighter, 1, -1, false},   {"Add-on 2", EquipTurret, 2, 7, false},
	    {"Add-on 3", EquipWingman, 3, 99999, true},
	};
	Layout* page = freshPage();
	float y = 1010;
	for (const auto& row : rows) {
		page->add(label(row.name, {80, y + 42}));
		for (int quality = 0; quality < 5; ++quality) {
			Layout* icon =
			    IconCreator::create(pictureOf(row.slot), 0, quality, row.addOn, row.count, row.locked, 84, false);
			icon->pos = {150 + 96.f * static_cast<float>(quality), y};
			page->add(icon);
		}
		y -= 110;
	}
}

void showPageView() {
	Layout* root = freshPage();
	TextBox* told = label("", {320, 900});
	told->name = "Label_Told";
	root->add(told);

	DLPageView* view = DLPageView::create();
	view->setSize({560, 400});
	view->pos = {40, 400};
	view->background(RGBA{20, 44, 84, 255});
	for (const auto& [name, slot] :
	     {std::pair("Button_Fighter", EquipFighter), {"Button_Turret", EquipTurret}, {"Button_Armour", EquipArmor}}) {
		Layout* page = Layout::create();
		Button* button = Button::create(pictureOf(slot));
		button->name = name;
		button->pos = {280, 200};
		button->onClick([told, name = name] { told->set(name); });
		page->add(button);
		view->addPage(page);
	}
	view->addEventListener(
	    [told, view](Object*, DLPageView::EventType) { told->set(format("Page %d", {view->getCurPageIndex() + 1})); });
	root->add(view);
}

/*
 * Fills two screens with the friends at a stage, through the same fill() and bindArrows(), which
 * rely on both layouts using the same widget names. LayerPassTollgate takes the stage last joined
 * and its settlement from MgrTollgate, so both must be there before it opens; its button hands
 * control back to the stage map. LayerPveFriends is opened by showFriendsAt(), which passes the
 * stage on once the screen exists.
 */
#include "hub/stages/StageFriends.h"

#include <algorithm>
#include <cmath>

#include "app/Global.h"
#include "app/utils/uiText.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/stages/LayerTollgate.h"
#include "social/MgrFriends.h"

namespace {

constexpr float friendsScrolled = 2.5f;  // with a tap on an arrow

// Turns a step in pixels into the percentage that scrollTo() wants. With items 100 wide, a list of
// 1000 in a view of 600 has a range of 400: from 100 an arrow to the right leads to 100 + 250 =
// 350, which is 87.5. The sign of the inner position is dropped to get the distance already
// scrolled.
void scroll(List& friends, float direction) {
	const Widget* first = friends.item(0);
	if (!first) return;
	const float range = std::max(1.f, friends.innerSize().width - friends.size().width);
	const float from = std::abs(friends.inner()->pos.x), step = friendsScrolled * first->size().width;
	friends.scrollTo({100 * (from + direction * step) / range, 0}, 1);
}

void bindArrows(Layout& root) {
	auto& friends = root.ui<List>("ListView_PlayerPic");
	// The capture refers to the list itself, which sits under the same root as the buttons, and
	// not to a local that ends with this function.
	root.ui<Button>("Button_Left").onClick([&friends] { scroll(friends, -1); });
	root.ui<Button>("Button_Right").onClick([&friends] { scroll(friends, 1); });
}

// Levels 1, 2 and 3 get icons 401, 402 and 403, and higher ones stay at 403. Below 1 there is no
// badge.
void addBadge(Layout& row, int vip) {
	constexpr int firstBadge = 401, badges = 3;
	auto* place = row.find<Layout>("Panel_VIPGrade");
	if (!place || vip < 1) return;
	Image* badge = Image::create(g->_mgrIcon->findById(firstBadge + std::min(vip, badges) - 1));
	badge->setSize(place->size());
	badge->pos = place->box().middle();
	place->add(badge);
}

void fill(Layout& root, int sectionId) {
	auto& list = root.ui<List>("ListView_PlayerPic");
	list.clear();
	for (const DataStageFriendInfo& one : g->_mgrFriends->friendsAt(sectionId)) {
		auto* row = root.ui<Layout>("Panel_Templates>Panel_Icon").clone<Layout>();
		auto& place = row->ui<Layout>("Panel_PlayerPic");
		Image* head = Image::create(g->_mgrIcon->findById(g->_mgrPlayerInfo->getPlayerHeadIconID(one.head)));
		head->setSize(place.size());
		head->pos = place.box().middle();
		place.add(head);
		addBadge(*row, one.vip);
		setInLine(row->ui<TextBox>("Label_PlayerName"), one.name);
		// The id is copied, since the tap comes long after the loop's reference has gone.
		row->onClick([id = one.id] { g->_mgrPlayerInfo->postFindPlayerInfo(id); });
		list.insert(row);
	}
	const float width = root.ui<Layout>("Panel_Templates>Panel_Icon").size().width;
	// The arrows show only when the rows are wider than the list: five of 120 make 600, too many
	// for a list of 500.
	const bool scrolls = width * static_cast<float>(list.count()) > list.size().width;
	root.ui<Button>("Button_Left").visible = root.ui<Button>("Button_Right").visible = scrolls;
}

}  // namespace

// ---- after a first victory

bool LayerPassTollgate::hasFriends() { return !g->_mgrFriends->friendsAt(g->_mgrTollgate->getCurSectionId()).empty(); }

void LayerPassTollgate::onEnter() {
	LayerBase::onEnter();
	Layout& root = *addLayout("UI_PassTollgate.json", 1000);
	root.ui<Button>("Button_Continue").onClick([this] {
		closeNextTime();
		if (auto* map = findScreen<LayerTollgate>()) map->doCombatSettleContinue();
	});
	bindArrows(root);

	const MgrTollgate& stages = *g->_mgrTollgate;
	const DataCombatSettle& result = stages.getDataCombatSettle();
	for (int i = 1; i <= 3; ++i) root.ui<Image>(format("Panel_Star>Image_Star%d", {i})).visible = i <= result.stars;
	root.ui<TextBox>("Label_ScoreValue").set(std::to_string(result.score));
	// If the stage isn't found, the label keeps the layout's text and the rest of the screen is
	// still filled.
	if (const DataTollgate* stage = stages.FindTollgateBySid(stages.getCurSectionId())) {
		const std::string& name = text(stage->section.name);
		root.ui<TextBox>("Label_TollgateValue").set(format(text(3000), {stage->section.id_tollgate, name}));
	}
	fill(root, stages.getCurSectionId());
}

// ---- from the map

void LayerPveFriends::showFriendsAt(int sectionId) {
	const auto& friends = g->_mgrFriends->friendsAt(sectionId);
	// With a single friend there is nothing to choose from. With none the screen opens all the
	// same, with an empty list.
	if (friends.size() == 1) return g->_mgrPlayerInfo->postFindPlayerInfo(friends.front().id);
	if (auto* screen = openScreen<LayerPveFriends>()) screen->setFriendInfo(sectionId);
}

void LayerPveFriends::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_PVE_Friends.json", 1000);
	_root->ui<Button>("Button_Close").onClick([this] { closeAfter(_root, "PVEFriends_Hide"); });
	bindArrows(*_root);
	_root->play("PVEFriends_Show");
}

// Needs the _root that onEnter() sets, so the screen has to be entered first.
void LayerPveFriends::setFriendInfo(int sectionId) { fill(*_root, sectionId); }

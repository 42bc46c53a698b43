#include "events/OpenBoxLayer.h"

#include "app/Global.h"
#include "content/MgrIcon.h"
#include "content/MgrSound.h"
#include "player/MgrItem.h"

namespace {

constexpr Vec2 bottom{0, -300};  // from the middle of the screen

const std::string& pictureOf(const BaseProps& reward) {
	const int kind = static_cast<std::int8_t>(reward.resType), id = static_cast<int>(reward.typeId);
	if (kind < 6 || kind == 30 || kind == 31) return g->_mgrIcon->findById(id);
	const InfoItem* type = g->_mgrItem->queryItemTypeById(id);
	return g->_mgrIcon->findById(type ? type->icon : 0);
}

}  // namespace

void OpenBoxLayer::show(Node& screen, Layout& root, std::span<const BaseProps> rewards) {
	constexpr int tag = 999, aboveAll = 10000;
	screen.removeTag(tag);
	OpenBoxLayer* box = create();
	if (box->createRewardItem(root, rewards)) screen.add(box, aboveAll, tag);
}

bool OpenBoxLayer::createRewardItem(Layout& root, std::span<const BaseProps> rewards) {
	for (const BaseProps& reward : rewards) {
		const std::string& picture = pictureOf(reward);
		auto* icon = root.ui<Layout>("Panel_Templates_Item>Panel_Icon_Reward").clone<Layout>();
		if (!picture.empty()) icon->ui<Image>("Image_Icon").load(picture);
		icon->ui<TextBox>("Label_Num").set(format("%d", {reward.count}));
		icon->visible = false;
		icon->pos = bottom;
		add(icon, 50);
		_icons.push_back(icon);
	}
	if (_icons.empty()) return false;
	_claim = root.ui<Button>("Panel_ActivityRewardPopup>Button_Claim").clone<Button>();
	_claim->visible = false;
	_claim->anchor = {0.5f, 0.5f};
	_claim->pos = bottom;
	_claim->onClick([this] {
		touch(false);
		visible = false;
	});
	add(_claim, 30);
	return true;
}

void OpenBoxLayer::onEnter() {
	Layer::onEnter();
	touch(true);
	if (Picture* dark = Picture::file("UI/box_clarity.png")) {
		dark->opacity = 200;
		add(dark);
	}
	addChest();
}

void OpenBoxLayer::addChest() {
	constexpr int openSound = 3003;
	constexpr char area[] = "UI/UI_GeneralInfo_Bar115.png";
	_chest = Skeleton::create("Icon_RewardChestS");
	if (!_chest) return onGifBoxFrameEvent();  // then the rewards come by themselves
	_chest->pos = bottom;
	add(_chest, 100);
	_chest->play("Stand");
	_chest->onFrame([this](const BonePose&, const std::string&, int, int) { onGifBoxFrameEvent(); });
	Button* open = Button::create(area, area, area);  // the whole chest can be tapped
	open->name = "Btn_openBox";
	open->opacity = 2;
	open->onClick([this] {
		g->_mgrSound->playEffect(openSound);
		_chest->play("Click");
	});
	_chest->add(open, 100);
}

void OpenBoxLayer::onGifBoxFrameEvent() {
	RewardItemAction();
	if (_chest) _chest->removeFromParent();
	_chest = nullptr;
	_claim->visible = true;
}

void OpenBoxLayer::RewardItemAction() {
	constexpr float seconds = 0.5f, height = 100, first = -130, alone = -48, step = 150;
	constexpr std::size_t perRow = 3;
	const float from = _icons.size() == 1 ? alone : first;
	const float top = height + step * static_cast<float>((_icons.size() - 1) / perRow) / 2;
	for (std::size_t i = 0; i < _icons.size(); ++i) {
		Layout& icon = *_icons[i];
		icon.visible = true;
		icon.opacity = 0;
		icon.stopActions();
		const Vec2 place{from + step * static_cast<float>(i % perRow), top - step * static_cast<float>(i / perRow)};
		icon.run(act::all({act::fadeTo(seconds, 255), act::moveTo(seconds, place)}));
	}
}

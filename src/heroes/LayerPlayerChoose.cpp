#include "heroes/LayerPlayerChoose.h"

#include <algorithm>
#include <cmath>

#include "app/Global.h"
#include "content/MgrIcon.h"
#include "heroes/MgrPlayerInfo.h"
#include "net/MgrNetMsg.h"
#include "net/messages/PlayerEvent.h"

namespace {

constexpr Vec2 picturePlace{70, 45};  // in its cell
constexpr float pictureHeight = 84;
constexpr float step = 150;  // for a tap on an arrow

}  // namespace

void LayerPlayerChoose::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_PlayerChoole.json", 100);
	_heads = &_root->ui<List>("ListView_PlayerPic");
	_heads->onEvent([this](List*, List::Ev event) {
		if (event == List::selectEnd) onSelectItem();
	});
	_root->ui<Button>("Button_Left").onClick([this] { scroll(step); });
	_root->ui<Button>("Button_Right").onClick([this] { scroll(-step); });
	_root->ui<Button>("Button_Close").onClick([this] { close(); });
	_root->play("PVEFriends_Show");
	initPlayerIconList();
}

void LayerPlayerChoose::initPlayerIconList() {
	for (const auto& [id, head] : g->_mgrPlayerInfo->getAllPlayerIconList()) {
		Picture* picture = Picture::file(g->_mgrIcon->findById(head.icon));
		if (!picture) continue;
		Layout* cell = _root->ui<Layout>("Panel_Templates>Panel_Icon").clone<Layout>();
		cell->tag = id;
		picture->setScale(pictureHeight / picture->size().height);
		picture->pos = picturePlace;
		cell->add(picture, 50);
		_heads->insert(cell);
	}
}

void LayerPlayerChoose::onSelectItem() {
	const Widget* cell = _heads->selectedItem();
	if (!cell) return;
	g->_mgrNetMsg->sendMsg(PlayerEvent(PlayerEvent::headChosen, static_cast<std::uint8_t>(cell->tag)));
	close();
}

void LayerPlayerChoose::scroll(float points) {
	Layout& content = *_heads->inner();
	const float last = std::min(0.f, _heads->size().width - content.size().width);
	const float from = content.moving() ? _to : content.pos.x;  // after a swipe it may lie between two pictures
	_to = std::clamp(points * (std::floor(from / points) + 1), last, 0.f);
	content.stopActions();
	content.run(act::moveTo(0.5f, {_to, content.pos.y}));
}

#include "app/overlays/LayerBusy.h"

#include "app/Global.h"
#include "net/MgrNetMsg.h"

bool LayerBusy::ask(const MsgHead& request, std::uint16_t answer) {
	if (!g->_mgrNetMsg->sendMsg(request)) return false;
	await(answer);
	return true;
}

void LayerBusy::await(std::uint16_t answer) {
	if (auto* busy = findScreen<LayerBusy>()) busy->wait(forAnswer, answer);
}

void LayerBusy::hear(std::uint16_t message) {
	auto* busy = findScreen<LayerBusy>();
	if (busy && busy->_answer == message) busy->wait(0);
}

void LayerBusy::show(bool show) {
	constexpr float forResult = 15;
	auto* busy = findScreen<LayerBusy>();
	if (busy && (show || !busy->_answer)) busy->wait(show ? forResult : 0);
}

void LayerBusy::wait(float seconds, std::uint16_t answer) {
	visible = seconds > 0;
	_left = seconds;
	_answer = answer;
}

void LayerBusy::onEnter() {
	LayerBase::onEnter();
	addLayout("UI_Busy.json")->play("Stand");
	updateOn(true);
}

void LayerBusy::update(float dt) {
	LayerBase::update(dt);
	_left -= dt;
	if (_left <= 0) wait(0);
}

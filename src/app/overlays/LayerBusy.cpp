#include "app/overlays/LayerBusy.h"

#include "app/Global.h"
#include "net/MgrMsgProcess.h"

bool LayerBusy::ask(const MsgHead& request, std::uint16_t answer) {
	const bool sent = g->_mgrMsgProcess->askOnce(request, answer);
	showUntil(answer);
	return sent;
}

bool LayerBusy::ask(const wirlon::NetMsg& request, std::uint16_t answer) {
	const bool sent = g->_mgrMsgProcess->askOnce(request, answer);
	showUntil(answer);
	return sent;
}

void LayerBusy::await(std::uint16_t answer) {
	g->_mgrMsgProcess->await(answer);
	showUntil(answer);
}

// Also when somebody else has asked before, who needed no sign.
void LayerBusy::showUntil(std::uint16_t answer) {
	auto* busy = findScreen<LayerBusy>();
	if (busy && g->_mgrMsgProcess->awaits({answer})) busy->wait(answer);
}

void LayerBusy::show(bool show) {
	constexpr float forResult = 15;
	auto* busy = findScreen<LayerBusy>();
	if (busy && (show || !busy->_answer)) busy->wait(0, show ? forResult : 0);
}

void LayerBusy::wait(std::uint16_t answer, float seconds) {
	visible = answer || seconds > 0;
	_answer = answer;
	_left = seconds;
}

void LayerBusy::onEnter() {
	LayerBase::onEnter();
	addLayout("UI_Busy.json")->play("Stand");
	updateOn(true);
}

void LayerBusy::update(float dt) {
	LayerBase::update(dt);
	_left -= dt;
	if (_answer ? !g->_mgrMsgProcess->awaits({_answer}) : _left <= 0) wait(0);
}

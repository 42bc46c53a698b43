#include "app/frame/DLViewStack.h"

#include "app/frame/LayerBase.h"

DLViewStack* DLViewStack::create(DLViewStackType kind) { return make<DLViewStack>(kind); }

bool DLViewStack::init(DLViewStackType kind) {
	_kind = kind;
	return true;
}

// Screens and callbacks may push, pop and reset while they are told: the stack is up to date by then.

void DLViewStack::pushView(TypeLayer id) {
	if (!_views.empty() && _views.back() == id) return;
	if (!_views.empty() && _kind == DLViewStackType::exclusive) closeScreen(_views.back());
	_views.push_back(id);
	openScreen(id);
	if (_onPush) _onPush(id);
}

void DLViewStack::popView() {
	if (_views.empty()) return;
	const TypeLayer id = _views.back();
	_views.pop_back();
	closeScreen(id);
	if (_onPop) _onPop(id);
	if (!_views.empty() && _kind == DLViewStackType::exclusive) openScreen(_views.back());
}

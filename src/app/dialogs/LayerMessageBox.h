// The question box: Confirm, Cancel and Close. A caller opens it and fills it, either with functions or, as most
// screens do, with members of its own.
#pragma once

#include <functional>
#include <string>
#include <type_traits>

#include "app/dialogs/DialogBox.h"

class LayerMessageBox : public ScreenOf<LayerMessageBox, TypeLayerMessageBox, DialogBox> {
public:
	LayerMessageBox() : ScreenOf("MessageConfirm_Show", "MessageConfirm_Hide") {}
	void onEnter() override;

	// Either function may be empty. single: without Cancel.
	void Init(const std::string& text, std::function<void()> confirm, std::function<void()> cancel, bool single);

	// The other way: a text, which begins a new question, and then members of a target, which is held until the box is
	// done. They get the box and its userData.
	void setContent(const std::string& text);
	template <class C>
	using Selector = void (C::*)(Node* box, std::intptr_t userData);
	template <class C>
	void setBtnCallBack(C* target, std::type_identity_t<Selector<C>> confirm,
	                    std::type_identity_t<Selector<C>> cancel = nullptr) {
		refilled();
		showCancel(true);
		_confirm.selector = bind(target, confirm);
		_cancel.selector = bind(target, cancel);
	}

	void onShow() { comeIn(); }  // plays its coming in once more

private:
	struct Answer {
		std::function<void()> selector, function;  // run in this order
	};

	template <class C>
	std::function<void()> bind(C* target, Selector<C> selector) {
		if (!target || !selector) return {};
		return [this, target = Ptr<C>(target), selector] { (target.get()->*selector)(this, userData); };
	}
	void answer(Answer);
	void showCancel(bool);

	Answer _confirm, _cancel;
	float _confirmX = 0;  // of its button beside Cancel
};

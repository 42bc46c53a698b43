#include "events/tasks/LayerTaskInviteFriend.h"

#include <algorithm>
#include <cstdlib>
#include <limits>

#include "content/MgrString.h"
#include "events/tasks/MgrTask.h"

void LayerTaskInviteFriend::init(Layout& root) {
	constexpr int enterCode = 18022;
	_root = &root;
	_panel = &root.ui<Layout>("Panel_Invitation");
	_panel->visible = false;
	auto& box = _panel->ui<Layout>("Panel_MessageConfirm");
	_code = &box.ui<Input>("TextField_InputInvite");
	_code->placeholder = text(enterCode);
	box.ui<Button>("Button_Close").onClick([this] { onHide(); });
	box.ui<Button>("Button_Ok").onClick([this] {
		postFirendInvite();
		onHide();
	});
}

void LayerTaskInviteFriend::onShow() {
	_panel->visible = true;
	_root->play("Invitation_Show");
}

void LayerTaskInviteFriend::onHide() {
	_code->focus(false);
	_root->play("Invitation_Hide", [this] {
		_panel->visible = false;
		_code->set("");
	});
}

void LayerTaskInviteFriend::postFirendInvite() {
	using Limits = std::numeric_limits<std::int32_t>;
	const std::string code = _code->text();
	if (code.empty()) return;
	const long long number = std::strtoll(code.c_str(), nullptr, 10);
	MgrTask::postInviteFriendRequest(std::clamp<long long>(number, Limits::min(), Limits::max()));
}

// Shows a panel of a layout as a box above the rest, with a button that closes it and perhaps one that confirms.
#pragma once

#include <functional>
#include <utility>

#include "engine/Engine.h"

class DialogWindow {
public:
	// `done` hears whether the player has confirmed.
	void Open(Layout& panel, Button& close, Button* confirm, std::function<void(bool)> done) {
		if (_open) _open->visible = false;
		_open = &panel;
		_done = std::move(done);
		close.onClick([this] { end(false); });
		if (confirm) confirm->onClick([this] { end(true); });
		panel.visible = true;
	}

private:
	void end(bool confirmed) {
		if (!_open) return;  // another finger was first
		_open->visible = false;
		_open = nullptr;
		if (const auto done = std::exchange(_done, nullptr)) done(confirmed);
	}

	Ptr<Layout> _open;
	std::function<void(bool)> _done;
};

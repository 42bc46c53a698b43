#include "app/dialogs/DialogBox.h"

void DialogBox::comeIn() {
	_goesOut = false;
	if (LayoutAnim* hiding = _root->anim(_hiding)) hiding->stop();
	_root->play(_showing);
}

void DialogBox::refilled() {
	if (_goesOut) comeIn();
}

bool DialogBox::goOut() {
	if (_goesOut) return false;
	_goesOut = true;
	_root->play(_hiding, [this] { closeNextTime(); });
	return true;
}

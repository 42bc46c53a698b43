#include "app/dialogs/LayerPOPNotes.h"

#include <utility>

#include "app/frame/LayerBase.h"
#include "hub/LayerGuiMain.h"

namespace {

constexpr char banner[] = "Panel_Item";

const char* pictureOf(NOTE_POP_TYPES kind) {
	switch (kind) {
		case NoteSignal: return "UI/UI_MainUI_Hints_Icon3.png";
		case NoteChat: return "UI/UI_MainUI_Hints_Icon2.png";
		case NoteCup: return "UI/UI_MainUI_Hints_Icon1.png";
	}
	return "";
}

}  // namespace

void LayerPOPNotes::POPNotes(NOTE_POP_TYPES kind, const std::string& text, std::function<void()> onTouch) {
	if (auto* note = openScreen<LayerPOPNotes>()) note->setContent(kind, text, std::move(onTouch));
}

void LayerPOPNotes::CloseNotes() { closeScreen(TypeLayerPOPNotes); }

void LayerPOPNotes::onEnter() {
	if (auto* hub = findScreen<LayerGuiMain>()) hub->hideStartMenu();
	LayerBase::onEnter();
	_root = addLayout("UI_POPNote.json", 100);
	_root->ui<Layout>(banner).onTouch([this](Object*, TouchEventType type) {
		if (type == TouchEventType::began) touched();
	});
}

void LayerPOPNotes::setContent(NOTE_POP_TYPES kind, const std::string& text, std::function<void()> onTouch) {
	_root->ui<Image>("NoteTypeIcon").load(pictureOf(kind));
	_root->ui<TextBox>("NoteContent").set(text);
	_onTouch = std::move(onTouch);
	_root->play("Note_Begin", [this] { _root->play("Note_Stand"); });
	checkPOPNoteShow();
}

void LayerPOPNotes::touched() {
	const auto function = std::exchange(_onTouch, {});
	CloseNotes();  // first: the function may open the next note
	if (function) function();
}

void LayerPOPNotes::show(bool on) {
	auto& item = _root->ui<Layout>(banner);
	item.visible = item.touchEnabled = on;
}

void LayerPOPNotes::checkPOPNoteShow() {
	auto* hub = findScreen<LayerGuiMain>();
	if (hub && hub->showsStageMap()) CloseNotes();
}

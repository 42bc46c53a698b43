#include "hub/guide/UnlockNotices.h"

#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerPOPNotes.h"
#include "content/MgrString.h"
#include "hub/guide/NewGuideManager.h"

void UnlockNotices::add(int code) {
	if (std::ranges::find(_codes, code) == _codes.end()) _codes.push_back(code);
}

void UnlockNotices::show(int code) {
	constexpr struct {
		int text;
		NOTE_POP_TYPES picture;
	} notices[] = {
	    // from the first code on
	    {1212028, NoteSignal}, {1212029, NoteSignal}, {1212030, NoteSignal}, {1212031, NoteSignal},
	    {1212032, NoteSignal}, {1212033, NoteSignal}, {1212034, NoteSignal}, {1212035, NoteCup},
	    {1212036, NoteCup},    {1212037, NoteCup},    {1212038, NoteChat},   {1212039, NoteCup},
	    {1212040, NoteCup},    {1212041, NoteCup},    {1212042, NoteCup},    {28027, NoteCup},
	    {1212036, NoteCup},    {1212028, NoteCup},    {1212035, NoteCup},
	};
	const auto& [text, picture] = notices[code - first];
	LayerPOPNotes::POPNotes(picture, g->_mgrString->findById(text), [code] { g->_newGuideManager->startLesson(code); });
}

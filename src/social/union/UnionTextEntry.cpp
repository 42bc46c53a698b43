/*
 * Runs one pop-up for four purposes, told apart by the kind that showFindUnionPop() stores. That
 * kind selects the labels and limits from a table, and done() uses it again to check the text and
 * choose the request. A search asks for the union list at once, while a changed text waits for the
 * answer in myUnionChangeInfo(), which closes the panel and fetches the union's details anew.
 */
#include "social/union/UnionTextEntry.h"

#include <algorithm>
#include <cstdlib>
#include <limits>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "engine/core/Characters.h"
#include "player/DataPlayer.h"
#include "social/MgrUnion.h"
#include "social/union/LayerUnionMain.h"

namespace {

constexpr int longestText = 50;  // whatever the field takes

// By kind. A text of another length is refused.
constexpr struct {
	// The rows follow the order of Kind. Lengths count characters, both ends included: a
	// declaration of 5 or 50 passes, one of 4 is refused. The zeros for search are not used, as
	// done() checks a number there.
	int placeholder, button;
	int shortest, longest, refusal;
} kinds[] = {{27218, 27219, 0, 0, 27218},
             {27249, 27240, 4, 16, 27245},
             {27256, 27240, 5, longestText, 27257},
             {27262, 27240, 5, longestText, 27263}};

}  // namespace

UnionTextEntry::UnionTextEntry(LayerUnionMain& screen) : UnionPage(screen, "Panel_2_Tips2_FindUnion") {
	_panel.ui<Button>("Button_Close").onClick([this] {
		_panel.visible = false;
		_screen.showBackdrop(false);
	});
	_panel.ui<Button>("Button_Cancel").onClick([this] { done(); });
	_panel.ui<Input>("TextField_InputNewName").onEvent([this](Input* field, Input::Ev event) {
		if (event == Input::attached || event == Input::detached) field->placeholder.clear();
		if (event == Input::inserted) cut(*field);
	});
}

void UnionTextEntry::showFindUnionPop(Kind kind) {
	constexpr int longestLine = 15, longestWords = 1233;
	_kind = kind;
	_screen.setMyUnoinBtnShowHide(0);
	_screen.showBackdrop(true);
	_panel.visible = true;
	auto& field = _panel.ui<Input>("TextField_InputNewName");
	field.set("");
	field.placeholder = text(kinds[kind].placeholder);
	// Search and name share the short limit, which relies on their being the first two kinds.
	field.maxChars = kind <= name ? longestLine : g->_mgrConst->integer(longestWords, longestText);
	// A name must fit the array of the record with room for the closing zero. Bytes are limited
	// apart from characters because one character may take several.
	field.maxBytes = kind == name ? static_cast<int>(sizeof AllyRank::name) - 1 : 0;
	_panel.ui<Button>("Button_Cancel").title(text(kinds[kind].button));
}

// Counts characters, not bytes, so no character is split. A text of 50 stays as it is; one of 51
// loses its last and the player is told.
void UnionTextEntry::cut(Input& field) {
	constexpr int wasCut = 27462;
	if (characters(field.text()) <= longestText) return;
	field.set(firstCharacters(field.text(), longestText));
	LayerTip::OpenDialog(wasCut);
}

void UnionTextEntry::done() {
	constexpr int onlyLeader = 27244;
	const std::string words = _panel.ui<Input>("TextField_InputNewName").text();
	const auto& rule = kinds[_kind];
	if (_kind == search) {
		// Text without leading digits gives 0 and is refused below, as an empty field is; "12ab"
		// is read as 12.
		const long unionId = std::strtol(words.c_str(), nullptr, 10);
		if (unionId < 1 || unionId > std::numeric_limits<std::int32_t>::max())
			return LayerTip::OpenDialog(rule.refusal);
		_screen.showBackdrop(false);
		return g->_mgrUnion->ReqUnionList(MSG_REQ_ALLYRANK::search, static_cast<int>(unionId));
	}
	const int length = characters(words);
	if (length < rule.shortest || length > rule.longest) return LayerTip::OpenDialog(rule.refusal);
	// Comes after the length check, so a member who is not the leader still hears about a bad
	// length first.
	if (!MgrUnion::isLeader()) return LayerTip::OpenDialog(onlyLeader);
	_screen.showBackdrop(false);
	// The request counts its kinds from 0 without search: name 1 becomes 0, declaration 2 becomes
	// 1, notice 3 becomes 2. Both enums must keep the same order.
	g->_mgrUnion->ReqUnionChangeName(static_cast<MSG_REQ_ALLY_CHANGENAME::Kind>(_kind - name), words);
}

void UnionTextEntry::myUnionChangeInfo(const MSG_RESP_ALLY_CHANGENAME&) {
	_panel.visible = false;
	g->_mgrUnion->ReqUnionDetailInfo(g->_dataPlayer->getunionId());
}

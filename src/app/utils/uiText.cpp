/*
 * Puts texts into nodes, and fits, colours and splits them. uiGlobalReplace() walks down a whole
 * layout, while the others work on a single text; showMet() goes through colourText(), which sets
 * the ground along with the colour.
 */
#include "app/utils/uiText.h"

#include "app/Global.h"
#include "app/utils/DLColorUtil.h"
#include "content/MgrString.h"
#include "engine/core/Characters.h"

void uiGlobalReplace(Node* node) {
	if (!node) return;
	const std::string& text = g->_mgrString->findById(node->tag);
	if (auto* box = dynamic_cast<TextBox*>(node)) {
		if (node->tag > 0) box->set(text);
		return;
	}
	// A field takes its text whatever its tag, and like a text box it ends the branch: its
	// children aren't visited.
	if (auto* field = dynamic_cast<Input*>(node)) return field->set(text);

	if (auto* button = dynamic_cast<Button*>(node); button && node->tag > 0) button->title(text);
	for (Node* child : node->children()) uiGlobalReplace(child);
}

void uiGlobalTextOutline(Node* root, const std::string& name, RGBA colour, int width) {
	if (!dynamic_cast<Widget*>(root)) return;
	if (auto* text = root->find<TextBox>(name)) text->outline(colour, static_cast<float>(width));
}

void colourText(TextBox& text, RGBA colour) {
	constexpr RGBA none{0, 0, 0, 0}, pale{214, 228, 248}, black{4, 6, 12};
	const bool blue = colour == DLColorUtil::BLUE || colour == DLColorUtil::PURPLE;
	text.colour = colour;
	// Set every time, so a text that turns from red to white loses its black ground.
	text.ground = blue ? pale : colour == DLColorUtil::RED ? black : none;
}

void showMet(TextBox& text, bool met) { colourText(text, met ? DLColorUtil::WHITE : DLColorUtil::RED); }

void setInLine(TextBox& box, const std::string& text) {
	Lettering line = box.letters;
	const float room = line.box.width;
	line.box = {};
	line.text = text;
	// Each pass cuts the original text anew, one character shorter, until it fits. Without a width
	// nothing is cut; in the narrowest place "..." alone remains.
	for (int left = characters(text) - 1; room > 0 && left >= 0 && line.size().width > room; --left)
		line.text = std::string(firstCharacters(text, left)) + "...";
	box.set(line.text);
}

std::vector<std::string> uiGlobalStringSplit(const std::string& text, const std::string& separator) {
	std::vector<std::string> pieces;
	std::size_t start = 0;
	// An empty separator would be found at `start` again without end, so the whole text comes back
	// as one piece.
	if (!separator.empty())
		for (std::size_t end; (end = text.find(separator, start)) != std::string::npos; start = end + separator.size())
			pieces.push_back(text.substr(start, end - start));
	pieces.push_back(text.substr(start));
	return pieces;
}

TextBox* TextUtils::createWithFont(const std::string& text, TypeFontSize size) {
	constexpr float points[] = {24, 36, 28, 18, 32};
	// A size outside the enum falls back to 24.
	return TextBox::create(text, points[size >= FontLarge && size <= FontTitle ? size : FontNormal]);
}

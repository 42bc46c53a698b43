// A drop-down: a line that shows the choice, and the list that it opens below itself. Items count from 1, as layouts name
// them.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/Engine.h"

class ComboBox {
public:
	// `touched` hears of an item, after the list has closed.
	ComboBox(Layout& panel, int items, std::function<void(int item)> touched);

	void open(bool open) { _list.visible = open; }
	void choose(int item);  // marks it alone, and shows its text; 0: none, and the text stays
	void show(const std::string& choice) { _choice.set(choice); }
	void fill(const std::vector<std::string>& texts);  // further items aren't shown, and the list is as high as these
	TextBox& item(int item) const { return _list.ui<TextBox>(format("Label_Txt_%d", {item})); }

private:
	Widget& mark(int item) const { return _list.ui<Widget>(format("Panel_Selected_%d", {item})); }

	TextBox& _choice;
	Layout& _list;
	const int _items;
};

/*
 * Connects a line, a button and a list, found in the panel by name. Line and button open or close
 * the list; touching an item or its mark closes it and reports the number, but marking it is left
 * to choose().
 */
#include "app/widgets/ComboBox.h"

// The handlers keep `this`, so the object must stay where it is while the panel can be clicked.
ComboBox::ComboBox(Layout& panel, int items, std::function<void(int item)> touched)
    : _choice(panel.ui<TextBox>("Label_Txt_0")), _list(panel.ui<Layout>("Panel_UpBox")), _items(items) {
	const auto turn = [this] { open(!_list.visible); };
	_choice.onClick(turn);
	panel.ui<Button>("Button_Up").onClick(turn);
	for (int i = 1; i <= items; ++i)
		for (Widget* place : {&mark(i), static_cast<Widget*>(&item(i))})
			place->onClick([this, i, touched] {
				if (!item(i).shown()) return;  // gone since the finger touched it
				open(false);
				touched(i);
			});
}

void ComboBox::choose(int chosen) {
	for (int i = 1; i <= _items; ++i) mark(i).visible = i == chosen;
	if (chosen) show(item(chosen).text());
}

void ComboBox::fill(const std::vector<std::string>& texts) {
	constexpr float row = 35;
	// From 140 high to two texts, `less` is 70: the list shrinks and moves up by 70, so its top
	// stays, and the children move down by 70 to keep their distance from it. With more texts
	// `less` is negative and the list grows.
	const float less = _list.size().height - row * static_cast<float>(texts.size());
	_list.setSize({_list.size().width, _list.size().height - less});
	_list.pos.y += less;
	for (const Ptr<Node>& child : _list.children()) child->pos.y -= less;
	for (int i = 1; i <= _items; ++i) {
		item(i).visible = i <= std::ssize(texts);
		if (item(i).visible) item(i).set(texts[i - 1]);
	}
}

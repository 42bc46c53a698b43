// One of the two panels in which the people of the story and of the help talks speak, at the top and at the bottom.
#pragma once

#include "engine/Engine.h"

struct Speech {
	Layout* panel = nullptr;
	Image* face = nullptr;
	TextBox *name = nullptr, *words = nullptr;
	const char* entry = "";  // the animation with which it comes in

	static Speech top(Layout& root) { return in(root, "Panel_Plot1", "In_Top"); }
	static Speech bottom(Layout& root) { return in(root, "Panel_Plot2", "In_Bottom"); }

private:
	static Speech in(Layout& root, const char* name, const char* entry) {
		auto& panel = root.ui<Layout>(name);
		auto& words = panel.ui<TextBox>("Panel_Box>Label_Plot");
		words.letters.stand = Lettering::top;  // the first line stays where it is when a second one begins
		return {&panel, &panel.ui<Image>("Panel_Box>Image_Npc"), &panel.ui<TextBox>("Panel_Box>Label_Name"), &words,
		        entry};
	}
};

// A page of the union screen: one panel of its layout, which the server's answers fill. To add a page, derive it from
// this, and name it in UnionPages.h; MgrUnion hands it its answers.
#pragma once

#include "engine/Engine.h"

class LayerUnionMain;
enum MainUnionButton : int;

class UnionPage {
public:
	UnionPage(LayerUnionMain& screen, const char* panel);
	virtual ~UnionPage() = default;
	UnionPage(const UnionPage&) = delete;

	void show();                        // in place of the page that shows now
	void light(MainUnionButton) const;  // its tab, unless the player has turned to another page since
	void tellIfEmpty(int rows);         // of its list
	bool isShown() const { return _panel.shown(); }
	bool isWanted() const;    // it shows, or was asked for last. What comes for another one is too late
	virtual void reload() {}  // asks for what it shows
	Layout& panel() { return _panel; }

protected:
	LayerUnionMain& _screen;
	Layout& _panel;
};

// A row of unions or galaxies, which a touch unfolds: its lower part comes out, and the upper one moves up.
void foldRow(List& rows, Widget& row, bool unfold, const char* picture, float lowerPart);
void scrollToEnd(List& rows, const Widget& row);  // where that lies below what is seen

// The union screen. This class is its frame: three main pages, each with a bar of buttons below it, and the menus of the
// own union. What the pages show lies in classes of their own.
#pragma once

#include <memory>

#include "app/frame/LayerBase.h"

class UnionPage;
struct UnionPages;

enum MainUnionButton : int { UnionList = 0, MyUnion = 1, UnionWar = 2 };

class LayerUnionMain : public ScreenOf<LayerUnionMain, TypeLayerUnionMain> {
public:
	LayerUnionMain();
	~LayerUnionMain() override;

	void GotoPage(MainUnionButton page, bool onlyIfCurrent);  // asks for a main page, which its answer shows
	MainUnionButton getcurrentMainBtnStatue() const { return _page; }
	void showMainUnion(bool show);  // the whole screen, which hides until there is something to see

	// ---- after purchases and fights
	void doNateLimitTimeFun();   // donates what couldn't be donated before
	void doGlaxyLimitTimeFun();  // attacks what couldn't be attacked before
	void openGlaxyList();        // as it is after an attack

	// ---- for the pages
	UnionPages& pages() { return *_pages; }
	Layout& root() { return *_root; }
	void ask(UnionPage&, MainUnionButton);  // the player turns to this page, which its answer shows
	void askForGalaxies(int kind);
	bool isAsked(const UnionPage& page) const { return _asked == &page; }
	void showPanel(Layout&);                         // of a page, in place of the one that shows
	void setMainUnionButtonStatue(MainUnionButton);  // chooses the main page
	void initBottomButton();                         // shows the bar of the main page
	void setMyUnoinBtnShowHide(int menu);  // unfolds a menu of the own union, 1 to 3, or folds it; 0: all fold
	void showBackdrop(bool);               // darkens all that lies below a pop-up

	void onEnter() override;
	void onExit() override;
	void onReturn() override;

private:
	void bindBars();
	void bindMenus();
	void bind(const char* button, std::function<void()> action);  // and folds the menus
	void askToLeave();
	void askToDissolve();
	bool writes() const;  // a text, whose pop-up stays

	Layout* _root = nullptr;
	std::unique_ptr<UnionPages> _pages;
	UnionPage* _asked = nullptr;  // that the player has turned to last
	MainUnionButton _page = UnionList;
	int _openMenu = 0;  // 0: none
};

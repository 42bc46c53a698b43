// The gods: raises them, and stations them in the plane groups. Shows one god, or the list of all with their chips.
#pragma once

#include <vector>

#include "app/frame/LayerBase.h"
#include "heroes/DialogWindow.h"
#include "heroes/HeroPainter.h"
#include "heroes/PageViewer.h"
#include "net/messages/GodRecords.h"

class LayerGesture;

class LayerHero : public ScreenOf<LayerHero, TypeLayerHero> {
public:
	// Begins with the list or with one god (0: the group's, or the first). `garrison`: for the current plane group.
	void initEnter(bool list, bool garrison, int god);
	void jumpToHero(int god);
	void switchHero(int direction);  // as PageViewer turns
	// True when the god is there and free. `doIt`: asks the player about his equipment, and stations him in the current
	// group. `clearGroup`: the hangar hears of each part.
	static bool GarrisonHero(int god, bool doIt, bool clearGroup);

	void onEnter() override;
	void onExit() override;

private:
	enum Tab { gods = 0, chips = 1 };

	void bindList();
	void bindButtons();
	void take(int god);
	void show(int god, bool list);
	void ReEnterHeroShow(bool list);
	void repaint();
	void flipPanel();
	void showRow(const ShowItemRequest&);
	void fillTab(int tab);
	std::vector<PageEntry> godEntries() const;
	static std::vector<PageEntry> chipEntries();

	// ---- requests
	void ask(const MsgHead& request, std::uint16_t answer);
	void raiseLevel();
	void raiseGrade();
	void REQUEST_UPGODSTAR();
	void askForReturn();
	void REQUEST_GODRETURN();
	void garrison();

	// ---- answers
	void NotifyRespMsg(const MsgHead&);
	void godsChanged();
	void returned(const MSG_RESP_GOD_RETURN&);
	void playHeroUpAni(const char* movement);
	void turnCard();

	Layout* _root = nullptr;
	LayerGesture* _gesture = nullptr;  // over the god's picture
	HeroPainter _painter;
	HeroPainter::Panel _panel = HeroPainter::levelAndGrade;
	PageViewer _list;
	DialogWindow _dialog;
	Item_Hero _god;  // the shown one; id 0: none
	Skeleton* _success = nullptr;
	bool _rising = false;   // while it plays
	bool _turning = false;  // the card
	bool _forGroup = false;
};

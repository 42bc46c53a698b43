// The windows of planets and bosses, and who is refreshed when the server has said something about them. Planets and a boss's
// own screen take turns, the rest opens above them.
#pragma once

#include "app/frame/DLViewStack.h"
#include "net/MsgHead.h"

class MgrPVPBossView : public Object {
public:
	// What the player has asked for last, until the server's next refresh of his bosses.
	enum PVPBossDataDiff { refreshed, levelledUp, advanced, changed, repairAsked };

	static MgrPVPBossView* getInstance();
	void initMVC();                // listens from now on
	static bool mayOpenPlanets();  // if not, the player hears from which stage on

	bool hasWindowOpened() const { return !_bases->views().empty() || !_popups->views().empty(); }
	bool isWindow(int id) const;  // one of those that are open
	void pushView(TypeLayer);
	void popView(TypeLayer like);  // the top one of its kind, whatever screen that is
	void popView();                // all above the planets, and the top one of those
	void resetViewStack();         // forgets all of them and closes none

	PVPBossDataDiff getBossDataDiff() const { return _diff; }
	void setBossDataDiff(PVPBossDataDiff diff) { _diff = diff; }

private:
	DLViewStack& stackOf(TypeLayer);
	void handleNotification(Object* news);
	void bossesRefreshed();
	void chipsCollected(const MsgHead&);
	void skillChanged(const MsgHead&);
	void raidJoined(const MsgHead&);

	Ptr<DLViewStack> _popups = DLViewStack::create(DLViewStackType::layered);
	Ptr<DLViewStack> _bases = DLViewStack::create(DLViewStackType::exclusive);
	PVPBossDataDiff _diff = refreshed;
};

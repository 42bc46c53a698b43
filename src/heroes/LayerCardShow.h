// Leafs through the gods, the bosses, or the fighters, a card for each at his best: what he can do, his story, and his price
// or the way to him.
#pragma once

#include "app/frame/LayerBase.h"
#include "net/messages/DrawRecords.h"

struct DB_God_Item;
struct InfoItem;
struct InfoPVPBoss;

class LayerCardShow : public ScreenOf<LayerCardShow, TypeLayerCardShow> {
public:
	void showGod(int godId);                      // begins with him at any star and grade, or with the first
	void showBoss(int bossId);                    // likewise, at any grade
	void showPlane(int fighter);                  // likewise, of any tier; 0: the one that the player flies
	void RefenceCardShow() { showCard(); }        // the player has bought one
	void onRespOpenBox(const MSG_RESP_OPENBOX&);  // a draw has brought something
	void showReward();                            // in a chest that waits for a touch

	void onEnter() override;

private:
	enum Kind { gods, bosses, fighters };

	void show(Kind);
	void addPage(int id);
	void turn(int step);
	void showCard();
	void showPrice(int id, bool owned, int notSold);
	void showFrame(int rarity, int name, int jobIcon, int levelIcon);
	void set(const char* label, double value);  // among the values
	void buy();
	void showSkills();
	void hideSkills();

	const DB_God_Item* god() const;  // on view; null when it isn't one
	void showGod(const DB_God_Item&);
	void showPicture(int icon, bool owned);
	void showGodSkill(const DB_God_Item&);
	void tellStory();

	const InfoPVPBoss* boss() const;  // likewise
	void showBoss(const InfoPVPBoss&);
	void showFigure(const InfoPVPBoss&, bool owned);
	void showBossSkill(const InfoPVPBoss&);

	const InfoItem* fighter() const;  // likewise
	void showFighter(const InfoItem&);
	void showFighterSkill(const InfoItem&);

	Layout* _root = nullptr;
	Pages* _pages = nullptr;  // each with its god's, boss's or fighter's row as its tag
	Kind _kind = gods;
	int _painted = 0;         // whose values and price are seen
	Node* _reward = nullptr;  // the chest and what is in it, while they are shown
};

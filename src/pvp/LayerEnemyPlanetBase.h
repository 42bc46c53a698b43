// The planet of the player who is to be raided: his bosses, his energy, and the chips of which the attacker chooses his
// prize. Stays unseen until it is told whose it is; then the search, his profile and his bases show one after the other.
#pragma once

#include <vector>

#include "app/frame/LayerBase.h"
#include "net/messages/RaidRecords.h"
#include "pvp/MgrPVPBoss.h"

class LayerEnemyPlanetBase : public ScreenOf<LayerEnemyPlanetBase, TypeLayerEnemyPlanetBase> {
public:
	void onEnter() override;
	void onExit() override;
	void setPvpJoinData(const MsgHead& answer);  // to a raid's joining; Search brings the next one
	void doRefresh();                            // the player's tokens

private:
	void bindButtons();
	void attack();
	void showBoss(int base);
	void onShowEnemy();

	// ---- the opening, step by step; meanwhile nothing of the planet can be touched
	void showAniRadar();
	void showAniEnemyProfile();
	void showEnemyBases();
	void basesShown();
	void toggleUIFrame(bool on);
	void renderEBossNames(bool show);
	void fillBase(int base);
	const BattleFieldBossInfo* bossOf(int base) const;  // null: nobody guards it

	// ---- the chips
	void doRefreshBossChip();
	void initClipItemPage(int page);
	Layout* initBossChip(const ChipInfo&);
	void setSelectedChipEffect(int page, int slot);

	// Plays a skeleton of its own, made when it is first needed, and goes on when the movement has reached that point;
	// at once when there is no such skeleton.
	void play(Ptr<Skeleton>&, const char* name, Node& place, Vec2 at, const char* movement, int until,
	          void (LayerEnemyPlanetBase::*next)());

	Layout* _root = nullptr;
	MSG_RESP_JOIN_PVP _enemy{};
	bool _known = false;  // whose planet it is
	bool _busy = false;
	std::vector<ChipInfo> _chips;
	int _chosen = -1;  // of them
	Ptr<Skeleton> _radar, _line, _bases, _sword, _mark;
};

// The display over a fight: what the plane has left, its energy and strength, the score, the boss, and the buttons for
// bombs and for the pause. Whoever fights finds it anew for each call, and only tells it what has changed.
#pragma once

#include <array>
#include <string>

#include "app/frame/LayerBase.h"
#include "fightui/EnergyBars.h"
#include "fightui/HandSkills.h"

class ComboCount;
class CoolingMask;
class DataPlane;
class FightPlaneChange;

// What can have a cooling mask, of which only the bomb and the time of a raid do.
enum TxtBtn_Count : int { ButtonBomb = 0, ButtonSkill = 1, ButtonSummon = 2, PvpTime = 3, ButtonSkillRight = 4 };

class LayerGuiFight : public ScreenOf<LayerGuiFight, TypeLayerGuiFight> {
public:
	// ---- the plane
	void setHp(int percent);  // at 30 and below the bar blinks
	void setHp(const DataPlane*, int percent);
	void setFightDPS(float, int);                            // its strength may have changed
	void setFightSupperDPS(float, bool) { markStrength(); }  // super mode begins or ends
	void setFightSupperDPSByTimes(float seconds);  // it is stronger for a while, and then a skill's factor ends, too
	void forgetStrength();                         // of the last plane: another one flies

	// ---- its energy
	void setEnergy(int bars, bool gained) { _energy.setFull(bars, gained); }
	void setEnergyAddValue(int gained, int bars, float value, float full);  // how far the next bar has come
	void setSkillByEnergy(int energy);                                      // what the next skill needs
	int getCostDiamondEnergyNum() const { return _energy.needed(); }        // the same in bars

	// ---- what the player has gained
	void setScore(int);
	void setBoxNumber(int);
	int getComboNum() const;
	void setComboNum(int added);  // below 1: it begins anew

	// ---- the boss
	void setShowBarBoss(bool);
	void setBossName(const std::string&);
	void setBossLv(int force);
	void setBoss1Hp(int percent);
	void setBoss2Hp(int percent);
	void showBossDropBox() { setBossDropBox(true); }
	void hideBossDropBox() { setBossDropBox(false); }
	void onShowChestS();  // it pops up

	// ---- bombs and skills
	static bool mayAct();  // the fight allows both now
	void setBomb(int);
	void doBomb();  // throws one; without any it offers some
	bool bombRests() const;
	void doSkill() { _skills.doSkill(); }
	void clearHandSkill() { _skills.clear(); }
	const HandSkills& handSkills() const { return _skills; }
	void showMask(TxtBtn_Count);

	// ---- the masks stand still while the fight is held and while nobody may fire
	void pauseMask(bool);
	void resumeMask();

	void onChangeGod(bool offerSwitch);  // the pilot offers the plane that helps, or hints at a better one

	// ---- the ring of planes
	void updatePlaneChangeItem(int group, int hp, int maxHp);
	void changeNextPlane(int group);     // as if the player had chosen it
	void reliveAllPlane();               // they are as if new
	void blancePlaneBlood();             // notes what all of them have left
	void setChangePlaneStatue(bool on);  // off: the plane covers the ring, which fades
	void loadButtonSkillRightTexture();  // the hand skill may be another one
	void SetPlaneChangeArrow(bool);      // points at the plane that was made for such fights

	// ---- raids, and a new player's first bosses
	void setPVPLastTime(int percent, bool show);
	void setshowPVPFightPlane(bool);  // how long the bomb rests
	void showNewGuide();              // a boss comes

	void onEnter() override;
	void update(float dt) override;

private:
	void setButtons();
	void addStrengthMark();
	void markStrength();
	void learnSkills();
	void setBossDropBox(bool);
	CoolingMask& maskOn(TxtBtn_Count, Layout& place);

	Layout* _root = nullptr;
	Button* _bomb = nullptr;
	EnergyBars _energy;
	HandSkills _skills{*this};
	ComboCount* _combo = nullptr;
	FightPlaneChange* _ring = nullptr;
	bool _ringActive = true;
	std::array<CoolingMask*, 5> _masks{};  // null before their first use
	Node* _strengthMark = nullptr;
	float _raisedFor = 0;  // seconds
};

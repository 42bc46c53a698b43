// A stage: its row of the content, how far the player has come with it, and, while it is fought, what is left of its
// script.
#pragma once

#include <array>
#include <deque>

struct StageRecord;

struct InfoTollgateChapter {
	int id = 0;
	int id_tollgate_type = 0;  // 200 endless, 500 hero, 600 PVP, any other: the normal campaign
	int name = 0, brief = 0;   // string ids
};

struct InfoTollgateSection {
	int id = 0;  // by which the whole game and the server know the stage
	int id_tollgate_chapter = 0;
	int id_tollgate = 0;               // its number within its mode
	int name = 0, brief = 0;           // string ids
	int type = 0;                      // which kind of fight it starts, a TypeTollgate
	int boss_icon = 0;                 // an animation
	int power = 0;                     // the force that it asks for
	std::array<int, 4> reward_icon{};  // item types; 0: none
	int pre_battle = 0;                // the section that opens the hero stages
	int activation = 0;                // the boss that it unlocks; 1001 opens the planet base, too
	int activation_god = 0;            // the god that it unlocks
	int assistant = 0;                 // the plane that helps in it
};

// A line of a stage's script.
struct InfoTollgateData {
	int id = 0;
	float when = 0;  // seconds after the line before it
	int who = 0;     // what the line does
	int what = 0;    // and with which enemy, sound or other row
};

enum PassState : int { PassLocked = 0, PassOpen = 1, PassDone = 2 };

class DataTollgate {
public:
	DataTollgate(const InfoTollgateChapter& chapter, const InfoTollgateSection& section)
	    : chapter(chapter), section(section) {}

	void setData(const StageRecord*);  // null: the server knows nothing of the player here
	void setDropBox(bool drops) { dropBox = drops; }

	unsigned getPower() const;  // the force that it asks for, in this fight
	void beginRun() {           // of the endless mode: what the last one has changed is forgotten
		_ratio = 1;
		dropBox = false;
	}
	void setRatio(int step);  // random stages of the endless mode become harder step by step

	const InfoTollgateChapter chapter;
	const InfoTollgateSection section;
	std::deque<InfoTollgateData> tollgateData;  // the script; the fight takes its lines from the front

	static constexpr int UNLIMITED = 999;
	int stars = 0;      // 0 to 3
	int timesLeft = 0;  // attempts left today, or UNLIMITED
	PassState passState = PassLocked;
	int actionCost = 0;    // action points
	bool dropBox = false;  // its boss carries a chest

private:
	float _ratio = 1;
};

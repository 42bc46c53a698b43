// What the stand-in's players are asked to do, and what they get for it: tasks of a day, of an event and for good,
// achievements, and the day's vitality.
#pragma once

#include <cstdint>
#include <map>
#include <set>
#include <vector>

#include "Keeps.h"
#include "net/messages/BaseProps.h"
#include "net/messages/TaskRecords.h"

// What counts, by the type of a task in the content.
enum Deed : int {
	EndlessStage = 100,
	StageWon = 101,
	BossBeaten = 102,
	PartOfTier3 = 103,
	RaidWon = 104,
	LotteryDraw = 106,
	DiceRoll = 107,
	GodMet = 108,
	LevelOfPart = 109,
	DayPlayed = 110,
	GiftSent = 111,
	EndlessProp = 126,
	GameRated = 134,
	FriendInvited = 135,
	GameLiked = 140
};

enum TaskList : int { MainTasks = 1, EventTasks, DailyTasks, VitalityTasks, Achievements };

// A resource by its kind, or with kind 8 an item.
struct Pay {
	enum Kind : int { diamonds = 1, gold, action, honour, energy, item = 8, tokens = 30, sweepCards };
	Kind kind;
	int count;
	std::uint32_t type = 0;  // of the item
};
BaseProps prizeOf(const Pay&);  // as a chest shows it

struct Task {
	int id;
	TaskList list;
	Deed deed;
	int times;
	Pay pay;
	int vip = 0;
};

struct VitalityStep {
	int points;  // and its id
	Pay pay;
};

const std::vector<Task>& allTasks();
const std::vector<VitalityStep>& vitalitySteps();

// What one player has done, and been paid for.
class Deeds {
public:
	std::map<int, int> today, ever;  // by Deed
	std::set<int> paid, paidToday;   // by task or step
	KEEPS(today, ever, paid, paidToday);

	void add(Deed deed, int times) {
		today[deed] += times;
		ever[deed] += times;
	}
	void beginDay() {
		today.clear();
		paidToday.clear();
	}
	int progressOf(const Task&) const;
	void setProgress(const Task&, int times);

	int vitality() const;
	TaskRecord::Status statusOf(const Task&, int vip) const;
	TaskRecord::Status statusOf(const VitalityStep&) const;
	void pay(int id) { (isOfToday(id) ? paidToday : paid).insert(id); }

	// Those that the player sees: of an achievement only the star that comes next, or the last one.
	std::vector<const Task*> list(TaskList) const;
	int claimable(TaskList, int vip) const;

private:
	static bool isOfToday(int id) { return id < 2000; }  // daily tasks and vitality steps
	bool wasPaid(int id) const { return (isOfToday(id) ? paidToday : paid).contains(id); }
};

#include "Tasks.h"

#include <algorithm>

namespace {

constexpr std::uint32_t smallCell = 100101;

constexpr Task tasks[] = {
    {1001, DailyTasks, StageWon, 3, {Pay::gold, 500}},
    {1002, DailyTasks, BossBeaten, 1, {Pay::honour, 20}},
    {1003, DailyTasks, RaidWon, 1, {Pay::energy, 200}},
    {1004, DailyTasks, LevelOfPart, 2, {Pay::sweepCards, 1}, 1},
    {1005, DailyTasks, LotteryDraw, 1, {Pay::diamonds, 5}},
    {1006, DailyTasks, DayPlayed, 1, {Pay::action, 20}},

    {2001, MainTasks, BossBeaten, 50, {Pay::diamonds, 30}},
    {2002, MainTasks, EndlessStage, 100, {Pay::diamonds, 30}},
    {2003, MainTasks, RaidWon, 20, {Pay::diamonds, 30}},
    {2004, MainTasks, DayPlayed, 7, {Pay::diamonds, 30}},
    {2005, MainTasks, PartOfTier3, 4, {Pay::diamonds, 30}},
    {2006, MainTasks, GodMet, 6, {Pay::diamonds, 30}},

    {3001, EventTasks, GameRated, 1, {Pay::diamonds, 10}},
    {3002, EventTasks, FriendInvited, 1, {Pay::diamonds, 10}},
    {3003, EventTasks, GameLiked, 1, {Pay::diamonds, 10}},

    {4001, VitalityTasks, StageWon, 5, {}},
    {4002, VitalityTasks, EndlessStage, 10, {}},
    {4003, VitalityTasks, RaidWon, 2, {}},
    {4004, VitalityTasks, LevelOfPart, 3, {}},
    {4005, VitalityTasks, LotteryDraw, 1, {}},
    {4006, VitalityTasks, DiceRoll, 3, {}},
    {4007, VitalityTasks, GiftSent, 2, {}},
    {4008, VitalityTasks, EndlessProp, 1, {}},
};

// What each step of a vitality task's progress is worth.
constexpr std::pair<int, int> points[] = {{4001, 6},  {4002, 2}, {4003, 10}, {4004, 5},
                                          {4005, 10}, {4006, 5}, {4007, 5},  {4008, 10}};

constexpr struct {
	Deed deed;
	int times[3];
} achievements[] = {{StageWon, {10, 50, 200}},
                    {BossBeaten, {5, 30, 100}},
                    {EndlessStage, {20, 100, 500}},
                    {RaidWon, {5, 25, 100}},
                    {LevelOfPart, {20, 100, 300}}};
constexpr int firstAchievement = 50000, stars = 3, diamondsOfStar[] = {10, 20, 40};

std::vector<Task> makeAll() {
	std::vector<Task> all(std::begin(tasks), std::end(tasks));
	int row = firstAchievement;
	for (const auto& [deed, times] : achievements) {
		row += 100;
		for (int star = 1; star <= stars; ++star)
			all.push_back({row + star, Achievements, deed, times[star - 1], {Pay::diamonds, diamondsOfStar[star - 1]}});
	}
	return all;
}

}  // namespace

BaseProps prizeOf(const Pay& pay) {
	constexpr std::pair<Pay::Kind, std::uint32_t> icons[] = {
	    {Pay::diamonds, 101}, {Pay::gold, 100},   {Pay::action, 107},     {Pay::honour, 112},
	    {Pay::energy, 113},   {Pay::tokens, 151}, {Pay::sweepCards, 9105}};
	const auto* icon = std::ranges::find(icons, pay.kind, &std::pair<Pay::Kind, std::uint32_t>::first);
	return {static_cast<std::uint32_t>(pay.kind), icon == std::end(icons) ? pay.type : icon->second,
	        static_cast<std::uint32_t>(pay.count)};
}

const std::vector<Task>& allTasks() {
	static const std::vector<Task> all = makeAll();
	return all;
}

const std::vector<VitalityStep>& vitalitySteps() {
	static const std::vector<VitalityStep> all = {{20, {Pay::gold, 300}},
	                                              {40, {Pay::honour, 20}},
	                                              {60, {Pay::item, 1, smallCell}},
	                                              {80, {Pay::tokens, 1}},
	                                              {100, {Pay::diamonds, 10}}};
	return all;
}

int Deeds::progressOf(const Task& task) const {
	const bool daily = task.list == DailyTasks || task.list == VitalityTasks;
	const auto& counts = daily ? today : ever;
	const auto found = counts.find(task.deed);
	return found == counts.end() ? 0 : std::min(found->second, task.times);
}

void Deeds::setProgress(const Task& task, int times) {
	const bool daily = task.list == DailyTasks || task.list == VitalityTasks;
	(daily ? today : ever)[task.deed] = times;
}

int Deeds::vitality() const {
	int sum = 0;
	for (const Task& task : allTasks())
		for (const auto& [id, worth] : points) sum += task.id == id ? progressOf(task) * worth : 0;
	return sum;
}

TaskRecord::Status Deeds::statusOf(const Task& task, int vip) const {
	if (wasPaid(task.id)) return TaskRecord::claimed;
	return progressOf(task) >= task.times && vip >= task.vip ? TaskRecord::finished : TaskRecord::underWay;
}

TaskRecord::Status Deeds::statusOf(const VitalityStep& step) const {
	if (wasPaid(step.points)) return TaskRecord::claimed;
	return vitality() >= step.points ? TaskRecord::finished : TaskRecord::underWay;
}

std::vector<const Task*> Deeds::list(TaskList list) const {
	std::vector<const Task*> found;
	for (const Task& task : allTasks()) {
		if (task.list != list) continue;
		const bool nextStar = list == Achievements && !found.empty() && found.back()->id / 100 == task.id / 100;
		if (!nextStar)
			found.push_back(&task);
		else if (wasPaid(found.back()->id))
			found.back() = &task;
	}
	return found;
}

int Deeds::claimable(TaskList which, int vip) const {
	if (which == VitalityTasks)
		return static_cast<int>(std::ranges::count_if(
		    vitalitySteps(), [this](const auto& step) { return statusOf(step) == TaskRecord::finished; }));
	return static_cast<int>(std::ranges::count_if(
	    list(which), [&](const Task* task) { return statusOf(*task, vip) == TaskRecord::finished; }));
}

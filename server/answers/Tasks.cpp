// Tasks, achievements and vitality: their lists and rewards, and the daily sign-in.
#include <algorithm>
#include <iterator>
#include <utility>

#include "Answers.h"
#include "People.h"
#include "net/messages/TaskRecords.h"

namespace {

constexpr std::uint32_t notYet = 12016;

// ---- the lists

TaskRecord recordOf(const Player& player, const Task& task) {
	return {task.id, player.deeds.progressOf(task), player.deeds.statusOf(task, player.vip)};
}

template <class Page>
void sendList(Client& to, TaskList list, std::size_t ofPage, Page page) {
	const auto tasks = to.player.deeds.list(list);
	std::size_t sent = 0;
	do {
		page.count = 0;
		while (page.count < ofPage && sent < tasks.size())
			page.tasks[page.count++] = recordOf(to.player, *tasks[sent++]);
		page.last = sent == tasks.size();
		to.send(page);
	} while (sent < tasks.size());
}

void sendVitality(Client& to) {
	const Deeds& deeds = to.player.deeds;
	MSG_RESP_ACTIVEREWARD answer{};
	answer.last = 1;
	for (std::size_t i = 0; i < std::size(answer.steps); ++i)
		answer.steps[i] = {vitalitySteps()[i].points, deeds.statusOf(vitalitySteps()[i]), 0};
	for (const Task* task : deeds.list(VitalityTasks))
		answer.tasks[answer.count++] = {task->id, deeds.progressOf(*task), task->times};
	to.send(answer);
}

void sendTasks(Client& to, const MSG_REQ_TASK& request) {
	constexpr std::size_t ofPage = 5;
	if (request.list == VitalityTasks) return sendVitality(to);
	MSG_RESP_TASK page{};
	page.list = static_cast<std::int8_t>(request.list);
	sendList(to, static_cast<TaskList>(request.list), ofPage, page);
}

void sendAchievements(Client& to, const MSG_REQ_ACHIEVELIST&) {
	sendList(to, Achievements, std::size(MSG_RESP_ACHIEVELIST{}.tasks), MSG_RESP_ACHIEVELIST{});
}

// ---- their rewards

const Task* find(int id) {
	const auto found = std::ranges::find(allTasks(), id, &Task::id);
	return found == allTasks().end() ? nullptr : &*found;
}

template <class Answer>
void claim(Client& to, int id, const Pay& pay, Answer& answer) {
	to.player.deeds.pay(id);
	for (const Props& item : payOut(to, pay)) answer.rewards[answer.count++] = item;
	to.send(to.player.news());
}

void payStep(Client& to, const VitalityStep& step) {
	MSG_RESP_GET_TASKREWARD answer{};
	answer.id = step.points;
	answer.list = VitalityTasks;
	if (to.player.deeds.statusOf(step) == TaskRecord::finished)
		claim(to, step.points, step.pay, answer);
	else
		answer.result = notYet;
	to.send(answer);
}

// A finished main task raises the city.
void payTask(Client& to, const MSG_REQ_GET_TASKREWARD& request) {
	for (const VitalityStep& step : vitalitySteps())
		if (step.points == request.id) return payStep(to, step);
	const Task* task = find(request.id);
	MSG_RESP_GET_TASKREWARD answer{};
	answer.id = request.id;
	answer.list = task ? task->list : 0;
	if (!task || task->list == Achievements || to.player.deeds.statusOf(*task, to.player.vip) != TaskRecord::finished) {
		answer.result = notYet;
	} else {
		claim(to, task->id, task->pay, answer);
		if (task->list == MainTasks) {
			++to.player.city;
			to.send(to.player.cityInfo());
		}
	}
	to.send(answer);
}

void payAchievement(Client& to, const MSG_REQ_REWARDACHIEVE& request) {
	const Task* task = find(request.id);
	MSG_RESP_REWARDACHIEVE answer{};
	answer.id = request.id;
	if (task && task->list == Achievements && to.player.deeds.statusOf(*task, to.player.vip) == TaskRecord::finished)
		claim(to, task->id, task->pay, answer);
	else
		answer.result = notYet;
	to.send(answer);
}

void invite(Client& to, const MSG_REQ_INVITE_US& request) {
	constexpr std::uint32_t unknownCode = 1038;
	MSG_RESP_INVITE_US answer{};
	const bool known = request.code > 0 && findPerson(static_cast<std::uint32_t>(request.code));
	answer.result = known ? MSG_RESP_INVITE_US::accepted : unknownCode;
	if (known) did(to, FriendInvited);
	to.send(answer);
}

// The tasks and achievements that can be claimed now.
std::vector<int> finishedTasks(const Player& player) {
	std::vector<int> finished;
	for (const TaskList list : {MainTasks, EventTasks, DailyTasks, Achievements})
		for (const Task* task : player.deeds.list(list))
			if (player.deeds.statusOf(*task, player.vip) == TaskRecord::finished) finished.push_back(task->id);
	return finished;
}

}  // namespace

std::vector<Props> payOut(Client& to, const Pay& pay) {
	Player& player = to.player;
	std::vector<Props> items;
	if (pay.kind == Pay::item) {
		items.push_back(give(to, pay.type, pay.count));
	} else if (pay.kind == Pay::action) {
		player.action = std::max(player.action, std::min(player.mostAction(), player.action + pay.count));
	} else if (int* resource = player.resource(pay.kind)) {
		*resource += pay.count;
	}
	to.send(player.values());
	return items;
}

void did(Client& to, Deed deed, int times) {
	if (times < 1) return;
	const std::vector<int> before = finishedTasks(to.player);
	to.player.deeds.add(deed, times);
	collectPoints(to, deed, times);
	MSG_RESP_NOTIFYMAINTASK news{};
	for (const int id : finishedTasks(to.player))
		if (!std::ranges::count(before, id)) news.ids[news.count++] = {id};
	to.send(to.player.news());
	if (!news.count) return;
	endAfter(news, news.ids, news.count);
	to.send(news);
}

// ---- the daily sign-in

void signIn(Client& to) {
	constexpr Pay ofDay[] = {{Pay::gold, 500},  {Pay::diamonds, 10}, {Pay::gold, 1000},  {Pay::diamonds, 10},
	                         {Pay::gold, 1500}, {Pay::diamonds, 20}, {Pay::diamonds, 40}};
	Player& player = to.player;
	if (!player.deeds.today.contains(DayPlayed)) player.deeds.add(DayPlayed, 1);
	const int day = std::exchange(player.signIn, 0);
	if (day < 1 || day > static_cast<int>(std::size(ofDay))) return;
	player.signedIn = day;
	payOut(to, ofDay[day - 1]);
	MSG_RESP_CLAIM_CHECKIN_REWARD answer{};
	answer.day = static_cast<std::int8_t>(day);
	to.send(answer);
}

const AnswerTable taskAnswers = {
    on(sendTasks),
    on(sendAchievements),
    on(payTask, refusal<MSG_RESP_GET_TASKREWARD>),
    on(payAchievement, refusal<MSG_RESP_REWARDACHIEVE>),
    on(invite, refusal<MSG_RESP_INVITE_US>),
};

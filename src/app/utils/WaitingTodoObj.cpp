/*
 * Keeps tasks in one table by key, gathers the bits reported for them, and runs a task once when
 * its awaited bits are all in.
 */
#include "app/utils/WaitingTodoObj.h"

#include <map>
#include <utility>

namespace {

struct Todo {
	std::function<void()> todo;
	int awaited, reported = 0;
};
std::map<int, Todo> waiting;

}  // namespace

void WaitingTodoObj::Init(int key, std::function<void()> todo, Enum_WaitingTodo conditions) {
	waiting.insert_or_assign(key, Todo{std::move(todo), conditions});
}

bool WaitingTodoObj::isWaiting(int key) { return waiting.contains(key); }
void WaitingTodoObj::forget(int key) { waiting.erase(key); }

void WaitingTodoObj::DoSomething(int key, Enum_WaitingTodo condition) {
	const auto found = waiting.find(key);
	if (found == waiting.end()) return;
	Todo& entry = found->second;
	entry.reported |= condition;
	// Awaiting 3, a report of 2 waits on, and a later 1 completes it. Bits that aren't awaited
	// don't count.
	if ((entry.reported & entry.awaited) != entry.awaited) return;
	const auto todo = std::move(entry.todo);  // it may wait for more under the same key
	// This destroys what `entry` refers to, so the function had to be moved out first.
	waiting.erase(found);
	if (todo) todo();
}

// Something that is to be done once several conditions have been reported, in whatever order they come.
#pragma once

#include <functional>

// The conditions of one waiting task: bits, whose meaning is their users'.
enum Enum_WaitingTodo : int { WaitingTodoFirst = 1, WaitingTodoSecond = 2 };
constexpr Enum_WaitingTodo operator|(Enum_WaitingTodo a, Enum_WaitingTodo b) {
	return static_cast<Enum_WaitingTodo>(static_cast<int>(a) | static_cast<int>(b));
}

class WaitingTodoObj {
public:
	// Waits under this key for all the conditions; whatever waited there is forgotten.
	static void Init(int key, std::function<void()> todo, Enum_WaitingTodo conditions);
	// Reports one. Lost when nothing waits under the key.
	static void DoSomething(int key, Enum_WaitingTodo condition);
	static bool isWaiting(int key);
	static void forget(int key);
};

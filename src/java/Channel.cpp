#include "java/Channel.h"

#include <utility>
#include <vector>

namespace eng::java {
namespace {

JavaSide* side = nullptr;
std::function<void(int, Table&)> handler;
std::vector<std::pair<int, Table>> answers;

}  // namespace

void use(JavaSide* other) { side = other; }

void send(int id, const Table& table) {
	if (side) side->receive(id, table);
}

void deliver(int id, Table table) {
	if (const auto current = handler) current(id, table);
}

void answerLater(int id, Table table) { answers.emplace_back(id, std::move(table)); }

void deliverAnswers() {
	for (auto& [id, table] : std::exchange(answers, {})) deliver(id, std::move(table));
}

void onMessage(std::function<void(int, Table&)> function) { handler = std::move(function); }

}  // namespace eng::java

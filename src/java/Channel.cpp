#include "java/Channel.h"

#include <algorithm>
#include <memory>
#include <utility>

#include "engine/core/Log.h"

namespace eng::java {
namespace {

JavaSide* side = nullptr;
std::vector<std::pair<int, Table>> answers;
std::function<void(int, const Table&)> listener;

}  // namespace

void use(JavaSide* other) {
	side = other;
	answers.clear();
}

void onSent(std::function<void(int, const Table&)> other) { listener = std::move(other); }
void deliver(int id, Table table) { sharedRecevieMsgFromJavaMgr()->distributeMsg(id, table); }
void answerLater(int id, Table table) { answers.emplace_back(id, std::move(table)); }

void deliverAnswers() {
	for (auto& [id, table] : std::exchange(answers, {})) deliver(id, std::move(table));
}

}  // namespace eng::java

namespace {

constexpr int messageOpenPage = 493825;

std::unique_ptr<RecevieMsgFromJavaMgr> shared;

template <class T>
bool holds(const std::vector<T>& list, T value) {
	return std::find(list.begin(), list.end(), value) != list.end();
}

}  // namespace

void SendMessageToJava(int id, const eng::Table& data) {
	using namespace eng::java;
	if (listener) listener(id, data);
	if (side) side->receive(id, data);
}

bool isWebAddress(const std::string& text) { return text.starts_with("https://") || text.starts_with("http://"); }

void openPlatformURL(const std::string& url) {
	if (isWebAddress(url) || url.starts_with("market://")) return SendMessageToJava(messageOpenPage, {{"url", url}});
	eng::log("This address is no page and stays closed");
}

bool identifier::uniqueDeviceIdentifier(std::string& out) { return eng::java::side && eng::java::side->deviceId(out); }

void RecevieMsgFromJavaHandler::addInterestID(int id) {
	if (!isInterested(id)) _ids.push_back(id);
}

bool RecevieMsgFromJavaHandler::isInterested(int id) const { return holds(_ids, id); }

void RecevieMsgFromJavaMgr::addHandler(RecevieMsgFromJavaHandler* handler) {
	if (!holds(_handlers, handler)) _handlers.push_back(handler);
}

void RecevieMsgFromJavaMgr::removeHandler(RecevieMsgFromJavaHandler* handler) { std::erase(_handlers, handler); }

void RecevieMsgFromJavaMgr::distributeMsg(int id, eng::Table& data) {
	for (RecevieMsgFromJavaHandler* handler : std::vector(_handlers)) {
		if (!handler->isInterested(id)) continue;
		eng::log("b4 distributeMsg========%d", id);
		handler->OnReceiveMessageFromJava(id, data);
	}
}

RecevieMsgFromJavaMgr* sharedRecevieMsgFromJavaMgr() {
	if (!shared) shared = std::make_unique<RecevieMsgFromJavaMgr>();
	return shared.get();
}

void purgeRecevieMsgFromJavaMgr() { shared.reset(); }

#include "Friends.h"

#include <algorithm>

#include "Mailbox.h"
#include "People.h"

namespace {

constexpr std::uint32_t listChanged = 13004, alreadyGiven = 13007, listFull = 13011, friendsAlready = 13013,
                        requestGone = 13014, noSuchPlayer = 1072;
constexpr int pointsOfGift = 5;

}  // namespace

void Friends::mend() {
	for (auto* list : {&ids, &requests}) std::erase_if(*list, [](std::uint32_t id) { return !findPerson(id); });
}

bool Friends::knows(std::uint32_t id) const { return std::ranges::count(ids, id) > 0; }

std::uint32_t Friends::ask(std::uint32_t id) {
	if (!findPerson(id)) return noSuchPlayer;
	if (knows(id)) return friendsAlready;
	if (std::ssize(ids) >= places) return listFull;
	std::erase(requests, id);
	ids.push_back(id);
	return 0;
}

std::uint32_t Friends::accept(std::uint32_t id) { return std::ranges::count(requests, id) ? ask(id) : requestGone; }

std::uint32_t Friends::refuse(std::uint32_t id) { return std::erase(requests, id) ? 0 : requestGone; }

std::uint32_t Friends::give(std::uint32_t id) {
	if (!knows(id)) return listChanged;
	return given.insert(id).second ? 0 : alreadyGiven;
}

std::uint32_t Friends::remove(std::uint32_t id) { return std::erase(ids, id) ? 0 : listChanged; }

void Friends::fill(int count) {
	ids.clear();
	for (const auto* crowd : {&people, &strangers})
		for (const Person& one : *crowd)
			if (std::ssize(ids) < count && !std::ranges::count(requests, one.id)) ids.push_back(one.id);
}

void Friends::beginDay() {
	given.clear();
	gave.clear();
	helped = false;
}

bool Friends::nextMail(Mailbox& mails, int force) {
	for (const std::uint32_t id : ids) {
		if (!gave.insert(id).second) continue;
		mails.giveAction(*findPerson(id), pointsOfGift);
		return true;
	}
	if (helped || ids.empty()) return false;
	helped = true;
	mails.payHelp(*findPerson(ids.back()), force / 10);
	return true;
}

#include "engine/motion/Ticker.h"

#include <algorithm>
#include <utility>

namespace eng {

void Ticker::add(Entry entry) { _added.push_back(std::make_shared<Entry>(std::move(entry))); }

void Ticker::eachFrame(Object* owner, std::function<void(float)> call, int priority) {
	add({owner, {}, std::move(call), priority});
}

void Ticker::every(Object* owner, std::string_view key, float seconds, std::function<void(float)> call) {
	stop(owner, key);
	add({owner, std::string(key), std::move(call), 0, Countdown(seconds)});
}

void Ticker::stop(Object* owner) {
	for (const auto* entries : {&_entries, &_added})
		for (const auto& entry : *entries) entry->gone |= entry->owner == owner;
}

void Ticker::stop(Object* owner, std::string_view key) {
	for (const auto* entries : {&_entries, &_added})
		for (const auto& entry : *entries) entry->gone |= entry->owner == owner && entry->key == key;
}

void Ticker::update(float dt) {
	std::erase_if(_entries, [](const auto& entry) { return entry->gone; });
	if (!_added.empty()) {
		for (auto& entry : std::exchange(_added, {})) _entries.push_back(std::move(entry));
		std::ranges::stable_sort(_entries, {}, [](const auto& entry) { return entry->priority; });
	}
	// Callbacks only add to the other list and mark what goes, so this one stays as it is.
	for (const auto& entry : _entries)
		if (!entry->gone) run(*entry, dt * timeScale);
}

void Ticker::run(Entry& entry, float dt) {
	const Alive owner(entry.owner);
	const auto sinceLast = entry.countdown ? entry.countdown->pass(dt) : dt;
	if (sinceLast) entry.call(*sinceLast);
}

}  // namespace eng

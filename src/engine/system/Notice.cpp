#include "engine/system/Notice.h"

#include <algorithm>
#include <map>
#include <memory>
#include <string>
#include <unordered_set>
#include <vector>

namespace eng::notice {
namespace {

struct Observer {
	Object* target;
	std::function<void(Object*)> call;
	bool gone = false;
};
using Observers = std::vector<std::shared_ptr<Observer>>;

struct Centre {
	std::map<std::string, Observers, std::less<>> byName;
	std::unordered_set<const Object*> targets;  // all that may stand in there: most nodes never do
	bool open = true;
};

// Lives to the very end of the process: some targets say goodbye that late.
Centre& centre() {
	static Centre& only = *new Centre;
	return only;
}

void forgetIn(Observers& observers, const Object* target) {
	std::erase_if(observers, [target](const auto& observer) {
		if (observer->target != target) return false;
		observer->gone = true;  // a post under way must not call it any more
		return true;
	});
}

}  // namespace

void observe(Object* target, std::string_view name, std::function<void(Object*)> call) {
	if (!centre().open || !target) return;
	centre().targets.insert(target);
	Observers& observers = centre().byName[std::string(name)];
	const auto known = [target](const auto& observer) { return observer->target == target; };
	if (std::ranges::none_of(observers, known))
		observers.push_back(std::make_shared<Observer>(Observer{target, std::move(call)}));
}

void forget(Object* target) {
	if (centre().targets.erase(target) == 0) return;
	for (auto& [name, observers] : centre().byName) forgetIn(observers, target);
}

void forget(Object* target, std::string_view name) {
	const auto found = centre().byName.find(name);
	if (found != centre().byName.end()) forgetIn(found->second, target);
}

void post(std::string_view name, Object* payload) {
	const auto found = centre().byName.find(name);
	if (found == centre().byName.end()) return;
	const Observers now = found->second;  // handlers observe, forget and post
	for (const auto& observer : now) {
		if (observer->gone) continue;
		const Alive target(observer->target);
		observer->call(payload);
	}
}

void close() {
	for (auto& [name, observers] : centre().byName)
		for (const auto& observer : observers) observer->gone = true;
	centre().byName.clear();
	centre().targets.clear();
	centre().open = false;
}

void open() { centre().open = true; }

}  // namespace eng::notice

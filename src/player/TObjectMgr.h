// A store that owns objects under a key of their own, and any number of indexes that always agree with it.
#pragma once

#include <map>
#include <memory>
#include <utility>
#include <vector>

namespace base {

// An index hears of every object that its store takes in or lets go.
template <class T>
class TObjectMgr {
public:
	virtual ~TObjectMgr() = default;
	virtual void ProcessAdd(T&) = 0;
	virtual void ProcessRemove(T&) = 0;
};

// Finds objects by a key that many may share: Key::of(object).
template <class T, class Key>
class TObjectMgrMulti : public TObjectMgr<T> {
public:
	std::vector<T*> EnumByKey(long long key) const {
		const auto found = _objects.find(key);
		return found == _objects.end() ? std::vector<T*>() : found->second;
	}
	void ProcessAdd(T& object) override { _objects[Key::of(object)].push_back(&object); }
	void ProcessRemove(T& object) override { std::erase(_objects[Key::of(object)], &object); }

private:
	std::map<long long, std::vector<T*>> _objects;
};

template <class T, class Key>
class TObjectMgrUnique {
public:
	explicit TObjectMgrUnique(std::vector<TObjectMgr<T>*> indexes) : _indexes(std::move(indexes)) {}

	// Null, and the object goes, when its key is taken.
	T* Add(std::unique_ptr<T> object) {
		const auto [place, added] = _objects.try_emplace(Key::of(*object), std::move(object));
		if (!added) return nullptr;
		for (TObjectMgr<T>* index : _indexes) index->ProcessAdd(*place->second);
		return place->second.get();
	}
	void Remove(long long key) {
		const auto found = _objects.find(key);
		if (found == _objects.end()) return;
		for (TObjectMgr<T>* index : _indexes) index->ProcessRemove(*found->second);
		_objects.erase(found);
	}
	void RemoveAll() {
		while (!_objects.empty()) Remove(_objects.begin()->first);
	}
	// The only way to change what an index looks at. The object's own key must stay.
	template <class Change>
	void Modify(T& object, Change change) {
		for (TObjectMgr<T>* index : _indexes) index->ProcessRemove(object);
		change(object);
		for (TObjectMgr<T>* index : _indexes) index->ProcessAdd(object);
	}

	T* Query(long long key) const {
		const auto found = _objects.find(key);
		return found == _objects.end() ? nullptr : found->second.get();
	}
	std::vector<T*> EnumAll() const {  // by key
		std::vector<T*> all;
		for (const auto& [key, object] : _objects) all.push_back(object.get());
		return all;
	}

private:
	const std::vector<TObjectMgr<T>*> _indexes;
	std::map<long long, std::unique_ptr<T>> _objects;
};

}  // namespace base

/*
 * Lends out nodes by name and takes them back. Each shelf owns its nodes, either in `free` or in
 * `used`. getObject() moves one across and returnObject() moves it back, so both must get the same
 * name.
 */
#include "fight/NodePool.h"

#include <algorithm>
#include <utility>

NodePool::~NodePool() { releaseAllData(); }

Node* NodePool::getObject(NodeTypes kind, const std::string& name, int count) {
	Shelf& shelf = _shelves[name];
	// createObject() looks up the same shelf; a map keeps the reference valid.
	if (shelf.free.empty()) createObject(kind, name, count);
	if (shelf.free.empty()) return nullptr;
	shelf.used.push_back(std::move(shelf.free.front()));
	shelf.free.pop_front();
	return shelf.used.back();
}

void NodePool::createObject(NodeTypes kind, const std::string& name, int count) {
	Shelf& shelf = _shelves[name];
	for (int i = 0; i < count; ++i) {
		Node* node = nullptr;
		if (kind == PooledSkeleton) node = Skeleton::create(name);
		if (kind == PooledSprite) node = Picture::frame(name);
		// What was made before a failure stays on the shelf.
		if (!node) return;
		shelf.free.emplace_back(node);
	}
}

void NodePool::returnObject(const std::string& name, Node* node) {
	Shelf& shelf = _shelves[name];
	const auto found = std::ranges::find(shelf.used, node, &Ptr<Node>::get);
	if (found == shelf.used.end()) return;
	freeObject(*node);
	shelf.free.push_back(std::move(*found));
	shelf.used.erase(found);
}

void NodePool::releaseAllData() {
	for (auto& [name, shelf] : std::exchange(_shelves, {}))
		for (const Ptr<Node>& node : shelf.used) freeObject(*node);
}

void NodePool::freeObject(Node& node) { node.removeFromParent(); }

// Keeps the fight's short-lived nodes for use again: shots, enemies, effects, bonuses. Each comes out as if it were new.
#pragma once

#include <deque>
#include <map>
#include <string>
#include <vector>

#include "engine/Engine.h"

enum NodeTypes : int {
	PooledSkeleton = 0,
	PooledSprite = 1,  // its name is a picture's and ends with ".png"
};

class NodePool {
public:
	~NodePool();

	// The one that has been free for longest; when none is, `count` new ones are made. Null when it can't be made.
	Node* getObject(NodeTypes, const std::string& name, int count);
	// Takes the node off the stage and forgets all that has been done to it. Only what getObject() gave counts, and only
	// once. A shot that flies in a clip gives back its body; the clip is the shot's own.
	void returnObject(const std::string& name, Node*);
	void createObject(NodeTypes, const std::string& name, int count);  // in advance, while a stage loads

	void releaseAllData();  // at the end of a fight, after all who hold nodes

private:
	struct Shelf {
		std::deque<Ptr<Node>> free;  // longest first
		std::vector<Ptr<Node>> used;
	};
	static void freeObject(Node&);

	std::map<std::string, Shelf> _shelves;
};

// The basis of everything seen in a fight: it is shown by one node, and sometimes by a companion beside it.
#pragma once

#include <string>

#include "engine/Engine.h"

class IhasNode {
public:
	virtual ~IhasNode() = default;

	virtual Node* getNode() { return _node; }  // fighters and shots build theirs on first use; null when they can't

	// A new skeleton that plays a movement, or a sprite. Null when there is none of that name.
	virtual Node* createNode(const std::string& name, const std::string& movement, int durationTo, int loop);
	virtual Node* createTextureNode(const std::string& name);

protected:
	enum NodeKind { NoNode = -1, SkeletonNode = 0, SpriteNode = 1 };

	Ptr<Node> _node;
	Ptr<Node> _secondNode;  // a shot's trail, which moves by itself beside the shot
	NodeKind _nodeKind = NoNode;
	std::string _resource;  // the skeleton's name, or the sprite's with ".png"; the pool keeps nodes by it
};

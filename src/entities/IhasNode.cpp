/*
 * Builds the one node that shows a thing, and notes its kind and resource name beside it.
 */
#include "entities/IhasNode.h"

#include "app/utils/logAt.h"

Node* IhasNode::createNode(const std::string& name, const std::string& movement, int durationTo, int loop) {
	_nodeKind = SkeletonNode;
	_resource = name;
	Skeleton* skeleton = Skeleton::create(name);
	// On failure _node keeps what it had, though _nodeKind and _resource already tell of the new
	// one.
	if (!skeleton) {
		logAt("IF_NOT", "createNode", 152);
		return nullptr;
	}
	if (!movement.empty()) skeleton->play(movement, durationTo, loop);
	_node = skeleton;
	return _node;
}

Node* IhasNode::createTextureNode(const std::string& name) {
	_nodeKind = SpriteNode;
	_resource = name + ".png";
	_node = Picture::frame(_resource);
	return _node;
}

// A small menu over the list of galaxies: upgrades or repairs one that the player's union holds.
#pragma once

#include "engine/Engine.h"
#include "net/messages/UnionRecords.h"

class GalaxyMenu {
public:
	explicit GalaxyMenu(Node& screen) : _screen(screen) {}
	void pop(const KingdomRank&, Widget& row);  // opens it beside the row's upper part, or closes it
	void hide();

private:
	void create();
	void addButton(int title, float x, int lowestPosition, void (*does)(const KingdomRank&));

	Node& _screen;
	Ptr<Node> _menu;  // null while it is closed
	KingdomRank _galaxy{};
};

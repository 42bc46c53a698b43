// The techs of the player's union: those in force, and what each further level will bring. On the panel of the members.
#pragma once

#include <string>
#include <vector>

#include "engine/Engine.h"

class LayerUnionMain;

class UnionTechs {
public:
	explicit UnionTechs(LayerUnionMain& screen) : _screen(screen) {}
	void showUnionTech();

private:
	void add(List& rows, int level, const std::string& entry);
	void initTechItem(int level, Layout& row, const std::vector<std::string>& fields);

	LayerUnionMain& _screen;
};

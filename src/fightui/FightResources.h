// Finds out what a fight will show: the skeletons and pictures of its enemies, and of all that they fire, drop and leave
// behind, with how many of each should be ready when it begins.
#pragma once

#include <map>
#include <set>
#include <string>

#include "fight/NodePool.h"

class DataTollgate;
struct InfoEnemy;

class FightResources {
public:
	void addStage(const DataTollgate&);  // with the script that it has now
	void addBulletGroup(int groupId);    // of an enemy
	void addSkill(int skillId);          // what it fires, and whom it calls
	void addGunsOfPlanes();              // of all that the player may fly

	void queue() const;     // their files, to be read in the background
	void fillPool() const;  // reads at once what isn't there yet

private:
	struct Nodes {
		NodeTypes kind;
		int count;
	};
	void addEnemy(int id, int count);
	void add(int animationId, int count);  // the first request for one decides
	void addEffect(int effectId, int count);
	void addShots(int groupId, int count);

	std::set<int> _enemies;               // that it knows already: bosses may turn into each other
	std::map<std::string, Nodes> _nodes;  // by the names under which the pool keeps them
};

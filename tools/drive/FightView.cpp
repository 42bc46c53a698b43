#include "FightView.h"

#include <stdexcept>

#include "app/Global.h"
#include "app/scenes/SceneFight.h"
#include "fight/MgrBonus.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

bool canBeShot(const DataEnemy& enemy) {
	const auto type = enemy.row.id_enemy_type;
	return type != EnemyFire && type != EnemyStealth && type != EnemyShield && !enemy.isRandomMissle();
}

}  // namespace

std::optional<FightView> FightWatch::look() {
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!plane || SceneFight::held() || !g->_mgrBattle->maySteer()) return {};
	g->_mgrPlane->calcImpactZone();  // the fight brings the boxes up to date only when it looks for contacts
	g->_mgrEnemy->calcImpactZone();
	g->_mgrBullet->calcImpactZone();
	FightView view{plane->world, {}, {}, {}};

	std::map<int, Vec2> places;
	const auto watch = [&](int id, const Rect& box) {
		const Vec2 place = places[id] = box.middle();
		const auto before = _places.find(id);
		const Vec2 way = before == _places.end() ? Vec2{} : place - before->second;
		view.threats.push_back({box, way * 60});
	};
	for (const DataBullet* bullet : g->_mgrBullet->getLiveBullets(true)) watch(bullet->id, bullet->world);
	for (const DataEnemy* enemy : g->_mgrEnemy->getLiveEnemies()) {
		if (enemy->row.id_enemy_type == EnemyCloud) continue;
		watch(enemy->id, enemy->world);
		if (canBeShot(*enemy)) view.targets.push_back(enemy->world.middle());
	}
	for (const auto& bonus : g->_mgrBonus->live())
		if (!bonus->isFlyingToPlane()) view.bonuses.push_back(bonus->getNode()->pos);
	_places = std::move(places);
	return view;
}

bool somebodySpeaks() {
	const Node* hud = findScreen(TypeLayerGuiFight);
	return hud && hud->child("GodPrompt");
}

Danger dangerInFight() {
	Danger danger{g->_mgrBullet->getLiveBullets(true).size()};
	for (const DataEnemy* enemy : g->_mgrEnemy->getLiveEnemies()) {
		switch (enemy->row.id_enemy_type) {
			case EnemyCloud:
			case EnemyAircraft: break;
			case EnemyMissile:
			case EnemyMovingMissile:
			case EnemyMeteorite:
			case EnemyFireStone:
			case EnemyFire: ++danger.flying; break;
			default: danger.ships = true;
		}
	}
	return danger;
}

std::size_t countInFight(const std::string& what) {
	if (what == "enemies") return g->_mgrEnemy->getLiveEnemies().size();
	if (what == "bullets") return g->_mgrBullet->getLiveBullets(false).size();
	if (what == "hostile") return g->_mgrBullet->getLiveBullets(true).size();
	if (what == "energy") return g->_mgrPlane->getPowerEnergy();
	if (what == "bonuses") return g->_mgrBonus->live().size();
	throw std::runtime_error("a fight has no " + what);
}

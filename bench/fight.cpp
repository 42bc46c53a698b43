/*
 * Times whole frames of a running fight under a growing load of shots, without drawing. The game
 * is stepped to the hub, joins a fight and is stepped on until that has begun; then enemies and
 * shots are topped up before each step, through the managers behind g. Enemies come first, since
 * the shots take a live one as their shooter. The loads share one fight, so each starts with what
 * the last one left.
 */
#include "fight.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <stdexcept>
#include <vector>

#include "Game.h"
#include "app/GameApp.h"
#include "app/frame/LayerBase.h"
#include "app/utils/getRand.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

constexpr int raider = 101013, rain = 2003, plainShot = 300;

void playUntil(Game& game, const std::function<bool()>& there) {
	for (int frames = 0; !there(); ++frames) {
		// After 3600 steps, a minute at 60 a second, it gives up with an error instead of looping
		// for good.
		if (frames == 3600) throw std::runtime_error("the fight doesn't begin");
		game.step();
	}
}

float somewhere(float low, float high) {
	return static_cast<float>(getRangRandom(static_cast<int>(low), static_cast<int>(high)));
}

// In the upper half, in rows of ten. Nothing kills them.
void keepEnemies(std::size_t count) {
	// Number 59 is put at x = -270 + 60 * 9 = 270 and y = 500 - 80 * 5 = 100. Health is set anew
	// in each frame, so hits don't add up.
	std::vector<DataEnemy*> live = g->_mgrEnemy->getLiveEnemies();
	for (std::size_t i = live.size(); i < count; ++i)
		live.push_back(g->_mgrEnemy->createEnemy(raider, {-270.0f + 60 * (i % 10), 500.0f - 80 * (i / 10)}));
	for (DataEnemy* enemy : live) enemy->hp = enemy->maxHp = 1'000'000'000;
}

void fire(const Shooter& shooter, int wave, Vec2 from, TypeLayer layer) {
	const InfoBulletWave& row = *g->_mgrBullet->findInfoBulletWaveById(wave);
	const InfoBullet& line = *g->_mgrBullet->findInfoBulletById(row.bulletIds.at(0));
	if (DataBullet* shot = g->_mgrBullet->createChildBullet(shooter, line, row, from)) shot->appear(*findScreen(layer));
}

// A tenth of them are the player's, and hit; the others rain down beside him.
void keepBullets(std::size_t count) {
	DataPlane& plane = *g->_mgrPlane->getDataPlane();
	plane.hp = plane.maxHp;
	// Of 500 shots 50 are the player's and 450 the enemies'.
	for (std::size_t i = g->_mgrBullet->getLiveBullets(false).size(); i < count / 10; ++i)
		fire(plane.weapon1st.shooter(CampPlayer), plainShot, {somewhere(-300, 300), somewhere(-250, -50)},
		     TypeLayerBulletPlane);
	const Shooter enemy = g->_mgrEnemy->getLiveEnemies().front()->shooter();
	for (std::size_t i = g->_mgrBullet->getLiveBullets(true).size(); i < count - count / 10; ++i)
		fire(enemy, rain, {somewhere(100, 300) * (i % 2 ? 1 : -1), somewhere(-500, 500)}, TypeLayerBulletEnemy);
}

double frameWith(Game& game, std::size_t bullets) {
	std::vector<double> times;
	for (int frame = 0; frame < 400; ++frame) {
		const auto start = std::chrono::steady_clock::now();
		keepEnemies(60);
		keepBullets(bullets);
		game.step();
		times.push_back(std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
	}
	// The middle of 400 times: a few slow frames, such as the first, which fires most of the load,
	// hardly move it.
	std::ranges::nth_element(times, times.begin() + 200);
	return times[200];
}

}  // namespace

void fight() {
	Game game(CONTENT_PACK);
	game.start(std::make_unique<GameApp>());
	playUntil(game, [] { return findScreen(TypeLayerGuiMain) != nullptr; });
	game.server.send(game.server.player.join(1001, false));
	playUntil(game, [] { return g->_mgrBattle->getState() == 6; });
	for (const int bullets : {500, 2000, 4000}) {
		const std::string what = "a frame with 60 enemies and " + std::to_string(bullets) + " shots, not drawn";
		const double time = frameWith(game, bullets);
		// The whole frame is shared out among the shots, enemies included: 4 ms with 2,000 shots
		// gives 2.00 us.
		std::printf("%-80s %7.3f ms, %.2f us a shot\n", what.c_str(), time, time * 1000 / bullets);
	}
}

#include "fightui/LayerFightResLoader.h"

#include "app/utils/DLArmatureHelper.h"
#include "content/MgrAnimation.h"
#include "content/MgrSound.h"
#include "hub/endless/MgrUnlimit.h"
#include "hub/stages/MgrTollgate.h"
#include "pvp/MgrBattlePVP.h"

namespace {

constexpr int loadingSound = 3032;
constexpr int opening = 0, waiting = 1, ending = 2;                // movements of the ship
constexpr int commonShots[] = {10010001, 31069, 12000046, 41017};  // groups that any stage may need

// What every fight needs, with the number of its sheets.
constexpr struct {
	const char* name;
	int sheets;
} skeletonFiles[] = {
    {"buff_hunluan", 1},
    {"buff_jingu", 1},
    {"buff_huo", 1},
    {"buff_man", 1},
    {"buff_addblood", 1},
    {"U01_light_Shield", 3},
    {"Turret_B_shoot", 2},
    {"Turret_C_shoot", 2},
    {"Turret_D_shoot", 1},
    {"UI_button_kuaijie_mid", 1},
    {"UI_button_kuaijie_no", 1},
    {"UI_button_kuaijie_side", 1},
    {"UI_Boss_Dead", 2},
    {"UI_God_Skill_B", 2},
    {"H16_Bullet", 1},
    {"H16_Bullet_S", 1},
    {"UI_Dps_Super", 1},
};

// Animations from one number to another, and how many nodes of each are made ahead.
constexpr struct {
	int first, last, count;
} commonNodes[] = {
    {30101, 30101, 5},    {33005, 33005, 1},  {33025, 33025, 3},   {30102, 30102, 10}, {35012, 35014, 20},
    {33021, 33021, 10},   {35008, 35008, 10}, {30001, 30001, 130}, {33014, 33014, 5},  {40001, 40001, 60},
    {40009, 40009, 30},   {40010, 40010, 2},  {40002, 40002, 5},   {33021, 33021, 5},  {33013, 33013, 5},
    {40003, 40004, 5},    {40013, 40014, 5},  {40005, 40006, 5},   {33026, 33026, 5},  {33017, 33017, 5},
    {33015, 33015, 5},    {35010, 35010, 5},  {30009, 30009, 5},   {30004, 30008, 5},  {25211, 25215, 5},
    {25221, 25225, 5},    {25231, 25235, 5},  {25241, 25245, 5},   {30105, 30105, 1},  {603011, 603011, 10},
    {301110, 301110, 10}, {33091, 33091, 1},  {25308, 25311, 10},  {25301, 25301, 10}, {25307, 25307, 10},
    {30104, 30104, 3},    {30100, 30100, 3},  {33011, 33011, 10},
};

void makeCommonNodes() {
	for (const auto& [first, last, count] : commonNodes)
		for (int id = first; id <= last; ++id)
			if (const std::string& name = g->_mgrAnimation->findById(id); !name.empty())
				g->_nodePool->createObject(PooledSkeleton, name, count);
}

}  // namespace

void LayerFightResLoader::onEnter() {
	LayerBase::onEnter();
	_panel = &addLayout("UI_Busy_1.json")->ui<Layout>("Panel_Effect");
	pictures::loadSheet("Animation/bulletPvr.plist", "Animation/bulletPvr.pvr.ccz");
	pictures::loadSheet("Animation/fightControlBtns.plist", "Animation/fightControlBtns.png");
	for (const auto& [name, sheets] : skeletonFiles) DLArmatureHelper::registerArmature(name, sheets);

	_busy = Skeleton::create("U02_Busy");
	if (_busy) {
		_panel->add(_busy, 9999999);
		_busy->onMovement(
		    [this](Skeleton*, int kind, const std::string& movement) { animationOnceDone(kind, movement); });
	}
	_sound = g->_mgrSound->playEffect(loadingSound, true);
	makeCommonNodes();
	for (const int group : commonShots) _resources.addBulletGroup(group);
	after(1.5f, [] {
		FightResources guns;
		guns.addGunsOfPlanes();
		guns.fillPool();
	});
}

void LayerFightResLoader::doLoad(DataTollgate* stage) { doLoad(std::vector{stage}, static_cast<TypeTollgate>(100)); }

void LayerFightResLoader::doLoad(const std::vector<DataTollgate*>& stages, TypeTollgate type) {
	_type = type;
	_stages = stages;
	if (_busy) _busy->playIndex(opening);
}

void LayerFightResLoader::onLoad() {
	_busy->playIndex(waiting);
	MgrTollgate& campaign = *g->_mgrTollgate;
	if (_type == TollgateEndless && !_stages.empty())  // random stages follow on those asked for
		for (const int section : campaign.getEndlessSectionIds())
			_stages.push_back(campaign.FindTollgateBySid(section));
	for (DataTollgate* stage : _stages) {
		if (!stage || campaign.setDataTollgateCur(stage) != 1) continue;
		log("%s ", "========================== FightResLoader: loadByDataTollgate ====================== ");
		_resources.addStage(*stage);
	}
	if (_type == TollgatePVP)
		for (const RaidedBoss& boss : g->_mgrBattlePVP->bosses())
			for (const int skill : boss.skills) _resources.addSkill(skill);
	_resources.queue();
}

void LayerFightResLoader::animationOnceDone(int kind, const std::string& movement) {
	if (kind == Skeleton::complete && movement == "Stard") onLoad();
	if (kind == Skeleton::complete && movement == "End") startFight();
	const bool allThere = skeletons::finished() == skeletons::queued();  // also when nothing had to be read
	if (kind == Skeleton::loopComplete && movement == "Stand" && allThere) endLoad();
}

void LayerFightResLoader::endLoad() {
	_resources.fillPool();
	_busy->playIndex(ending);
	_panel->run(act::seq({act::delay(1.1f), act::fadeTo(0.2f, 0)}));
}

void LayerFightResLoader::startFight() const {
	switch (_type) {
		case TollgatePVP: return g->_mgrBattlePVP->doFight();
		case TollgateEndless: return g->_mgrUnlimit->doFight();
		default: return g->_mgrTollgate->doFight();
	}
}

void LayerFightResLoader::onExit() {
	LayerBase::onExit();
	g->_mgrSound->stopEffect(_sound);
	log("%s ", "========================== FightResLoader: onExit ====================== ");
}

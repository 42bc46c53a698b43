// A boss or a god in brief: mostly one who belongs to somebody else.
#pragma once

#include <optional>

#include "app/frame/LayerBase.h"
#include "pvp/MgrPVPBoss.h"

struct InfoSkill;
struct MSG_REP_LOOKUSERINFO_GOD;

class LayerPVPBossDetail : public ScreenOf<LayerPVPBossDetail, TypeLayerPVPBossDetail> {
public:
	// Opens it above the other windows of the fleet.
	static void showOther(const DataPVPBoss&);
	static void showOther(const MSG_REP_LOOKUSERINFO_GOD&);

	void markEnemy() { _own = false; }  // his skills can't be changed
	void renderBoss(const DataPVPBoss&);
	void renderGod(const MSG_REP_LOOKUSERINFO_GOD&);  // closes it when the content doesn't know him
	void doRefresh();                                 // a boss's skill has changed

	void onEnter() override;

private:
	static LayerPVPBossDetail* openForOther();
	void setNames(int name, int describe);
	void set(const char* label, double value);
	void renderSkill(int slot, const InfoPVPBossSkill*);
	void renderSkill(int slot, const InfoSkill&);

	Layout* _root = nullptr;
	std::optional<DataPVPBoss> _boss;
	bool _own = true;
};

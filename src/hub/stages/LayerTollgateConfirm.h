// The card of a stage on the map: what it asks for and what it brings. From here the stage is attacked, or swept when
// it has three stars.
#pragma once

#include <cstdint>

#include "engine/Engine.h"

class DataTollgate;
struct InfoTollgateSection;

class LayerTollgateConfirm {
public:
	void init(Layout& map);

	void show(int stageNumber);  // in the current mode; nothing while another card is open
	void onAtk();
	void onRush();
	void onHide();
	bool getshowTollgateInfo() const { return _open; }
	int stageNumber() const { return _number; }  // shown last

	void refresh();  // the player has more now, or less, or a new day has begun
	void refreshSweepCardNum();
	void doRefLimitTimeExtendFun();  // one more attempt was bought

private:
	const DataTollgate* stage() const;
	void setDetailInfo(const DataTollgate&);
	void showNumbers(const DataTollgate&);
	void showBoss(const DataTollgate&);
	void showRewards(const DataTollgate&);

	Layout* _map = nullptr;
	Layout* _panel = nullptr;  // the one of ordinary stages, or that of boss stages
	int _number = 0;
	bool _open = false;
	std::int64_t _nextSweep = 0;  // steady milliseconds
};

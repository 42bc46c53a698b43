// Tells about a material or a skill, and where the material can be won.
#pragma once

#include <functional>
#include <string>

#include "app/frame/LayerBase.h"
#include "content/InfoItem.h"

class DataTollgate;
struct InfoSkill;

class LayerMaterialInfo : public ScreenOf<LayerMaterialInfo, TypeLayerMaterialInfo> {
public:
	static void Show(const InfoItem&, bool showGo);  // with buttons that lead to the stages, or without
	static void Show(const InfoSkill&, bool unlocked);

private:
	void show(const InfoItem&, bool showGo);
	void show(const InfoSkill&, bool unlocked);
	void initUI(const char* file, int name, int quality, int icon);

	// ---- where it can be won
	void setTollgateInfo(const std::string& sections, bool showGo);
	void fillingListView(const DataTollgate&, bool showGo);
	void setLottery();
	void setChests();
	void addWay(int row, int name, int button, std::function<void()> go);

	Layout* _root = nullptr;  // null until it is shown something
};

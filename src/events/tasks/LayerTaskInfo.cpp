#include "events/tasks/LayerTaskInfo.h"

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "content/MgrString.h"
#include "events/tasks/ItemDailyTask.h"
#include "events/tasks/MgrTask.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/itemIcon.h"
#include "player/MgrItem.h"

namespace {

constexpr int places = 4;

int equipmentIcon(int id) { return id / 100 + 2100; }  // where the server picks one

// A piece of equipment that the player owns can be looked at.
void tellAbout(int typeId) {
	const Item* item = g->_mgrItem->queryItemByPropId(typeId);
	if (!item) return;
	if (auto* details = openScreen<LayerAssemblyMessage>()) details->show(*item, true, true);
}

}  // namespace

void LayerTaskInfo::init(Layout& root) {
	_root = &root;
	_panel = &root.ui<Layout>("Panel_TaskInfo");
	_panel->visible = false;
	_panel->ui<Button>("Button_Close").onClick([this] { _panel->visible = false; });
}

void LayerTaskInfo::fillTaskInfo(int taskId) {
	_panel->visible = true;
	const InfoTaskMission mission = MgrTask::findInfoTaskMissionByTaskID(taskId);
	auto& values = _panel->ui<Layout>("Panel_Value");
	for (const auto& [label, words] : {std::pair{"Label_Name", mission.name},
	                                   {"Label_GradeValue", mission.dis},
	                                   {"Label_SkillValue", mission.time_dis}})
		values.ui<TextBox>(label).set(text(words));
	showVipBadge(_panel->ui<Layout>("Panel_Image>Panel_VIPIcon"), mission.vip);
	fillTaskReward(mission.reward, mission.star);
}

void LayerTaskInfo::fillTaskReward(const std::string& reward, int frame) {
	const std::vector<TaskReward> pieces = MgrTask::splitTaskReward(reward);
	for (int i = 0; i < places; ++i) {
		auto& place = _panel->ui<Layout>(format("Panel_Icon_%d", {i + 1}));
		place.removeAll();
		const bool used = i < static_cast<int>(pieces.size());
		if (Layout* icon = used ? iconOf(pieces[i], frame) : nullptr) place.add(icon);
		place.touchEnabled = used && pieces[i].isItem();
		place.onClick([id = used ? pieces[i].id : 0] { tellAbout(id); });
	}
}

Layout* LayerTaskInfo::iconOf(const TaskReward& reward, int frame) const {
	constexpr RGBA edge{40, 28, 12};
	auto& templates = _root->ui<Layout>("Panel_Templates");
	const InfoItem* type = reward.isItem() ? g->_mgrItem->queryItemTypeById(reward.id) : nullptr;
	Layout* icon = type                      ? itemIcon(templates, *type, type->lock > 0)
	               : reward.isResource()     ? itemFrame(templates, frame, reward.id)
	               : reward.isAnyEquipment() ? itemFrame(templates, frame, equipmentIcon(reward.id))
	                                         : nullptr;
	if (!icon) return nullptr;
	auto& count = icon->ui<TextBox>("Label_Value");
	count.set(reward.count ? std::to_string(reward.count) : "");
	count.outline(edge, 1);
	icon->anchor = {};
	return icon;
}

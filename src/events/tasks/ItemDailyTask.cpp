#include "events/tasks/ItemDailyTask.h"

#include <algorithm>

#include "app/Global.h"
#include "app/widgets/putIcon.h"
#include "content/MgrString.h"
#include "events/shop/MgrVip.h"
#include "events/tasks/MgrTask.h"
#include "hangar/itemIcon.h"
#include "player/DataPlayer.h"

namespace {

bool leadsAway(const InfoTaskMission& mission) {
	return mission.type == TaskRate || mission.type == TaskInvite || mission.type == TaskLike;
}

void showSchedule(TextBox& label, const DataTaskInfo& task, const InfoTaskMission& mission) {
	constexpr int done = 12002, percent = 2028;
	label.visible = task.status != TaskRecord::finished;
	if (task.status == TaskRecord::claimed) return label.set(text(done));
	if (mission.vip < 1 && (mission.type == TaskRate || mission.type == TaskInvite)) label.visible = false;
	const bool counts = mission.v_int2 != 0 && g->_dataPlayer->vipLevel >= mission.vip;
	label.set(format(text(percent), {counts ? static_cast<int>(task.progress * 100.0 / mission.v_int2) : 0}));
}

void showLevel(Layout& slots, const Widget& star, const DataTaskInfo& task, bool starred) {
	constexpr int most = 3;
	const int level = task.achievement ? task.id % 100 : task.id / 1000;
	const int reached = task.status == TaskRecord::claimed ? level : level - 1;
	for (int i = 1; i <= most; ++i) {
		auto& slot = slots.ui<Image>(format("Image_Star%d", {i}));
		slot.visible = starred;
		if (!starred || i > reached) continue;
		auto* shining = star.clone();
		shining->anchor = shining->pos = {};
		slot.add(shining);
	}
}

}  // namespace

void showVipBadge(Layout& place, int level) {
	place.visible = level >= 1;
	putIcon(g->_mgrVip->queryInfoVipItem(level).badge_icon, place);
}

void fillDataTaskItem(Layout& row, Widget& templates, const DataTaskInfo& task, const InfoTaskMission& mission,
                      bool starred) {
	row.ui<TextBox>("Label_TaskName").set(text(mission.name));
	row.ui<TextBox>("Label_TaskValue").set(text(mission.dis));
	row.ui<Button>("Button_Draw").visible = task.status == TaskRecord::finished;
	row.ui<Button>("Button_Go").visible = leadsAway(mission) && task.status != TaskRecord::finished;
	if (Layout* icon = itemFrame(templates, mission.star, mission.icon)) {
		icon->anchor = {};
		icon->ui<TextBox>("Label_Value").set("");
		row.ui<Layout>("Panel_Icon").add(icon);
	}
	showVipBadge(row.ui<Layout>("Panel_VIPIcon"), mission.vip);
	showSchedule(row.ui<TextBox>("Label_Schedule"), task, mission);
	showLevel(row.ui<Layout>("Panel_Star"), templates.ui<Image>("Image_Star_B"), task, starred);
}

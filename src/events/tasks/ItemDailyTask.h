// Fills a row of the task screen.
#pragma once

#include "engine/Engine.h"

struct DataTaskInfo;
struct InfoTaskMission;

// Kinds of tasks that lead out of the game.
enum TaskAway : int { TaskRate = 134, TaskInvite = 135, TaskLike = 140 };

void showVipBadge(Layout& place, int level);  // of the level that a task needs; 0: none
// `starred`: an achievement, whose stars tell how often it was reached.
void fillDataTaskItem(Layout& row, Widget& templates, const DataTaskInfo&, const InfoTaskMission&, bool starred);

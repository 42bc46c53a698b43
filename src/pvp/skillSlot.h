// Slots for the skills of bosses and gods.
#pragma once

#include "engine/Engine.h"

// Shows a skill in the frame of its quality, from 0, white, to 4, orange; nothing for others. False then.
bool showSkill(Widget& slot, Widget& templates, int quality, int icon);
// Shows a picture without a frame, as dark as its tint makes it. 0: none.
void showSkillPicture(Widget& slot, int icon, RGBA tint = {});

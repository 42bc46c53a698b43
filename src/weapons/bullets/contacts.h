// Settles who has hit whom in this frame: shots, enemies, and the plane with all that protects it.
#pragma once

void doImpact(float dt);

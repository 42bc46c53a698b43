// What a crowded fight takes.
#pragma once

void fight();  // one frame, with more and more shots

// Pages of the tool's own, above the running scene, that show the game's widgets one beside the other.
#pragma once

void showItemIcons();
void showPageView();

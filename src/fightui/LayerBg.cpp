#include "fightui/LayerBg.h"

void LayerBg::setBgData(const std::string&, float) {}
void LayerBg::moveBg(float) {}
void LayerBg::setSprint(bool) {}
void LayerBg::resetBgData() {}

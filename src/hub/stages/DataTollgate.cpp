#include "hub/stages/DataTollgate.h"

#include <algorithm>

#include "app/Global.h"
#include "content/MgrConst.h"
#include "net/messages/StageRecords.h"

void DataTollgate::setData(const StageRecord* record) {
	stars = record ? std::clamp<int>(record->stars, 0, 3) : 0;
	timesLeft = record ? record->timesLeft : 0;
	passState = !record ? PassLocked : record->passed ? PassDone : PassOpen;
	actionCost = record ? record->actionCost : 0;
}

unsigned DataTollgate::getPower() const { return static_cast<unsigned>(std::max(0, section.power) * _ratio); }

void DataTollgate::setRatio(int step) { _ratio = step * g->_mgrConst->real(1123, 0.5f); }

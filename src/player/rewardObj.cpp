#include "player/rewardObj.h"

#include "app/Global.h"
#include "content/MgrIcon.h"
#include "player/MgrItem.h"

int rewardObj::resourceIcon() const {
	constexpr struct {
		int resource, icon;
	} resources[] = {{1, 101}, {2, 100}, {3, 107}, {4, 112}, {5, 113}, {30, 151}, {31, 9105}, {32, 2003}};
	for (const auto& [resource, icon] : resources)
		if (resource == id) return icon;
	return 0;
}

std::string rewardObj::iconName() const {
	if (const int icon = resourceIcon()) return g->_mgrIcon->findById(icon);
	const InfoItem* type = g->_mgrItem->queryItemTypeById(id);
	return type ? g->_mgrIcon->findById(type->icon) : "";
}

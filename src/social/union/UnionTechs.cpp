#include "social/union/UnionTechs.h"

#include "app/Global.h"
#include "player/DataPlayer.h"
#include "social/MgrUnion.h"
#include "social/union/LayerUnionMain.h"
#include "social/union/UnionPages.h"

void UnionTechs::showUnionTech() {
	UnionPageMembers& page = _screen.pages().members;
	page.show();
	page.list().clear();
	List* rows = page.list().open(UnionPageMembers::techs, 1, 0);
	const int own = g->_dataPlayer->getunionLevel();
	if (const UnionDataInfo* level = g->_mgrUnion->getUnionTechDataByLevel(own)) {
		std::vector<std::string> entries;
		MgrUnion::getFormatTechInfo("|", level->tech, entries);
		for (const std::string& entry : entries) add(*rows, own, entry);
	}
	for (int next = own + 1; next <= g->_mgrUnion->lastLevel(); ++next)
		if (const UnionDataInfo* level = g->_mgrUnion->getUnionTechDataByLevel(next)) add(*rows, next, level->inactive);
}

void UnionTechs::add(List& rows, int level, const std::string& entry) {
	std::vector<std::string> fields;
	MgrUnion::getFormatTechInfo(",", entry, fields);
	if (fields.empty()) return;
	auto* row = _screen.pages().members.panel().ui<Layout>("Panel_UnionSkill").clone<Layout>();
	initTechItem(level, *row, fields);
	rows.insert(row);
}

void UnionTechs::initTechItem(int, Layout&, const std::vector<std::string>&) {}

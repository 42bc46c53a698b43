/*
 * Fills the list of the members' page with techs, first those of the union's own level, then what
 * each higher level adds. showUnionTech() picks the entries, add() splits one into fields and
 * clones a row for it, and initTechItem() fills that row. The level travels along because it
 * decides whether the row is shown as locked.
 */
#include "social/union/UnionTechs.h"

#include <cstdlib>

#include "app/Global.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "player/DataPlayer.h"
#include "social/MgrUnion.h"
#include "social/union/LayerUnionMain.h"
#include "social/union/UnionPages.h"

void UnionTechs::showUnionTech() {
	UnionPageMembers& page = _screen.pages().members;
	page.askFor(UnionPageMembers::techs);  // all is here
	page.show();
	List* rows = page.list().open(UnionPageMembers::techs, 1, 0);
	const int own = g->_dataPlayer->getunionLevel();
	if (const UnionDataInfo* level = g->_mgrUnion->getUnionTechDataByLevel(own)) {
		// The text is nested: "|" parts the techs here, and add() then parts the fields of each at
		// the commas.
		std::vector<std::string> entries;
		MgrUnion::getFormatTechInfo("|", level->tech, entries);
		for (const std::string& entry : entries) add(*rows, own, entry);
	}
	// A later level brings one entry, which is not split at "|". With own level 3 and last level
	// 5, levels 4 and 5 are looked up, and one without data is skipped.
	for (int next = own + 1; next <= g->_mgrUnion->lastLevel(); ++next)
		if (const UnionDataInfo* level = g->_mgrUnion->getUnionTechDataByLevel(next)) add(*rows, next, level->inactive);
	page.tellIfEmpty(rows->count());
}

void UnionTechs::add(List& rows, int level, const std::string& entry) {
	std::vector<std::string> fields;
	MgrUnion::getFormatTechInfo(",", entry, fields);
	if (fields.empty()) return;
	auto* row = _screen.pages().members.panel().ui<Layout>("Panel_UnionSkill").clone<Layout>();
	initTechItem(level, *row, fields);
	rows.insert(row);
}

// What is missing of a tech counts as 0.
void UnionTechs::initTechItem(int level, Layout& row, const std::vector<std::string>& fields) {
	// Positions within an entry; field 0 is not read here.
	constexpr std::size_t value = 1, icon = 2, brings = 3, name = 4;
	constexpr int needsLevel = 27373;
	const auto number = [&fields](std::size_t i) { return i < fields.size() ? std::atoi(fields[i].c_str()) : 0; };
	const MgrString& texts = *g->_mgrString;
	row.ui<Image>("Image_Icon").load(g->_mgrIcon->findById(number(icon)));
	row.ui<TextBox>("Label_Name").set(texts.findById(number(name)));
	row.ui<TextBox>("Label_Skill").set(format(texts.findById(number(brings)), {number(value)}));
	// Techs in force were added with the union's own level, so they alone compare equal and show
	// neither lock nor explanation.
	const bool locked = g->_dataPlayer->getunionLevel() != level;
	row.ui<Image>("Image_Lock").visible = row.ui<TextBox>("Label_Explanation").visible = locked;
	row.ui<TextBox>("Label_Explanation").set(format(texts.findById(needsLevel), {level}));
}

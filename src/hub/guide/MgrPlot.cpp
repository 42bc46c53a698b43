#include "hub/guide/MgrPlot.h"

#include <algorithm>
#include <iterator>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/frame/MgrActiveView.h"
#include "app/utils/logAt.h"
#include "content/readTable.h"

bool MgrPlot::init() {
	logAt("Enter", "init", __LINE__);
	readRoles();
	readPlots();
	readHelp();
	logAt("Leave", "init", __LINE__);
	return true;
}

void MgrPlot::readRoles() {
	_roles.clear();
	readTable("SELECT `id`,`name`, `icon` FROM `role`",
	          [this](int id, IdbEnumerator& row) { readColumns(row, 1, _roles[id].name, _roles[id].icon); });
}

void MgrPlot::readPlots() {
	_plots.clear();
	readTable(
	    "SELECT `id_tollgate_section`,`id_stage`,`id_role`,`what` FROM `plot` WHERE `id`!=0 ORDER BY "
	    "`id_tollgate_section`,`id_stage`,`id`",
	    [this](int section, IdbEnumerator& row) {
		    int stage = 0;
		    InfoPlot line;
		    readColumns(row, 1, stage, line.id_role, line.what);
		    auto& stages = _plots[section];
		    if (stage >= 0 && stage < static_cast<int>(stages.size())) stages[stage].push_back(line);
	    });
}

void MgrPlot::readHelp() {
	_help.clear();
	readTable("SELECT * FROM `help`", [this](int, IdbEnumerator& row) {
		InfoPlotHelp& line = _help.emplace_back();
		readColumns(row, 2, line.help);
		readColumns(row, 4, line.text);
		readColumns(row, 6, line.speakerName, line.speaker, line.option);
	});
}

const InfoRole* MgrPlot::findInfoRole(int id) const { return findRow(_roles, id); }

const MgrPlot::Lines* MgrPlot::findSetInfoPlot(int sectionId, int stage) const {
	const auto* stages = findRow(_plots, sectionId);
	return stages && stage >= 0 && stage < static_cast<int>(stages->size()) ? &(*stages)[stage] : nullptr;
}

std::vector<InfoPlotHelp> MgrPlot::findPlotHelpInfo(int helpId) const {
	std::vector<InfoPlotHelp> lines;
	std::ranges::copy_if(_help, std::back_inserter(lines),
	                     [helpId](const InfoPlotHelp& line) { return line.help == helpId; });
	return lines;
}

int MgrPlot::getCurrentViewId() const { return g->_mgrActiveView->front(); }

#include "hub/guide/LayerGuiPlot.h"

#include <utility>

#include "app/Global.h"
#include "app/scenes/SceneFight.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "hub/stages/MgrTollgate.h"
#include "player/DataPlayer.h"

void LayerGuiPlot::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Plot.json", 10000);
	_speeches = {Speech::top(*_root), Speech::bottom(*_root)};
	for (Widget* touched : {static_cast<Widget*>(_root), static_cast<Widget*>(_speeches[0].panel),
	                        static_cast<Widget*>(_speeches[1].panel)})
		touched->onClick([this] {
			if (!SceneFight::held()) doNextPlot();
		});
	reset();
}

void LayerGuiPlot::doPlot(int part, const std::function<void()>& done) {
	_done = done;
	_leaving = false;
	const MgrTollgate& stages = *g->_mgrTollgate;
	if (stages.getTypeCurTollgate() != StagesNormal || stages.getCurPassState() != PassOpen) return end();
	reset();
	_part = part;
	doNextPlot();
}

void LayerGuiPlot::reset() {
	_line = -1;
	_typing.start("");
	for (Speech& speech : _speeches) {
		speech.name->set("");
		speech.words->set("");
		speech.panel->visible = false;
	}
	visible = false;
	updateOn(false);
}

void LayerGuiPlot::doNextPlot() {
	if (_leaving) return;
	if (!_typing.done()) {
		_typing.finish();
		_speeches[_line % 2].words->set(_typing.shown());
	}
	if (const InfoPlot* line = nextLine()) return say(*line);
	_line < 0 ? end() : leave();
}

const InfoPlot* LayerGuiPlot::nextLine() {
	const DataTollgate* stage = g->_mgrTollgate->getCurTollgateData();
	const MgrPlot::Lines* lines = stage ? g->_mgrPlot->findSetInfoPlot(stage->section.id, _part) : nullptr;
	if (!lines || _line + 1 >= static_cast<int>(lines->size())) return nullptr;
	return &(*lines)[++_line];
}

void LayerGuiPlot::say(const InfoPlot& line) {
	Speech& speech = _speeches[_line % 2];
	if (!speech.panel->visible) {
		speech.panel->visible = visible = true;
		updateOn(true);
		_root->play(speech.entry);
	}
	const InfoRole* role = g->_mgrPlot->findInfoRole(line.id_role);
	const int name = role ? role->name : 0;
	speech.name->set(name == MgrPlot::PLAYERS_OWN_NAME ? g->_dataPlayer->getPlayerName() : text(name));
	speech.face->load(g->_mgrIcon->findById(role ? role->icon : 0));
	speech.words->set("");
	_typing.start(text(line.what));
	_reading.reset();
}

void LayerGuiPlot::leave() {
	_leaving = true;
	_root->play("Out", [this] {
		reset();
		end();
	});
}

void LayerGuiPlot::end() {
	if (const auto done = std::exchange(_done, {})) done();
}

void LayerGuiPlot::update(float dt) {
	LayerBase::update(dt);
	if (_leaving) return;
	if (_typing.done()) {
		if (_reading.isTime(dt)) doNextPlot();
		return;
	}
	_typing.type();
	_speeches[_line % 2].words->set(_typing.shown());
}

#include "hub/guide/LayerHelpPlot.h"

#include "app/Global.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "hangar/LayerCompose.h"
#include "heroes/MgrPlayerInfo.h"
#include "player/DataPlayer.h"

namespace {

constexpr int generalTalk = TypeLayerGuiMain;  // for what has no talk of its own
constexpr char typing[] = "typing";
constexpr float letterSeconds = 0.025f, pauseSeconds = 1;
constexpr int clickMillis = 1000;  // quicker ones don't count

}  // namespace

void LayerHelpPlot::onEnter() {
	LayerBase::onEnter();
	_clicked = steadyMillis();
	_root = addLayout("UI_Plot.json");
	_root->background(RGBA{2, 8, 20, 140});
	_speeches = {Speech::top(*_root), Speech::bottom(*_root)};
	for (Speech& speech : _speeches) {
		speech.panel->visible = false;
		speech.name->set("");
		speech.words->set("");
		speech.panel->onClick([this, &speech] { click(speech); });
	}
	_root->onClick([this] { click({}); });
	addCloseButton();
}

void LayerHelpPlot::addCloseButton() {
	constexpr char pressed[] = "UI/Shared_01Close1.png";
	Button* close = Button::create("UI/Shared_01Close.png", pressed, pressed);
	close->name = "Button_Close";
	close->anchor = {0.5f, 1};
	close->pos = {_root->size().width / 2 - 40, _root->size().height / 2 - 20};
	close->onClick([] { closeScreen(ID); });
	add(close, 100);
}

void LayerHelpPlot::onExit() {
	LayerBase::onExit();
	stopTimer(typing);
}

// ---- the talk

void LayerHelpPlot::onShow(int helpId, int exchangeId) {
	_exchange = exchangeId;
	if (_exchange < 1) z = TypeLayerShop + 1;  // it may be about the shop; what is exchanged opens above its talk
	_lines = g->_mgrPlot->findPlotHelpInfo(helpId);
	if (_lines.empty()) _lines = g->_mgrPlot->findPlotHelpInfo(generalTalk);
	_line = 0;
	introduce();
	if (!isOver()) begin();
}

void LayerHelpPlot::introduce() {
	const auto& [speaker, player] = _speeches;
	if (!_lines.empty()) {
		speaker.name->set(text(_lines[0].speakerName));
		speaker.face->load(g->_mgrIcon->findById(_lines[0].speaker));
	}
	if (_lines.size() < 2) return;
	player.name->set(g->_dataPlayer->getPlayerName());
	player.face->load(g->_mgrIcon->findById(g->_mgrPlayerInfo->getPlayerHeadIconID(g->_dataPlayer->headIcon)));
}

void LayerHelpPlot::begin() {
	speech().panel->visible = true;
	speech().panel->tag = _lines[_line].option;
	speech().words->set("");
	_root->play(speech().entry);
	_typing.start(text(_lines[_line].text));
	_pause = 0;
	every(typing, letterSeconds, [this](float dt) { type(dt); });
}

void LayerHelpPlot::type(float dt) {
	if (_pause > 0) {
		if ((_pause -= dt) <= 0) begin();
		return;
	}
	if (!_typing.done()) {
		_typing.type();
		speech().words->set(_typing.shown());
		return;
	}
	if (_exchange < 1) {
		++_line;
		_pause = pauseSeconds;
	}
	if (_exchange > 0 || isOver()) stopTimer(typing);
}

// ---- touches

void LayerHelpPlot::click(const Speech& touched) {
	const int option = touched.panel ? touched.panel->tag : 0;
	if (_exchange > 0 && option > 0) {
		if (auto* exchange = openScreen<LayerCompose>()) exchange->showFormula(option, _exchange);
		return;
	}
	if (steadyMillis() - _clicked < clickMillis) return;
	_clicked = steadyMillis();
	onClickNextStep();
}

void LayerHelpPlot::onClickNextStep() {
	stopTimer(typing);
	if (!isOver()) {
		speech().panel->visible = true;  // a click in the pause shows the next line whole
		speech().words->set(text(_lines[_line].text));
		++_line;
	}
	isOver() ? closeSoon() : begin();
}

void LayerHelpPlot::closeSoon() {
	stopActions();
	after(1, [] { closeScreen(ID); });
}

#include "hub/endless/LayerUnlimitRankUp.h"

#include "app/Global.h"
#include "app/widgets/medals.h"
#include "app/widgets/putIcon.h"
#include "content/MgrString.h"
#include "events/activity/MgrActivity.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/endless/MgrUnlimit.h"
#include "net/MsgReader.h"

void LayerUnlimitRankUp::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_TheRankings.json");
	_root->ui<Button>("Button_Ok").onClick([this] { medalIcon(_place) ? initRankThree() : closeNextTime(); });
	_root->ui<Button>("Button_Continue").onClick([this] { closeNextTime(); });
}

void LayerUnlimitRankUp::initContent() {
	constexpr int endless = 11011;
	_contentKind = TypeLayerUnlimitRankUp;
	_root->ui<TextBox>("Label_Contest").set(text(endless));
	const DataUnlimitResult& result = g->_mgrUnlimit->result;
	fill("Panel_Up", result.newRank.head, fieldText(result.newRank.name), result.newRank.place);
	fill("Panel_Down", result.newRank.head, fieldText(result.oldRank.name), result.oldRank.place);
	_place = result.newRank.place;
	_root->ui<Image>("Image_Ranking").visible = false;
	initFirst();
}

void LayerUnlimitRankUp::initActiveContent() {
	_contentKind = TypeLayerActivity;
	const InfoActivity* activity = g->_mgrActivity->getCurrentActivity();
	_root->ui<TextBox>("Label_Contest").set(text(activity ? activity->name : 0));
	const MSG_RESP_RANKCHANGENOTIFY& change = g->_mgrActivity->showRankChange();
	fill("Panel_Up", change.head, fieldText(change.name), change.newRank);
	fill("Panel_Down", change.head, fieldText(change.name), change.oldRank);
	_place = change.newRank;
	_root->ui<Image>("Image_Ranking").load(change.picture ? "UI/UI_RankingUp_Patr5.png" : "UI/UI_RankingUp_Patr4.png");
	initFirst();
}

void LayerUnlimitRankUp::fill(const char* row, int head, const std::string& name, int place) {
	auto& panel = _root->ui<Layout>(row);
	putIcon(g->_mgrPlayerInfo->getPlayerHeadIconID(head), panel.ui<Layout>("Panel_Icon"));
	putIcon(medalIcon(place), panel.ui<Layout>("Panel_RankingIcon"));
	panel.ui<TextBox>("Label_Name").set(name);
	panel.ui<TextBox>("Label_RankingValue").set("");
	panel.ui<TextBox>("Label_ScoreValue").set(format(text(28114), {place}));
}

void LayerUnlimitRankUp::initFirst() {
	_root->play("TheRankings_Show");
	auto& rays = _root->ui<Layout>("Panel_RankingEffect");
	showRays(rays);
	rays.setScale(0);
	rays.run(act::seq({act::delay(0.8f), act::scaleTo(0.3f, 1)}));
}

void LayerUnlimitRankUp::initRankThree() {
	auto& page = _root->ui<Layout>("Panel_Ranking");
	page.visible = true;
	_root->ui<Layout>("Panel_LastWeekEndlessRanking").visible = false;
	showMedal(*_root, _place, page.ui<Layout>("Panel_Reward"), page.ui<Layout>("Panel_RewardWord"));
	auto& title = page.ui<Layout>("Panel_EndlessWord");
	putCopy(*_root, "Image_EndlessWord", title);
	if (_contentKind == TypeLayerActivity)
		if (auto* word = dynamic_cast<Image*>(title.children().front().get())) word->load("UI/UI_Endless_Patr12.png");
	_root->ui<Layout>("Panel_RankingEffect").removeAll();
	showRays(page.ui<Layout>("Panel_Reward_Effect"));
}

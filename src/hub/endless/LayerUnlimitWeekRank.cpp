#include "hub/endless/LayerUnlimitWeekRank.h"

#include "app/Global.h"
#include "app/widgets/medals.h"
#include "app/widgets/putIcon.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/endless/MgrUnlimit.h"
#include "net/MsgReader.h"

void LayerUnlimitWeekRank::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_LastWeekEndless.json");
	_root->ui<Button>("Button_IKnown").onClick([this] {
		g->_mgrUnlimit->getWeekRankReward() < 1 ? closeNextTime() : initReward();
	});
	_root->ui<Button>("Button_Draw").onClick([] { g->_mgrUnlimit->postWeekRankReward(); });
}

void LayerUnlimitWeekRank::initRank() {
	auto& list = _root->ui<List>("ListView_Ranking");
	list.clear();
	for (const SimpleUs& rank : g->_mgrUnlimit->getDataWeekRanks()) {
		auto* row = _root->ui<Layout>("Panel_Templates>Panel_Information").clone<Layout>();
		row->ui<TextBox>("Label_FriendName").set(fieldText(rank.name));
		row->ui<TextBox>("Label_GoldValue").set(std::to_string(rank.value));
		row->ui<TextBox>("Label_GoldValue_0").set("");
		const int medal = medalIcon(rank.place);
		row->ui<TextBox>("Label_Num").set(medal ? "" : std::to_string(rank.place));
		if (medal) putIcon(medal, row->ui<Layout>("Panel_Medal"));
		putIcon(g->_mgrPlayerInfo->getPlayerHeadIconID(rank.head), row->ui<Layout>("Panel_Icon"));
		list.insert(row);
	}
}

void LayerUnlimitWeekRank::initReward() {
	constexpr int goldIcon = 100, placeText = 28114;
	auto& page = _root->ui<Layout>("Panel_EndlessRankingReward ");
	page.visible = true;
	const int own = g->_mgrUnlimit->getWeekRankSeq();
	showMedal(*_root, own, page.ui<Layout>("Panel_Reward"), page.ui<Layout>("Panel_RewardWord"));
	const std::string& words = text(placeText);
	page.ui<TextBox>("Label_Place").set(medalIcon(own) ? "" : format(words, {own}));
	showRays(page.ui<Layout>("Panel_Reward_Effect"));
	putCopy(*_root, "Image_EndlessWord", page.ui<Layout>("Panel_EndlessWord"));

	auto& place = page.ui<Layout>("Panel_Icon");
	place.removeAll();
	auto* gold = _root->ui<Layout>("Panel_Icon_Gold").clone<Layout>();
	gold->pos = {};
	gold->ui<TextBox>("Label_Value").set(std::to_string(g->_mgrUnlimit->getWeekRankReward()));
	gold->ui<Image>("Image_Icon").load(g->_mgrIcon->findById(goldIcon));
	place.add(gold);
}

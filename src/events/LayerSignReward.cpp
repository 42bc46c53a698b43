#include "events/LayerSignReward.h"

#include "app/Global.h"
#include "app/widgets/putIcon.h"
#include "content/MgrString.h"
#include "content/readTable.h"
#include "hub/LayerGuiMain.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

constexpr int days = 7;

template <class T>
T& of(Layout& panel, const char* name, int day) {
	return panel.ui<T>(name + std::to_string(day));
}

}  // namespace

void LayerSignReward::onEnter() {
	constexpr int dayNumber = 18000;
	LayerBase::onEnter();
	_root = addLayout("UI_LandingSign.json");
	_days = &_root->ui<Layout>("Panel_BottomFrame");
	for (int day = 1; day <= days; ++day) {
		of<TextBox>(*_days, "Label_Day_", day).set(format(text(dayNumber), {day}));
		showReward(day);
	}
	_days->ui<Button>("Button_Function").onClick([this] { close(); });
}

void LayerSignReward::showReward(int day) {
	constexpr int diamonds = 1, gold = 2, diamondIcon = 101, goldIcon = 100;
	int kind = 0, amount = 0;
	readTable("SELECT * FROM sign_reward WHERE day=" + std::to_string(day),
	          [&](int, IdbEnumerator& columns) { readColumns(columns, 2, kind, amount); });
	of<TextBox>(*_days, "Label_Gold_", day).set(std::to_string(amount));
	putIcon(kind == diamonds ? diamondIcon : kind == gold ? goldIcon : 0, of<Layout>(*_days, "Panel_Icon_", day));
}

void LayerSignReward::onShow(int today) {
	for (int day = 1; day <= days; ++day) {
		of<TextBox>(*_days, "Label_State_", day).visible = day <= today;
		of<TextBox>(*_days, "Label_Gold_", day).visible = day > today;
	}
	if (today < 1 || today > days) return;
	auto& frame = of<Image>(*_days, "Image_IconFrame_", today);
	frame.takeFrom(_root->ui<Image>("Panel_Templates>Image_IconFrame_Light"));
	Skeleton* chest = Skeleton::create("U02_LandingSign_Box");
	if (!chest) return;
	chest->pos = frame.box().middle();
	frame.add(chest);
}

void LayerSignReward::close() {
	closeNextTime();
	const std::string& notice = g->_dataPlayer->gameNotice.url;
	if (!notice.empty()) g->_mgrLogin->popNoticeUrl(notice);
}

// Who has never paid gets an offer next, unless the whole hub goes.
void LayerSignReward::onExit() {
	LayerBase::onExit();
	auto* hub = findScreen<LayerGuiMain>();
	if (hub && g->_dataPlayer->rechargeTotal == 0) hub->after(0, [] { openScreen(TypeLayerRecharge); });
}

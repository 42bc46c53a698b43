#include "social/union/UnionPageMine.h"

#include <algorithm>

#include "app/Global.h"
#include "app/utils/DLStringHelper.h"
#include "app/utils/uiText.h"
#include "app/widgets/putIcon.h"
#include "content/MgrString.h"
#include "heroes/MgrPlayerInfo.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "social/MgrUnion.h"
#include "social/union/LayerUnionMain.h"
#include "social/union/UnionPages.h"

namespace {

// What only the leader may change.
constexpr struct {
	const char* button;
	UnionTextEntry::Kind text;
} changes[] = {{"Panel_Name>Panel_Info>Button_Recharging", UnionTextEntry::name},
               {"Panel_Box>Button_Change", UnionTextEntry::declaration},
               {"Panel_Box>Button_Change1", UnionTextEntry::notice}};

// The server keeps the ends of lines in four characters.
std::string inLines(const std::string& stored) { return DLStringHelper::replaceStr(stored, "\\r\\n", "\r\n"); }

}  // namespace

std::string getJob(int position) {
	constexpr int leader = 27382, positions = 4;
	return position >= 0 && position < positions ? text(leader + position) : "";
}

UnionPageMine::UnionPageMine(LayerUnionMain& screen) : UnionPage(screen, "Panel_1_MyUnion") {
	for (const auto& [button, text] : changes)
		_panel.ui<Button>(button).onClick([this, text] { _screen.pages().entry.showFindUnionPop(text); });
	_panel.ui<Button>("Panel_Box>Button_Donate").onClick([this] { _screen.pages().donations.showDonate(); });
	_panel.ui<TextBox>("Panel_Loading>Label_GainExpValue").outline({64, 56, 17, 255}, 2);
}

void UnionPageMine::reload() { g->_mgrUnion->ReqUnionDetailInfo(g->_dataPlayer->getunionId()); }

void UnionPageMine::showMyUnion(const MSG_RESP_ALLY_INFO& answer) {
	if (!isWanted()) return;
	show();
	light(MyUnion);
	_screen.initBottomButton();

	const auto set = [this](const char* label, const std::string& text) { _panel.ui<TextBox>(label).set(text); };
	putIcon(g->_mgrPlayerInfo->getPlayerHeadIconID(answer.emblem), _panel.ui<Widget>("Panel_Icon_Head>Panel_Icon"));
	setInLine(_panel.ui<TextBox>("Panel_Name>Panel_Info>Label_Name"), fieldText(answer.name));
	set("Panel_Name>Panel_Info>Label_Upgrade", std::to_string(answer.unionId));
	set("Panel_Box>Label_PowerVelue", std::to_string(answer.energy));
	set("Panel_Box>Label_RatingVelue", std::to_string(answer.level));
	set("Panel_Box>Label_ChiefVelue", fieldText(answer.chief));
	set("Panel_Box>Label_MemberVelue", format("%d / %d", {answer.members, answer.mostMembers}));
	set("Panel_Box>Label_DeclarationVelue", inLines(fieldText(answer.declaration)));
	set("Panel_Box>Label_NoticeVelue", inLines(fieldText(answer.notice)));
	set("Panel_Setting>Panel_Setting>Label_PowerVelue", std::to_string(answer.leastForce));
	showExperience(answer.experience);
	showSettings(answer.settings);
	for (const auto& change : changes)
		_panel.ui<Button>(change.button).visible = g->_dataPlayer->getunionPosition() == 0;
}

void UnionPageMine::showExperience(int experience) {
	const UnionDataInfo* level = g->_mgrUnion->getUnionTechDataByLevel(g->_dataPlayer->getunionLevel());
	const int needed = level ? level->exp : 0;
	_panel.ui<TextBox>("Panel_Loading>Label_GainExpValue").set(format("%d/%d", {level ? experience : 0, needed}));
	_panel.ui<LoadingBar>("Panel_Loading>ProgressBar_EquipStrengthen")
	    .setPercent(needed > 0 ? 100.f * static_cast<float>(experience) / static_cast<float>(needed) : 0);
}

// The server answers a change with the settings as they are then.
void UnionPageMine::showSettings(int settings) {
	constexpr struct {
		const char* image;
		MSG_RESP_ALLY_INFO::Setting setting;
	} switches[] = {{"Panel_Setting>Image_Get1", MSG_RESP_ALLY_INFO::wantsForce},
	                {"Panel_Setting>Image_Get2", MSG_RESP_ALLY_INFO::takesEverybody}};
	for (const auto& [name, setting] : switches) {
		auto& image = _panel.ui<Image>(name);
		image.load(settings & setting ? "UI/UI_Shared_Button_PitchOn.png" : "UI/UI_Union_Button_Get2.png");
		image.touchEnabled = true;
		image.onClick([this, changed = settings ^ setting] {
			_screen.setMyUnoinBtnShowHide(0);
			g->_mgrUnion->ReqMyUnionSetting(changed);
		});
	}
}

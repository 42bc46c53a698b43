#include "social/LayerHelpFriend.h"

#include "app/Global.h"
#include "app/widgets/putIcon.h"
#include "content/MgrString.h"
#include "events/shop/MgrVip.h"
#include "heroes/MgrPlayerInfo.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "social/LayerFriendPlaneAvatar.h"
#include "social/MgrMail.h"

void LayerHelpFriend::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_HelpFriends.json");
	_root->ui<Button>("Button_Ok").onClick([this] { closeNextTime(); });
}

void LayerHelpFriend::onExit() {
	LayerBase::onExit();
	g->_mgrMail->readResults.clear();  // the next help begins anew
}

void LayerHelpFriend::initContent(int wages) {
	constexpr int worth = 4022;
	_root->ui<TextBox>("Label_WagesValue").set(std::to_string(wages));
	auto& rows = _root->ui<List>("ListView_PlayerPic");
	rows.clear();
	for (const auto& [id, helper] : g->_mgrMail->readResults) {
		auto* row = _root->ui<Layout>("Panel_Templates>Panel_Player").clone<Layout>();
		row->ui<TextBox>("Label_Player").set(fieldText(helper.name));
		row->ui<TextBox>("Label_HelpValue").set(format(text(worth), {int{helper.help}}));
		putIcon(g->_mgrPlayerInfo->getPlayerHeadIconID(helper.head), row->ui<Layout>("Panel_PlayerPic"));
		putIcon(g->_mgrVip->queryInfoVipItem(helper.vip).badge_icon, row->ui<Layout>("Panel_VIPIcon"));
		rows.insert(row);
	}

	auto& place = _root->ui<Layout>("Panel_PlayerFighter");
	place.removeAll();
	const FighterPlaneObject* plane = g->_dataPlayer->getFighterPlaneForceManager().getCurPlane();
	const int fighter = plane ? plane->getComponentId(EquipFighter) : 0;
	const int wingman = plane ? plane->getComponentId(EquipWingman) : 0;
	if (fighter < 1 || wingman < 1) return;
	auto* avatar = LayerFriendPlaneAvatar::create();
	avatar->setFriendPlane(fighter, wingman);
	avatar->pos = place.box().middle();
	place.add(avatar);
}

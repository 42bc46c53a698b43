// The answers to the login and to the way back after a loss.
#include "app/Global.h"
#include "heroes/MgrGod.h"
#include "hub/NewGuideManager.h"
#include "login/MgrLogin.h"
#include "net/MgrMsgProcess.h"
#include "net/NetMsg.h"
#include "net/messages/LoginRecords.h"
#include "net/messages/PlayerRecords.h"
#include "net/messages/messages.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/MgrBossBuild.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/MgrPVPBossView.h"

namespace {

#pragma pack(push, 1)
// The head's 12 bytes and the channel make the 14 that the size field announces, which needs the
// packing.
struct ChatChannel : MsgHead {
	explicit ChatChannel(std::uint16_t channel) : MsgHead{sizeof(ChatChannel), 10300}, channel(channel) {}
	std::uint16_t channel;
};
static_assert(sizeof(ChatChannel) == 14);
#pragma pack(pop)

constexpr std::uint16_t worldChat = 11, noWorldChat = 12;
constexpr int guideStarted = 1030, guideSteps = 1020;

struct Msg_Resp_Login_Server : wirlon::TNetMsg<MSG_RESP_LOGIN_LS, 10002> {
	void ProcessMsg() override {
		g->_mgrLogin->resp_MSG_LOGIN_SERVER(record());
		// The player's setting picks 11 or 12; without a stored one the default is true, and 11 is
		// sent. It goes out whatever the login's result.
		g->_mgrNetMsg->sendMsg(ChatChannel(settings::getBool("ChatPrint", true) ? worldChat : noWorldChat));
	}
};

struct Msg_Resp_Login : wirlon::TNetMsg<MSG_RESP_LOGIN, 10004> {
	void ProcessMsg() override { g->_mgrLogin->resp_MSG_LOGIN(record()); }
};

struct MsgLogin_UserInfo : wirlon::TNetMsg<MSG_RESP_LOGIN_USERINFO, 10005> {
	void ProcessMsg() override {
		// With 0 here nothing is set up and no further requests are sent.
		if (record().unParam == 0) return;
		g->_mgrGod->InitStaticData();
		MgrPVPBossView::getInstance()->initMVC();
		// This compares with the player known so far, so it must come before initUserInfo takes in
		// the new record. The same player keeps his items, and the backpack's pages then update
		// them; another one's must not be mixed with them.
		if (record().playerId != g->_dataPlayer->playerId) g->_mgrItem->clear();
		g->_dataPlayer->initUserInfo(record());
		g->_mgrLogin->resp_MSG_LOGIN_USERINFO(record());
		// The requests go out once the player's data and the login have taken in the record.
		g->_mgrBossBuild->sendRequestBossBuild();
		g->_mgrPVPBoss->reqBossList();
	}
};

struct MsgRespRelogin : wirlon::TNetMsg<MSG_RESP_RELOGIN, 10053> {
	void ProcessMsg() override { g->_mgrLogin->finishReConnect(record()); }
};

struct MsgRespGuideStep : wirlon::TNetMsg<MSG_RESP_GUIDE_STEP, 10051> {
	void ProcessMsg() override {
		if (record().result != 0) return;
		const int trigger = static_cast<int>(record().trigger);
		// Trigger 3 is logged as 1020 + 3 = 1023, while trigger 0 is logged as 1030 and not as
		// 1020. The guide itself gets the plain trigger.
		g->_mgrLogin->postTraceLog(trigger ? guideSteps + trigger : guideStarted);
		NOTIFICATION_NEWGUIDEMGR::Notify(GuideTrigger, nullptr, trigger, false);
	}
};

}  // namespace

void registerLoginMessages(MgrMsgProcess& messages) {
	messages.handle<Msg_Resp_Login_Server>();
	messages.handle<Msg_Resp_Login>();
	messages.handle<MsgLogin_UserInfo>();
	messages.handle<MsgRespGuideStep>();
	messages.handle<MsgRespRelogin>();
}

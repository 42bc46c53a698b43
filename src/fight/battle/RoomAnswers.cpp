#include "fight/battle/RoomAnswers.h"

#include "app/Global.h"
#include "fight/battle/MgrBattle.h"
#include "fightui/LayerGuiFight.h"
#include "net/MgrMsgProcess.h"
#include "player/DataPlayer.h"

namespace {

EndlessRoom& room() { return g->_mgrBattle->room; }

template <class Record>
bool show(const char* notification, const Record& record) {
	if (!findScreen<LayerGuiFight>()) return false;
	RoomNotice<Record> payload(record);
	notice::post(notification, &payload);
	return true;
}

void statusCame(const MSG_SYNC_Room_Status& record) {
	if (record.status > MSG_SYNC_Room_Status::stays) return;
	if (record.playerId == g->_dataPlayer->playerId && record.status != MSG_SYNC_Room_Status::stays)
		room().setRoomReady(record.status == MSG_SYNC_Room_Status::comes);
	if (!show("NotificationRoomStatus", record)) room().setRoomStatusInfo(record);
}

void rewardCame(const MSG_SYNC_Room_Reward& record) {
	show("NotificationRoomReward", record);
	room().setRoomRewardInfo(record);
}

void rankCame(const MSG_SYNC_Room_Rank& record) {
	show("NotificationRoomRank", record);
	room().setRoomRankInfo(record);
}

void settleCame(const MSG_SYNC_Room_Settle& record) {
	if (!show("NotificationRoomSettle", record)) room().setRoomSettleInfo(record);
}

}  // namespace

void hearRoom() {
	MgrMsgProcess& server = *g->_mgrMsgProcess;
	server.handle(statusCame);
	server.handle(rewardCame);
	server.handle(rankCame);
	server.handle(settleCame);
}

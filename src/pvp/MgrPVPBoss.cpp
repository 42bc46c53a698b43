#include "pvp/MgrPVPBoss.h"

#include "app/Global.h"
#include "content/readTable.h"
#include "net/MgrMsgProcess.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "net/messages/CardRecords.h"

namespace {

void godsCame(const MSG_RESP_QUERY_GODBOSS& answer) {
	for (const int id : arrived(answer, answer.ids, answer.gods)) g->_mgrPVPBoss->addGod(id);
}

}  // namespace

bool MgrPVPBoss::init() {
	g->_mgrMsgProcess->handle(godsCame);
	_bosses.clear();
	return readTable("SELECT `id`,`name`,`animation`,`icon` FROM `boss`", [this](int id, IdbEnumerator& row) {
		InfoPVPBoss& boss = _bosses[id];
		readColumns(row, 1, boss.name, boss.animation, boss.icon);
	});
}

void MgrPVPBoss::reqBossList() {
	g->_mgrNetMsg->ask(10752);
	g->_mgrNetMsg->ask(10700);
}

const InfoPVPBoss* MgrPVPBoss::getPVPBossInfoById(int id) const { return findRow(_bosses, id); }

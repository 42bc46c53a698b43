#include "social/MgrFriends.h"

#include <algorithm>

#include "app/Global.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/FriendRecords.h"

namespace {

void stagesCame(const MSG_RESP_GETSTAGEFRIENDINFO& page) { g->_mgrFriends->addStageFriendInfo(page); }

}  // namespace

MgrFriends::MgrFriends() { g->_mgrMsgProcess->handle(stagesCame); }

const std::vector<DataStageFriendInfo>& MgrFriends::friendsAt(int sectionId) const {
	static const std::vector<DataStageFriendInfo> nobody;
	const auto found = _atStage.find(sectionId);
	return found == _atStage.end() ? nobody : found->second;
}

void MgrFriends::addStageFriendInfo(const MSG_RESP_GETSTAGEFRIENDINFO& page) {
	if (_listEnds) _atStage.clear();
	_listEnds = page.last != 0;
	for (const StageFriend& row : arrived(page, page.friends, page.count)) {
		const DataStageFriendInfo one{static_cast<int>(row.playerId), static_cast<int>(row.vip), row.head,
		                              fieldText(row.name)};
		for (const std::uint32_t stage : {row.stage, row.heroStage}) {
			if (stage == 0) continue;
			auto& friends = _atStage[static_cast<int>((stage - 1) / 10)];
			const auto known =
			    std::find_if(friends.begin(), friends.end(), [&](const auto& other) { return other.id == one.id; });
			known == friends.end() ? friends.push_back(one) : static_cast<void>(*known = one);
		}
	}
}

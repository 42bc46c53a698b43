#include "heroes/MgrGod.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "content/DB_TableList.h"
#include "hangar/LayerCompose.h"
#include "heroes/LayerCardShow.h"
#include "net/MessageNotice.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/GodRecords.h"
#include "player/ItemTables.h"

namespace {

constexpr int ofType = 10000, firstForm = 101;  // star 1, grade 1

void tellGodScreens(const MsgHead& news) {
	NOTIFICATION_COMMON_STRUCT payload("Hero_Mgr_Msg", news);
	notice::post("Hero_Mgr_Msg", &payload);
}

template <class Record>
void passOn() {
	g->_mgrMsgProcess->handle<Record>([](const Record& answer) {
		tellGodScreens(answer);
		MgrMsgProcess::tellGuide(answer);
	});
}

const Item_Hero* ofSameType(const std::map<int, Item_Hero>& gods, int id) {
	const auto found = std::ranges::find_if(gods, [id](const auto& god) { return god.first / ofType == id / ofType; });
	return found == gods.end() ? nullptr : &found->second;
}

}  // namespace

bool MgrGod::init() {
	g->_mgrMsgProcess->handle<MSG_RESP_REFRESHGOD>([](const auto& changes) {
		g->_mgrGod->CacheGodInfo(changes);
		tellGodScreens(changes);
		if (auto* cards = findScreen<LayerCardShow>()) cards->RefenceCardShow();
	});
	g->_mgrMsgProcess->handle<MSG_RESP_REFRESHGODCHIP>([](const auto& changes) {
		g->_mgrGod->CacheGodChipInfo(changes);
		tellGodScreens(changes);
		g->_mgrGod->tellAuction(changes.unParam);
		if (auto* exchange = findScreen<LayerCompose>()) exchange->refreshFormula();
	});
	passOn<MSG_RESP_GOD>();
	passOn<MSG_RESP_GOD_STAR>();
	passOn<MSG_RESP_GOD_RETURN>();
	return true;
}

void MgrGod::clear() {
	_gods.clear();
	_chips.clear();
}

void MgrGod::InitStaticData() {
	if (!_templates.empty()) return;
	const DB_TableList& tables = DB_TableList::getInstance();
	for (const auto& [id, row] : tables.gods.all())
		if (id % ofType == firstForm) _templates[id] = Item_Hero::FromDBGodObj(row);
	for (const auto& [id, type] : tables.itemTypes.all())
		if (type.id_item_type_type == ResGodChip) _chipTypes[id].id = id;
	for (int group = 1; const DB_God_GroupItem* row = tables.godGroups.FindItem(group); ++group) {
		std::set<int> members;
		for (const std::string& member : DB_BaseItem::split(row->godStr, ","))
			members.insert(std::atoi(member.c_str()));
		for (const int member : members) {
			_partners[member].insert(members.begin(), members.end());
			_partners[member].erase(member);
		}
	}
}

// ---- the server's changes

int MgrGod::CacheGodInfo(const MSG_RESP_REFRESHGOD& message) {
	const auto changes = arrived(message, message.changes, message.count);
	for (const GodChange& change : changes) {
		const int id = static_cast<int>(change.god.id);
		if (change.operation == GodChange::remove) _gods.erase(id);
		if (change.operation == GodChange::add || change.operation == GodChange::modify)
			_gods[id] = Item_Hero::FromGodObj(change.god);
	}
	return static_cast<int>(changes.size());
}

int MgrGod::CacheGodChipInfo(const MSG_RESP_REFRESHGODCHIP& message) {
	const auto changes = arrived(message, message.changes, message.count);
	for (const ChipChange& change : changes) {
		const int id = change.chips.id;
		if (change.operation == GodChange::remove) _chips.erase(id);
		if (change.operation == GodChange::add || change.operation == GodChange::modify)
			_chips[id] = Item_Clip::FromChipInfo(change.chips);
	}
	return static_cast<int>(changes.size());
}

void MgrGod::tellAuction(std::uint32_t param) const {
	constexpr std::uint16_t chipsOfGods = 10764;
	MsgHead news{0, chipsOfGods, 0, param};
	NOTIFICATION_COMMON_STRUCT payload("NotificationAuctionGodChipList", news);
	notice::post(payload.name, &payload);
}

bool MgrGod::awaitsAnswer() const {
	return g->_mgrMsgProcess->awaits({MSG_RESP_GOD::ID, MSG_RESP_GOD_STAR::ID, MSG_RESP_GOD_RETURN::ID});
}

// ---- looking up

const Item_Hero* MgrGod::getHeroLike(int id) const { return ofSameType(_gods, id); }
const Item_Hero* MgrGod::getHeroStaticLike(int id) const { return ofSameType(_templates, id); }

std::vector<int> MgrGod::GetGroupChipList(int id) const {
	std::vector<int> list{id};
	if (const auto* others = findRow(_partners, id)) list.insert(list.end(), others->begin(), others->end());
	return list;
}

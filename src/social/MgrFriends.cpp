/*
 * Holds the player's friends, requests and suggestions, and which friends have reached which
 * chapter, and keeps them in step with the server. The constructor registers a handler for each
 * answer; the handlers turn rows into items, change the lists and then tell LayerFriends, if it is
 * open, to draw them anew. Long answers come in parts, and the screen hears of friends and
 * requests only with the last one. Ids are kept as int throughout, so they have to be cast the
 * same way before they are compared.
 */
#include "social/MgrFriends.h"

#include <algorithm>
#include <utility>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrConst.h"
#include "content/readTable.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "player/ItemTables.h"
#include "social/LayerFriendPlaneAvatar.h"
#include "social/LayerFriends.h"

namespace {

using List = MgrFriends::List;

// Tells whether he was in the list, which lets operated redraw the screen only when something has
// really gone.
bool removeFrom(List& list, int id) {
	const auto found = std::ranges::find(list, id, &DataFriendItem::id);
	if (found == list.end()) return false;
	list.erase(found);
	return true;
}

// ---- the server's answers

template <class Row>
DataFriendItem playerOf(const Row& row) {
	DataFriendItem item;
	item.id = static_cast<int>(row.playerId);
	item.name = fieldText(row.name);
	item.unionName = fieldText(row.unionName);
	item.head = row.head;
	item.vip = row.vip;
	item.force = row.force;
	item.look = static_cast<int>(row.look);
	return item;
}

DataFriendItem itemOf(const FriendRow& row) {
	DataFriendItem item = playerOf(row);
	item.lastLogin = row.lastLogin;
	item.given = row.given != 0;
	return item;
}

DataFriendItem itemOf(const StrangerRow& row) {
	DataFriendItem item = playerOf(row);
	item.state = row.state;
	return item;
}

void friendsCame(const MSG_RESP_GETFRIENDINFO& part) {
	MgrFriends& friends = *g->_mgrFriends;
	// Each part carries the totals and overwrites them, while its rows are added to those that
	// came before. Friends who are in the list already are skipped by addFriend.
	friends.friendCount = bounded(part.friendCount);
	friends.friendPlaces = bounded(part.places);
	friends.requestCount = bounded(part.requests);
	for (const FriendRow& row : arrived(part, part.friends, part.count)) friends.addFriend(itemOf(row));
	auto* screen = findScreen<LayerFriends>();
	if (part.last && screen) screen->onRespFriendListInfo();
}

void strangersCame(const MSG_RESP_GETTMPFRIENDINFO& part) {
	constexpr std::uint32_t mostBelieved = 100;
	// A part that claims more than 100 rows is dropped whole, before its rows are read.
	if (part.count > mostBelieved) return;
	for (const StrangerRow& row : arrived(part, part.strangers, part.count)) g->_mgrFriends->addTempFriend(itemOf(row));
	auto* screen = findScreen<LayerFriends>();
	if (part.last && screen) screen->onRespTmpFrinedInfo();
}

void suggestionsCame(const MSG_RESP_GETRECFRIENDINFO& part) {
	const auto rows = arrived(part, part.strangers, static_cast<std::int32_t>(part.count));
	if (rows.empty()) return;
	for (const StrangerRow& row : rows) {
		g->_mgrFriends->removeRecFriendByFriendID(static_cast<int>(row.playerId));  // asked for twice on a slow line
		// As the old entry was removed first, the newer row wins here. With friends and requests
		// it is the other way round: the entry that is there stays.
		g->_mgrFriends->addRecFriend(itemOf(row));
	}
	g->_mgrFriends->sortByAttackFriendRecList();
	if (auto* screen = findScreen<LayerFriends>()) screen->onRespResFriend();
}

void found(const MSG_RESP_FINDFRIEND& answer) {
	constexpr int nobody = 1072;
	// A result other than 0 is itself the number of the text to show.
	if (answer.result) return LayerTip::OpenDialog(static_cast<int>(answer.result));
	if (!answer.found.playerId) return LayerTip::OpenDialog(nobody);
	DataFriendItem item = itemOf(answer.found);
	item.vip = item.look = 0;  // a search doesn't tell them
	if (auto* screen = findScreen<LayerFriends>()) screen->onRespFriendSearch(item);
}

// Some of these serve twice, as the server's result and as the number of the text that LayerTip
// shows.
enum Result : std::uint32_t {
	listChanged = 13004,
	actionGiven = 13006,
	listFull = 13011,
	requestGone = 13014,
	requestSent = 13016,
	friendsNow = 13019
};

void operated(const MSG_RESP_FRIEND_OP& answer) {
	constexpr int requestExpired = 1076;
	MgrFriends& friends = *g->_mgrFriends;
	auto* screen = findScreen<LayerFriends>();
	const int id = static_cast<int>(answer.playerId);
	switch (answer.result) {
		case 0:
			// Result 0 doesn't say what succeeded, so a sent request is told here; then it goes
			// the way of the other successes.
			if (answer.operation == AskFriend) LayerTip::OpenDialog(requestSent);
			[[fallthrough]];
		case actionGiven:
		case requestSent:
		case friendsNow:
			if (screen) screen->onRespFreindOperate(answer.operation, id);
			return;
		case listChanged:
			LayerTip::OpenDialog(listChanged);
			if (screen) screen->initLayer();
			return;
		case listFull:
			// The entry is taken off the suggestions or the requests, depending on what was tried,
			// and the screen is redrawn only if it was there. The dialog for more places opens
			// either way.
			if (answer.operation == AskFriend && friends.removeRecFriendByFriendID(id) && screen)
				screen->onRespResFriend();
			if (answer.operation == AcceptFriend && friends.removeTempFriendByFriedID(id) && screen)
				screen->onRespTmpFrinedInfo();
			return LayerTip::OpenConfirmExtendFriend();
		case requestGone:
			LayerTip::OpenDialog(requestExpired);
			friends.removeTempFriendByFriedID(id);
			if (screen) screen->onRespTmpFrinedInfo();
			return;
		default:
			// Any other result is shown by its number, but not over a tip that is open already.
			if (!findScreen<LayerTip>()) LayerTip::OpenDialog(static_cast<int>(answer.result));
	}
}

}  // namespace

MgrFriends::MgrFriends() {
	// The message manager must exist before this one is made. The handlers look up g->_mgrFriends
	// only when a message comes, so it needn't be set yet.
	MgrMsgProcess& messages = *g->_mgrMsgProcess;
	messages.handle(friendsCame);
	messages.handle(strangersCame);
	messages.handle(suggestionsCame);
	messages.handle(found);
	messages.handle(operated);
	messages.handle<MSG_RESP_GETSTAGEFRIENDINFO>([](const auto& part) { g->_mgrFriends->stagesCame(part); });
}

void MgrFriends::forget() {
	cleanFriendList();
	cleanTempFrieldList();
	cleanFriendRecList();
	cleanStageFriendInfo();
	friendCount = friendPlaces = requestCount = 0;
	// Lets the next part of the stage answer begin a new collection, even if the last answer was
	// broken off midway.
	_sIsFirst = true;
}

// ---- the lists

void MgrFriends::addFriend(const DataFriendItem& one) {
	if (!isContain(one.id, false)) _friendList.push_back(one);
}

void MgrFriends::addTempFriend(const DataFriendItem& one) {
	if (!isContain(one.id, true)) _friendTempList.push_back(one);
}

// Takes a wide id so that one beyond 32 bits is refused instead of being cut down to somebody
// else's. 3000000000 is looked for as -1294967296, just as playerOf has stored it.
bool MgrFriends::isContain(long long id, bool temp) const {
	// Lists keep ids above 2^31 as negative numbers.
	return id <= UINT32_MAX &&
	       std::ranges::count(temp ? _friendTempList : _friendList, static_cast<int>(id), &DataFriendItem::id) > 0;
}

DataFriendItem MgrFriends::getTempFriendByFriendId(int id) const {
	const auto found = std::ranges::find(_friendTempList, id, &DataFriendItem::id);
	// For an unknown id this is a default item, and otherwise a copy, so changing it doesn't
	// change the list.
	return found == _friendTempList.end() ? DataFriendItem() : *found;
}

bool MgrFriends::removeFriendByFriendID(int id) { return removeFrom(_friendList, id); }
bool MgrFriends::removeTempFriendByFriedID(int id) { return removeFrom(_friendTempList, id); }
bool MgrFriends::removeRecFriendByFriendID(int id) { return removeFrom(_friendRecList, id); }

// Marks the friend as given to in the list at hand, without a new one from the server; false means
// that he isn't in it.
bool MgrFriends::setFriendActionById(int id) {
	const auto found = std::ranges::find(_friendList, id, &DataFriendItem::id);
	if (found != _friendList.end()) found->given = true;
	return found != _friendList.end();
}

void MgrFriends::sortByAttackFriendRecList() {
	// The strongest come first, and those of equal force stay in the order in which they came.
	std::ranges::stable_sort(_friendRecList, std::greater(), &DataFriendItem::force);
}

void MgrFriends::placesBought() {
	constexpr int placesOfPurchase = 1005;
	// Raised here at once; the next part of the friend list overwrites it with the server's
	// number.
	friendPlaces += g->_mgrConst->integer(placesOfPurchase, 5);
	if (auto* screen = findScreen<LayerFriends>()) screen->initElement();
}

LayerFriendPlaneAvatar* MgrFriends::getFriendPlaneAvatar(const std::vector<Props>& parts) {
	int fighter = 0, wingman = 0;
	for (const Props& part : parts) {
		const int type = static_cast<int>(part.typeId);
		// The digits above the last five tell the kind of a part: 1200345 / 100000 is 12. If there
		// are several of a kind, the last one counts, and without both a fighter and a wingman
		// there is no avatar.
		if (type / 100000 == EquipFighter) fighter = type;
		if (type / 100000 == EquipWingman) wingman = type;
	}
	if (!fighter || !wingman) return nullptr;
	auto* avatar = LayerFriendPlaneAvatar::create();
	avatar->setFriendPlane(fighter, wingman);
	return avatar;
}

// ---- how far they have come

void MgrFriends::cleanStageFriendInfo() {
	_stageFriendInfoMap.clear();
	_heroStageFriendInfoMap.clear();
}

// The caller puts stage numbers into chapter and heroChapter. They are turned into chapters here,
// in the own copy, before they serve as keys.
void MgrFriends::addStageFriendInfo(DataStageFriendInfo one) {
	// Ten stages make a chapter, counted from 0: stages 1 to 10 give 0, and 11 gives 1. Stage 0 or
	// less gives -1, a key of its own apart from the first chapter.
	const auto chapterOf = [](int stage) { return stage > 0 ? (stage - 1) / 10 : -1; };
	// True: he was there before.
	const auto file = [&one](StageFriends& friends) {
		const auto known = std::ranges::find(friends, one.id, &DataStageFriendInfo::id);
		const bool there = known != friends.end();
		// A friend known in this chapter is overwritten in place, so he isn't listed twice there.
		there ? static_cast<void>(*known = one) : friends.push_back(one);
		return there;
	};
	one.chapter = chapterOf(one.chapter);
	one.heroChapter = chapterOf(one.heroChapter);
	if (!file(_stageFriendInfoMap[one.chapter])) file(_heroStageFriendInfoMap[one.heroChapter]);
}

const MgrFriends::StageFriends* MgrFriends::getStageFriendInfo(int chapter) const {
	return findRow(_stageFriendInfoMap, chapter);
}

const MgrFriends::StageFriends* MgrFriends::getHeroStageFriendInfo(int chapter) const {
	return findRow(_heroStageFriendInfoMap, chapter);
}

const MgrFriends::StageFriends& MgrFriends::friendsAt(int sectionId) const {
	// Lives on after the call, so a reference to it can be returned when neither map has the
	// chapter. The normal stages are asked first, the hero stages only if those have no entry.
	static const StageFriends nobody;
	const StageFriends* friends = getStageFriendInfo(sectionId);
	if (!friends) friends = getHeroStageFriendInfo(sectionId);
	return friends ? *friends : nobody;
}

void MgrFriends::stagesCame(const MSG_RESP_GETSTAGEFRIENDINFO& part) {
	// Only the first part of an answer empties the maps. With three parts the flag is true, false,
	// false on arrival, and the last one sets it to true again for the next answer.
	if (_sIsFirst) cleanStageFriendInfo();
	_sIsFirst = part.last != 0;
	for (const StageFriend& row : arrived(part, part.friends, part.count))
		addStageFriendInfo({static_cast<int>(row.playerId), static_cast<int>(row.vip), row.head, fieldText(row.name),
		                    static_cast<int>(row.stage), static_cast<int>(row.heroStage)});
}

/*
 * Sorts the chat lines that arrive and keeps them for whoever shows them. The handler that init
 * registers passes each line to addChatMsg, which drops it, turns it into a pop-up, or stores it
 * under its channel and tells the open chat screen. When the chat is closed, or a system line
 * comes while another channel is shown, tellHub queues the text for the hub too. Requests empty
 * what they ask for, since the answer brings the lines again.
 */
#include "social/MgrChat.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/DB_TableList.h"
#include "content/MgrString.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/MgrBuilds.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/PaidAction.h"
#include "player/DataPlayer.h"
#include "social/LayerChat.h"
#include "social/MgrUnion.h"

namespace {

void lineCame(const MSG_CHAT_MESSAGE& line) { g->_mgrChat->addChatMsg(line); }

bool within(int kind, int first, int last) { return kind >= first && kind <= last; }

std::string itemNotice(const std::string& player, int type) {
	constexpr int found = 28135;
	// An id that the table doesn't know gives an empty notice, which tellHub leaves out. The
	// notices below do the same.
	const DB_Item_Type* item = DB_TableList::getInstance().itemTypes.FindItem(type);
	return item ? format(text(found), {player, MgrChat::getItemColor(item->star), text(item->name)}) : "";
}

std::string godNotice(const std::string& player, int id) {
	constexpr int joined = 28136;
	const DB_God_Item* god = DB_TableList::getInstance().gods.FindItem(id);
	// Two digits of the id go into the text, the hundreds and the units: 12304 gives 3 and 4.
	return god ? format(text(joined), {text(god->name), player, id % 1000 / 100, id % 10}) : "";
}

std::string galaxyNotice(const std::string& player, int id) {
	constexpr int conquered = 28140;
	const GlaxyData* galaxy = g->_mgrUnion->getDataByGlaxyId(id);
	return galaxy ? format(text(conquered), {player, text(galaxy->name)}) : "";
}

std::string pirateNotice(const std::string& player, int id) {
	constexpr int shotDown = 28172;
	const RobotDataInfo* pirate = g->_mgrBuilds->getRobotInfoById(id);
	return pirate ? format(text(shotDown), {text(pirate->name), player}) : "";
}

// A channel that was asked for again before it was answered sends its lines twice.
bool isSame(const MSG_CHAT_MESSAGE& a, const MSG_CHAT_MESSAGE& b) {
	// The time is compared too, so the same words said again later still count as a new line.
	return a.sender == b.sender && a.time == b.time && a.kind == b.kind && fieldText(a.text) == fieldText(b.text);
}

template <class T>
void keep(std::deque<T>& newest, const T& one) {
	newest.push_back(one);
	// One is added at a time, so taking off one is enough to stay at 20: the 21st pushes out the
	// oldest.
	if (newest.size() > MgrChat::mostLines) newest.pop_front();
}

}  // namespace

bool MgrChat::init() {
	forget();
	setkeyOpenPrint(settings::getBool("ChatPrint", true));
	g->_mgrMsgProcess->handle(lineCame);
	return true;
}

void MgrChat::forget() {
	notices.clear();
	worldLines.clear();
	// addChatMsg only looks channels up and never adds one, so a channel must be entered here for
	// its lines to be kept.
	_lines = {{ChatWorld, {}}, {ChatUnion, {}}, {ChatPrivate, {}}, {ChatSystem, {}}};
}

const MgrChat::Lines* MgrChat::getChatMsgByType(int channel) const {
	const auto found = _lines.find(channel);
	return found == _lines.end() ? nullptr : &found->second;
}

void MgrChat::addChatMsg(const MSG_CHAT_MESSAGE& line) {
	// The player's own call for help, kinds 101 to 105, is dropped, and so are kinds 201 to 205
	// from anybody. Kinds 301 to 305 and 501 to 505 become pop-ups and are stored in no channel.
	const bool ownCallForHelp = within(line.kind, 101, 105) && line.sender == g->_dataPlayer->playerId;
	if (ownCallForHelp || within(line.kind, 201, 205)) return;
	if (within(line.kind, 301, 305) || within(line.kind, 501, 505)) return showPopUp(line);

	if (const auto channel = _lines.find(line.channel); channel != _lines.end()) {
		// A line that is known already ends here, before the screen or the hub hears of it a
		// second time.
		if (std::ranges::any_of(channel->second, [&](const auto& known) { return isSame(known, line); })) return;
		keep(channel->second, line);
	}
	auto* chat = findScreen<LayerChat>();
	if (chat) chat->addChat(line.channel);
	if (!chat || (line.channel == ChatSystem && !chat->shows(ChatSystem))) tellHub(line);
}

void MgrChat::tellHub(const MSG_CHAT_MESSAGE& line) {
	auto* hub = findScreen<LayerGuiMain>();
	if (line.channel == ChatWorld) {
		// Kept even when the hub isn't open, so that it finds the newest lines later.
		keep(worldLines, fieldText(line.text));
		if (hub) hub->printChatMsg();
	}
	if (line.channel == ChatSystem) {
		const std::string notice = getModelStr(line);
		if (notice.empty()) return;
		keep(notices, notice);
		if (hub) hub->showChatNotices();
	}
}

void MgrChat::showPopUp(const MSG_CHAT_MESSAGE& line) const {
	constexpr int friendHelped = 28267, serverNews = 28270;
	// Only 501 to 505 get this far above 500. They are shown in a fight too, whereas a friend's
	// help, checked next, is not.
	if (line.kind > 500) return LayerTip::OpenDialog(serverNews);
	if (g->_dataPlayer->getSceneKind() == InFight) return;
	LayerTip::OpenDialog(format(text(friendHelped), {fieldText(line.senderName)}));
	// What was repaired shines.
	constexpr int firstHelp = 301,
	              repairs[] = {PaidAction::repairHall, PaidAction::repairArmory, PaidAction::repairStar};
	// 301 gives 0 and so the hall, 302 the armory, 303 the star. 304 and 305 lie past the table
	// and repair nothing; a kind below 301 would wrap to a huge number and fail the same test.
	if (const std::size_t help = line.kind - firstHelp; help < std::size(repairs))
		g->_mgrBuilds->RespRepair(repairs[help]);
}

// ---- requests

void MgrChat::ReqChatChannel(ChatType channel) {
	if (channel == ChatSystem) notices.clear();  // they can be read there
	// Emptied whichever channel is asked for, not just for the world's.
	worldLines.clear();
	_lines[channel].clear();
	g->_mgrNetMsg->sendAlways(MSG_REQ_CHAT(channel));
}

void MgrChat::tell(MSG_REQ_CHAT::Other what) { g->_mgrNetMsg->sendAlways(MSG_REQ_CHAT(what)); }

bool MgrChat::sendChatMessage(int channel, int targetId, const std::string& targetName, const std::string& text) {
	MSG_CHAT_MESSAGE line;
	line.sender = g->_dataPlayer->playerId;
	line.target = static_cast<std::uint32_t>(targetId);
	line.time = static_cast<std::uint32_t>(wallSeconds());
	line.channel = static_cast<std::uint16_t>(channel);
	fillText(line.senderName, g->_dataPlayer->getPlayerName());
	fillText(line.targetName, targetName);
	fillText(line.text, text);
	return g->_mgrNetMsg->sendMsg(line);
}

void MgrChat::ReqChatHelpByFriend(int kind, const std::string& text, int targetId, int senderId) {
	constexpr int helped = 28266;
	MSG_CHAT_MESSAGE line;
	// The caller names the sender here, unlike in sendChatMessage, which takes the player himself.
	line.sender = static_cast<std::uint32_t>(senderId);
	line.target = static_cast<std::uint32_t>(targetId);
	line.channel = ChatPrivate;
	line.kind = static_cast<std::uint16_t>(kind);
	fillText(line.text, text);
	g->_mgrNetMsg->sendAlways(line);
	LayerTip::OpenDialog(helped);
}

// ---- texts

std::string MgrChat::getItemColor(int star) {
	constexpr int firstColour = 9006;
	// The colours follow one another in the text table: star 0 is text 9006, star 3 is 9009.
	return text(firstColour + star);
}

std::string MgrChat::getModelStr(const MSG_CHAT_MESSAGE& line) {
	const std::string words = fieldText(line.text);
	std::vector<std::string> parts = getFormatModelChat(words);
	if (parts.empty()) return "";
	// Fills up with empty parts, so that parts[1] and parts[2] can be read even if the line was
	// shorter. "Ann,5" gives "Ann", "5" and "", with 5 as the number; a missing number becomes 0.
	parts.resize(3);
	const int number = std::atoi(parts[1].c_str());
	switch (line.kind) {
		case 1: return itemNotice(parts[0], number);
		case 2: return godNotice(parts[0], number);
		case 3: return format(text(28137), {parts[0]});
		case 4: return format(text(28138), {parts[0], number});
		case 5: return format(text(28139), {parts[0], parts[1], parts[2]});
		case 6: return galaxyNotice(parts[0], number);
		case 7: return format(text(28141), {parts[0]});
		case 11: return pirateNotice(parts[0], number);
		default: return words;
	}
}

std::vector<std::string> MgrChat::getFormatModelChat(const std::string& list) {
	std::vector<std::string> parts = split(list, ",");
	// Everything from the first empty part on goes: "a,b,,c" leaves a and b. Without an empty part
	// find returns the end, and nothing is erased.
	parts.erase(std::ranges::find(parts, ""), parts.end());
	return parts;
}

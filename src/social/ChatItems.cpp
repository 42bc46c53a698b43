#include "social/ChatItems.h"

#include <cstdlib>
#include <ctime>

#include "app/Global.h"
#include "app/widgets/putIcon.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "events/shop/MgrVip.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/city/MgrBuilds.h"
#include "net/MsgReader.h"
#include "pvp/MgrPVPBoss.h"
#include "social/MgrChat.h"
#include "social/MgrMail.h"

namespace {

constexpr int toName = 28147, systemName = 28160, systemHead = 111, firstVip = 400;
constexpr int front = 100;

int numberAt(const std::vector<std::string>& parts, std::size_t i) {
	return i < parts.size() ? std::atoi(parts[i].c_str()) : 0;
}

// What a call for help against pirates says: their raid, who they are, and how much is left of them.
std::vector<std::string> pirateCall(const MSG_CHAT_MESSAGE& line) {
	return MgrChat::getFormatModelChat(fieldText(line.text));
}
constexpr std::size_t pirateParts = 3;

std::string pirateText(const std::vector<std::string>& call, const RobotDataInfo& pirates) {
	constexpr int helpWanted = 27438;
	const auto numbers = MgrChat::getFormatModelChat(pirates.boss),
	           reward = MgrChat::getFormatModelChat(pirates.reward);
	DataPVPBoss boss{};
	boss.info = g->_mgrPVPBoss->getPVPBossInfoById(numberAt(numbers, 0));
	if (numbers.size() >= 6) {
		boss.boss.id = numberAt(numbers, 0);
		boss.boss.level = numberAt(numbers, 1);
		for (std::size_t i = 0; i < std::size(boss.boss.skills); ++i) boss.boss.skills[i] = numberAt(numbers, i + 2);
	}
	return format(text(helpWanted),
	              {numberAt(numbers, 1), g->_mgrPVPBoss->getMightFullByDataPVPBoss(&boss), call[2] + "%",
	               MgrBuilds::getRewardNameByTypeId(numberAt(reward, 0), true), numberAt(reward, 2)});
}

}  // namespace

ChatItems* ChatItems::CreateChatItem(const Layout& pattern, const MSG_CHAT_MESSAGE& line, bool isMySelf) {
	auto* item = make<ChatItems>();
	item->_line = line;
	item->_mySelf = isMySelf;
	item->initChatItem(pattern);
	return item;
}

std::string ChatItems::getsrcName() const { return fieldText(_line.senderName); }

void ChatItems::initChatItem(const Layout& pattern) {
	auto* row = pattern.clone<Layout>();
	row->anchor = row->pos = {};
	row->visible = true;
	setSize(row->size());
	add(row, front);

	showSender(*row);
	showText(row->ui<TextBox>("Label_Ward"));
	row->ui<TextBox>("Label_Time").set(getTime(static_cast<int>(_line.time)));
}

void ChatItems::showSender(Layout& row) {
	const bool system = _line.channel == ChatSystem;
	auto& head = row.ui<Layout>("Panel_Player_Icon");
	putIcon(system ? systemHead : g->_mgrPlayerInfo->getPlayerHeadIconID(_line.head), head);
	head.onClick([this] { notice::post("chatNotificationClick", this); });
	row.ui<TextBox>("Label_Name").set(system ? text(systemName) : getsrcName());

	auto& vip = row.ui<Image>("Image_Vip");
	vip.visible = !system && _line.vip && _line.vip <= g->_mgrVip->getVipMaxLevel();
	if (vip.visible) vip.load(g->_mgrIcon->findById(firstVip + _line.vip));
}

void ChatItems::showText(TextBox& label) {
	label.set(words());
	label.touchEnabled = callsForHelp();
	if (!label.touchEnabled) return;
	label.onClick([this] { help(); });
	Shape* underline = make<Shape>();
	underline->segment({}, {label.size().width, 0}, 0.5f, colour::yellow);
	underline->pos = {label.bounds().x, label.bounds().y};
	label.parent()->add(underline, front);
}

bool ChatItems::callsForHelp() const {
	if (_line.channel != ChatPrivate || _line.kind < 101 || _line.kind > 105 || _mySelf) return false;
	return _line.kind != MSG_CHAT_MESSAGE::helpPirates || pirateCall(_line).size() >= pirateParts;
}

std::string ChatItems::words() const {
	constexpr int helpMyEngineer = 28177;
	const std::string said = fieldText(_line.text);
	if (_line.channel == ChatSystem) return MgrChat::getModelStr(_line);
	if (_line.channel != ChatPrivate) return said;
	if (_line.kind == MSG_CHAT_MESSAGE::helpBoss) return text(helpMyEngineer);
	if (_line.kind == MSG_CHAT_MESSAGE::helpPirates) {
		const auto call = pirateCall(_line);
		const RobotDataInfo* pirates = g->_mgrBuilds->getRobotInfoById(numberAt(call, 1));
		return pirates && call.size() >= pirateParts ? pirateText(call, *pirates) : said;
	}
	if (_line.kind >= 101 && _line.kind <= 105) return said;
	const std::string target = fieldText(_line.targetName);
	return target.empty() ? said : format(text(toName), {target}) + said;
}

void ChatItems::help() {
	const int answer = 200 + _line.kind % 100;
	const std::string raid = fieldText(_line.text);
	g->_mgrChat->ReqChatHelpByFriend(answer,
	                                 _line.kind == MSG_CHAT_MESSAGE::helpPirates
	                                     ? raid.substr(0, raid.find(','))
	                                     : format("ReqFriend to repair Build    =======> %d", {answer}),
	                                 getsrcUid(), static_cast<int>(_line.target));
	notice::post("NotificationHelpChat");
}

std::string ChatItems::getTime(int seconds) { return MgrMail::getTime(seconds, "%Y-%m-%d"); }

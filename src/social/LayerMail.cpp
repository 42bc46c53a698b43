#include "social/LayerMail.h"

#include <algorithm>
#include <cstdlib>
#include <vector>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/widgets/putIcon.h"
#include "app/widgets/showBadge.h"
#include "app/widgets/slideRows.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "events/shop/MgrVip.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/MgrBuilds.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/MgrPVPBoss.h"
#include "social/MgrMail.h"

namespace {

constexpr int systemHead = 111, voiceNew = 510021, voiceHeard = 510022;
constexpr int energyFull = 28018;

// The tabs in their order on the screen, which the badges' numbers follow.
constexpr struct {
	MailKind kind;
	const char* button;
} tabs[] = {{MailAction, "Button_Mobility"},
            {MailAssist, "Button_Assist"},
            {MailSystem, "Button_System"},
            {MailVoice, "Panel_Button>Button_Voice"}};

// What a mail says, between commas. A piece that is missing is empty, or 0.
class Pieces {
public:
	explicit Pieces(const EmailContent& mail) : _all(split(fieldText(mail.content), ",")) {
		if (_all.back().empty()) _all.pop_back();  // what follows the last comma
	}
	std::string text(std::size_t i) const { return i < _all.size() ? _all[i] : ""; }
	int number(std::size_t i) const { return std::atoi(text(i).c_str()); }
	std::string last() const { return _all.empty() ? "" : _all.back(); }

private:
	std::vector<std::string> _all;
};

std::string nameOfReward(int kind, int item) {
	const InfoItem* type = kind > 2 ? g->_mgrItem->queryItemTypeById(item) : nullptr;
	return type ? text(type->name) : MgrBuilds::getRewardNameByTypeId(kind, true);
}

std::string textOfReward(const Pieces& mail) {
	constexpr int fromSomebody = 27110;
	const int id = mail.number(0);
	if (id == fromSomebody) return format(text(id), {mail.last(), mail.number(1)});
	return format(text(id), {nameOfReward(mail.number(1), mail.number(2)), mail.number(3)});
}

void showSender(Layout& row, int vip, int head) {
	auto& badge = row.ui<Image>("Image_VIPIcon");
	badge.visible = vip >= 1;
	if (badge.visible) badge.load(g->_mgrIcon->findById(g->_mgrVip->queryInfoVipItem(vip).badge_icon));
	putIcon(g->_mgrPlayerInfo->getPlayerHeadIconID(head), row.ui<Layout>("Panel_Icon"));
}

void showHeard(Button& play, bool heard) {
	const std::string picture = g->_mgrIcon->findById(heard ? voiceHeard : voiceNew);
	play.pictures(picture, picture, picture);
}

bool energyIsFull() { return g->_dataPlayer->getDataResource().energy > g->_mgrPVPBoss->getMaxEnergyStorage(); }

// False, with a tip, when friends' action points can't come now.
bool mayTakeAction() {
	constexpr int noneLeftToday = 16006, full = 12005;
	const DataResources& own = g->_dataPlayer->getDataResource();
	const int reason = own.getGetAction() <= 0 ? noneLeftToday : own.action >= own.getMaxAction() ? full : 0;
	if (reason) LayerTip::OpenDialog(reason);
	return !reason;
}

}  // namespace

void LayerMail::onEnter() {
	LayerBase::onEnter();
	g->_mgrMail->setIsLoadUI(true);
	_root = addLayout("UI_Mail.json");
	_pages = &_root->ui<Pages>("PageView_Backpack");
	_pages->onTurned([this](Pages*) { turned(); });
	bindButtons();
	openTab(MailAction);
}

void LayerMail::onExit() {
	LayerBase::onExit();
	g->_mgrMail->clear();
	g->_mgrMail->setIsLoadUI(false);
	if (auto* hub = findScreen<LayerGuiMain>()) hub->CallNewGuideStep();
}

void LayerMail::onReturn() {
	if (!_leaving) g->_mgrMail->postAgain();
}

void LayerMail::bindButtons() {
	for (const auto& [kind, name] : tabs) {
		auto& tab = _root->ui<Button>(name);
		_tabs.addToggleButton(&tab);
		tab.onClick([this, kind = kind] { openTab(kind); });
	}
	_root->ui<Button>("Button_Close").onClick([this] { onButtonClose(); });
	_root->ui<Button>("Button_Left").onClick([this] { turn(-1); });
	_root->ui<Button>("Button_Right").onClick([this] { turn(1); });
	_root->ui<Button>("Button_AllDraw").onClick([this] { onButtonAllGet(); });
	_root->ui<Button>("Button_AllDraw_1").onClick([this] { onButtonAllGetMobility(); });
}

void LayerMail::onButtonClose() {
	if (_leaving) return;
	_leaving = true;
	addShield(10000);
	auto* rows = dynamic_cast<List*>(_pages->page(_pages->current()));
	const float seconds = rows ? slideOut(*rows) : 0;
	if (seconds == 0) return closeNextTime();
	after(seconds, [this] { closeNextTime(); });
}

// ---- pages. The server tells which one it has sent.

void LayerMail::openTab(MailKind kind) {
	for (const auto& tab : tabs)
		if (tab.kind == kind) _tabs.setSelect(&_root->ui<Button>(tab.button));
	_pages->clear();
	g->_mgrMail->postMailList(kind, 0);
}

// Until then what can be turned are the pages of the last one.
bool LayerMail::awaitsTab() { return g->_mgrMail->getType() != g->_mgrMail->getAskedType(); }

// From the last page on to the first, and back.
void LayerMail::turn(int step) {
	const MgrMail& mails = *g->_mgrMail;
	const int count = mails.getPageCount();
	if (awaitsTab()) return;
	if (count > 1) g->_mgrMail->postMailList(mails.getType(), (mails.getPage() + step + count) % count);
}

void LayerMail::turned() {
	const int page = _pages->current();
	if (!awaitsTab() && page != g->_mgrMail->getPage()) g->_mgrMail->postMailList(g->_mgrMail->getType(), page);
}

// The answer may be late, and the player at another tab.
void LayerMail::refreshContent() {
	const int kind = g->_mgrMail->getAskedType();
	if (kind == MailVoice || kind == MailRaid) return;
	_pages->clear();
	g->_mgrMail->postMailList(kind, 0);
}

void LayerMail::dealPages() {
	const int count = std::max(1, g->_mgrMail->getPageCount());
	while (_pages->count() > count) _pages->eraseLast();
	while (_pages->count() < count) _pages->insert(_root->ui<List>("ListView_Backpack").clone());
	for (int i = 0; i < count; ++i)
		if (auto* rows = dynamic_cast<List*>(_pages->page(i))) rows->clear();
	_pages->jumpTo(std::clamp(g->_mgrMail->getPage(), 0, count - 1));
}

void LayerMail::loadListView(int kind) {
	if (_leaving) return;
	dealPages();
	auto* rows = dynamic_cast<List*>(_pages->page(_pages->current()));
	if (!rows) return log("%s", "LOGIC ERROR!!!!!");
	for (const EmailContent& mail : g->_mgrMail->getMailsBySort(kind))
		if (Layout* row = cellForListView(mail)) rows->insert(row);

	auto& number = _root->ui<TextBox>("Label_PageNumber");
	number.visible = rows->count() > 0;
	_root->ui<TextBox>("Label_None").visible = !number.visible;
	number.set(format("%d/%d", {_pages->current() + 1, _pages->count()}));
	for (const char* arrow : {"Button_Left", "Button_Right"}) _root->ui<Button>(arrow).visible = _pages->count() > 1;
	_root->ui<Button>("Button_AllDraw_1").visible = kind == MailAction;
	_root->ui<Button>("Button_AllDraw").visible = kind == MailAssist && number.visible;
	showBadges();
	refreshUserInfo(kind);
	slideIn(*rows);
}

void LayerMail::showBadges() {
	int number = 0;
	for (const auto& tab : tabs) {
		showBadge(_root->ui<Image>(format("Image_Hint_%d", {++number})), g->_mgrMail->getUnreadNum(tab.kind));
	}
}

// How much can still come of it today.
void LayerMail::refreshUserInfo(int kind) {
	constexpr int actionLeft = 16008;
	auto& place = _root->ui<Layout>("Panel_BottomFrame>Panel_Value");
	place.removeAll();
	const auto add = [&](const char* like, const char* label, const std::string& words) {
		auto* line = _root->ui<Layout>(like).clone<Layout>();
		line->pos = {};
		line->ui<TextBox>(label).set(words);
		place.add(line);
	};
	const DataResources& own = g->_dataPlayer->getDataResource();
	if (kind == MailAction) add("Panel_Value_1", "Label_MobilityDraw", format(text(actionLeft), {own.getGetAction()}));
	if (kind == MailAssist)
		add("Panel_Value_2", "Label_SelectedValue", format("%d/%d", {own.getAssGold(), own.getMaxAssGold()}));
}

// ---- rows

Layout* LayerMail::cellForListView(const EmailContent& mail) {
	constexpr int gaveAction = 16003, flewWithYou = 16010, leftVoice = 28210;
	const int kind = g->_mgrMail->getType(), id = mail.id;
	if (kind == MailRaid) return nullptr;
	const char* like = kind == MailAction   ? "Panel_Information_1"
	                   : kind == MailAssist ? "Panel_Information_2"
	                                        : "Panel_Information_3";
	auto* row = _root->ui<Layout>(like).clone<Layout>();
	const Pieces pieces(mail);
	const auto tell = [row](const std::string& words) { row->ui<TextBox>("Label_Info").set(words); };
	const auto offer = [&](const char* button) {
		row->ui<Button>(button).onClick([this, kind, id, row] { onTouchEvenButtonForListCell(kind, id, *row); });
	};
	row->ui<TextBox>("Label_Time").set(MgrMail::getTime(mail.time));
	if (kind == MailAction) {
		tell(pieces.number(0) == gaveAction ? format(text(gaveAction), {pieces.text(5)}) : "");
		showSender(*row, pieces.number(3), pieces.number(4));
		offer("Button_MobilityDraw");
	} else if (kind == MailAssist) {
		tell(pieces.number(0) == flewWithYou ? format(text(flewWithYou), {pieces.text(5)}) : "");
		showSender(*row, pieces.number(3), pieces.number(4));
		row->ui<TextBox>("Label_Gold").set(std::to_string(pieces.number(2)));
	} else {
		const bool voice = kind == MailVoice;
		tell(voice ? format(text(leftVoice), {fieldText(mail.sender)}) : textOfReward(pieces));
		putIcon(systemHead, row->ui<Layout>("Panel_Icon"));
		row->ui<Button>("Button_Draw").visible = !voice;
		auto& play = row->ui<Button>("Button_Voice");
		play.visible = voice;
		if (voice) showHeard(play, mail.heard);
		offer(voice ? "Button_Voice" : "Button_Draw");
	}
	return row;
}

void LayerMail::onTouchEvenButtonForListCell(int kind, int id, Widget& row) {
	const EmailContent* mail = g->_mgrMail->getMail(kind, id);
	if (!mail) return;
	if (kind == MailSystem) {
		constexpr int gold = 2, energy = 5;
		long long sum = 0;
		for (const MailAttachment& one : mail->attachments)
			if (one.type == gold || one.type == energy) sum += one.count;
		if (sum >= 1 && energyIsFull()) return LayerTip::OpenDialog(energyFull);
	}
	if (kind == MailAction && !mayTakeAction()) return;
	if (kind == MailVoice) {
		showHeard(row.ui<Button>("Button_Voice"), true);
		g->_mgrMail->heard(id);
		showBadges();
		g->_dataPlayer->playVoiceMail(id);
	}
	g->_mgrMail->postReadMail(kind, id, false);
}

void LayerMail::onButtonAllGet() {
	constexpr int noMoreGold = 16012;
	const int kind = g->_mgrMail->getType();
	const DataResources& own = g->_dataPlayer->getDataResource();
	if (kind == MailAssist && own.getAssGold() == own.getMaxAssGold()) return LayerTip::OpenDialog(noMoreGold);
	if (energyIsFull()) return LayerTip::OpenDialog(energyFull);
	if (!g->_mgrMail->getMails(kind).empty()) g->_mgrMail->postReadMail(kind, -1, true);
}

void LayerMail::onButtonAllGetMobility() {
	if (!mayTakeAction()) return;
	if (!g->_mgrMail->getMails(MailAction).empty()) g->_mgrMail->postReadMail(MailAction, -1, true);
}

void LayerMail::doPlayVoiceAction(bool on) {
	constexpr char name[] = "UI_Voice_Action2";
	auto& frame = _root->ui<Layout>("Panel_BottomFrame");
	auto* playing = dynamic_cast<Skeleton*>(frame.child(name));
	if (!on) {
		if (playing) playing->stop();
		if (playing) playing->visible = false;
		return;
	}
	if (!playing) {
		playing = Skeleton::create(name);
		if (!playing) return;
		playing->name = name;
		playing->pos = frame.box().middle();
		frame.add(playing, 9999);
	}
	playing->visible = true;
	playing->play("Stand", -1, 1);
}

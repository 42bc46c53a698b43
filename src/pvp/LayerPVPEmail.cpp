#include "pvp/LayerPVPEmail.h"

#include <ranges>

#include "app/Global.h"
#include "content/MgrString.h"
#include "hub/guide/LayerHelpPlot.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/MgrBattlePVP.h"
#include "social/MgrMail.h"

namespace {

constexpr int unanswerable = 1;  // a kind of report

}  // namespace

void LayerPVPEmail::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Report.json");
	_root->ui<Button>("Panel_BottomFrame>Button_Close").onClick([this] { closeNextTime(); });
	addHelpButton();
}

void LayerPVPEmail::addHelpButton() {
	auto* help = Button::create("UI/Shared_01Help.png", "UI/Shared_01Help1.png", "UI/Shared_01Help1.png");
	help->name = "Button_Help";
	help->pos = {170, 455};  // from the middle
	help->onClick([] {
		if (auto* talk = openScreen<LayerHelpPlot>()) talk->onShow(TypeLayerPVPEmail, 0);
	});
	add(help, 100);
}

void LayerPVPEmail::initPVPMailList() {
	const MgrMail::Mails& reports = g->_mgrMail->getMails(MailRaid);
	if (reports.empty()) return;
	auto& list = _root->ui<List>("Panel_BottomFrame>ListView_Backpack");
	list.clear();
	_root->ui<TextBox>("Panel_BottomFrame>Label_Empty").visible = false;
	for (const auto& [id, mail] : reports | std::views::reverse) {
		auto* row = _root->ui<Layout>("Panel_Information_1").clone<Layout>();
		const PvpContent report = mail.GetPvpContent();
		row->ui<TextBox>("Label_Time").set(MgrMail::getTime(mail.time));
		row->ui<TextBox>("Label_Info").set(tell(mail, report));
		if (report.kind == unanswerable)
			row->ui<Button>("Button_Revenge").visible = row->ui<Button>("Button_SOS").visible = false;
		else
			offerAnswers(*row, mail);
		list.insert(row);
	}
}

std::string LayerPVPEmail::tell(const EmailContent& mail, const PvpContent& report) {
	constexpr int attackedInVain = 28031, tookEnergy = 28033, tookItems = 28030, raidedAnother = 28040;
	constexpr int energyType = 5, itemType = 13;
	int energy = 0;
	std::string items;
	bool anyItem = false;
	for (const MailAttachment& lost : mail.attachments) {
		if (lost.type == energyType) energy += bounded(lost.count);
		if (lost.type != itemType) continue;
		anyItem = true;
		if (const InfoItem* item = g->_mgrItem->queryItemTypeById(lost.item)) items += text(item->name);
	}
	if (report.kind == unanswerable) return format(text(attackedInVain), {report.name});
	const bool ownBase = report.involved < 1 || report.involved == static_cast<int>(g->_dataPlayer->playerId);
	if (!ownBase) return format(text(raidedAnother), {report.name});
	return anyItem ? format(text(tookItems), {report.name, energy, items})
	               : format(text(tookEnergy), {report.name, energy});
}

void LayerPVPEmail::offerAnswers(Layout& row, const EmailContent& mail) {
	if (!(mail.flags & EmailContent::answerable)) return;
	const auto offer = [&row, target = int{mail.target}](const char* name, bool used, RaidKind kind) {
		auto& button = row.ui<Button>(name);
		button.visible = !used;
		button.onClick([&button, target, kind] {
			if (target <= 0) return;
			const bool sent = g->_mgrBattlePVP->sendRequestJoinPVP(kind, target, false);
			if (sent && kind == RaidForFriend) button.visible = false;
		});
	};
	offer("Button_Revenge", mail.flags & EmailContent::revenged, RaidPlayer);
	offer("Button_SOS", mail.flags & EmailContent::calledForHelp, RaidForFriend);
	row.ui<Button>("Button_SOS").title("SOS");
}

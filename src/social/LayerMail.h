// The player's mails, a tab for each kind: gifts of action points, thanks for help, rewards and voices. He takes out here
// what they bring.
#pragma once

#include "app/frame/LayerBase.h"
#include "app/utils/ToggleButtonGroupUtils.h"
#include "net/messages/MailRecords.h"

class LayerMail : public ScreenOf<LayerMail, TypeLayerMail> {
public:
	void loadListView(int kind);      // a page has come
	void refreshContent();            // a mail was read
	void doPlayVoiceAction(bool on);  // a voice is being played

	void onEnter() override;
	void onExit() override;
	void onReturn() override;

private:
	void bindButtons();
	void openTab(MailKind);
	static bool awaitsTab();  // that was touched last
	void turn(int step);
	void turned();
	void onButtonClose();

	void dealPages();
	void showBadges();
	void refreshUserInfo(int kind);
	Layout* cellForListView(const EmailContent&);  // null for a kind that has no row here
	void onTouchEvenButtonForListCell(int kind, int id, Widget& row);
	void onButtonAllGet();
	void onButtonAllGetMobility();

	Layout* _root = nullptr;
	Pages* _pages = nullptr;
	ToggleButtonGroupUtils _tabs;
	bool _leaving = false;
};

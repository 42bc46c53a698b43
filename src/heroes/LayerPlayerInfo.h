// A player's profile: who he is, how far he has come, a page for each of his complete planes, and his bosses. On his own
// one the player also changes his head picture, and goes on to the campaign and the endless mode.
#pragma once

#include <vector>

#include "app/frame/LayerBase.h"

struct MSG_REP_LOOKUSERINFO_BOSS;
struct MSG_REP_LOOKUSERINFO_GOD;
struct Props;

class LayerPlayerInfo : public ScreenOf<LayerPlayerInfo, TypeLayerPlayerInfo> {
public:
	void fillPlayerInfoDetail();  // with the profile that was found last
	void onShowAction() { _root->play("PlayerMessage_Show"); }
	void changePlayerIcon();  // the local player's head has perhaps changed

	void onEnter() override;
	void onExit() override;

private:
	void bindButtons();
	void turn(int step);
	void playVoice();

	void fillBaseInfo();
	void showHead(int head);

	void fillPlayerEquip();
	void fillSingleSuite(const std::vector<Props>&, int force, const MSG_REP_LOOKUSERINFO_GOD*);
	void fillEquip(Widget& page, const Props&);
	void fillGod(Widget& page, const MSG_REP_LOOKUSERINFO_GOD*);
	void fillBoss(Widget& slot, const MSG_REP_LOOKUSERINFO_BOSS*);
	static void onPopPropInfo(const Props&);
	static void tellAbout(const MSG_REP_LOOKUSERINFO_BOSS&);

	Layout* _root = nullptr;
	Pages* _pages = nullptr;
};

// The number of a stage in its list, from a profile's code of it; 0 for none.
int normalStageNumber(int code);
int heroStageNumber(int code);

// The order of a profile's equipment: the better first, and last what the content doesn't know.
bool struct_cmp_by_types(const Props&, const Props&);

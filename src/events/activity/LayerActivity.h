// The current activity: what it is about with the rewards for the player's points, and its ranking.
#pragma once

#include "app/frame/LayerBase.h"
#include "events/activity/MgrActivity.h"

class LayerActivity : public ScreenOf<LayerActivity, TypeLayerActivity> {
public:
	enum Page { none = -1, about, ranking };

	static void openCurrent();  // or tells that there is none

	void changeToPage(Page, bool refresh);
	void doRefresh();  // fills the page that is shown
	void rankingCame();
	// What comes for so many points, or for a rank. Null: the list closes.
	void toggleRewardPopup(const InfoActivityScoreReward*, em_Activity_Reward);
	void toggleRewardPopup(const InfoRankingReward*, int rank);

	void onEnter() override;
	void onExit() override;
	void onReturn() override;

private:
	void doButtonStyle();
	void askForRanking(int page);
	void turn(int pages);  // of the ranking; from the last one on to the first, and back
	void requestOwnPage();
	void handleNotification(Object* payload);  // a reward was claimed

	void showActivity(const InfoActivity&);
	void showReward(const InfoActivity&, int reward);
	void touchReward(int reward);
	void showRanking();
	void addRow(const ActivityRank&);
	void showOwnRank();

	// Returns a string that says why not to claim them, or 0.
	int fillPopup(const std::string& title, const std::string& rewards);
	void claim(int warning, em_Activity_Reward);

	Layout* _root = nullptr;
	Layout* _popup = nullptr;
	Page _page = none;
	bool _rankingWanted = false;  // it was asked for, and the player hasn't gone back since
};

// The short tip in the middle of the screen, which closes by itself. Its static functions are the one place from which
// the whole game opens the shared dialogs, offers the purchases for diamonds and jumps to a stage.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "app/frame/LayerBase.h"
#include "player/rewardObj.h"

class DataTollgate;

class LayerTip : public ScreenOf<LayerTip, TypeLayerTip> {
public:
	// ---- dialogs. Where the running scene has none of the kind, nothing is shown and nothing called.

	// Runs `done` at the tip's end. A tip that follows while one shows takes its place, and its own `done` never runs.
	static void OpenDialog(const std::string& text, std::function<void()> done = {});
	static void OpenDialog(int stringId, std::function<void()> done = {});
	static void OpenConfirmDialog(const std::string& text, std::function<void()> confirm, std::function<void()> cancel,
	                              bool single = false);  // without Cancel
	static void OpenConfirmConsumeDialog(int diamonds, const std::string& text, std::function<void()> confirm,
	                                     std::function<void()> cancel = {});
	static void OpenRewardConfirmBox(const std::vector<rewardObj>&, const std::string& title, bool freshTask);
	static void NotifyTaskFinished(int icon, const std::string& name, const std::string& value);
	static void NotifyShowSkillInfo(int icon, const std::string& name, const std::string& value, int kind);
	static void ShowRewardDialog();  // the sign-in or the notice, once after each login

	// ---- purchases for diamonds
	static void OpenConfirmBuyDialog();  // of diamonds themselves, for a player who has too few
	static void OpenConfirmBuyActionDialog();
	static void OpenConfirmExtendPack();
	static void OpenConfirmExtendFriend();

	// ---- jumps out of any menu
	static void DoFightBySectionId(int sectionId);
	static void DoFightEvent(DataTollgate*);  // null: there is no such stage
	static void DoFightEndless();

	// ---- the tip itself
	void onEnter() override;
	void onShowPlay(const std::string& text, std::function<void()> done);

private:
	Layout* _root = nullptr;
	LayoutAnim* _showing = nullptr;  // null before the first text
};

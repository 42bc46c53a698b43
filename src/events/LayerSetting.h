// The settings: the player's name and account, the sound, quick actions in a fight and the language; codes that bring a
// reward; and the ways to the maker's support, which speaks English only.
#pragma once

#include "app/frame/LayerBase.h"

struct Language;

class LayerSetting : public ScreenOf<LayerSetting, TypeLayerSetting> {
public:
	void initContent();               // the player's name, and what he has chosen
	void initBindAccount(int bound);  // 1 the account is bound, 0 it isn't; any other: as it is stored
	void requestAccountBindStatue();  // the Java side's answer calls initBindAccount()

	void onEnter() override;

private:
	enum Entry { newName, code };  // what is typed into the text panel

	void bindSwitches();
	void bindButtons();
	void bindSupport();
	void bindMailTopics();

	void actionShowRename(Entry);
	void sendEntry();
	void actionHideRename();

	void actionShowLanguage();
	void actionHideLanguage();
	void initLanguageList();
	void cellListViewForLanguage(const Language&);

	Layout* _root = nullptr;
	Entry _entry = newName;
};

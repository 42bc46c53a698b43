// The settings' ways to the maker's support: what the Java side is asked for, in which language, and who learns the key.
#include "app/BuildSettings.h"
#include "content/MgrSetting.h"
#include "dialogs/Dialogs.h"
#include "events/LayerSetting.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

struct SettingsTest : DialogsTest {
	// The pages that the buttons open, in their order.
	std::vector<std::string> pagesOf(const std::vector<const char*>& buttons) {
		toJava.clear();
		openScreen<LayerSetting>();
		for (const char* button : buttons) {
			tap(TypeLayerSetting, button);
			stage->step();
		}
		std::vector<std::string> pages;
		for (const auto& [id, message] : toJava) pages.push_back(message.at("url"));
		closeScreen(TypeLayerSetting);
		stage->step(2);
		return pages;
	}

	AccountInfo& account = g->_mgrLogin->account;
};

TEST_F(SettingsTest, onlyTheSupportSiteLearnsTheLoginKeyAndOnlyInEnglish) {
	const std::vector<const char*> buttons = {"Button_Chat", "Button_BBS", "Button_CustomServiceOnLine",
	                                          "Button_TeamServe", "Button_ConcealTactics"};
	account.keep("77", "my&key");
	g->_dataPlayer->getDataResource().setName("Ada & 星");
	const std::string site = std::string(SUPPORT_URL) + "/game/", key = "/7316054428?signed_key=my%26key";
	EXPECT_EQ(pagesOf(buttons),
	          (std::vector<std::string>{
	              site + "livechat" + key + "&uid=77&username=Ada%20%26%20%E6%98%9F&game_info=1.0.0",
	              site + "forum" + key, site + "service" + key + "&mobile=1&dev_ver=&game_ver=&l=EN&login",
	              "https://example.invalid/service", "https://example.invalid/privacy"}));
	for (const std::string& line : probe.log) EXPECT_EQ(line.find("my%26key"), line.npos) << line;

	g->_mgrSetting->setLanguageId(1);
	EXPECT_TRUE(pagesOf(buttons).empty());
}

TEST_F(SettingsTest, offersToLinkAnAccountUntilOneIsLinked) {
	auto* settings = openScreen<LayerSetting>();
	const auto& link = settings->ui<Button>("Button_Binding");
	const std::tuple<int, bool, bool> states[] = {
	    {1, true, false}, {5, true, false}, {0, false, true}, {-1, false, true}};
	for (const auto& [state, bound, offered] : states) {
		settings->initBindAccount(state);
		EXPECT_EQ(account.getAccountIsBind(), bound) << state;
		EXPECT_EQ(link.visible, offered) << state;
	}
}

}  // namespace

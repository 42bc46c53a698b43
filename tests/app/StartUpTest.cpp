#include "ContentTest.h"
#include "GameTest.h"
#include "app/BuildSettings.h"
#include "app/GameApp.h"
#include "app/frame/LayerBase.h"
#include "app/scenes/SceneBase.h"
#include "app/scenes/SceneGuiMain.h"
#include "content/MgrSetting.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

bool said(const Probe& probe, const std::string& line) {
	return std::find(probe.log.begin(), probe.log.end(), line) != probe.log.end();
}

using StartUp = GameTest;

TEST_F(StartUp, ShowsTheVersionCheck) {
	ASSERT_TRUE(stage->begin(std::make_unique<GameApp>()));
	stage->step(2);
	EXPECT_EQ(stage->name(), "Dust Lance Frame[640x1136] Design[640x1136]");
	ASSERT_TRUE(dynamic_cast<SceneCheckGame*>(stage->running()));
	EXPECT_EQ(stage->running()->child(6789), findScreen(TypeLayerCheck));
	EXPECT_EQ(g->_dataPlayer->getSceneKind(), BeforeHub);
	EXPECT_NE(g->_serverIp, "");
}

// The version check waits for an answer before the second phase has begun.
TEST_F(StartUp, HearsTheJavaSideInEveryFrame) {
	ASSERT_TRUE(stage->begin(std::make_unique<GameApp>()));
	for (const char* answer : {"first frame", "paused"}) {
		java::answerLater(53687648, {{"fbid", answer}});
		stage->step();
		EXPECT_EQ(g->_mgrLogin->account.getStringData("ChannelID"), answer);
		stage->pause(true);
	}
}

TEST_F(StartUp, KeepsItsSettingsBeforeItWaitsInTheBackground) {
	ASSERT_TRUE(stage->begin(std::make_unique<GameApp>()));
	settings::setInt("FightControl", FightControlOff);
	probe.background();
	settings::open(folder.path + "settings");
	EXPECT_EQ(settings::getInt("FightControl"), FightControlOff);
}

TEST_F(StartUp, SecondPhaseRunsOnce) {
	ASSERT_TRUE(stage->begin(std::make_unique<GameApp>()));
	EXPECT_EQ(g->initPart(), 1);
	const auto lines = probe.log.size();
	EXPECT_EQ(g->initPart(), 1);
	EXPECT_EQ(probe.log.size(), lines);
}

// The login would wait for ever behind a loading screen.
TEST_F(StartUp, FailedSecondPhaseIsShownAndEndsTheGame) {
	ASSERT_TRUE(stage->begin(std::make_unique<GameApp>()));
	stage->step();
	g->_dbMgr.reset();  // no manager can read its tables
	EXPECT_EQ(g->initPart(), 0);
	stage->step(60);
	const Node* box = stage->running()->find("Button_Confirm");
	ASSERT_TRUE(box);
	probe.tap(box->toWindow(box->box().middle()));
	stage->step();
	EXPECT_TRUE(stage->ended());
}

// A relogin out of a fight must not leave the hub behind as a "fight", and must really log in.
TEST_F(StartUp, ReloginLeadsToAHubThatLogsIn) {
	stage->begin(std::make_unique<QuietApp>());
	g->_dataPlayer->setSceneKind(InFight);
	SceneGuiMain::switchAction = SwitchAfterFight;
	g->switchSceneLogin();
	EXPECT_EQ(g->_dataPlayer->getSceneKind(), InHub);
	EXPECT_EQ(SceneGuiMain::switchAction, SwitchLogin);

	SceneGuiMain::switchAction = SwitchLoggedIn;
	stage->replace(g->getScene(SceneKindCheckGame));
	EXPECT_EQ(SceneGuiMain::switchAction, SwitchNone);
}

// The registry may go after a first phase that failed at its first step.
class WithoutContent : public GameTest {
protected:
	WithoutContent() : GameTest("/nowhere/") {}
};

TEST_F(WithoutContent, LaunchIsRefusedAndTheRegistryGoes) {
	EXPECT_FALSE(stage->begin(std::make_unique<GameApp>()));
	EXPECT_TRUE(said(probe, "IF_NOT, FUNC=init LINE=392"));
	g->exit();
	g->exit();
	EXPECT_EQ(g->_mgrLayer, nullptr);
}

// Players' logs name the step that refused the launch.
TEST_F(ContentTest, LaunchNeedsAReadableContentWithAVersion) {
	const char* noVersion = "CREATE TABLE version (id INTEGER, ver TEXT, lan INTEGER, location INTEGER, IP TEXT, Port)";
	pack(noVersion, CONTENT_PASSWORD);
	EXPECT_EQ(g->init(), 0);
	EXPECT_TRUE(said("IF_NOT, FUNC=init LINE=394"));

	pack(noVersion, "another password");
	EXPECT_EQ(g->init(), 0);
	EXPECT_TRUE(said("IF_NOT, FUNC=init LINE=392"));
	EXPECT_FALSE(said(CONTENT_PASSWORD));
}

}  // namespace

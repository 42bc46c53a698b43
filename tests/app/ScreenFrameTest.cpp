/*
 * Drives a scene with a table of small test screens through opening, closing, touches and the back
 * key. A post asks for a screen, the scene makes it from the table, and opened() reports it to the
 * manager of active views. The tests then look at three places that must agree: the scene's own
 * screens, the layer manager and the active views. Frames are stepped by hand, since a closed
 * screen can no longer be found at once but may need a frame or two to leave.
 */
#include "GameTest.h"
#include "app/frame/LayerBase.h"
#include "app/frame/MgrActiveView.h"
#include "app/frame/MgrLayer.h"
#include "app/scenes/SceneBase.h"
#include "engine/input/TouchRouter.h"
#include "player/DataPlayer.h"
#include "pvp/MgrPVPBossView.h"

namespace {

int created = 0;

// Each id gets a function of its own, because the table pairs an id with a plain function that
// takes no arguments. The counter is shared by all of them, so a test that reads it must set it to
// 0 first.
template <TypeLayer type>
LayerBase* create() {
	struct TestScreen : LayerBase {
		TestScreen() : LayerBase(type) {}
	};
	++created;
	return make<TestScreen>();
}

template <TypeLayer... ids>
ScreenTable table() {
	return {{ids, create<ids>}...};
}
const ScreenTable screens =
    table<TypeLayerGuiMain, TypeLayerTollgate, TypeLayerLoadRes, TypeLayerBusy, TypeLayerClickEffect, TypeLayerTask,
          TypeLayerMail, TypeLayerTip, TypeLayerBackpack, TypeLayerAssemblyMessage, TypeLayerPVPPlanetBase>();

class TestScene : public SceneWithScreens {
public:
	TestScene() : SceneWithScreens(screens) {}

protected:
	void opened(TypeLayer id) override { g->_mgrActiveView->setActiveLayer(id); }
};

class ScreenFrame : public GameTest {
protected:
	ScreenFrame() { run(make<TestScene>()); }
	// No frame passes between the post and the search, so a screen that came only with the next
	// step would be null here.
	Layer* open(TypeLayer id) {
		openScreen(id);
		return findScreen(id);
	}
};

TEST_F(ScreenFrame, ScreenStandsWhenThePostReturnsAndOpensOnce) {
	created = 0;
	Layer* task = open(TypeLayerTask);
	ASSERT_TRUE(task);
	EXPECT_TRUE(task->running());
	EXPECT_EQ(task->z, TypeLayerTask);
	EXPECT_EQ(open(TypeLayerTask), task);
	EXPECT_EQ(created, 1);
	EXPECT_EQ(g->_mgrLayer->getLayer("TypeLayerTask"), task);
	EXPECT_EQ(g->_mgrLayer->getLayer("TypeLayerNone"), nullptr);
}

TEST_F(ScreenFrame, ScreenClosedAndOpenedInOneFrameSurvives) {
	// The Ptr keeps the old screen alive after it has left. So running() can still be asked, and
	// the new screen can't be given the same address, which would upset the comparison below.
	const Ptr<Layer> old = open(TypeLayerAssemblyMessage);
	closeScreen(TypeLayerAssemblyMessage);
	EXPECT_EQ(findScreen(TypeLayerAssemblyMessage), nullptr);

	Layer* fresh = open(TypeLayerAssemblyMessage);
	ASSERT_TRUE(fresh);
	EXPECT_NE(fresh, old.get());
	// The old screen leaves during these frames. Its exit must not strike out the new one, which
	// has the same id, from the scene or from the active views.
	stage->step(2);
	EXPECT_FALSE(old->running());
	EXPECT_EQ(findScreen(TypeLayerAssemblyMessage), fresh);
	EXPECT_TRUE(g->_mgrActiveView->isHasActiveView(TypeLayerAssemblyMessage));
}

// What the new one shows would go with the old one.
TEST_F(ScreenFrame, ScreenMayOpenWhileTheLastOneOfItsKindGoesOut) {
	Layout* root = Layout::create();
	open(TypeLayerTask)->add(root);
	// The first screen is still on its way out when the next post comes. If that post were taken
	// as "already open", nothing would be left after three frames.
	findScreen(TypeLayerTask)->closeAfter(root, "Hide");
	open(TypeLayerTask);
	stage->step(3);
	EXPECT_TRUE(findScreen(TypeLayerTask));
}

// A second finger there asks for nothing more, but one that steers in a fight goes on.
TEST_F(ScreenFrame, ClosingScreenLetsGoOfItsOwnTouchesOnly) {
	constexpr TypeLayer ids[] = {TypeLayerTask, TypeLayerMail};
	constexpr Vec2 places[] = {{100, 100}, {300, 100}};
	std::vector<int> heard;
	for (const int finger : {0, 1}) {
		Layout* button = Layout::create({50, 50});
		button->touchEnabled = true;
		button->onTouch([&heard, finger](Object*, TouchEventType type) {
			if (type == TouchEventType::ended) heard.push_back(finger);
		});
		Layer* screen = open(ids[finger]);
		screen->add(button);
		button->pos = screen->toNode(places[finger]);
		stage->touches().touch(TouchEventType::began, places[finger], finger);
	}
	// Finger 0 is down on the Task button and finger 1 on the Mail button. Closing Task drops
	// finger 0 before it is lifted, so only 1 is heard.
	findScreen(TypeLayerTask)->closeAfter(Layout::create(), "Hide");
	for (const int finger : {0, 1}) stage->touches().touch(TouchEventType::ended, places[finger], finger);
	EXPECT_EQ(heard, std::vector{1});
}

TEST_F(ScreenFrame, ScreenPutBackIsOpenAgain) {
	const Ptr<Layer> task = open(TypeLayerTask);
	closeScreen(TypeLayerTask);
	stage->step(2);
	// This goes past openScreen(), so the screen has to be known again by being added alone.
	stage->running()->add(task);
	stage->step(2);
	EXPECT_EQ(findScreen(TypeLayerTask), task);
}

// It would never enter, and the back key would go on looking for it.
TEST_F(ScreenFrame, NothingOpensWhileTheSceneLeaves) {
	struct Parting : LayerBase {
		Parting() : LayerBase(TypeLayerTask) {}
		void onExit() override {
			LayerBase::onExit();
			openScreen(TypeLayerTip);
		}
	};
	stage->running()->add(make<Parting>());
	stage->replace(make<TestScene>());
	stage->step();
	EXPECT_FALSE(g->_mgrActiveView->isHasActiveView(TypeLayerTip));
	EXPECT_TRUE(open(TypeLayerMail));  // the new scene listens
}

TEST_F(ScreenFrame, ClosingAllSparesTheHubsOwnScreens) {
	const TypeLayer staying[] = {TypeLayerGuiMain, TypeLayerTollgate, TypeLayerLoadRes, TypeLayerBusy,
	                             TypeLayerClickEffect};
	const TypeLayer going[] = {TypeLayerTask, TypeLayerMail, TypeLayerTip};
	for (TypeLayer id : staying) open(id);
	for (TypeLayer id : going) open(id);
	g->_mgrLayer->closeAllLayerForAssemblyMessage();
	stage->step(2);
	for (TypeLayer id : staying) EXPECT_TRUE(findScreen(id)) << id;
	for (TypeLayer id : going) EXPECT_FALSE(findScreen(id)) << id;
}

TEST_F(ScreenFrame, BackKeyClosesTheHighestScreen) {
	// Tip was opened last and goes first; Backpack needs a key press of its own.
	open(TypeLayerBackpack);
	open(TypeLayerTip);
	g->_mgrActiveView->closeCurrentView();  // before the hub it does nothing
	EXPECT_TRUE(findScreen(TypeLayerTip));

	g->_dataPlayer->setSceneKind(InHub);
	g->_mgrActiveView->closeCurrentView();
	EXPECT_FALSE(findScreen(TypeLayerTip));
	EXPECT_TRUE(findScreen(TypeLayerBackpack));
	stage->step();
	g->_mgrActiveView->closeCurrentView();
	EXPECT_FALSE(findScreen(TypeLayerBackpack));
}

TEST_F(ScreenFrame, BackKeyClosesWhatLiesOverThePlanets) {
	auto& fleet = *MgrPVPBossView::getInstance();
	g->_dataPlayer->setSceneKind(InHub);
	// No open() is called for this view: the push alone has to bring up its screen.
	fleet.pushView(TypeLayerPVPPlanetBase);
	open(TypeLayerTip);
	g->_mgrActiveView->closeCurrentView();
	EXPECT_FALSE(findScreen(TypeLayerTip));
	g->_mgrActiveView->closeCurrentView();  // asks to quit
	EXPECT_TRUE(findScreen(TypeLayerPVPPlanetBase));
	fleet.resetViewStack();
}

}  // namespace

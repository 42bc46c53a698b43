// Layout files and their named animations: what the reader makes of them, how they play, and that all of the game's
// own ones do.
#include "StageTest.h"
#include "engine/ui/LayoutReader.h"

namespace {

constexpr char fixture[] = R"({
	"kind": "panel", "size": [640, 1136], "anchor": [0.5, 0.5], "invented": 7,
	"children": [
		{"kind": "panel", "name": "Panel_Box", "at": [20, 30], "size": [300, 200], "touch": true, "children": [
			{"kind": "text", "name": "Label_Name", "at": [50, 60], "size": [100, 40], "font": 30, "text": "Ada", "tag": 5},
			{"kind": "button", "name": "Button_Ok", "size": [200, 70], "text": "OK", "hidden": true, "alpha": 900},
			{"kind": "hologram", "name": "Unknown"}]},
		{"kind": "list", "name": "ListView", "size": [600, 300], "gap": 8, "children": [
			{"kind": "panel", "name": "Row", "size": [600, 80]}]},
		{"kind": "bar", "name": "Bar", "size": [100, 10], "percent": 1e300}],
	"animations": [
		{"name": "Show", "frames": 10, "tracks": [
			{"widget": "Panel_Box", "does": "move", "keys": [[0, 20, 0], [10, 20, 100]]},
			{"widget": "Panel_Box", "does": "fade", "keys": [[5, 55]]},
			{"widget": "Button_Ok", "does": "show", "keys": [[4, 1]]}]},
		{"name": "Hide", "frames": 5, "tracks": [{"widget": "Panel_Box", "does": "move", "keys": [[5, 20, -500]]}]},
		{"name": "Stand", "frames": 6, "loop": true, "tracks": [{"does": "turn", "keys": [[0, 0], [6, 360]]}]}]})";

class LayoutTest : public StageTest {
protected:
	LayoutTest() : root(LayoutReader::read(fixture)) {}

	std::function<void()> end() {
		return [this] { ++ends; };
	}

	Ptr<Layout> root;
	int ends = 0;
};

TEST_F(LayoutTest, BuildsTheTreeAndKeepsValuesInBounds) {
	auto& box = root->ui<Layout>("Panel_Box");
	EXPECT_EQ(box.pos, (Vec2{20, 30}));
	EXPECT_EQ(box.size(), (Size{300, 200}));
	EXPECT_TRUE(box.touchEnabled);
	auto& label = root->ui<TextBox>("Panel_Box>Label_Name");
	EXPECT_EQ(label.text(), "Ada");
	EXPECT_EQ(label.tag, 5);
	auto& button = root->ui<Button>("Button_Ok");
	EXPECT_EQ(button.title(), "OK");
	EXPECT_FALSE(button.visible);
	EXPECT_EQ(button.opacity, 255);
	EXPECT_EQ(root->find("Unknown"), nullptr);
	EXPECT_EQ(root->ui<List>("ListView").count(), 1);
	EXPECT_EQ(root->ui<LoadingBar>("Bar").percent(), 100);
	EXPECT_TRUE(probe.missing.empty());
}

TEST_F(LayoutTest, AMissingOrDamagedFileIsOneLoggedErrorAndNull) {
	EXPECT_EQ(Layout::load("UI/None.json"), nullptr);
	EXPECT_EQ(probe.log.size(), 1);
	const std::string deep(100'000, '[');
	for (const std::string_view damaged : {"", "{", "[]", "7", R"({"kind": 3})", deep.c_str()})
		EXPECT_EQ(LayoutReader::read(damaged), nullptr) << damaged.substr(0, 20);
}

TEST_F(LayoutTest, AnAnimationPlaysOnceWhileHiddenAndTellsItsEnd) {
	auto& box = root->ui<Layout>("Panel_Box");
	LayoutAnim* show = root->play("Show", end());
	EXPECT_EQ(box.pos.y, 0);  // its first frame, before anything is drawn
	stage.step(20);
	EXPECT_EQ(ends, 0);  // waits until it is on stage
	scene->add(root);
	root->visible = false;
	stage.step(5);
	EXPECT_EQ(box.pos.y, 50);
	EXPECT_EQ(box.opacity, 55);
	EXPECT_TRUE(root->ui<Button>("Button_Ok").visible);
	root->ui<Button>("Button_Ok").visible = false;
	stage.step(4);
	EXPECT_EQ(ends, 0);
	stage.step(5);
	EXPECT_EQ(ends, 1);
	EXPECT_EQ(box.pos.y, 100);
	EXPECT_FALSE(root->ui<Button>("Button_Ok").visible);  // the game's own change stays

	show->play();  // the end call stays in force
	stage.step(5);
	show->play();  // from the first frame again
	stage.step(9);
	EXPECT_EQ(ends, 1);
	stage.step();
	EXPECT_EQ(ends, 2);
	root->play("Show");  // by name without one: none
	stage.step(20);
	EXPECT_EQ(ends, 2);
}

TEST_F(LayoutTest, TheAnimationStartedLastHasTheWidget) {
	scene->add(root);
	auto& box = root->ui<Layout>("Panel_Box");
	for (const bool hideFirst : {false, true}) {
		ends = 0;
		root->play(hideFirst ? "Hide" : "Show", end());
		stage.step(2);
		root->play(hideFirst ? "Show" : "Hide", end());
		stage.step(20);
		EXPECT_EQ(box.pos.y, hideFirst ? 100 : -500);
		EXPECT_EQ(ends, 2);
	}
}

TEST_F(LayoutTest, ALoopGoesOnUntilStoppedOrSwitchedOff) {
	scene->add(root);
	LayoutAnim* stand = root->play("Stand", end());
	stage.step(20);
	EXPECT_TRUE(stand->playing());
	EXPECT_EQ(ends, 0);
	stand->loop(false);
	stage.step(6);
	EXPECT_FALSE(stand->playing());
	EXPECT_EQ(ends, 1);
	stand->play();
	stand->stop();
	stage.step(10);
	EXPECT_EQ(ends, 1);
}

TEST_F(LayoutTest, AMissingAnimationStillReportsItsEndInTheNextPass) {
	scene->add(root);
	EXPECT_EQ(root->anim("None"), nullptr);
	EXPECT_EQ(root->play("None", end()), nullptr);
	EXPECT_EQ(ends, 0);
	stage.step();
	EXPECT_EQ(ends, 1);
	EXPECT_EQ(probe.log.size(), 1);
}

TEST_F(LayoutTest, AnimationsEndSilentlyWithTheirTreeAndHandlesOutliveIt) {
	scene->add(root);
	const Ptr<LayoutAnim> handle = root->play("Show", end());
	root->removeFromParent();
	stage.step(20);
	EXPECT_EQ(ends, 0);
	root = nullptr;
	stage.step();
	handle->play();
	stage.step(20);
	EXPECT_EQ(ends, 0);
}

TEST_F(LayoutTest, AnEndCallMayRemoveTheTree) {
	scene->add(root);
	root->play("Show", [this] {
		++ends;
		std::exchange(root, nullptr)->removeFromParent();
	});
	root->play("Stand");
	stage.step(20);
	EXPECT_EQ(ends, 1);
	EXPECT_TRUE(scene->children().empty());
}

TEST_F(LayoutTest, ReadsWhatThePackerWrote) {
	root = Layout::load("UI/Engine_Page.json");
	EXPECT_EQ(root->ui<List>("ListView_Rows").spacing, 6);
	EXPECT_EQ(root->ui<Scroll>("ScrollView_Both").innerSize(), (Size{400, 500}));
	EXPECT_EQ(root->ui<Input>("TextField_Name").maxChars, 8);
	EXPECT_EQ(root->ui<Button>("Button_Press").title(), "Press me");
	EXPECT_FLOAT_EQ(root->ui<TextBox>("Label_Title").letters.outlineWidth, 2);
}

// Screens wait for these ends; a loop that ends, or a one-shot that doesn't, leaves the game hanging.
TEST_F(LayoutTest, AllOfTheGamesLayoutsLoadAndTheirAnimationsEndOrLoop) {
	int files = 0;
	for (const char* const part : {"UI", "Map", "Animation"}) {
		for (const auto& entry : std::filesystem::directory_iterator(CONTENT_PACK + std::string(part))) {
			if (entry.path().extension() != ".json") continue;
			const std::string path = part + ("/" + entry.path().filename().string());
			SCOPED_TRACE(path);
			++files;
			Layout* layout = Layout::load(path);
			ASSERT_NE(layout, nullptr);
			scene->add(layout);
			for (const Ptr<LayoutAnim>& anim : layout->anims()) {
				SCOPED_TRACE(anim->name());
				ends = 0;
				anim->play(end());
				const bool loops = anim->loops();
				stage.step(static_cast<int>(anim->seconds() * 60) + 1);
				EXPECT_EQ(ends, loops ? 0 : 1);
				EXPECT_EQ(anim->playing(), loops);
				anim->stop();
			}
			layout->removeFromParent();
		}
	}
	EXPECT_GT(files, 80);
	EXPECT_TRUE(probe.missing.empty());
}

}  // namespace

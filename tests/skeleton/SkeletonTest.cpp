// How a skeleton plays, on a small one of its own: an arm of two bones.
#include <algorithm>

#include "StageTest.h"

namespace {

// Plays a small skeleton step by step and compares in plain text what it tells. The fixture writes
// this data to a folder, creates the skeleton from it and lets both handlers add to one string;
// after() clears that string, steps the stage and returns what has come since. An expectation thus
// covers only its own frames, and the order of the events counts. The later tests turn to the data
// behind it: dropping it, loading it in the background and reading damaged files.
const char* const arm = R"({
	"box": [-10, -20, 40, 40],
	"contour": [[-5, -5], [5, -5], [0, 5]],
	"bones": [{"name": "Arm"}, {"name": "hand", "parent": "Arm", "move": [10, 0]}],
	"movements": [
		{"name": "Wave", "frames": 10, "loop": false,
			"tracks": [{"bone": "Arm", "does": "move", "keys": [[0, 0, 0], [10, 100, 0]]},
			           {"bone": "Arm", "does": "turn", "keys": [[0, 0], [10, 90]]}],
			"events": [{"frame": 4, "name": "Up", "bone": "hand"}, {"frame": 10, "name": "Down", "bone": "hand"}]},
		{"name": "Up and down", "frames": 5, "loop": true, "tracks": []},
		{"name": "Clap", "frames": 3, "loop": true,
			"events": [{"frame": 0, "name": "Open", "bone": "Arm"}, {"frame": 2, "name": "Clap", "bone": "hand"},
			           {"frame": 2, "name": "Flash", "bone": "hand"}]}]})";

class SkeletonTest : public StageTest {
protected:
	SkeletonTest() {
		files::open(folder.path, folder.path);
		// The file has to be there before create(), which looks it up by name.
		folder.write("Animation/Arm.ExportJson", arm);
		skeleton = Skeleton::create("Arm");
		stage.running()->add(skeleton);
		skeleton->onMovement([this](Skeleton* who, int kind, const std::string& movement) {
			// Indexed by the kind itself, so the order has to stay started, complete, round.
			static const char* const kinds[] = {"started", "complete", "round"};
			tell(movement + " " + kinds[kind] + (who->isPlaying() ? "" : ", rests"));
		});
		skeleton->onFrame([this](const BonePose& bone, const std::string& event, int original, int) {
			tell(event + " of " + bone.name + " at " + std::to_string(original));
		});
	}
	~SkeletonTest() override { purgeCaches(); }

	void tell(const std::string& what) { told += what + "; "; }
	std::string after(int frames) {
		told.clear();
		stage.step(frames);
		return told;
	}

	// Holds the skeleton while it is off the stage, so a test can remove it and add it again.
	Ptr<Skeleton> skeleton;
	std::string told;
};

TEST_F(SkeletonTest, TellsItsMovementFromStartToEnd) {
	skeleton->play("Wave");
	EXPECT_EQ(told, "");  // never from inside play()
	// The first step tells the start and already counts as frame 1, so four steps reach the event
	// at frame 4 and the tenth one ends the movement.
	EXPECT_EQ(after(4), "Wave started; Up of hand at 4; ");
	EXPECT_EQ(after(5), "");
	EXPECT_EQ(after(1), "Down of hand at 10; Wave complete, rests; ");
	EXPECT_EQ(after(20), "");
	// A finished movement is still the current one; only stop() clears the name.
	EXPECT_EQ(skeleton->movement(), "Wave");
	skeleton->stop();
	EXPECT_EQ(skeleton->movement(), "");
}

TEST_F(SkeletonTest, LoopsAsTheFileOrTheCallerSays) {
	skeleton->play("Up and down");
	EXPECT_EQ(after(10), "Up and down started; Up and down round; Up and down round; ");
	// The last argument overrules the file: 0 plays a looping movement once, and 1 below makes
	// "Wave" loop although its file says it does not.
	skeleton->play("Up and down", -1, 0);
	EXPECT_EQ(after(20), "Up and down started; Up and down complete, rests; ");
	skeleton->playIndex(0, -1, 1);
	EXPECT_EQ(after(14), "Wave started; Up of hand at 4; Down of hand at 10; Wave round; Up of hand at 4; ");
}

TEST_F(SkeletonTest, TellsEveryEventOfOneFrameInEveryRound) {
	skeleton->play("Clap");
	// The last frame of a round is also frame 0 of the next. The third step therefore tells the
	// round and "Open" together, and the fifth is at frame 2 again.
	EXPECT_EQ(after(2), "Clap started; Open of Arm at 0; Clap of hand at 2; Flash of hand at 2; ");
	EXPECT_EQ(after(3), "Clap round; Open of Arm at 0; Clap of hand at 2; Flash of hand at 2; ");
}

TEST_F(SkeletonTest, CarriesItsBonesButKeepsItsSize) {
	skeleton->pos = {7, 7};
	skeleton->play("Wave");
	stage.step(5);
	// Half of ten frames gives half of the way, 50 of 100. The skeleton's own position of (7, 7)
	// is not part of it.
	EXPECT_EQ(skeleton->bone("Arm"), (Vec2{50, 0}));
	const Vec2 hand = skeleton->bone("hand").value();  // turned by 45 degrees, clockwise
	// The hand is 10 away from the arm and turned by 45 degrees: 50 + 7.07 and 0 - 7.07.
	EXPECT_NEAR(hand.x, 57.07f, 0.01f);
	EXPECT_NEAR(hand.y, -7.07f, 0.01f);
	EXPECT_FALSE(skeleton->bone("foot"));
	// Size and anchor come from the box in the file, not from where the bones are. The origin lies
	// 10 and 20 into a box of 40 by 40, hence 0.25 and 0.5.
	EXPECT_EQ(skeleton->size(), (Size{40, 40}));
	EXPECT_EQ(skeleton->anchor, (Vec2{0.25f, 0.5f}));
	EXPECT_EQ(skeleton->toWindow({0, 0}), skeleton->parent()->toWindow({7, 7}));
}

TEST_F(SkeletonTest, HandlersMayPlayReplaceAndRemove) {
	skeleton->onMovement([this](Skeleton* who, int kind, const std::string&) {
		// The start of "Wave" is passed over in silence, so only the frame events show up in the
		// first expectation below.
		if (kind != Skeleton::complete) return;
		who->play("Up and down");
		who->onMovement([this](Skeleton* again, int next, const std::string&) {
			tell("next " + std::to_string(next));
			again->onMovement({});
			again->removeFromParent();
			skeleton = nullptr;  // the last owner
		});
	});
	skeleton->play("Wave");
	EXPECT_EQ(after(10), "Up of hand at 4; Down of hand at 10; ");
	// 0 is the start of the second movement. Its handler clears itself, takes the skeleton off the
	// stage and lets go of it, all within the call, and nothing may be told afterwards.
	EXPECT_EQ(after(10), "next 0; ");
}

TEST_F(SkeletonTest, ReportsTheEndOfAMovementThatIsMissing) {
	for (int i = 0; i < 2; ++i) {
		skeleton->play("Wink");
		EXPECT_EQ(skeleton->movement(), "Wink");
		// A missing movement reports its end without a start, so whoever waits for that end is not
		// stuck.
		EXPECT_EQ(after(3), "Wink complete, rests; ");
	}
	skeleton->play("Wink", -1, 1);
	EXPECT_EQ(after(3), "Wink round, rests; ");
	// Played three times, but logged only once.
	EXPECT_EQ(std::ranges::count(probe.log, "No such movement here: Arm: Wink"), 1);
}

TEST_F(SkeletonTest, StandsStillWhereItIsTold) {
	skeleton->play("Wave");
	skeleton->pauseAt(5);
	// Not even the start is told while it stands; that comes with the first step after
	// resumePlay().
	EXPECT_EQ(after(20), "");
	EXPECT_EQ(skeleton->bone("Arm"), (Vec2{50, 0}));
	skeleton->resumePlay();
	skeleton->pause();  // its actions and timers, not its playback
	// The event at frame 4 is lost because pauseAt() jumped over it. Frames 6 to 10 remain, which
	// makes five steps.
	EXPECT_EQ(after(5), "Wave started; Down of hand at 10; Wave complete, rests; ");
	skeleton->play("Wave");
	skeleton->finishNow();
	// finishNow() tells start and end, but none of the events in between.
	EXPECT_EQ(after(3), "Wave started; Wave complete, rests; ");
	skeleton->play("Wave");
	skeleton->removeFromParent();
	EXPECT_EQ(after(3), "");  // waits for the stage
	stage.running()->add(skeleton);
	EXPECT_EQ(after(1), "Wave started; ");
}

TEST_F(SkeletonTest, KeepsDataThatIsDroppedAndReadsItAgain) {
	EXPECT_TRUE(skeletons::knows("Arm"));
	EXPECT_EQ(skeletons::contour("Arm")->size(), 3u);
	skeletons::drop("Animation/Arm.ExportJson");
	EXPECT_FALSE(skeletons::knows("Arm"));
	// The skeleton holds on to its data after the drop; only a new one has to read the file again.
	skeleton->play("Wave");
	EXPECT_EQ(after(1), "Wave started; ");
	EXPECT_NE(Skeleton::create("Arm"), nullptr);
	EXPECT_TRUE(skeletons::knows("Arm"));
	skeletons::dropAll();
	// Asking for the contour is enough to read the file again after everything was dropped.
	ASSERT_NE(skeletons::contour("Arm"), nullptr);
	EXPECT_EQ(skeletons::contour("Arm")->size(), 3u);
	EXPECT_EQ(skeletons::contour("Nobody"), nullptr);
}

TEST_F(SkeletonTest, LoadsAFileAFrameInTheBackground) {
	// Hides the member of the same name, which is why the checks below say this->told.
	const auto told = [this](float share) { tell(std::to_string(static_cast<int>(share * 100))); };
	skeletons::loadLater("Arm", told);  // known already
	// Known data is reported within the call itself, without waiting for a frame.
	EXPECT_EQ(this->told, "100; ");
	skeletons::drop("Animation/Arm.ExportJson");
	skeletons::loadLater("Arm", told);
	skeletons::loadLater("Nobody", told);
	// One of two files is done after one step. The missing one counts as done as well, otherwise
	// the share would never reach 100.
	EXPECT_EQ(after(1), "50; ");
	EXPECT_TRUE(skeletons::knows("Arm"));
	EXPECT_EQ(after(5), "100; ");
	EXPECT_EQ(skeletons::finished(), skeletons::queued());

	struct Loader : Node {
		// Points to the test's own string, so what the loader heard can be read after it has left
		// the stage.
		std::string* shown;
		void loaded(float share) { *shown += share == 1 ? "all" : "some"; }
	};
	Loader* loader = make<Loader>();
	loader->shown = &this->told;
	stage.running()->add(loader);
	skeletons::drop("Animation/Arm.ExportJson");
	skeletons::loadLater("Nobody", loader, &Loader::loaded);
	skeletons::loadLater("Arm", loader, &Loader::loaded);
	EXPECT_EQ(after(1), "some");
	loader->removeFromParent();  // a screen may close before all is there
	// The loader is off the stage and is still told about the last file.
	EXPECT_EQ(after(1), "all");
}

TEST_F(SkeletonTest, RefusesOrSurvivesDamagedData) {
	const struct {
		const char* text;
		// False where the text is no complete JSON object or its bones are no list. Wrong values
		// further in, such as a negative frame count or a bone that is its own parent, must not
		// keep the skeleton from loading.
		bool loads;
	} cases[] = {
	    {"", false},
	    {"{\"bones\": [", false},
	    {"[1, 2]", false},
	    {"{\"bones\": 3}", false},
	    {R"({"bones": [{}], "box": "wide", "contour": [7], "movements": [{"frames": -1e300, "tracks": [3, {"bone": "x"}]}]})",
	     true},
	    {R"({"bones": [{"name": "a", "parent": "b", "pictures": ["none"], "show": [900]}, {"name": "b", "parent": "b"}],
	        "movements": [{"frames": 2, "events": [{"bone": "c", "frame": 1e9}],
	                       "tracks": [{"bone": "a", "does": "turn", "keys": [[5], [], "x"]}]}]})",
	     true}};
	for (const auto& [text, loads] : cases) {
		folder.write("Animation/Bad.ExportJson", text);
		probe.log.clear();
		// The cases share one name, so the data of the one before has to go or the new text would
		// not be read.
		skeletons::drop("Animation/Bad.ExportJson");
		Skeleton* made = Skeleton::create("Bad");
		EXPECT_EQ(made != nullptr, loads) << text;
		// A refused file is logged exactly once and a loaded one not at all; !loads serves as that
		// 1 or 0.
		EXPECT_EQ(std::ranges::count(probe.log, "No such skeleton, or a damaged one: Animation/Bad.ExportJson"),
		          !loads);
		if (!made) continue;
		stage.running()->add(made);
		// Loading alone proves little: playing, stepping and drawing also have to cope with the
		// odd values.
		made->playIndex(0);
		stage.step(5);
		EXPECT_TRUE(stage.shot(folder.path + "bad.png"));
	}
}

}  // namespace

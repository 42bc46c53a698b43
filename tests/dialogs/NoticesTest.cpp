/*
 * Drives the two kinds of notice laid over the hub: the banner, which a touch closes, and the
 * toast, which shows finished tasks. Finished tasks come in as raw message bytes, wait in the task
 * manager and reach the toast one by one, while fights and direct calls fill the same toast
 * without that queue. The tests read the widgets of the open screen, so frames have to be stepped
 * between an event and its result.
 */
#include "Dialogs.h"
#include "Reply.h"
#include "app/dialogs/LayerNotifyUI.h"
#include "app/dialogs/LayerPOPNotes.h"
#include "app/dialogs/LayerTip.h"
#include "events/tasks/MgrTask.h"
#include "hub/LayerGuiMain.h"
#include "player/DataPlayer.h"

namespace {

// Stepping this far from the start of one toast ends it and brings up the next, so shown() reads a
// name once per toast.
constexpr int showFrames = 151;  // of a toast

class NoticesTest : public DialogsTest {
protected:
	// The probe touches in window coordinates, so the middle of the widget's box is converted from
	// its own.
	Vec2 middleOf(TypeLayer id, const std::string& path) const {
		const auto& widget = findScreen(id)->ui<Widget>(path);
		return widget.toWindow(widget.box().middle());
	}
	// As the server tells of them.
	static void finish(const std::vector<int>& tasks, int announced) {
		// The count lies at byte 12 and the ids follow from 16, four bytes apart: three tasks make
		// 28 bytes. The announced count is passed separately so that it can differ from the ids
		// really sent.
		Reply message(10602, 16 + 4 * tasks.size());
		message.put(12, announced);
		for (std::size_t i = 0; i < tasks.size(); ++i) message.put(16 + 4 * i, tasks[i]);
		g->_mgrTask->processTaskNotifyInMainUI(
		    *reinterpret_cast<const MSG_RESP_NOTIFYMAINTASK*>(message.bytes().data()));
	}
	static void finish(const std::vector<int>& tasks) { finish(tasks, static_cast<int>(tasks.size())); }

	// The names of the toasts that come, each with a comma.
	std::string shown() {
		std::string names;
		// The limit of 20 ends the loop even if a toast stays open or the queue keeps refilling
		// itself.
		for (int i = 0; findScreen(TypeLayerNotifyUI) && i < 20; ++i) {
			EXPECT_TRUE(findScreen(TypeLayerNotifyUI)->visible);
			names += findScreen(TypeLayerNotifyUI)->ui<TextBox>("Label_TaskName").text() + ",";
			stage->step(showFrames);
		}
		return names;
	}
};

// ---- the banner

TEST_F(NoticesTest, TouchedBannerRunsItsFunctionOnceAndCloses) {
	int calls = 0;
	LayerPOPNotes::POPNotes(NoteCup, "New!", [&] { ++calls; });
	stage->step(60);
	const Vec2 middle = middleOf(TypeLayerPOPNotes, "Panel_Item");
	using enum TouchEventType;
	for (const TouchEventType type : {began, moved, ended}) probe.touch(type, middle);  // all within a frame
	stage->step(2);
	EXPECT_EQ(calls, 1);
	EXPECT_FALSE(findScreen(TypeLayerPOPNotes));
}

// The second banner is asked for from within the touch that closes the first. Closing must not
// take the new one along, nor may the old one block it.
TEST_F(NoticesTest, TouchedBannerMayOpenTheNextOne) {
	LayerPOPNotes::POPNotes(NoteCup, "First", [] { LayerPOPNotes::POPNotes(NoteChat, "Second", {}); });
	stage->step(60);
	probe.tap(middleOf(TypeLayerPOPNotes, "Panel_Item"));
	stage->step(60);
	ASSERT_TRUE(findScreen(TypeLayerPOPNotes));
	EXPECT_EQ(findScreen(TypeLayerPOPNotes)->ui<TextBox>("NoteContent").text(), "Second");
}

// The map is made by the hub and switched by hand. While it is visible the request is dropped;
// once it is hidden, the same request opens the banner at once.
TEST_F(NoticesTest, BannerStaysAwayFromTheStageMap) {
	auto* hub = LayerGuiMain::create();
	stage->running()->add(hub, TypeLayerGuiMain);
	hub->QuickEnter();
	Layer* map = findScreen(TypeLayerTollgate);
	ASSERT_TRUE(map);
	map->visible = true;
	LayerPOPNotes::POPNotes(NoteCup, "New!", {});
	EXPECT_FALSE(findScreen(TypeLayerPOPNotes));
	stage->step(2);
	map->visible = false;
	LayerPOPNotes::POPNotes(NoteCup, "New!", {});
	EXPECT_TRUE(findScreen(TypeLayerPOPNotes));
}

// ---- the toast

// One toast filled again and again: nothing of the last filling may stay.
TEST_F(NoticesTest, ToastShowsOnlyWhatItWasFilledWithLast) {
	// Seven stars meet three slots, which gives the table a task that overflows them.
	ASSERT_TRUE(g->_dbMgr->update("INSERT INTO mission (id, name, icon, star) VALUES (50005, 108201, 100, 7)"));
	auto* toast = openScreen<LayerNotifyUI>();
	ASSERT_TRUE(toast);
	const auto& value = toast->ui<TextBox>("Label_TaskValue");
	// Measured before the first filling, so that a lift added twice would show: two nameless texts
	// in a row must give 15, not 30.
	const float valueHeight = value.pos.y;
	const auto task = [toast](int id) { return [toast, id] { toast->fillTaskInfo(id); }; };
	const auto text = [toast](const char* name, int frame) {
		return [toast, name, frame] { toast->onShow(100, name, "value", frame); };
	};

	// The order matters: a case follows one that left something it must clear, such as stars
	// before the VIP badge, or a raised value before two stars.
	const struct {
		const char* what;
		std::function<void()> fill;
		std::string frame;
		int badges, stars;
		float raised;
	} cases[] = {
	    {"three stars", task(50103), "Panel_Icon_Purple", 0, 3, 0},
	    {"VIP", task(1004), "Panel_Icon_Purple", 1, 0, 0},
	    {"a text without a name", text("", 0), "Panel_Icon_Purple", 0, 0, 15},
	    {"a text without a name again", text("", 4), "Panel_Icon_Orange", 0, 0, 15},
	    {"two stars", task(50102), "Panel_Icon_Blue", 0, 2, 0},
	    {"a text", text("name", 1), "Panel_Icon_Green", 0, 0, 0},
	    {"more stars than there is room for, and an unknown frame", task(50005), "", 0, 3, 0},
	    {"a plain task", task(1001), "Panel_Icon_White", 0, 0, 0},
	};
	for (const auto& expected : cases) {
		SCOPED_TRACE(expected.what);
		expected.fill();
		const auto& icons = toast->ui<Layout>("Panel_Tip2>Panel_Icon").children();
		EXPECT_LE(icons.size(), 1);
		EXPECT_EQ(icons.empty() ? "" : icons[0]->name, expected.frame);
		EXPECT_EQ(toast->ui<Layout>("Panel_Tip2>Panel_VIPIcon").children().size(), expected.badges);
		int stars = 0;
		for (const char* slot : {"Image_Star1", "Image_Star2", "Image_Star3"}) {
			const auto& star = toast->ui<Image>(slot);
			// A slot counts when it is visible and holds exactly one child, so a star stacked on
			// an old one is missed in the sum and fails the case.
			stars += star.visible && star.children().size() == 1;
		}
		EXPECT_EQ(stars, expected.stars);
		EXPECT_EQ(value.pos.y, valueHeight + expected.raised);
	}
}

TEST_F(NoticesTest, ToastLetsTouchesThrough) {
	LayerTip::NotifyTaskFinished(100, "name", "value");
	stage->step(60);
	const Vec2 middle = middleOf(TypeLayerNotifyUI, "Panel_Tip2");
	// The button shares the toast's middle, converted from window to scene coordinates, so one tap
	// hits both. The click has to arrive although the toast is still showing.
	Button* below = Button::create("UI/UI_Login_Logo.png");
	below->pos = stage->running()->toNode(middle);
	int clicks = 0;
	below->onClick([&] { ++clicks; });
	stage->running()->add(below);
	probe.tap(middle);
	EXPECT_EQ(clicks, 1);
}

// ---- the queue of finished tasks

TEST_F(NoticesTest, FinishedTasksAreShownOneAfterTheOther) {
	// Waiting tasks are taken from the end of the list: 1003 comes first and 1001 last. The
	// announced 1000 must not lead to reading past the three ids.
	finish({1001, 1002, 1003}, 1000);  // more than have come
	EXPECT_EQ(shown(), "An evening visit,Bigger than you,Lamps along the lane,");
	finish({1001});
	// Half of 151 frames is 75, so the toast of 1001 is still up when 1002 arrives and replaces
	// it. The interrupted task stays in the queue and is shown again in full.
	stage->step(showFrames / 2);
	finish({1002});  // at once, and the first one again after it
	EXPECT_EQ(shown(), "Bigger than you,Lamps along the lane,");
}

// What a fight shows in the same toast must not count as one of the tasks that wait.
TEST_F(NoticesTest, TasksFinishedInAFightWaitForTheHub) {
	// The scene kind decides whether finished tasks are shown or just kept. The skill toast ends
	// without touching the two that wait, and adding the hub's main screen then starts them, the
	// last one first.
	g->_dataPlayer->setSceneKind(InFight);
	finish({1001, 1002});
	EXPECT_FALSE(findScreen(TypeLayerNotifyUI));
	LayerTip::NotifyShowSkillInfo(116, "Skill", "", 4);
	EXPECT_EQ(shown(), "Skill,");

	g->_dataPlayer->setSceneKind(InHub);
	stage->running()->add(LayerGuiMain::create(), TypeLayerGuiMain);
	EXPECT_EQ(shown(), "Bigger than you,Lamps along the lane,");
}

}  // namespace

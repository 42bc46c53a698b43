/*
 * Opens the boxes that ask, inform or give a tip, taps their buttons by path and checks which
 * functions were called and when the box is gone. Time passes through stage->step() alone, so the
 * numbers of frames decide whether a box is still up, on its way out or closed. What the functions
 * append to a string shows both their calls and their order.
 */
#include "Dialogs.h"
#include "app/dialogs/LayerMessageBox.h"
#include "app/dialogs/LayerMessageBoxSingle.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrString.h"

namespace {

constexpr char confirmButton[] = "Panel_Button>Button_Confirm", cancelButton[] = "Panel_Button>Button_Cancel",
               closeButton[] = "Panel_Button>Button_Close";

// This and the next function bring two different openers to the signature of Asking::ask, so that
// the same tests run for both boxes.
void askQuestion(const std::string& text, std::function<void()> confirm) {
	LayerTip::OpenConfirmDialog(text, std::move(confirm), {});
}
void askForDiamonds(const std::string& text, std::function<void()> confirm) {
	LayerTip::OpenConfirmConsumeDialog(0, text, std::move(confirm));
}

// Both boxes that ask something.
struct Asking {
	TypeLayer id;
	void (*ask)(const std::string& text, std::function<void()> confirm);
};
class QuestionTest : public DialogsTest, public testing::WithParamInterface<Asking> {};
INSTANTIATE_TEST_SUITE_P(Boxes, QuestionTest,
                         testing::Values(Asking{TypeLayerMessageBox, askQuestion},
                                         Asking{TypeLayerExtendMessageBox, askForDiamonds}));

TEST_P(QuestionTest, TakesOneAnswerAndGoesOutByItsAnimation) {
	const auto [id, ask] = GetParam();
	int confirmed = 0;
	ask("Sure?", [&] { ++confirmed; });
	stage->step(20);
	tap(id, confirmButton);
	EXPECT_EQ(confirmed, 1);
	ASSERT_TRUE(findScreen(id)) << "it should fade out first";
	// The box is still visible while it fades out, so its buttons can be hit again; neither tap
	// may give a second answer.
	tap(id, confirmButton);
	tap(id, cancelButton);
	stage->step(20);
	EXPECT_EQ(confirmed, 1);
	EXPECT_FALSE(findScreen(id));
}

// The answer's function asks the next question in the same box, which replaces the function that is running.
TEST_P(QuestionTest, AnswerMayAskTheNextQuestion) {
	const auto [id, ask] = GetParam();
	std::string answers;
	// The long text is stored outside the function object and dies with it. If the new question
	// destroyed the running function, the line that reads it afterwards would touch freed memory.
	// The capture ask = ask makes a copy, as a structured binding can't be captured by default in
	// C++17.
	ask("First?", [&, ask = ask, mine = std::string("a text too long to lie in the function itself")] {
		ask("Second?", [&] { answers += "second"; });
		answers += mine.substr(0, 2);
	});
	stage->step(20);
	tap(id, confirmButton);
	// This is longer than the 20 frames in which an answered box disappears: the closing begun by
	// the first answer must not take the second question with it.
	stage->step(60);
	ASSERT_TRUE(findScreen(id));
	EXPECT_EQ(findScreen(id)->ui<TextBox>("Label_Confirm").text(), "Second?");
	tap(id, confirmButton);
	EXPECT_EQ(answers, "a second");
	stage->step(20);
	EXPECT_FALSE(findScreen(id));
}

// A screen that answers with members of its own, and may be gone by then.
class Asker : public Node {
public:
	// Adds the number it is given, so that the test can see the userData of the box arrive: 7
	// gives "yes7 ".
	void yes(Node*, std::intptr_t data) { *said += "yes" + std::to_string(data) + " "; }
	void no(Node*, std::intptr_t) { *said += "no "; }
	std::string* said = nullptr;
};

TEST_F(DialogsTest, QuestionBoxCallsTheMembersOfItsTargetFirst) {
	// Confirm calls the member before the function, cancel calls just its member, and close calls
	// neither.
	const std::pair<const char*, const char*> cases[] = {
	    {confirmButton, "yes7 function "}, {cancelButton, "no "}, {closeButton, ""}};
	for (const auto& [button, expected] : cases) {
		std::string said;
		auto* box = openScreen<LayerMessageBox>();
		ASSERT_TRUE(box);
		box->Init(
		    "Sure?", [&] { said += "function "; }, {}, false);
		box->userData = 7;
		{
			// The pointer ends with this block, so it's up to the box to keep the asker alive
			// through the frames before the tap.
			auto* asker = make<Asker>();
			asker->said = &said;
			box->setBtnCallBack(asker, &Asker::yes, &Asker::no);
		}
		stage->step(20);  // nobody else holds the asker
		tap(TypeLayerMessageBox, button);
		EXPECT_EQ(said, expected);
		stage->step(20);
	}
}

// A question may come while another one waits: its answer must not do what the first one asked about.
TEST_F(DialogsTest, NewQuestionTakesThePlaceOfTheOneThatWaits) {
	std::string said;
	auto* asker = make<Asker>();
	asker->said = &said;
	auto* box = openScreen<LayerMessageBox>();
	ASSERT_TRUE(box);
	box->setContent("Old?");
	// The old question has a member as its answer and the new one a function. Replacing the
	// function alone would give "yes0 new ", so the target has to be dropped as well.
	box->setBtnCallBack(asker, &Asker::yes);
	askQuestion("New?", [&] { said += "new "; });
	stage->step(20);
	tap(TypeLayerMessageBox, confirmButton);
	EXPECT_EQ(said, "new ");
}

TEST_F(DialogsTest, SingleButtonMayEndTheGame) {
	auto* box = openScreen<LayerMessageBoxSingle>();
	ASSERT_TRUE(box);
	box->setContent("Just so you know");
	stage->step(20);
	tap(TypeLayerMessageBoxSingle, confirmButton);
	stage->step(20);
	EXPECT_FALSE(findScreen(TypeLayerMessageBoxSingle));
	EXPECT_FALSE(stage->ended());

	box = LayerMessageBoxSingle::create();
	stage->running()->add(box, 1000);
	// With this set even the close button ends the game, whereas the first box merely went away.
	box->endsGame = true;
	stage->step(20);
	tap(TypeLayerMessageBoxSingle, closeButton);
	EXPECT_TRUE(stage->ended());
}

TEST_F(DialogsTest, TipsFollowEachOther) {
	std::string ends;
	LayerTip::OpenDialog("First", [&] {
		ends += "first ";
		LayerTip::OpenDialog("Third", [&] { ends += "third "; });
	});
	stage->step(60);
	// The second text takes over the tip, and its own function is never called. The tip is still
	// up 100 frames later and gone within the next 60; its end opens the third one, which must not
	// be closed along with it.
	LayerTip::OpenDialog("Second", [&] { ends += "second "; });  // in the same tip, whose end is the first one's
	EXPECT_EQ(findScreen<LayerTip>()->ui<TextBox>("Label_Tip").text(), "Second");
	stage->step(100);
	EXPECT_EQ(ends, "");
	stage->step(60);
	EXPECT_EQ(ends, "first ");
	ASSERT_TRUE(findScreen<LayerTip>());
	EXPECT_EQ(findScreen<LayerTip>()->ui<TextBox>("Label_Tip").text(), "Third");
	stage->step(140);
	EXPECT_EQ(ends, "first third ");
	EXPECT_FALSE(findScreen<LayerTip>());
}

// A newer server may answer with results that this content has no text for.
TEST_F(DialogsTest, ATipIsNeverEmpty) {
	// No text has this number, so the tip falls back to text 1001.
	LayerTip::OpenDialog(987654);
	EXPECT_EQ(findScreen<LayerTip>()->ui<TextBox>("Label_Tip").text(), text(1001));
}

}  // namespace

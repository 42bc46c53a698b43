#include "Dialogs.h"
#include "app/dialogs/LayerDebugDialogue.h"
#include "net/MgrNetMsg.h"
#include "net/Peer.h"

namespace {

// Only debug builds let the hub open it, so the scene gets it directly.
class DebugDialogueTest : public DialogsTest {
protected:
	DebugDialogueTest() {
		g->_mgrNetMsg->init();
		EXPECT_TRUE(g->_mgrNetMsg->connectGs("127.0.0.1", peer.port));
		peer.accept();
		stage->running()->add(LayerDebugDialogue::create());
		stage->step(60);
	}
	std::string pressOk() {
		tap(TypeLayerDebugDialogue, "Button_OK");
		closeScreen(TypeLayerConnect);  // as the server's answer does
		stage->step(70);                // the same message goes out once a second
		return peer.receive(50);
	}
	std::string shown() { return findScreen(TypeLayerDebugDialogue)->ui<Input>("Label_Input").text(); }

	Peer peer;
};

TEST_F(DebugDialogueTest, SendsALineAndBringsTheLastOneBack) {
	probe.type("a");
	EXPECT_EQ(pressOk().substr(100), "a" + std::string(127, '\0'));
	EXPECT_EQ(shown(), "");
	EXPECT_EQ(pressOk(), "");
	EXPECT_EQ(shown(), "a");
	EXPECT_EQ(pressOk().size(), 228U);
}

TEST_F(DebugDialogueTest, CutsLongLines) {
	probe.type(std::string(200, 'x'));
	EXPECT_EQ(pressOk().substr(100), std::string(127, 'x') + '\0');
	tap(TypeLayerDebugDialogue, "Button_Close");
	stage->step(60);
	EXPECT_FALSE(findScreen(TypeLayerDebugDialogue));
}

}  // namespace

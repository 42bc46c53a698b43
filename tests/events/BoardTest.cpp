// The board of the game: how the pieces' events follow each other, also when the server tells only a part of them.
#include "../GameTest.h"
#include "events/board/LayerFlyChess.h"
#include "events/board/MgrFlyChess.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"

namespace {

constexpr int me = 7, bex = 101, ivo = 102;

struct Told {
	int uid, kind, mark = 1, index = 1, condition = 0;
	std::vector<LudoCell> cells = {{}};
	int announced = 0;  // cells; 0: as many as there are
};

struct BoardTest : GameTest {
	BoardTest() {
		global->init();
		global->initPart();
		g->_dataPlayer->playerId = me;
		auto* scene = make<SceneRoot>();
		scene->add(LayerFlyChess::create());
		run(scene);
		place({{4, 0, 1, 6, me, "Nova"}, {2, 1, 8, 1, bex, "Bex"}});
	}

	static void hear(const MsgHead& record) { g->_mgrMsgProcess->prosssMsg(&*PaddedMsg(record)); }
	static void place(const std::vector<LudoPlaneClient>& pieces) {
		MSG_RESP_LUDO_ENTER board{};
		board.count = static_cast<std::int32_t>(pieces.size()) + 5;  // more than come
		std::ranges::copy(pieces, board.pieces);
		endAfter(board, board.pieces, pieces.size());
		hear(board);
	}
	static void tell(const Told& told) {
		MSG_RESP_LUDO_EVENT event{};
		event.uid = told.uid;
		event.eType = told.kind;
		event.mark = told.mark;
		event.EventIndex = told.index;
		event.PreCondition = told.condition;
		event.nLen = static_cast<std::int32_t>(told.announced ? told.announced : told.cells.size());
		std::ranges::copy(told.cells, event.cells);
		endAfter(event, event.cells, told.cells.size());
		hear(event);
	}
	void seconds(float time) { stage->step(static_cast<int>(time * 60 + 0.5f)); }

	static LudoPlaneClientData& piece(int key) { return g->_mgrFlyChess->getPlaneClientDataByUID(key); }
	static LudoPlaneClientData& tower(int i, int j) { return piece(MgrFlyChess::getCannonID(i, j)); }
	static Vec2 cell(int i, int j) { return g->_mgrFlyChess->getFlyChessCell(i, j)->getInfoFlyChessCell().pos; }
};

TEST_F(BoardTest, aPlaneFliesStepByStepAndThenStands) {
	tell({.uid = me, .kind = LudoEvent::run, .cells = {{2, 6}, {3, 6}, {4, 6}}, .announced = 90});
	EXPECT_EQ(piece(me).events.size(), 3u);
	seconds(0.7f);
	EXPECT_EQ(piece(me).animation, "Fly_Begin");
	EXPECT_EQ(piece(me).events.size(), 2u);
	seconds(1.3f);
	EXPECT_EQ(piece(me).node->pos, cell(4, 6));
	EXPECT_EQ(piece(me).animation, "Stand");
	EXPECT_FALSE(piece(me).busy);
	EXPECT_EQ(g->_mgrFlyChess->getFlyChessCell(1, 6)->getPlaneClient(0), nullptr);
	EXPECT_EQ(g->_mgrFlyChess->getFlyChessCell(4, 6)->getPlaneClient(0), &piece(me).client);
}

TEST_F(BoardTest, anEventWaitsForTheOneThatItNames) {
	tell({.uid = me, .kind = LudoEvent::run, .index = 5, .cells = {{2, 6}, {3, 6}}});
	tell({.uid = bex, .kind = LudoEvent::run, .index = 6, .condition = 5, .cells = {{8, 2}}});
	seconds(1.1f);
	EXPECT_EQ(piece(bex).node->pos, cell(8, 1));
	seconds(0.9f);
	EXPECT_EQ(piece(bex).node->pos, cell(8, 2));
}

TEST_F(BoardTest, whoIsNotOnTheBoardHoldsNobody) {
	tell({.uid = ivo, .kind = LudoEvent::run, .index = 5});
	tell({.uid = me, .kind = LudoEvent::run, .condition = 5, .cells = {{2, 6}}});
	seconds(0.7f);
	EXPECT_EQ(piece(me).node->pos, cell(2, 6));
	place({{4, 2, 13, 8, ivo, "Ivo"}});
	EXPECT_EQ(piece(ivo).events.size(), 1u);  // is played now
	seconds(0.7f);
	EXPECT_TRUE(piece(ivo).events.empty());
}

TEST_F(BoardTest, theSecondHalfOfAnEventMayComeLater) {
	tell({.uid = me, .kind = LudoEvent::knockedOut, .mark = 2, .cells = {{3, 6}}});
	seconds(1);
	EXPECT_EQ(piece(me).events.size(), 1u);
	tell({.uid = me, .kind = LudoEvent::knockedOut, .mark = 2, .cells = {{1, 6}}});
	seconds(0.1f);
	EXPECT_EQ(piece(me).node->opacity, 100);
	seconds(3);
	EXPECT_EQ(piece(me).node->opacity, 255);
	EXPECT_EQ(piece(me).node->pos, cell(1, 6));
}

TEST_F(BoardTest, oddEventsLeaveTheOthersAlone) {
	tell({bex, 17});
	tell({.uid = bex, .kind = LudoEvent::run, .cells = {{8, 2}}});           // waits behind an unknown one for ever
	tell({.uid = me, .kind = LudoEvent::run, .cells = {{1000000000, -5}}});  // there is no such cell
	tell({.uid = me, .kind = LudoEvent::cannonAttacked, .cells = {{1, 6}, {3, 5}}});  // nothing stands there
	tell({.uid = me, .kind = LudoEvent::cannonDestroyed, .cells = {{2000000000, 2000000000}}});
	tell({.uid = me, .kind = LudoEvent::run, .cells = {{2, 6}}});
	seconds(0.7f);
	EXPECT_EQ(piece(bex).events.size(), 2u);
	EXPECT_EQ(piece(me).node->pos, cell(2, 6));
}

TEST_F(BoardTest, cannonsRiseAndFall) {
	const auto movement = [] { return dynamic_cast<Skeleton&>(*tower(3, 5).node).movement(); };
	const struct {
		int kind, level;
		const char* shows;
	} steps[] = {{LudoEvent::cannonBuilt, 1, "Up_0 to 1_Green"},
	             {LudoEvent::cannonBuilt, 4, "Up_3 to 4_Green"},
	             {LudoEvent::cannonBuilt, 3, "Stand_3_Green"},
	             {LudoEvent::cannonDestroyed, 0, "Stand_0"}};
	for (const auto& [kind, level, shows] : steps) {
		tell({.uid = me, .kind = kind, .mark = level, .cells = {{3, 5}}});
		EXPECT_EQ(movement(), shows);
		EXPECT_EQ(int{tower(3, 5).client.headOrLevel}, level);
	}
	const Ptr<Node> old(tower(3, 5).node);
	place({{2, 1, 3, 5, LudoPlaneClient::cannon, ""}});
	EXPECT_EQ(movement(), "Stand_2_Red");
	EXPECT_EQ(old->parent(), nullptr);
}

TEST_F(BoardTest, whoLeavesTakesAllOfHisAlong) {
	tell({.uid = bex, .kind = LudoEvent::run, .index = 8, .cells = {{8, 2}}});
	seconds(0.7f);
	tell({.uid = me, .kind = LudoEvent::run, .condition = 9, .cells = {{2, 6}}});
	tell({.uid = bex, .kind = LudoEvent::left, .index = 9});
	tell({.uid = bex, .kind = LudoEvent::run, .index = 9, .cells = {{8, 3}}});
	EXPECT_EQ(g->_mgrFlyChess->getFlyChessCell(8, 2)->getPlaneClient(0), nullptr);
	EXPECT_EQ(piece(bex).node, nullptr);
	seconds(0.7f);
	EXPECT_EQ(piece(me).node->pos, cell(2, 6));
	tell({me, LudoEvent::left});
	seconds(0.1f);  // the camera has nobody to follow
}

}  // namespace

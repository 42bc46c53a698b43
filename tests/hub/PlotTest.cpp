// What people say, as the content lists it.
#include "../ContentTest.h"
#include "hub/guide/MgrPlot.h"
#include "hub/guide/Typewriter.h"

namespace {

struct Plot : ContentTest {
	MgrPlot& plot = *g->_mgrPlot;
};

TEST_F(Plot, tellsTheLinesInTheirOrder) {
	open(R"(
		CREATE TABLE role (id INTEGER, name INTEGER, icon INTEGER);
		INSERT INTO role VALUES (0, 5, 5), (2, 1700001, 1402);
		CREATE TABLE plot (id INTEGER, id_tollgate_section INTEGER, id_stage INTEGER, id_role INTEGER, what INTEGER);
		INSERT INTO plot VALUES (9, 1001, 1, 2, 109), (3, 1001, 1, 2, 103), (4, 1001, 4, 2, 104), (5, 1001, -1, 2, 105),
			(0, 1001, 1, 2, 100), (6, 0, 1, 2, 106);
		CREATE TABLE help (id INTEGER, a TEXT, help_id INTEGER, b TEXT, text INTEGER, c TEXT, name INTEGER, icon INTEGER,
			option INTEGER);
		INSERT INTO help VALUES (1, '', 18, '', 201, '', 31, 32, 0), (2, '', 33, '', 202, '', 0, 0, 0),
			(0, '', 18, '', 203, '', 0, 0, 0), (4, '', 18, '', 204, '', 0, 0, 51);
	)");
	ASSERT_TRUE(plot.init());
	EXPECT_EQ(plot.findInfoRole(2)->icon, 1402);
	EXPECT_FALSE(plot.findInfoRole(3));

	const auto* lines = plot.findSetInfoPlot(1001, PlotAtStart);
	ASSERT_TRUE(lines);
	ASSERT_EQ(lines->size(), 2u);
	EXPECT_EQ((*lines)[0].what, 103);
	EXPECT_EQ((*lines)[1].what, 109);
	EXPECT_TRUE(plot.findSetInfoPlot(1001, PlotBeforeBoss)->empty());
	EXPECT_FALSE(plot.findSetInfoPlot(1002, PlotAtStart));

	const auto talk = plot.findPlotHelpInfo(18);
	ASSERT_EQ(talk.size(), 2u);
	EXPECT_EQ(talk[0].speaker, 32);
	EXPECT_EQ(talk[1].option, 51);
	EXPECT_TRUE(plot.findPlotHelpInfo(99).empty());
}

TEST_F(Plot, keepsSilentWithoutContent) {
	open("CREATE TABLE other (id INTEGER);");
	EXPECT_TRUE(plot.init());
	EXPECT_FALSE(plot.findSetInfoPlot(1001, PlotAtStart));
	EXPECT_TRUE(said("FROM `plot`"));
}

TEST(Typewriter, typesWholeLetters) {
	Typewriter typing;
	typing.start("a灯b");
	for (const char* shown : {"a", "a灯", "a灯b", "a灯b"}) {
		typing.type();
		EXPECT_EQ(typing.shown(), shown);
	}
	typing.start("\x80");  // damaged
	typing.type();
	EXPECT_TRUE(typing.done());
}

}  // namespace

// What people say: the story that the stages tell when they are flown for the first time, and the help talks.
#pragma once

#include <array>
#include <map>
#include <vector>

struct InfoRole {
	int name = 0, icon = 0;  // a string id and an icon
};

// When a stage tells its story.
enum TypePlotStage : int { PlotAtStart = 1, PlotBeforeBoss = 2, PlotAfterBoss = 3 };

struct InfoPlot {
	int id_role = 0, what = 0;  // who says it, and the string id
};

struct InfoPlotHelp {
	int help = 0;                      // the talk that it belongs to
	int text = 0;                      // a string id
	int speakerName = 0, speaker = 0;  // a string id and an icon; only the talk's first line has them
	int option = 0;                    // the kind of exchange that a touch on the line opens; 0: none
};

class MgrPlot {
public:
	static constexpr int PLAYERS_OWN_NAME = 1700001;  // stands for it among the speakers' names

	bool init();

	const InfoRole* findInfoRole(int id) const;  // null: unknown
	using Lines = std::vector<InfoPlot>;
	const Lines* findSetInfoPlot(int sectionId, int stage) const;  // null: nobody says anything in that section

	std::vector<InfoPlotHelp> findPlotHelpInfo(int helpId) const;  // empty: there is no such talk
	int getCurrentViewId() const;                                  // the talk about what the player sees now

private:
	void readRoles();
	void readPlots();
	void readHelp();

	std::map<int, InfoRole> _roles;
	std::map<int, std::array<Lines, 4>> _plots;  // by section, then by TypePlotStage
	std::vector<InfoPlotHelp> _help;
};

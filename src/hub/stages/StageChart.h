// The chart of the stage map: a point for each stage of the mode, with who is there, and the paths between them. After
// a first victory the path to the next stage lights up, dot by dot, before that stage opens.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/Engine.h"

class DataTollgate;

class StageChart {
public:
	// Takes the layout's empty chart as its template. Stages are told by their number in the current mode.
	void init(Layout& page, std::function<void(int)> onStage);

	void build(int justOpened = 0);  // anew; that stage stays locked until its path is lit
	void lightPath(int from);
	void finishPath();  // at once
	void scrollTo(int number, float seconds = 0);

private:
	Layout* place(const DataTollgate&, bool locked, bool opens = false);  // its point
	void addVisitor(Layout& point, const DataTollgate&, bool locked);
	void addOwnPicture(Layout& point);
	void lightNextDot();
	void openTarget();
	Layout* slotOf(int number) const;
	std::vector<Image*> dotsOf(int number) const;  // of the path to the next stage
	template <class T>
	T* copyOf(const char* name) const {
		return _page->ui<T>(std::string("Panel_Templates>") + name).template clone<T>();
	}

	Layout* _page = nullptr;
	Ptr<Scroll> _template, _chart;
	std::function<void(int)> _onStage;
	int _pathFrom = 0, _dot = 0;  // the path that lights up now; 0: none
};

// The pirates over the home city: their ship, and a sign that shows what is left of them and wanders towards the city
// while their time runs. A touch on it opens their screen.
#pragma once

#include "engine/Engine.h"

class CityPirates {
public:
	explicit CityPirates(Node& city) : _city(city) {}
	void doRespPirate();  // shows what the server says of them

private:
	void arrive();
	void countDown();
	void moveSign();
	void showRest();
	void beaten();
	void leave();
	void removeSign();

	Node& _city;
	Ptr<Skeleton> _ship;
	Ptr<Image> _sign;
	Ptr<Picture> _trail;
	Progress* _blood = nullptr;
	TextBox* _time = nullptr;
	bool _dying = false;  // their end is being shown
};

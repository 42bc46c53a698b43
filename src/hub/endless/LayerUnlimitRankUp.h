// The player has risen in a ranking: his old and his new place, and a medal for the first three.
#pragma once

#include "app/frame/LayerBase.h"

class LayerUnlimitRankUp : public ScreenOf<LayerUnlimitRankUp, TypeLayerUnlimitRankUp> {
public:
	void initContent();        // in that of the endless mode
	void initActiveContent();  // in that of the activity

	void onEnter() override;

private:
	// Whose ranking it is, by the screen that has it.
	TypeLayer _contentKind = TypeLayerUnlimit;
	void fill(const char* row, int head, const std::string& name, int place);
	void initFirst();
	void initRankThree();

	Layout* _root = nullptr;
	int _place = 0;  // the new one
};

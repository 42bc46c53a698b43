// The campaign: its chapters and stages, and the one being played. So far it only asks how far the player has come.
#pragma once

#include <vector>

class DataTollgate;

class MgrTollgate {
public:
	bool init() { return true; }
	DataTollgate* FindTollgateBySid(int /*section*/) const { return nullptr; }
	void sendRequestStage();  // asks for what the player has reached
	// 1 when the stage can be played.
	int setDataTollgateCur(DataTollgate*) { return 0; }
	int setEndLessDataTollgateCur(std::vector<DataTollgate*>&) { return 0; }
	int setPVPDataTollgateCur(std::vector<DataTollgate*>&) { return 0; }
};

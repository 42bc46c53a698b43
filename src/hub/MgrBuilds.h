// The buildings of the home city. So far it only has its place.
#pragma once

enum Enum_NewStepHint : int { HintUnion = 256 };

// The boss of the pirates' raid, as far as it has been worn down.
struct RESP_PIRATE {
	int hp = 0, maxHp = 0;
};

class MgrBuilds {
public:
	bool init() { return true; }
	void CheckNewGuideStep(Enum_NewStepHint) {}  // shows a hint of the guide once
	void CheckNewGuideStep() {}                  // shows hints that wait

	RESP_PIRATE pirates;
};

// The player's table of effect values, by which many amounts and limits grow. Empty so far: every value stays as it is.
#pragma once

enum em_Effect_Comm : int {};

class Tech_Effect {
public:
	int CalcEffect(int value, em_Effect_Comm) const { return value; }
};

// The time that a screen gives the server for an answer. While the connection is lost it stands still; once the game is back,
// what was asked before is answered soon, or never.
#pragma once

class AnswerWait {
public:
	void begin(float seconds) { _left = seconds; }
	void end() { _left = 0; }
	bool waits() const { return _left > 0; }
	bool isOver(float dt);  // once, when it has waited in vain; ask each frame

private:
	float _left = 0;
	bool _wasLost = false;
};

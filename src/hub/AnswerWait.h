// The time that a screen gives the server for a fight's result. While the connection is lost it stands still;
// LayerBase::onReturn() is the place to hurry it. For all else there is MgrMsgProcess::awaits().
#pragma once

class AnswerWait {
public:
	void begin(float seconds) { _left = seconds; }
	void end() { _left = 0; }
	void hurry();  // after a return: what was held has gone out by now, and is answered soon, or never
	bool waits() const { return _left > 0; }
	bool isOver(float dt);  // once, when it has waited in vain; ask each frame

private:
	float _left = 0;
};

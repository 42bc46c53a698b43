// The board game: a road that the player and three others fly along, build on and fight over. The server rolls the dice
// and moves the pieces; this screen has the board, the dice, the camera, and what the player finds on the way.
#pragma once

#include <deque>
#include <memory>
#include <vector>

#include "app/frame/LayerBase.h"
#include "app/utils/IntervalTimer.h"
#include "events/board/MgrFlyChess.h"
#include "net/messages/BoardRecords.h"
#include "net/messages/DrawRecords.h"

class FlyChessPieces;
class FlyChessPlayback;

class LayerFlyChess : public ScreenOf<LayerFlyChess, TypeLayerFlyChess> {
public:
	LayerFlyChess();
	~LayerFlyChess() override;

	void onRespOpenBox(const MSG_RESP_OPENBOX&);  // also a draw of the lottery's
	void doLimitTime();                           // a roll was bought

	void onEnter() override;
	void onExit() override;
	void onReturn() override;
	void update(float dt) override;

	// ---- for the pieces and what happens to them
	Layout& root() { return *_root; }
	Layout& board() { return *_board; }
	void setMyPlane(Widget*);   // whom the camera follows; null: he isn't on the board
	void setBought(int rolls);  // today; the next release of the dice offers one more. -1: it rolls
	void setRollsLeft(int rolls);
	void setLudoTimeBonus();  // shows them
	void showDefence(int left);
	void showDamage(bool);  // a red edge, while the player's plane is knocked out
	void shake();
	LudoFind takeFind(int kind);  // that was told last, and belongs to an event of this kind
	void OpenBox(const LudoFind&);
	void OpenBonus(const LudoFind&, int mark);  // other than 0: rolls of the dice

private:
	struct Bonus {
		BaseProps prize;
		bool isRoll;
	};

	void enter();
	void addBoard();
	void addFace();
	void bindButtons();

	void NotifyLudoEnter(Object*);
	void NotifyLudoEvent(Object*);
	void NotifyLudoEventReward(Object*);
	void showRoll(int number);

	void onTouchDice(TouchEventType);
	void startShowDiceSel();
	void nextFace();
	void BuyDropNum(int bought);

	void onBtnScale();
	void follow(float dt);

	void showNextBonus();

	Layout* _root = nullptr;
	Layout* _rewards = nullptr;  // what a chest copies its icons from
	Layout* _board = nullptr;
	Scroll* _view = nullptr;
	std::unique_ptr<FlyChessPieces> _pieces;
	std::unique_ptr<FlyChessPlayback> _playback;

	// ---- the dice
	int _bought = -1;  // see setBought()
	int _rollsLeft = 0;
	Image* _face = nullptr;  // runs through the numbers while the button is held
	int _faceShown = 0, _faceStep = 1;
	Skeleton* _die = nullptr;  // null before the first roll

	// ---- the camera
	Ptr<Widget> _myPlane;
	bool _follows = true, _zoomedOut = false;
	IntervalTimer _recentre{3}, _followPause{0.0625f};

	// ---- what was found
	Picture* _damage = nullptr;
	LudoFind _toldChest, _toldBonus;
	std::deque<Bonus> _bonuses;  // still to be shown
	Layout* _bonus = nullptr;    // null before the first one
};

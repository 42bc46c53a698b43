// The player's friends. Here he gives them action points, leaves them voices, looks for new ones, and answers those who
// ask to be some.
#pragma once

#include <string>

#include "app/frame/LayerBase.h"
#include "social/MgrFriends.h"

class LayerFriends : public ScreenOf<LayerFriends, TypeLayerFriends> {
public:
	void initLayer();    // asks for the friends
	void initElement();  // shows the counts

	// ---- answers, once MgrFriends knows them
	void onRespFriendListInfo();
	void onRespFriendSearch(const DataFriendItem&);
	void onRespFreindOperate(int operation, int playerId);  // it was done
	void onRespTmpFrinedInfo();
	void onRespResFriend();

	void onEnter() override;
	void onExit() override;
	void onReturn() override;

private:
	enum View { Friends, Requests, Deleting, Suggestions, Found };

	void bindButtons();
	void filterSearch(Input::Ev);
	void onRequestSearchFriend();
	void onRequestTmpFrinedInfo();
	void onRequestRecFriend();
	void setCountTime(bool on);
	void countDown();

	void setCurrentActionPageView(View);
	void show(View, const MgrFriends::List&);  // unless the player has turned to another one meanwhile
	void onUpdatePageView(const MgrFriends::List&);
	void setPageValue();
	void setFriendValue(int count);
	void turn(int step);
	void fillFriend(Layout& row, const DataFriendItem&) const;
	void fillRequest(Layout& row, const DataFriendItem&) const;
	void takeOut(int playerId);
	Widget* rowOf(int playerId) const;  // null when it isn't there

	Layout* _root = nullptr;
	Pages* _pages = nullptr;
	View _view = Friends;
	View _asked = Friends;  // that the player has turned to last
	int _untilRenew = 0;    // seconds until he may ask for other suggestions
};

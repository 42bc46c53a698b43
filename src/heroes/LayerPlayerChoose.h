// Lets the player pick a new head picture. The server's next refresh of the player brings it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerPlayerChoose : public ScreenOf<LayerPlayerChoose, TypeLayerPlayerChoose> {
public:
	void onEnter() override;

private:
	void initPlayerIconList();
	void onSelectItem();
	void scroll(float points);
	void close() { closeAfter(_root, "PVEFriends_Hide"); }

	Layout* _root = nullptr;
	List* _heads = nullptr;
	float _to = 0;  // where an arrow has sent them last
};

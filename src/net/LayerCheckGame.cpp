#include "net/LayerCheckGame.h"

#include "app/Global.h"

void LayerCheckGame::onEnter() {
	LayerBase::onEnter();
	if (Picture* background = Picture::file("UI/UI_Login_Bg.png")) {
		background->scaleX = SIZE_DESIGN_RESOURCE.width / background->size().width;
		background->scaleY = SIZE_DESIGN_RESOURCE.height / background->size().height;
		add(background);
	}
	if (Image* logo = Image::create("UI/UI_Login_Logo.png")) {
		logo->pos = {0, 345};
		add(logo, 1000);
	}
}

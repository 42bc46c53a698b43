#include "fightui/GodPrompt.h"

#include "app/Global.h"
#include "app/widgets/addGoOnSign.h"
#include "content/MgrString.h"
#include "fight/battle/MgrBattle.h"
#include "hub/stages/MgrTollgate.h"

namespace {

constexpr int changePlane = 28127;  // a string id
constexpr float aboveEdge = 220;

TextBox* words(const std::string& said, Size box) {
	TextBox* text = TextBox::create(said, 28, {box.width - 100, box.height - 60});
	text->pos = Rect{0, 0, box.width, box.height}.middle();
	return text;
}

}  // namespace

bool GodPrompt::init(bool offerSwitch) {
	name = "GodPrompt";
	const float half = SIZE_DESIGN_RESOURCE.height / 2;
	pos = {0, aboveEdge - half};

	Image* catcher = Image::create("UI/box_clarity_a.png");
	catcher->pos = {0, half - aboveEdge};
	catcher->name = "Image_Prompt";
	catcher->touchEnabled = true;
	catcher->onClick([this, offerSwitch] { touched(offerSwitch); });
	add(catcher);

	if (Skeleton* pilot = Skeleton::create("U02_Pic_Pilot_02")) {
		pilot->pos = {150, 50};
		pilot->playIndex(0);
		add(pilot);
	}
	if (Picture* box = Picture::file("UI/UI_Lead_Box.png")) {
		box->pos = {0, -box->size().height / 2};
		box->add(words(text(offerSwitch ? g->_mgrTollgate->getgodWorldId() : changePlane), box->size()));
		addGoOnSign(*box);
		add(box);
	}
	_hold.take();
	return true;
}

void GodPrompt::touched(bool offerSwitch) {
	if (offerSwitch) g->_mgrBattle->changeToGod();  // which holds the fight until the other plane has come
	_hold.drop();
	removeFromParent();
}

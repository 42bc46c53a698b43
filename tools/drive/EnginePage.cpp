#include "EnginePage.h"

#include "app/Global.h"

namespace {

using act::Ease;

Picture* star(Vec2 at) {
	Picture* picture = Picture::file("UI/UI_Backpack_Star1.png");
	picture->pos = at;
	return picture;
}

Act* thereAndBack(Act* there, Act* back) { return act::forever(act::seq({there, back})); }

class Page : public SceneRoot {
public:
	void onEnter() override {
		SceneRoot::onEnter();
		_root = Layout::load("UI/Engine_Page.json");
		if (!_root) return;
		_root->anchor = {0.5f, 0.5f};
		add(_root);
		_root->play("Blink");
		buttons();
		views();
		moving(_root->ui<Layout>("Panel_Show"));
	}

private:
	void tell(const std::string& what) { _root->ui<TextBox>("Label_Event").set(what); }

	void buttons() {
		_root->ui<Button>("Button_Press").onClick([this] {
			_root->ui<TextBox>("Label_Pressed").set(format("%d", {++_presses}));
			_root->ui<LoadingBar>("LoadingBar_Load").setPercent(static_cast<float>(_presses * 20));
		});
		_root->ui<LoadingBar>("LoadingBar_Load").setPercent(0);
		Button& off = _root->ui<Button>("Button_Off");
		off.look(Button::dimmed);
		off.enabled = false;
		_root->ui<TickBox>("CheckBox_Tick").onChange([this](TickBox* box, int) {
			_root->ui<TextBox>("Label_Tick").set(box->selected ? "on" : "off");
		});
		_root->ui<Input>("TextField_Name").onEvent([this](Input* field, Input::Ev) { tell("Hello " + field->text()); });
	}

	void views() {
		List& list = _root->ui<List>("ListView_Rows");
		const Ptr<Widget> row = list.item(0);
		list.clear();
		for (int i = 1; i <= 12; ++i) {
			Widget* copy = row->clone();
			copy->ui<TextBox>("Label_Row").set(format("Row %d 第%d行", {i, i}));
			list.insert(copy);
		}
		list.onEvent([this](List* of, List::Ev event) {
			if (event == List::selectEnd) tell(format("Row %d", {of->selected() + 1}));
		});

		Pages& pages = _root->ui<Pages>("PageView_Pages");
		for (const char* name : {"One 一", "Two 二", "Three 三"}) {
			Layout* page = Layout::create(pages.size());
			TextBox* text = TextBox::create(name, 34);
			text->pos = {pages.size().width / 2, pages.size().height / 2};
			page->add(text);
			pages.insert(page);
		}
		pages.onTurned([this](Pages* of) { tell(format("Page %d", {of->current() + 1})); });
	}

	void moving(Node& show) {
		if (Skeleton* plane = Skeleton::create("Plane_1")) {
			plane->pos = {100, 380};
			plane->play("Stand");
			show.add(plane);
		}
		if (Particles* sparks = Particles::file("Paticle/diamondProgress.plist")) {
			sparks->pos = {300, 380};
			show.add(sparks);
		}
		show.add(turnedClip({490, 380}));

		Progress* dial = Progress::radial(Picture::file("Icon/icon_100.png"));
		dial->pos = {70, 220};
		dial->run(act::forever(act::progress(3, 0, 100)));
		show.add(dial);

		Picture* bouncing = star({170, 290});
		bouncing->run(thereAndBack(act::ease(Ease::bounceOut, act::moveTo(1.5f, {170, 180})),
		                           act::ease(Ease::backInOut, act::moveTo(1, {170, 290}))));
		show.add(bouncing);

		// Two moves at once add up to a wave.
		Picture* wave = star({240, 230});
		wave->run(thereAndBack(act::moveBy(3, {300, 0}), act::moveBy(3, {-300, 0})));
		wave->run(thereAndBack(act::ease(Ease::in, act::moveBy(0.5f, {0, 50}), 2),
		                       act::ease(Ease::out, act::moveBy(0.5f, {0, -50}), 2)));
		show.add(wave);

		Shape* line = make<Shape>();
		line->polygon({{40, 40}, {160, 30}, {120, 130}}, {20, 90, 140, 200}, 3, {143, 230, 255, 255});
		line->segment({200, 40}, {560, 40}, 2, colour::yellow);
		show.add(line);

		TextBox* text = TextBox::create("Long texts wrap where their box ends, 中文也会自动换行。", 24, {340, 0});
		text->pos = {390, 95};
		text->outline(colour::red, 2);
		show.add(text);
	}

	static Node* turnedClip(Vec2 at) {
		Clip* clip = make<Clip>();
		clip->polygon({{-70, 0}, {0, -90}, {70, 0}, {0, 90}});
		clip->pos = at;
		Picture* sky = Picture::file("UI/UI_Login_Bg.png");
		sky->setScale(0.4f);
		clip->add(sky);
		clip->run(act::forever(act::rotateBy(6, 360)));
		return clip;
	}

	Layout* _root = nullptr;
	int _presses = 0;
};

struct PageApp : App {
	bool launched() override {
		Stage::get()->view("The engine's page", SIZE_FRAME);
		Stage::get()->push(make<Page>());
		return true;
	}
};

}  // namespace

std::unique_ptr<App> enginePage() { return std::make_unique<PageApp>(); }

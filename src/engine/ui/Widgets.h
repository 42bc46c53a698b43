// The small widgets: buttons, images, texts, input fields, bars and ticks. Paths of pictures: empty keeps the one
// there.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/stage/Art.h"
#include "engine/stage/Lettering.h"
#include "engine/ui/Widget.h"

namespace eng {

// What counts numbers and shows words can be a text box or anything else with a text.
struct HasText {
	virtual ~HasText() = default;
	virtual void set(std::string_view text) = 0;
	virtual std::string text() const = 0;
};

// Base of the widgets that show a picture: as large as it, until somebody gives them a size.
class PictureWidget : public Widget {
public:
	bool fixedSize = false;

	void setSize(Size) override;  // fixes it

protected:
	void fit(const Art&);  // null: size 0
	void copyFrom(const Widget&) override;
};

class Button : public PictureWidget {
public:
	// The look that code set stays; the pressed one is only laid over it, and taken off before the click is told.
	enum Look { normal, highlighted, dimmed };

	float titlePoints = 24;
	RGBA titleColour;

	Button() { touchEnabled = true; }
	static Button* create(std::string_view normal = {}, std::string_view pressed = {}, std::string_view off = {});
	void look(Look look) { _look = look; }
	Look look() const { return _look; }
	Look shownLook() const { return pressed() ? highlighted : _look; }
	void pictures(std::string_view normal, std::string_view pressed = {}, std::string_view off = {});
	void title(std::string_view text) { _title.text = text; }
	std::string title() const { return _title.text; }

	void draw(Painter&) override;
	void onTouchEnded(Touch*, Event*) override;

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;

private:
	Look _look = normal;
	Art _pictures[3];  // by look; a missing one is the normal one, darker
	Lettering _title;
};

class Image : public PictureWidget {
public:
	static Image* create(std::string_view path = {});
	void load(std::string_view path);  // empty or missing: shows nothing
	void takeFrom(const Image&);       // the picture that another one shows now
	std::string path() const { return _art ? _art->path : ""; }

	void draw(Painter&) override;

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;

private:
	void show(const Art&);
	Art _art;
};

class TextBox : public Widget, public HasText {
public:
	Lettering letters;  // size, box, alignment and outline
	RGBA colour;
	RGBA ground{0, 0, 0, 0};  // of a small field of its own behind the letters; alpha 0: none

	static TextBox* create(std::string_view text, float points, Size box = {});
	void set(std::string_view text) override { letters.text = text; }
	std::string text() const override { return letters.text; }
	void outline(RGBA, float width);

	RGBA& ownColour() override { return colour; }
	Size size() const override { return letters.size(); }
	void setSize(Size size) override { letters.box = size; }
	void draw(Painter&) override;

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;
};

class Input : public Widget, public HasText {
public:
	enum Ev { attached, detached, inserted, deleted };  // the keyboard; then the text, already changed

	std::string placeholder;
	int maxChars = 0;  // that can be typed; 0: any number
	int maxBytes = 0;  // likewise: a letter has up to four
	RGBA colour;
	float points = 24;

	Input() { touchEnabled = true; }
	void set(std::string_view text) override { _text = text; }  // tells nobody
	std::string text() const override { return _text; }
	void focus(bool);
	bool focused() const;
	void onEvent(std::function<void(Input*, Ev)> handler) { _onEvent = std::move(handler); }
	void insert(std::string_view utf8);  // typed
	void deleteBackwards();

	void onExit() override;
	void draw(Painter&) override;
	void onTouchEnded(Touch*, Event*) override;

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;

private:
	friend class TouchRouter;
	void tellEvent(Ev event) { callHandler(this, _onEvent, event); }
	std::string _text;
	Lettering _letters;  // the text or the placeholder, as last drawn
	std::function<void(Input*, Ev)> _onEvent;
};

class LoadingBar : public PictureWidget {
public:
	bool fromRight = false;

	static LoadingBar* create(std::string_view path = {});
	void load(std::string_view path);
	float percent() const { return _percent; }
	void setPercent(float percent);  // held to 0..100

	void draw(Painter&) override;

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;

private:
	Art _art;
	float _percent = 100;
};

class TickBox : public PictureWidget {
public:
	bool selected = false;  // set by code, it tells nobody

	TickBox() { touchEnabled = true; }
	void pictures(std::string_view box, std::string_view tick);
	void onChange(std::function<void(TickBox*, int event)> handler) {
		_onChange = std::move(handler);
	}  // 0 ticked, 1 not

	void draw(Painter&) override;
	void onTouchEnded(Touch*, Event*) override;

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;

private:
	Art _box, _tick;
	std::function<void(TickBox*, int)> _onChange;
};

}  // namespace eng

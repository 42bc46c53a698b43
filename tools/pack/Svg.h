// Drawing templates: SVG texts with {placeholders}, drawn at any size. One template makes a whole family of pictures.
#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "pack.h"

using TemplateValues = std::map<std::string, std::string, std::less<>>;

// {name} gives a value as it stands; {w-4} and {h/2+r*2} calculate with numbers. Every template knows w and h, the
// size of the picture, s, the shorter of them, and r, a corner that suits the size. A { before a blank stands for itself.
std::string fillTemplate(std::string_view text, TemplateValues values, int width, int height);

// The marks and letters that pictures show.
class Signs {
public:
	explicit Signs(const Path& pictures);
	// symbol=NAME and beside=NAME become drawings of symbols.txt, text=WORD strokes of letters.txt with their "text-box".
	void draw(TemplateValues&) const;
	bool isSymbol(const std::string& name) const { return _symbols.count(name) > 0; }

private:
	std::string strokes(const std::string& word) const;
	TemplateValues _symbols, _letters;
};

// A picture to draw SVGs on, side by side for a sheet.
class Canvas {
public:
	Canvas(int width, int height);
	void draw(const std::string& svg, int x, int y, int width, int height);
	void save(const Path& png) const;

private:
	std::shared_ptr<struct _cairo_surface> _surface;
};

TemplateValues readNamed(const Path& file);  // "NAME anything else" on each line

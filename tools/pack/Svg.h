// Drawing templates: SVG texts with {placeholders}, drawn at any size. One template makes a whole family of pictures.
#pragma once

#include <map>
#include <string>
#include <string_view>

#include "pack.h"

// {name} gives a value as it stands; {w-4} and {h/2+r*2} calculate with numbers. Every template knows w and h, the
// size of the picture, s, the shorter of them, and r, a corner that suits the size.
std::string fillTemplate(std::string_view text, std::map<std::string, std::string, std::less<>> values, int width,
                         int height);

void drawSvg(const std::string& svg, int width, int height, const Path& png);

std::string readText(const Path& file);

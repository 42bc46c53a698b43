// Pictures as they lie in memory: a file, or a named frame of a sheet. Nodes share them and keep them alive.
#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"

namespace eng {

struct Texture;  // a large picture in the renderer that many small ones share

struct ArtData {
	std::string path;  // as it was asked for
	Size size;
	std::shared_ptr<Texture> texture;
	Rect place;  // in the texture, in pixels, y from its top
};
using Art = std::shared_ptr<const ArtData>;  // null shows nothing

namespace pictures {

Art file(std::string_view path);                                   // null when there is none; an empty path is no error
Art frame(std::string_view name);                                  // of a loaded sheet; else a file of that name
bool loadSheet(std::string_view plist, std::string_view texture);  // twice is harmless
void dropSheet(std::string_view plist);
void dropUnused();
void purge();  // the caches only: what is shown stays

}  // namespace pictures
}  // namespace eng

// The ids of all screens. Their list, and where a new one lies: TypeLayers.inc
#pragma once

#include <string_view>

enum TypeLayer : int {
#define X(name, id) name = id,
#include "app/frame/TypeLayers.inc"
#undef X
};

std::string_view typeLayerName(int id);  // "TypeLayerTask"; empty for an unknown id
// The id with this name ("TypeLayerTask"), or -1.
int typeLayerByName(std::string_view name);

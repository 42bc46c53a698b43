#include "app/frame/TypeLayer.h"

namespace {

constexpr struct {
	std::string_view name;
	int id;
} screens[] = {
#define X(name, id) {#name, id},
#include "app/frame/TypeLayers.inc"
#undef X
};

}  // namespace

std::string_view typeLayerName(int id) {
	for (const auto& screen : screens) {
		if (screen.id == id) return screen.name;
	}
	return {};
}

int typeLayerByName(std::string_view name) {
	for (const auto& screen : screens) {
		if (screen.name == name) return screen.id;
	}
	return -1;
}

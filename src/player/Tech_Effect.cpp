#include "player/Tech_Effect.h"

#include <algorithm>
#include <limits>
#include <string_view>

namespace {

// How each effect changes a number, ten a row from 0 on: added, subtracted, raised (^) or lowered (v) by per mille.
constexpr std::string_view kinds =
    ".+-+..++++"
    "++.++^^^^^"
    "^^+vvv++.."
    ".v^^v^^v^^"
    "v^^vv++^.."
    ".....+++++";

int whole(double number) {
	constexpr std::numeric_limits<int> limits;
	return static_cast<int>(std::clamp<double>(number, limits.min(), limits.max()));
}

}  // namespace

int Tech_Effect::CalcEffect(int base, em_Effect_Comm effect) const {
	if (effect < 0 || effect >= static_cast<int>(kinds.size())) return base;
	const int value = GetValue(effect);
	switch (kinds[effect]) {
		case '+': return whole(1.0 * base + value);
		case '-': return std::max(1, whole(1.0 * base - value));
		// The server rounds as these do: 100 raised by 150 is 114.
		case '^': return whole(base * ((1000 + value) / 1000.0));
		case 'v': return std::max(1, whole(base * ((1000 - value) / 1000.0)));
		default: return base;
	}
}

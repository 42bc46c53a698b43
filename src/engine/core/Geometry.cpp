/*
 * Inverts placing matrices, dividing by the determinant only after flat() has ruled out zero.
 */
#include "engine/core/Geometry.h"

namespace eng {

Matrix Matrix::inverse() const {
	if (flat()) return {};
	const float k = 1 / (a * d - b * c);
	return {d * k, -b * k, -c * k, a * k, (c * ty - d * tx) * k, (b * tx - a * ty) * k};
}

}  // namespace eng

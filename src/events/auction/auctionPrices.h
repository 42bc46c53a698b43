// What things cost at the auction. The game foretells it, and the stand-in server reckons in the same way.
#pragma once

#include <cmath>

// As the content has them; 0 for what is missing there.
struct AuctionRates {
	int base = 20;
	float tier = 1.5f, grade = 1.3f, level = 1.5f;  // grow the price
};

// Of equipment, in whole diamonds.
inline int estimatedPrice(int itemType, int level, const AuctionRates& rates = {}) {
	constexpr double most = 1e9;
	const double tier = std::pow(rates.tier, itemType % 10000 / 1000 - 1);
	const double grade = std::trunc(std::pow(rates.grade, itemType % 10));
	const double price = static_cast<float>(rates.base * tier * grade) + std::trunc(std::pow(level, rates.level));
	return price >= 0 && price < most ? static_cast<int>(price) : 0;
}

// What a bid costs with the fee, rounded up.
inline long long priceWithFee(long long price, int percent) { return (price * (100 + percent) + 99) / 100; }

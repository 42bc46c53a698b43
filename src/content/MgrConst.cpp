/*
 * Loads numbered constants and serves them by type, or as the price in a list of prices.
 */
#include "content/MgrConst.h"

#include <cstdlib>
#include <vector>

#include "content/DB_BaseItem.h"
#include "content/readTable.h"

bool MgrConst::init() {
	return readTable("SELECT `id`,`v_integer`,`v_real`,`v_text` FROM `const`", [this](int id, IdbEnumerator& row) {
		InfoConst& constant = _constants[id];
		readColumns(row, 1, constant.v_integer, constant.v_real, constant.v_text);
	});
}

const InfoConst* MgrConst::findById(int id) const { return findRow(_constants, id); }

int MgrConst::integer(int id, int otherwise) const {
	// The default stands in for a missing row only: a row whose `v_integer` is null gives 0.
	const InfoConst* constant = findById(id);
	return constant ? constant->v_integer : otherwise;
}

float MgrConst::real(int id, float otherwise) const {
	const InfoConst* constant = findById(id);
	return constant ? constant->v_real : otherwise;
}

std::string MgrConst::text(int id, const std::string& otherwise) const {
	const InfoConst* constant = findById(id);
	return constant ? constant->v_text : otherwise;
}

int MgrConst::priceOfNext(int id, int bought) const {
	const std::vector<std::string> prices = DB_BaseItem::split(text(id), "|");
	if (bought < 0 || bought >= std::ssize(prices)) return -1;
	const std::string& price = prices[bought];
	// With "1,20|2,40" and one bought, the piece is "2,40", the comma is at 1 and atoi reads "40".
	// Without a comma, npos + 1 wraps to 0, the start of the piece.
	return std::atoi(price.c_str() + price.find(',') + 1);  // all of it when there is no comma
}

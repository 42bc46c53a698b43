// The tuning values of the content, found by number. Each call brings the default for a value that is missing.
#pragma once

#include <map>
#include <string>

struct InfoConst {  // a constant uses one of them, some use two
	int v_integer = 0;
	float v_real = 0;
	std::string v_text;
};

class MgrConst {
public:
	bool init();

	int integer(int id, int otherwise) const;
	float real(int id, float otherwise) const;
	std::string text(int id, const std::string& otherwise = "") const;
	// Diamonds for the next purchase, of which each has its own price: "number,diamonds|number,diamonds". -1: no more are
	// sold.
	int priceOfNext(int id, int bought) const;
	const InfoConst* findById(int id) const;  // null when missing: only to ask whether there is one

private:
	std::map<int, InfoConst> _constants;
};

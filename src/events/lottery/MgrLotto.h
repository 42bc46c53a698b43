// What the lottery holds, and what a draw costs. It hears what a draw has brought, and tells the screens that show it.
#pragma once

#include <map>
#include <string>
#include <vector>

struct DataLottoInfo {
	int id = 0, type = 0, level = 0;
	int itemid = 0, item_num = 0, equip_level = 0;
	std::string explain;  // the designer's note
};

struct DataLottoTypeItem {
	int id = 0;
	std::string explain;
	int type = 0, level = 0, probability = 0;
	std::string cost;  // "currency,amount"
	int atleast = 0, gift = 0, gift_num = 0;

	std::string price() const;  // the amount alone
};

class MgrLotto {
public:
	bool init();

	const DataLottoInfo* getLottoByType(int type) const;   // the first of this kind of draw; null when there is none
	DataLottoTypeItem getLottoTypeByType(int type) const;  // all zeros and empty when there is none

private:
	std::vector<DataLottoInfo> _prizes;
	std::map<int, DataLottoTypeItem> _types;  // by id
};

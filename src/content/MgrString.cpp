#include "content/MgrString.h"

#include "app/Global.h"
#include "content/MgrSetting.h"
#include "content/readTable.h"

bool MgrString::reload() {
	_texts.clear();
	return DbReaderStrings(_texts).query("string", g->_mgrSetting->getLanguageCol().c_str());
}

const std::string& MgrString::findById(int id) const {
	const auto found = _texts.find(id);
	return found == _texts.end() ? STR_EMPTY : found->second;
}

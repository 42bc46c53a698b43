/*
 * Holds the texts of one language, in the column that MgrSetting names.
 */
#include "content/MgrString.h"

#include "app/Global.h"
#include "content/MgrSetting.h"
#include "content/readTable.h"

bool MgrString::reload() {
	// Without this, a text missing in the new language would still show in the old one.
	_texts.clear();
	return DbReaderStrings(_texts).query("string", g->_mgrSetting->getLanguageCol().c_str());
}

const std::string& MgrString::findById(int id) const {
	const std::string* text = findRow(_texts, id);
	return text ? *text : STR_EMPTY;
}

const std::string& text(int id) { return g->_mgrString->findById(id); }

/*
 * Keeps the current language in step with the settings store and the table of languages. init()
 * reads the table first, since reload() checks the stored id against it. The column name found
 * there decides which texts MgrString loads, so this class has to be ready before the texts are
 * read.
 */
#include "content/MgrSetting.h"

#include "app/Global.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "content/readTable.h"
#include "net/MgrNetMsg.h"
#include "net/messages/SettingRecords.h"

namespace {

constexpr char languageKey[] = "language";
constexpr char fightControlKey[] = "FightControl";

}  // namespace

bool MgrSetting::init() {
	readTable("SELECT `id`,`string_type`,`file_path`,`icon`,`dis` FROM `language`", [this](int id, IdbEnumerator& row) {
		Language& language = _languages[id];
		language.id = id;
		readColumns(row, 1, language.string_type, language.file_path, language.icon, language.dis);
	});
	return reload();
}

bool MgrSetting::reload() {
	_languageId = settings::getInt(languageKey);
	// 0 counts as not chosen yet; the language taken instead is stored, so later starts find it.
	if (_languageId == 0) {
		_languageId = g->getCurLanguage();
		settings::setInt(languageKey, _languageId);
	}
	const Language* language = getLanguageById(_languageId);
	// An id that the content lacks falls back to the lowest one, in memory only: the store keeps
	// the id it had.
	if (!language && !_languages.empty()) {
		language = &_languages.begin()->second;
		_languageId = language->id;
	}
	_languageCol = language ? language->string_type : "";
	return true;
}

const Language* MgrSetting::getLanguageById(int id) const { return findRow(_languages, id); }

std::vector<const Language*> MgrSetting::getLanguages() const {
	std::vector<const Language*> languages;
	for (const auto& [id, language] : _languages) languages.push_back(&language);
	return languages;
}

bool MgrSetting::setLanguageId(int id) {
	if (id == _languageId || !getLanguageById(id)) return false;
	// The order matters: reload() reads the id back from the store, and the texts are loaded by
	// the column that reload() sets.
	settings::setInt(languageKey, id);
	settings::flush();
	reload();
	g->_mgrString->reload();
	return true;
}

void MgrSetting::setFightControlValue(FightControlStatue value) { settings::setInt(fightControlKey, value); }

FightControlStatue MgrSetting::getFightControlValue() const {
	const int chosen = settings::getInt(fightControlKey);
	// 0 means the player has not chosen; constant 1330 then decides, and without that row the
	// actions are on.
	return static_cast<FightControlStatue>(chosen ? chosen : g->_mgrConst->integer(1330, FightControlOn));
}

void MgrSetting::postRename(const std::string& name) { g->_mgrNetMsg->sendMsg(RenameRequest(name)); }

void MgrSetting::postVipCard(const std::string& code) { g->_mgrNetMsg->sendMsg(CodeRequest(code)); }

// What the player has chosen: the language and the quick actions in a fight. Also sends the two small requests of the
// settings screen.
#pragma once

#include <map>
#include <string>
#include <vector>

struct Language {
	int id = 0;
	int icon = 0;             // the flag
	int dis = 0;              // string id of its name
	std::string string_type;  // the column of the table `string` that holds its texts: "eng"
	std::string file_path;
};

enum FightControlStatue : int { FightControlOn = 1, FightControlOff = 2 };

class MgrSetting {
public:
	bool init();
	bool reload();  // takes the language from the settings store; at the first start from the content

	int getLanguageId() const { return _languageId; }
	const std::string& getLanguageCol() const { return _languageCol; }
	const Language* getLanguageById(int id) const;  // null when missing
	std::vector<const Language*> getLanguages() const;
	// Also loads the texts anew; screens that are open keep theirs. False, and no change, for the current language and
	// for an unknown one.
	bool setLanguageId(int id);

	void setFightControlValue(FightControlStatue);
	FightControlStatue getFightControlValue() const;

	void postRename(const std::string& name);
	void postVipCard(const std::string& code);

private:
	std::map<int, Language> _languages;
	int _languageId = 0;
	std::string _languageCol;
};

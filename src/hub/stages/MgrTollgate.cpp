/*
 * Loads the stages from the content tables into one list per mode and keeps how far the player has
 * come in them. Records wait in _records until processTmpSaveTollgate() applies them together; the
 * answers about the next and the highest stage rest on that. For a fight the stage's script lines
 * are read from their table, and _current points at the stage, set directly or taken from the
 * front of the endless or PVP queue. The lists own the stages, while the queues, _current and
 * _highestPassed merely point into them, so a stage must outlive its place there.
 */
#include "hub/stages/MgrTollgate.h"

#include <algorithm>
#include <cstdlib>
#include <functional>

#include "app/Global.h"
#include "app/utils/getRand.h"
#include "app/utils/logAt.h"
#include "content/DB_BaseItem.h"
#include "content/readTable.h"
#include "fight/plane/MgrPlane.h"
#include "net/messages/StageRecords.h"
#include "player/DataPlayer.h"
#include "player/ItemTables.h"

namespace {

constexpr int heroKind = 500;  // of a chapter, and of its stages
constexpr int planetBaseBoss = 1001;

TypeCurTollgate modeOf(int chapterKind) {
	switch (chapterKind) {
		case TollgateEndless: return StagesEndless;
		case heroKind: return StagesHero;
		case TollgatePVP: return StagesPVP;
		case 400: return StagesHidden;
		default: return StagesNormal;
	}
}

std::vector<InfoTollgateChapter> readChapters() {
	std::vector<InfoTollgateChapter> chapters;
	readTable("DbReaderTollgateChapter",
	          "SELECT `id`,`id_tollgate_type`,`name`,`brief` FROM `tollgate_chapter` ORDER BY `id_tollgate_type`,`id`",
	          [&](int id, IdbEnumerator& row) {
		          InfoTollgateChapter& chapter = chapters.emplace_back();
		          chapter.id = id;
		          readColumns(row, 1, chapter.id_tollgate_type, chapter.name, chapter.brief);
	          });
	return chapters;
}

std::vector<InfoTollgateSection> readSections() {
	std::vector<InfoTollgateSection> sections;
	readTable(
	    "DbReaderTollgateSection",
	    "SELECT `id`,`id_tollgate_chapter`,`id_tollgate`,`name`,`brief`, `type`, `boss_icon`, `power`, `physical`, "
	    "`times`, `reward_icon1`, `reward_icon2`,`reward_icon3`,`reward_icon4`,`money`,`reward1`,`reward2`,"
	    "`reward3`,`reward4`,`pre_battle`, `item_num`, `activation`, `activation_god`,`assistant` FROM "
	    "`tollgate_section`",
	    [&](int id, IdbEnumerator& row) {
		    InfoTollgateSection& section = sections.emplace_back();
		    section.id = id;
		    auto& [icon1, icon2, icon3, icon4] = section.reward_icon;
		    // The number is the zero-based column in the SELECT above, where id is 0. Columns 8
		    // and 9, 14 to 18, and 20 are passed over, so a column inserted there shifts the
		    // starts that follow it.
		    readColumns(row, 1, section.id_tollgate_chapter, section.id_tollgate, section.name, section.brief,
		                section.type, section.boss_icon, section.power);
		    readColumns(row, 10, icon1, icon2, icon3, icon4);
		    readColumns(row, 19, section.pre_battle);
		    readColumns(row, 21, section.activation, section.activation_god, section.assistant);
	    });
	return sections;
}

template <class Fits>
DataTollgate* findIn(const MgrTollgate::Tollgates& stages, Fits fits) {
	const auto found = std::find_if(stages.begin(), stages.end(), [&](const auto& stage) { return fits(*stage); });
	return found == stages.end() ? nullptr : found->get();
}

}  // namespace

MgrTollgate::MgrTollgate() = default;
MgrTollgate::~MgrTollgate() = default;

bool MgrTollgate::init() {
	hearServer();
	const std::vector<InfoTollgateChapter> chapters = readChapters();
	const std::vector<InfoTollgateSection> sections = readSections();
	// Chapters are the outer loop so that a list runs in their order, by kind and id.
	// getNextTollgate() and hasRecords() depend on it, as they take the first match and the front.
	// A section whose chapter doesn't exist gets into no list.
	for (const InfoTollgateChapter& chapter : chapters) {
		for (const InfoTollgateSection& section : sections) {
			if (section.id_tollgate_chapter != chapter.id) continue;
			_lists[modeOf(chapter.id_tollgate_type)].push_back(std::make_unique<DataTollgate>(chapter, section));
		}
	}
	for (const InfoTollgateSection& section : sections) {
		// When several sections match, the last one read stays.
		if (section.type == heroKind && section.pre_battle) _sidOfHeroPre = section.pre_battle;
	}
	readEndlessPool();
	readAssistants();
	return !chapters.empty();
}

// ---- all stages

DataTollgate* MgrTollgate::FindTollgateBySid(int id) const {
	// An id is sought only in the list that its range names: 70001 in StagesHero, while 0, 10001
	// and 70000 lie outside the ranges and give nullptr.
	constexpr struct {
		int first, last;
		TypeCurTollgate mode;
	} ranges[] = {
	    {1, 10000, StagesNormal}, {60001, 69999, StagesEndless}, {70001, 79999, StagesHero}, {80000, 89999, StagesPVP}};
	for (const auto& [first, last, mode] : ranges) {
		if (id < first || id > last) continue;
		return findIn(_lists[mode], [id](const DataTollgate& stage) { return stage.section.id == id; });
	}
	return nullptr;
}

DataTollgate* MgrTollgate::FindTollgateByTid(int number) const {
	return findIn(_lists[_mode], [this, number](const DataTollgate& stage) {
		const int type = stage.section.type;
		const bool fits =
		    _mode == StagesNormal ? type > 100 && type < 200 : type == (_mode == StagesPVP ? TollgatePVP : heroKind);
		return fits && stage.section.id_tollgate == number;
	});
}

// ---- how far the player has come

void MgrTollgate::processTmpSaveTollgate() {
	// Both modes are reset before the records are applied, so a batch has to be complete: a stage
	// left out of it stays as setData(nullptr) makes it.
	for (const TypeCurTollgate mode : {StagesNormal, StagesHero}) {
		for (const auto& stage : _lists[mode]) stage->setData(nullptr);
	}
	for (const StageRecord& record : _records) {
		const int id = static_cast<int>(record.sectionId);
		const TypeCurTollgate mode = record.sectionId <= 10000 ? StagesNormal : StagesHero;
		DataTollgate* stage = findIn(_lists[mode], [id](const DataTollgate& one) { return one.section.id == id; });
		if (!stage) continue;
		stage->setData(&record);
		DataTollgate*& highest = _highestPassed[mode];
		// Goes by section id and not by the order of the records: 12 passed and then 9 leaves 12.
		// Nothing here lowers it.
		if (record.passed && (!highest || highest->section.id < id)) highest = stage;
	}
	_records.clear();
}

bool MgrTollgate::hasRecords() const {
	const Tollgates& stages = _lists[_mode];
	// The first stage stands for the whole list, and an empty list counts as having its records.
	return stages.empty() || stages.front()->passState != PassLocked;
}

DataTollgate* MgrTollgate::getNextTollgate() const {
	// With no stage open, the highest passed one is given, or nullptr when there is none either.
	DataTollgate* open = findIn(_lists[_mode], [](const DataTollgate& one) { return one.passState == PassOpen; });
	return open ? open : _highestPassed[_mode];
}

void MgrTollgate::forgetPlayer() {
	// Emptied first, so that the next call resets the stages and applies nothing. _highestPassed
	// needs its own line because that call doesn't clear it.
	_records.clear();
	processTmpSaveTollgate();
	_highestPassed = {};
	_mode = StagesNormal;
	_settlement = {};
	_settled = _awaitsRecords = false;
}

int MgrTollgate::getMaxTollgateId(TypeCurTollgate mode) const {
	return _highestPassed[mode] ? _highestPassed[mode]->section.id_tollgate : 0;
}

int MgrTollgate::getMaxSectionId(TypeCurTollgate mode) const {
	return _highestPassed[mode] ? _highestPassed[mode]->section.id : 0;
}

int MgrTollgate::getPVPBossAvailableChapter() const {
	const DataTollgate* opens = findIn(
	    _lists[StagesNormal], [](const DataTollgate& stage) { return stage.section.activation == planetBaseBoss; });
	// The number of a stage, not of a chapter. Without such a stage it is -1, which
	// userCanGoPlanetBase() takes as reached even by a player at 0.
	return opens ? opens->section.id_tollgate : -1;
}

bool MgrTollgate::userCanGoPlanetBase() const { return getMaxTollgateId(StagesNormal) >= getPVPBossAvailableChapter(); }

// ---- the stage being fought

bool MgrTollgate::readScript(DataTollgate& stage) {
	// Read from scratch each time, so a script that has been used up is whole again.
	stage.tollgateData.clear();
	readTable("DbReaderTollgateData",
	          format("SELECT `id`,`when`,`who`,`what` FROM `tollgate_data` WHERE `id_tollgate_section`='%d'",
	                 {stage.section.id}),
	          [&](int id, IdbEnumerator& row) {
		          InfoTollgateData& line = stage.tollgateData.emplace_back();
		          line.id = id;
		          readColumns(row, 1, line.when, line.who, line.what);
	          });
	return !stage.tollgateData.empty();
}

int MgrTollgate::setDataTollgateCur(DataTollgate* stage) {
	if (stage && readScript(*stage)) {
		_current = stage;
		return 1;
	}
	// _current is left as it was, so a caller has to look at the result before relying on it.
	constexpr char WARN_FORMAT_TITLE[] = "开发警告";
	constexpr char WARN_FORMAT_PLANNING_TOLLGATE[] = "策划注意, 关卡不存在! \n 数据表：tollgate_data";
	messageBox(WARN_FORMAT_PLANNING_TOLLGATE, WARN_FORMAT_TITLE);
	return 0;
}

// Stages that are null or have no script lines are dropped without a message. _current stays
// nullptr until the queue's own setter takes the front.
void MgrTollgate::fill(std::deque<DataTollgate*>& queue, const std::vector<DataTollgate*>& stages, const char* name) {
	logAt("Enter", name, __LINE__);
	_current = nullptr;
	queue.clear();
	for (DataTollgate* stage : stages) {
		if (stage && readScript(*stage)) queue.push_back(stage);
	}
	logAt("Leave", name, __LINE__);
}

int MgrTollgate::setEndLessDataTollgateCur(const std::vector<DataTollgate*>& stages) {
	fill(_endlessQueue, stages, "setEndLessDataTollgateCur");
	return 1;
}

// Traced with one stage named twice, [A, A]: the first call returns A and counts no wave. Once A's
// lines are used up, the next call drops the first entry, reads the lines again, since both
// entries point to one DataTollgate, and counts a wave. When those are used up too, a random stage
// follows without a wave. If the queue is empty from the start, the random stage does count.
DataTollgate* MgrTollgate::setEndlessDataTollgateCur() {
	std::deque<DataTollgate*>& queue = _endlessQueue;
	bool countsAsWave = queue.empty();  // a random stage that takes the place of a used up one doesn't
	if (!queue.empty() && queue.front()->tollgateData.empty()) {
		queue.pop_front();
		countsAsWave = !queue.empty();
		if (countsAsWave && queue.front()->tollgateData.empty()) readScript(*queue.front());  // named a second time
	}
	// The check for 1 keeps an old _current out of the queue when no stage could be drawn or its
	// script is empty.
	if (queue.empty() && setDataTollgateCur(getRand20TollgateData()) == 1) queue.push_back(_current);
	_current = queue.empty() ? nullptr : queue.front();
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (_current && plane && countsAsWave) plane->doEndlessWave(1, g->_dataPlayer->score);
	return _current;
}

void MgrTollgate::resetEndlessTollgateData() {
	// The first random stage after this gets ratio 2 and the next one 3; a draw that finds no
	// stage uses up no step.
	_endlessStep = 1;
	for (const auto& stage : _lists[StagesEndless]) stage->beginRun();
}

void MgrTollgate::readEndlessPool() {
	constexpr int pool = 20;  // the only row that counts
	readTable("DbReaderTollgateData",
	          format("SELECT `id`,`tollgate_section_id` FROM `tollgate_endless` WHERE `id`='%d'", {pool}),
	          [this](int, IdbEnumerator& row) {
		          std::string ids;
		          readColumns(row, 1, ids);
		          for (const std::string& id : DB_BaseItem::split(ids, ",")) {
			          // A gap in the list is skipped: "12,,15" gives 12 and 15.
			          if (!id.empty()) _endlessSectionIds.push_back(std::atoi(id.c_str()));
		          }
	          });
}

DataTollgate* MgrTollgate::getRand20TollgateData() {
	if (_endlessSectionIds.empty()) return nullptr;
	const int index = getRandRge(0, static_cast<int>(_endlessSectionIds.size()));
	DataTollgate* stage = FindTollgateBySid(_endlessSectionIds[index]);
	if (!stage) return nullptr;
	stage->setRatio(++_endlessStep);
	stage->setDropBox(false);  // those are for the stages that the server names
	return stage;
}

int MgrTollgate::setPVPDataTollgateCur(const std::vector<DataTollgate*>& stages) {
	fill(_pvpQueue, stages, "setPVPDataTollgateCur");
	return 1;
}

DataTollgate* MgrTollgate::setPVPTollgateCur() {
	_current = _pvpQueue.empty() ? nullptr : _pvpQueue.front();
	return _current;
}

int MgrTollgate::setPVPToNextTollgate() {
	// An empty queue stays empty; the 0 below tells that no stage is left.
	if (!_pvpQueue.empty()) _pvpQueue.pop_front();
	return setPVPTollgateCur() ? 1 : 0;
}

// ---- the plane that helps in the stage

void MgrTollgate::readAssistants() {
	readTable("DbReaderTollgateData", "SELECT `id`,`god`,`plane`,`word`,`might` FROM `assistant`",
	          [this](int id, IdbEnumerator& row) {
		          if (id < 1) return;
		          AssistantInfo& assistant = _assistants[id];
		          assistant.id = id;
		          readColumns(row, 1, assistant.god, assistant.plane, assistant.word, assistant.might);
	          });
}

const AssistantInfo* MgrTollgate::findAssistantInfoById(int id) const { return findRow(_assistants, id); }

void MgrTollgate::chooseAssistant(int id) {
	// Both calls come before the lookup, so they take effect for an unknown id too.
	resetAssistantData();
	g->_mgrPlane->destoryEquItem();
	const AssistantInfo* assistant = findAssistantInfoById(id);
	if (!assistant) return;
	_assistant = *assistant;
	for (const auto& [type, level] : formatAssistantItem(assistant->plane)) {
		Props part{};
		part.resType = ResEquip;
		part.typeId = part.id = type;
		part.count = 1;
		part.level = static_cast<std::uint16_t>(level);
		g->_mgrPlane->setFriendEquData(part);
	}
}

// Each pair ends with "|": what follows the last one doesn't count.
std::vector<AssistantItems> MgrTollgate::formatAssistantItem(const std::string& list) {
	std::vector<AssistantItems> items;
	std::vector<std::string> pairs = split(list, "|");
	pairs.pop_back();
	for (const std::string& pair : pairs) {
		// "7,3|8|" gives {7, 3} and {8, 0}: atoi stops at the comma, and a missing level is 0. An
		// empty pair ends the list, so "7,3||9,1|" gives the first pair alone.
		if (pair.empty()) break;
		const std::size_t comma = pair.find(',');
		const int level = comma == pair.npos ? 0 : std::atoi(pair.c_str() + comma + 1);
		items.push_back({std::atoi(pair.c_str()), level});
	}
	return items;
}

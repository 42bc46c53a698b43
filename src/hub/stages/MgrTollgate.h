// The campaign: all stages of all modes, how far the player has come, and the road through one stage, which
// StageAnswers.cpp tells.
#pragma once

#include <array>
#include <cstdint>
#include <deque>
#include <map>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "hub/stages/DataTollgate.h"

struct MSG_RESP_JOIN_STAGE;
struct MSG_RESP_QUIT_STAGE;
struct MSG_RESP_STAGE;

// The modes, each with its own list of stages.
enum TypeCurTollgate : int { StagesNormal = 0, StagesHidden = 1, StagesHero = 2, StagesPVP = 3, StagesEndless = 4 };

// Keys of WaitingTodoObj. The first condition of both: the server's records of the stages have come.
inline constexpr int WAIT_STAGES = 1034;    // asked for
inline constexpr int WAIT_SETTLEMENT = 33;  // after a fight; the second condition: the hub has been entered again

// A plane with a god that helps in some stages.
struct AssistantInfo {
	int id = 0;
	std::string god, plane;  // pairs: "god id,number|" and "item type,level|"
	int word = 0;            // what its pilot says, a string id
	int might = 0;
};
struct AssistantItems {
	int id = 0, level = 0;
};

// What a fight has brought, as the server says.
struct DataCombatSettle {
	int result = 0;  // 0, or the string id of what went wrong: then nothing else counts
	int stars = 0;   // 0: lost
	int scoreBonus = 0;
	std::uint32_t score = 0;
	int gold = 0;
	int bossId = 0;                                  // which has joined the player's fleet; 0: none
	bool isSweep = false;                            // settled without a fight
	using Drops = std::vector<std::pair<int, int>>;  // resource kind, id
	Drops drops, extraDrops;
};

class MgrTollgate {
public:
	MgrTollgate();
	~MgrTollgate();
	bool init();

	// ---- all stages
	using Tollgates = std::vector<std::unique_ptr<DataTollgate>>;
	const Tollgates& getTollgates(TypeCurTollgate mode) const { return _lists[mode]; }
	DataTollgate* FindTollgateBySid(int sectionId) const;    // null: there is none
	DataTollgate* FindTollgateByTid(int stageNumber) const;  // in the current mode

	TypeCurTollgate getTypeCurTollgate() const { return _mode; }
	void setTypeCurTollgate(TypeCurTollgate mode) { _mode = mode; }

	// ---- how far the player has come
	bool hasRecords() const;                      // of the current mode
	DataTollgate* getNextTollgate() const;        // the mode's open stage, or the last one passed; null: unknown
	int getMaxTollgateId(TypeCurTollgate) const;  // number of the highest stage passed, 0 for none
	int getMaxSectionId(TypeCurTollgate) const;   // its section
	int getOpeningMaxTollgateId() const { return getMaxTollgateId(_mode); }
	int getSidOfHeroPre() const { return _sidOfHeroPre; }  // the section that opens the hero stages
	int getPVPBossAvailableChapter() const;                // the stage that opens the planet base; -1: none does
	bool userCanGoPlanetBase() const;

	void forgetPlayer();  // another one plays

	// ---- the stage being fought
	DataTollgate* getCurTollgateData() const { return _current; }  // null: there is none
	void setCurTollgateData(DataTollgate* stage) { _current = stage; }
	int setDataTollgateCur(DataTollgate*);  // reads its script; 1 when the stage can be played

	// The endless mode: the stages asked for, then random ones that become harder.
	int setEndLessDataTollgateCur(const std::vector<DataTollgate*>&);
	DataTollgate* setEndlessDataTollgateCur();  // the stage to play now; null: the content has none
	DataTollgate* getRand20TollgateData();
	const std::vector<int>& getEndlessSectionIds() const { return _endlessSectionIds; }  // the random ones
	void resetEndlessTollgateData();                                                     // another run begins

	bool readScript(DataTollgate&);  // false: it has none, and can't be fought

	// Raids: one stage for each boss of the other player.
	int setPVPDataTollgateCur(const std::vector<DataTollgate*>&);
	DataTollgate* setPVPTollgateCur();
	int setPVPToNextTollgate();  // 0: none is left
	int getPVPDataTollgateNum() const { return static_cast<int>(_pvpQueue.size()); }

	// ---- the plane that helps in the stage
	void chooseAssistant(int id);  // for the stage that the player has touched; 0: nobody
	void resetAssistantData() { _assistant = {}; }
	const AssistantInfo* findAssistantInfoById(int id) const;
	static std::vector<AssistantItems> formatAssistantItem(const std::string& list);
	const std::string& getAssistantGodStr() const { return _assistant.god; }
	const std::string& getAssistantPlaneEquip() const { return _assistant.plane; }
	int getgodWorldId() const { return _assistant.word; }
	int getAssistantForce() const { return _assistant.might; }

	// ---- the road through a stage: StageAnswers.cpp
	void sendRequestStage();  // asks how far the player has come in the current mode
	void initTollgateData(const MSG_RESP_STAGE&);
	void reqJoinStage(int sectionId, bool sweep);
	void processRespJoinStage(const MSG_RESP_JOIN_STAGE&);
	void doFight();              // the joined stage, once the loading screen has loaded it
	void sendNetMsgQuitStage();  // the battle has ended; the server says what it was worth
	void setQuitStageData(const MSG_RESP_QUIT_STAGE&);
	const DataCombatSettle& getDataCombatSettle() const { return _settlement; }
	void resetDataCombatSettle() { _settlement = {}; }
	bool getRecvCombatSettleFlag() const { return _settled; }  // it has come, and the records after it
	void setRecvCombatSettleFlag(bool settled) { _settled = settled; }
	bool getWaitRespStageFlag() const { return _awaitsRecords; }  // it has come, the records haven't yet
	void setWaitRespStageFlag(bool awaits) { _awaitsRecords = awaits; }

	// ---- the stage last joined
	int getCurSectionId() const { return _joinedSection; }
	int getCurTollgateId() const { return _joinedStage; }     // its number
	int getCurPassState() const { return _joinedPassState; }  // PassOpen: this may be the first victory
	std::uint32_t getBattleId() const { return _battleId; }   // as the server numbers the fight

private:
	void hearServer();  // StageAnswers.cpp
	void refuseJoin(const MSG_RESP_JOIN_STAGE&);
	void readEndlessPool();
	void readAssistants();
	void processTmpSaveTollgate();
	void fill(std::deque<DataTollgate*>& queue, const std::vector<DataTollgate*>& stages, const char* name);

	std::array<Tollgates, 5> _lists;                // by mode
	std::array<DataTollgate*, 5> _highestPassed{};  // by mode
	std::vector<StageRecord> _records;              // of the pages that have come so far
	std::map<int, AssistantInfo> _assistants;
	TypeCurTollgate _mode = StagesNormal;
	int _sidOfHeroPre = 0;

	DataTollgate* _current = nullptr;
	std::vector<int> _endlessSectionIds;
	int _endlessStep = 1;
	std::deque<DataTollgate*> _endlessQueue, _pvpQueue;
	AssistantInfo _assistant;

	int _askedSection = 0;  // to be joined, unanswered; 0: none
	int _joinedSection = 0, _joinedStage = 0, _joinedPassState = 0;
	std::uint32_t _battleId = 0;
	bool _lost = false;  // the last fight
	DataCombatSettle _settlement;
	bool _settled = false, _awaitsRecords = false;
};

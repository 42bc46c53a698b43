// The player's own record: who they are, what they have, and what the server counts about them. It is filled at login
// and by every refresh; all rooms read it.
#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "net/messages/PlayerRecords.h"
#include "player/DataResources.h"
#include "player/FighterPlaneForceManager.h"
#include "player/PlayerCounters.h"
#include "player/Tech_Effect.h"
#include "social/VoiceChat.h"

class DataPlane;

struct GameNotice {
	std::string url;  // of the notice page; empty for none
};

enum NotifyNumber : int {
	NotifyFriends = 0,
	NotifyVitality = 1,
	NotifyMail = 2,
	NotifyTasks = 3,
	NotifyRaids = 4,
	NotifyChat = 5
};

// Where the player is. It changes with the new scene's making, a frame before that scene runs.
enum SceneKind : int { BeforeHub = 0, InHub = 1, InFight = 2 };

class DataPlayer : public PlayerCounters, public VoiceChat {
public:
	DataPlayer();
	~DataPlayer();
	DataPlayer& operator=(DataPlayer&&);
	bool init();
	void forget();  // all of the old player, when another account plays

	// ---- as the server says
	void initUserInfo(const MSG_RESP_LOGIN_USERINFO&);
	void UpdataPlayerInfoByServer(const MSG_RESP_REFRESHPLAYER&);
	void setSystemNotifyNumber(int first, int third, int fourth, int second, int sixth);
	void setNotifyHint(int first, int second, int third, int fourth, int fifth, int sixth);

	DataResources& getDataResource() { return _resources; }
	FighterPlaneForceManager& getFighterPlaneForceManager() { return _groups; }

	// ---- texts
	std::string getPlayerName() const { return _resources.name; }
	std::string getGold() const { return std::to_string(_resources.gold); }
	std::string getDiamond() const { return std::to_string(_resources.diamond); }
	std::string getEnergy() const { return std::to_string(_resources.energy); }
	std::string getHonor() const { return std::to_string(_resources.honor); }
	std::string getActionandMax() const;  // "80/100"
	std::string getforces() const { return std::to_string(forces); }
	std::string getadditional() const { return std::to_string(additional) + "%"; }
	std::string getQorId() const { return std::to_string(_qorId); }

	// ---- numbers
	int getDiamondData() const { return _resources.diamond; }
	int getAction() const { return _resources.action; }
	int getActionTime() const;            // seconds until the next action point
	float getActionPrecent() const;       // at most 100
	int getActionFullLeftTime() const;    // seconds until all action points are back
	static int getOneActionBackTime();    // seconds
	bool isFullTime() const;              // none is missing
	int getBuyActionNum() const;          // purchases of action points left today
	short getBackPackMaxByShort() const;  // places in the backpack
	void ChangeHonor(int delta) { _resources.changeHonor(delta); }

	// ---- a fight
	void reset();  // a battle starts
	void setHp(int hp, int max);
	void setHp(DataPlane*, int hp, int max);
	void setEnergy(int /*energy*/, int /*most*/) {}  // the HUD hears of it from the plane
	void addScore(int points, bool reset = false);

	// ---- sound; true is silent
	bool getStateMusic() const { return _musicMuted; }
	void setStateMusic(bool muted);
	bool getStateEffect() const { return _effectMuted; }
	void setStateEffect(bool muted);

	SceneKind getSceneKind() const { return _sceneKind; }
	void setSceneKind(SceneKind kind) { _sceneKind = kind; }

	// ---- values that other rooms read and write
	std::uint32_t playerId = 0;
	int headIcon = -1;
	std::uint32_t forces = 0;  // the player's whole strength
	int fightForce = 0;        // in the fight under way
	int additional = 0;        // bonus, per cent
	int vipLevel = 0;
	std::uint32_t vipRewardBits = 0;    // bit n - 1: the reward of level n waits
	std::uint32_t rechargeTotal = 0;    // 0: has never paid
	int guideStep = 0;                  // of the new player's guide, as the server keeps it
	int stageJoined = 0;                // 1 in a campaign stage, 0 in the endless mode
	int score = 0;                      // in the fight under way
	int backPackMax = 0;                // places, before the player's effects
	int signInDay = 0;                  // whose reward is still to be announced; below 1: none
	int bossChips = 0;                  // waiting on the planet base
	std::int64_t toldAt = 0;            // when the server told the times below, in wallSeconds()
	std::array<int, 3> lotteryTimes{};  // seconds until the next free draws
	int freeDraws() const;              // now
	std::vector<CardEffect> cardEffects;
	Tech_Effect techEffect;
	GameNotice gameNotice;
	std::array<int, 6> notifyNumbers{};  // what waits behind the hub's buttons, by NotifyNumber
	std::array<int, 6> notifyHints{};

private:
	void hearServer();  // PlayerAnswers.cpp
	void readMuted();
	template <class Record>
	void takeValues(const Record&);  // that login and refresh both bring

	DataResources _resources;
	FighterPlaneForceManager _groups;
	std::uint64_t _qorId = 0;
	int _buyActionNum = 0;  // today
	SceneKind _sceneKind = BeforeHub;
	bool _musicMuted = true, _effectMuted = true;
};

// The registry of the game: owns one of every manager, and starts, drives and ends them. All code reaches them
// through `g`; a source file includes the headers of those it uses.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/Engine.h"

class DataTollgate;
class IdbMgrSqlite;
class DamageFormulas;
class DataGameInfo;
class DataPlayer;
class MgrActiveReward;
class MgrActiveView;
class MgrActivity;
class MgrAltas;
class MgrAnimation;
class MgrBattle;
class MgrBattlePVP;
class MgrBonus;
class MgrBossBuild;
class MgrBuffer;
class MgrBuilds;
class MgrBullet;
class MgrChat;
class MgrConst;
class MgrEffect;
class MgrEnemy;
class MgrFlyChess;
class MgrFriends;
class MgrGod;
class MgrHttpProxy;
class MgrIcon;
class MgrItem;
class MgrJNI;
class MgrLayer;
class MgrLogin;
class MgrLook;
class MgrLotto;
class MgrMail;
class MgrMap;
class MgrMsgProcess;
class MgrNetMsg;
class MgrPVPBoss;
class MgrPlane;
class MgrPlayerInfo;
class MgrPlot;
class MgrPostMessage;
class MgrSetting;
class MgrShop;
class MgrSkill;
class MgrSound;
class MgrString;
class MgrTalent;
class MgrTask;
class MgrTollgate;
class MgrUnion;
class MgrUnlimit;
class MgrVip;
class NewGuideManager;
class NodePool;

inline constexpr char STR_APP_NAME[] = "Dust Lance";
inline constexpr Size SIZE_FRAME{640, 1136};
inline constexpr Size SIZE_DESIGN_RESOURCE{640, 1136};
inline constexpr double FPS = 1.0 / 60;  // seconds of a frame, despite its name
inline constexpr float EPSINON = 1e-7f;  // below it a number counts as 0

// ---- fights: the field around the middle of their layers, and what all fighters and shots share
inline constexpr Rect RECT_GAME{-320, -568, 640, 1136};
inline constexpr float LENGTH_GAME_DIAGONAL = 1303.8773f;
inline constexpr char STR_STAND[] = "Stand";  // movements of skeletons
inline constexpr char STR_ATTACK[] = "Attack";
inline constexpr int TAG_SPECIEL_CHILD = 123;  // the parts of a shot that is made of several
inline constexpr int TAG_LASER_BODY_CHILD = 125, TAG_LASER_HEAD_CHILD = 126, TAG_LASER_TAIL_CHILD = 127;

inline constexpr char FILE_DB[] = "game.db";
inline constexpr char DIR_ANIMATION[] = "Animation/";
inline constexpr char DIR_FONT[] = "Font/";
inline constexpr char DIR_MAP[] = "Map/";
inline constexpr char DIR_SOUND[] = "Sound/";
inline constexpr char DIR_UI[] = "UI/";
inline constexpr char DIR_ICON[] = "Icon/";
inline constexpr char DIR_PATICLE[] = "Paticle/";

enum TypeScene : int { SceneKindCheckGame = 0, SceneKindGuiMain = 3, SceneKindFight = 4 };

// Which kind of fight a stage starts: 101 to 199 campaign, 500 hero stages.
enum TypeTollgate : int { TollgateEndless = 200, TollgatePVP = 600 };

class Global {
public:
	Global();  // creates the managers and sets g
	~Global();

	int init();      // the first phase, at launch; 1 when all went well
	int initPart();  // the second one, from the loading screen; runs once
	void exit();     // deletes the managers
	void loopApp(float dt);

	// ---- the newest row of the content's table of versions
	void initServerInfo();
	std::string getCurIP() const;
	int getCurPort() const;
	std::string getCurVersion() const;
	int getCurLanguage() const;
	int getCurLocation() const;

	// ---- scenes. The scene kind in the player's record changes here, a frame before the new scene runs.
	SceneRoot* getScene(TypeScene);
	int doFight(DataTollgate* stage, TypeTollgate type);  // 1 when the stage can be played
	void doFight(std::vector<DataTollgate*>& stages);     // the endless mode
	void doPVPFight(std::vector<DataTollgate*>& stages);
	void switchSceneLogin();  // a fresh hub that logs in again
	// Stills a running fight, or lets it go on. Only its scene calls it, when the first Hold comes and the last one goes.
	// Without the plane: what is shown meanwhile goes on, and so do the sounds.
	void stopGameForFight(bool stop, bool withPlane);

	// ---- the managers
	std::unique_ptr<IdbMgrSqlite> _dbMgr;  // null until init() has opened the content
	std::unique_ptr<MgrNetMsg> _mgrNetMsg;
	std::unique_ptr<MgrConst> _mgrConst;
	std::unique_ptr<MgrString> _mgrString;
	std::unique_ptr<MgrIcon> _mgrIcon;
	std::unique_ptr<MgrAnimation> _mgrAnimation;
	std::unique_ptr<MgrSound> _mgrSound;
	std::unique_ptr<MgrLook> _mgrLook;
	std::unique_ptr<MgrMap> _mgrMap;
	std::unique_ptr<DamageFormulas> _damageFormulas;
	std::unique_ptr<MgrLayer> _mgrLayer;
	std::unique_ptr<MgrActiveView> _mgrActiveView;
	std::unique_ptr<MgrTollgate> _mgrTollgate;
	std::unique_ptr<MgrPlot> _mgrPlot;
	std::unique_ptr<MgrBullet> _mgrBullet;
	std::unique_ptr<MgrPlane> _mgrPlane;
	std::unique_ptr<MgrEnemy> _mgrEnemy;
	std::unique_ptr<MgrEffect> _mgrEffect;
	std::unique_ptr<MgrBonus> _mgrBonus;
	std::unique_ptr<MgrHttpProxy> _mgrHttpProxy;
	std::unique_ptr<MgrLogin> _mgrLogin;
	std::unique_ptr<MgrMsgProcess> _mgrMsgProcess;
	std::unique_ptr<MgrItem> _mgrItem;
	std::unique_ptr<MgrMail> _mgrMail;
	std::unique_ptr<MgrShop> _mgrShop;
	std::unique_ptr<MgrUnlimit> _mgrUnlimit;
	std::unique_ptr<MgrTask> _mgrTask;
	std::unique_ptr<MgrBattle> _mgrBattle;
	std::unique_ptr<MgrBattlePVP> _mgrBattlePVP;
	std::unique_ptr<DataGameInfo> _dataGameInfo;
	std::unique_ptr<DataPlayer> _dataPlayer;
	std::unique_ptr<MgrFriends> _mgrFriends;
	std::unique_ptr<MgrAltas> _mgrAltas;
	std::unique_ptr<MgrLotto> _mgrLotto;
	std::unique_ptr<MgrActiveReward> _mgrActiveReward;
	std::unique_ptr<MgrPlayerInfo> _mgrPlayerInfo;
	std::unique_ptr<MgrSetting> _mgrSetting;
	std::unique_ptr<MgrPostMessage> _mgrPostMessage;
	std::unique_ptr<MgrVip> _mgrVip;
	std::unique_ptr<MgrJNI> _mgrJNI;
	std::unique_ptr<NewGuideManager> _newGuideManager;
	std::unique_ptr<MgrBossBuild> _mgrBossBuild;
	std::unique_ptr<MgrPVPBoss> _mgrPVPBoss;
	std::unique_ptr<MgrGod> _mgrGod;
	std::unique_ptr<MgrSkill> _mgrSkill;
	std::unique_ptr<MgrBuffer> _mgrBuffer;
	std::unique_ptr<MgrActivity> _mgrActivity;
	std::unique_ptr<MgrChat> _mgrChat;
	std::unique_ptr<MgrUnion> _mgrUnion;
	std::unique_ptr<MgrFlyChess> _mgrFlyChess;
	std::unique_ptr<MgrBuilds> _mgrBuilds;
	std::unique_ptr<MgrTalent> _mgrTalent;
	std::unique_ptr<NodePool> _nodePool;

	std::string _serverIp;
	int _serverPort = 0;
	bool _reconnectWanted = false;  // set and cleared by the login manager
	int _reconnectCountdown = 120;  // frames
	bool _partInited = false;       // initPart() has begun

private:
	bool openContent();
	int reconnectFrames() const;
};

extern Global* g;

// The content's table of versions has a usable row.
bool isValidVersion();

#include "player/DataPlayer.h"

#include <algorithm>
#include <limits>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/utils/logAt.h"
#include "content/MgrConst.h"
#include "content/MgrSound.h"
#include "events/shop/MgrVip.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerGuiFight.h"
#include "hub/city/MgrBuilds.h"
#include "hub/guide/NewGuideManager.h"
#include "net/MsgReader.h"
#include "social/MgrUnion.h"

namespace {

constexpr int HUB_MUSIC = 100;
constexpr int most = 1'000'000'000;  // of what was ever bought or collected

LayerGuiFight* hud() { return findScreen<LayerGuiFight>(); }

int percent(int hp, int max) { return max ? static_cast<int>(hp * 100.f / max) : 0; }

void offerFullHp() { DataPlane::_mgrDataSkillTrigger.doTrigger(SkillConditionFullHp, 0); }

}  // namespace

DataPlayer::DataPlayer() = default;
DataPlayer::~DataPlayer() = default;
DataPlayer& DataPlayer::operator=(DataPlayer&&) = default;

bool DataPlayer::init() {
	logAt("Enter", "init", __LINE__);
	hearServer();
	hearVoices();
	readMuted();
	logAt("Leave", "init", __LINE__);
	return true;
}

void DataPlayer::forget() {
	*this = DataPlayer();
	readMuted();
}

void DataPlayer::readMuted() {
	_musicMuted = settings::getBool("music");
	_effectMuted = settings::getBool("effect");
}

// ---- as the server says

template <class Record>
void DataPlayer::takeValues(const Record& record) {
	headIcon = record.headIcon;
	forces = record.forces;
	additional = record.additional;
	vipLevel = bounded(record.vipLevel, 32);  // each has its bit in the next number
	vipRewardBits = record.vipRewardBits;
	rechargeTotal = bounded(record.rechargeTotal, most);
	guideStep = record.guideStep;
	bossChips = bounded(record.bossChips);
	toldAt = wallSeconds();
	for (int i = 0; i < 3; ++i) lotteryTimes[i] = record.lotteryTimes[i];
	_buyActionNum = record.buyActionNum;
	backPackMax = record.backPackMax;
	setpvpBattleAttackNum(record.pvpBattleAttackNum);
	setpvpBattleToken(record.pvpBattleToken);
	setpvpBossQueue(record.pvpBossQueue);
	setSweepCardNum(bounded(record.sweepCards));
}

void DataPlayer::initUserInfo(const MSG_RESP_LOGIN_USERINFO& record) {
	takeValues(record);
	playerId = record.playerId;
	_qorId = record.qorId;
	setPVPEnergy(record.pvpEnergy);
	settings::setText("Channel", std::to_string(record.channel));
	settings::setText("ChannelID", std::to_string(record.channelId));
	NOTIFICATION_NEWGUIDEMGR::Notify(GuideResume, nullptr, guideStep, true);
	if (record.soundOn) {
		settings::setBool("music", false);
		settings::setBool("effect", false);
	}
	_groups.connectionLost();
	_groups.Save(record.groups);
	_resources.init(record);
}

void DataPlayer::UpdataPlayerInfoByServer(const MSG_RESP_REFRESHPLAYER& record) {
	_resources.refresh(record);
	takeValues(record);
	setpvpHealth(record.pvpHealth);
	MgrUnion::belong(record.unionId);
	if (getunionId() >= 1) g->_mgrBuilds->CheckNewGuideStep(HintUnion);
	_groups.Save(record.groups);
	setActivityId(record.activityId);
	setActivityPoint(bounded(record.activityPoint, most));
	const auto effects = arrived(record, record.cardEffects, record.cardEffectCount);
	cardEffects.assign(effects.begin(), effects.end());
}

int DataPlayer::freeDraws() const {
	const auto isFree = [this](int seconds) { return toldAt + seconds <= wallSeconds(); };
	return static_cast<int>(std::ranges::count_if(lotteryTimes, isFree));
}

// The order in which the server's notice brings them.
void DataPlayer::setSystemNotifyNumber(int first, int third, int fourth, int second, int sixth) {
	notifyNumbers = {first, second, third, fourth, notifyNumbers[4], sixth};
}

void DataPlayer::setNotifyHint(int first, int second, int third, int fourth, int fifth, int sixth) {
	notifyHints = {first, second, third, fourth, fifth, sixth};
}

// ---- texts and numbers

std::string DataPlayer::getActionandMax() const {
	return std::to_string(getAction()) + "/" + std::to_string(_resources.getMaxAction());
}

float DataPlayer::getActionPrecent() const { return std::min(100.f, getAction() * 100.f / _resources.getMaxAction()); }

int DataPlayer::getActionTime() const {
	return static_cast<int>(std::max<std::int64_t>(toldAt + _resources.actionTime - wallSeconds(), 0));
}

int DataPlayer::getActionFullLeftTime() const {
	return (_resources.getMaxAction() - getAction()) * getOneActionBackTime();
}

int DataPlayer::getOneActionBackTime() { return g->_mgrConst->integer(1190, 0); }

bool DataPlayer::isFullTime() const { return getAction() >= _resources.getMaxAction(); }

int DataPlayer::getBuyActionNum() const {
	return g->_mgrVip->getVipPower(EffectBuyAction) + g->_mgrConst->integer(1191, 0) - _buyActionNum;
}

short DataPlayer::getBackPackMaxByShort() const {
	return static_cast<short>(g->_mgrVip->CalcEffect(backPackMax, EffectBackPack));
}

// ---- a fight

void DataPlayer::reset() {
	setHp(100, 100);
	addScore(0, true);
	resetVoiceData();
}

void DataPlayer::setHp(int hp, int max) {
	if (LayerGuiFight* screen = hud()) screen->setHp(percent(hp, max));
	if (hp == max && g->_mgrPlane->getDataPlane()) offerFullHp();
}

void DataPlayer::setHp(DataPlane* plane, int hp, int max) {
	if (LayerGuiFight* screen = hud()) screen->setHp(plane, percent(hp, max));
	if (hp == max) offerFullHp();
}

void DataPlayer::addScore(int points, bool reset) {
	if (reset) {
		score = 0;
	} else {
		const float factor = g->_mgrBattle->getBattleScore();
		long long gained = factor > 1.000001f ? static_cast<long long>(points * factor) : points;
		const DataPlane* plane = g->_mgrPlane->getDataPlane();
		if (plane && plane->isSuper()) gained *= 2;
		score = static_cast<int>(std::min<long long>(score + gained, std::numeric_limits<int>::max()));
	}
	if (LayerGuiFight* screen = hud()) screen->setScore(score);
}

// ---- sound

void DataPlayer::setStateMusic(bool muted) {
	_musicMuted = muted;
	settings::setBool("music", muted);
	if (muted) {
		g->_mgrSound->stopBgMusic();
	} else {
		g->_mgrSound->playBackgroundMusic(HUB_MUSIC);
	}
}

void DataPlayer::setStateEffect(bool muted) {
	_effectMuted = muted;
	settings::setBool("effect", muted);
	if (muted) g->_mgrSound->stopAllEffect();
}

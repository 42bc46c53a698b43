#include "PlayerTest.h"
#include "net/MsgReader.h"

namespace {

using RecordTest = PlayerTest;

// A message as its bytes come from the server.
class Bytes {
public:
	Bytes(std::uint16_t id, std::uint16_t size) : _bytes(size, '\0') { put(0, size).put(2, id); }
	template <class T>
	Bytes& put(std::size_t offset, T value) {
		std::memcpy(&_bytes[offset], &value, sizeof(value));
		return *this;
	}
	Bytes& fill(std::size_t offset, std::size_t size, char value) {
		_bytes.replace(offset, size, size, value);
		return *this;
	}
	template <class Record>
	Record as() const {
		return MsgReader(reinterpret_cast<const MsgHead&>(*_bytes.data())).at<Record>(0);
	}

private:
	std::string _bytes;
};

TEST_F(RecordTest, TheLoginBringsTheWholePlayer) {
	settings::setBool("music", true);
	player.init();
	Bytes login(10005, 500);
	login.put(16, 42).put(24, std::int8_t(3)).put(52, 1LL << 40).put(60, 77LL).put(68, std::int8_t(-1));
	login.put(70, std::int8_t(5)).fill(72, 88, 'n').put(160, 3000000000u).put(164, std::uint16_t(15)).put(180, 80);
	login.put(184, 100).put(200, std::int8_t(2)).put(204, std::uint16_t(60)).put(218, std::int16_t(-1));
	login.put(243, std::uint8_t(2)).put(252, 9).put(276, 4).put(288, 6).put(316, 1).put(320, 500).put(324, 8);
	login.put(328, 1000).put(332, 30).put(348, 2).put(352, 777).put(380, 0x7fffffff);
	player.initUserInfo(login.as<MSG_RESP_LOGIN_USERINFO>());

	EXPECT_EQ(player.getPlayerName(), std::string(88, 'n'));
	EXPECT_EQ(player.playerId, 42u);
	EXPECT_EQ(player.vipLevel, 3);
	EXPECT_EQ(player.headIcon, 5);
	EXPECT_EQ(player.getQorId(), "1099511627776");
	EXPECT_EQ(settings::getText("ChannelID") + settings::getText("Channel"), "77-1");
	EXPECT_EQ(player.getforces(), "3000000000");
	EXPECT_EQ(player.getadditional(), "15%");
	EXPECT_EQ(player.guideStep, -1);
	EXPECT_EQ(player.getBackPackMaxByShort(), 60);
	EXPECT_EQ(player.getpvpBossQueue(), 2);
	EXPECT_EQ(player.lotteryTimes[2], 9);
	EXPECT_EQ(player.bossChips, 4);
	EXPECT_EQ(player.getSweepCardNum(), 6);
	EXPECT_EQ(player.rechargeTotal, 8u);
	EXPECT_EQ(player.getDiamond() + " " + player.getGold() + " " + player.getEnergy(), "500 1000 30");
	EXPECT_EQ(groups.getFighterPlane(Group2)->forceValue(), 0) << "it can't fly yet";
	equip(Group2, 1);
	EXPECT_EQ(groups.getFighterPlane(Group2)->forceValue(), 777);
	EXPECT_FALSE(settings::getBool("music"));
	EXPECT_TRUE(player.getStateMusic());  // until the next start
}

TEST_F(RecordTest, ARefreshHoldsAsManyCardEffectsAsHaveCome) {
	const struct {
		int announced;
		std::uint16_t size;
		std::size_t taken;
	} cases[] = {{3, 563, 3},  {0x7fffffff, 563, 10}, {10, 323 + 2 * 24 + 23, 2},
	             {-1, 563, 0}, {1, 100, 0},           {0, 563, 0}};
	for (const auto& [announced, size, taken] : cases) {
		Bytes refresh(10020, size);
		if (size > 323) refresh.put(319, announced).put(323, 10766).put(339, 86400LL);
		refresh.put(33, 12);
		player.UpdataPlayerInfoByServer(refresh.as<MSG_RESP_REFRESHPLAYER>());
		ASSERT_EQ(player.cardEffects.size(), taken);
		EXPECT_TRUE(!taken || player.cardEffects[0].secondsLeft == 86400);
		EXPECT_EQ(player.getunionId(), 12);
	}
}

TEST_F(RecordTest, ActionPointsComeBackOneByOne) {
	DataResources& resources = player.getDataResource();
	const auto login = [&](int age) {
		player.initUserInfo(Bytes(10005, 500).put(180, 80).put(184, age).as<MSG_RESP_LOGIN_USERINFO>());
	};
	login(0);
	EXPECT_EQ(player.getActionTime(), 0);
	login(100);
	EXPECT_EQ(player.getActionTime(), 200);
	EXPECT_EQ(player.getActionandMax(), "80/100");
	EXPECT_EQ(player.getActionFullLeftTime(), 20 * 300);
	EXPECT_FALSE(player.isFullTime());

	Bytes refresh(10020, 563);
	refresh.put(55, 130).put(59, 250).put(71, std::uint16_t(60)).put(75, std::int8_t(2));
	player.UpdataPlayerInfoByServer(refresh.as<MSG_RESP_REFRESHPLAYER>());
	EXPECT_EQ(player.getActionTime(), 250);
	player.toldAt -= 100;
	EXPECT_EQ(player.getActionTime(), 150);
	player.toldAt -= 200;
	EXPECT_EQ(player.getActionTime(), 0);
	EXPECT_EQ(player.getActionPrecent(), 100);
	EXPECT_TRUE(player.isFullTime());
	EXPECT_EQ(player.getBuyActionNum(), 3);
	EXPECT_EQ(resources.getGetAction(), -10);
	EXPECT_EQ(resources.getMaxAssGold(), 100000);

	EXPECT_EQ(resources.changeHonor(3), 3);
	EXPECT_EQ(resources.changeHonor(-5), 0);
	EXPECT_EQ(resources.changeHonor(0x7fffffff), MAX_HONOR);
	EXPECT_EQ(resources.changeHonor(0x7fffffff), MAX_HONOR);
}

TEST_F(RecordTest, EffectsChangeNumbersEachInItsWay) {
	const struct {
		int effect, value, base, result;
	} cases[] = {
	    // added and subtracted
	    {1, 20, 100, 120},
	    {11, -5, 50, 45},
	    {2, 3, 10, 7},
	    {2, 10, 10, 1},
	    // raised and lowered by per mille
	    {15, 50, 100, 105},
	    {39, 150, 100, 114},
	    {20, -1000, 7, 0},
	    {40, 50, 100, 95},
	    {23, 710, 100, 28},
	    {31, 1000, 100, 1},
	    {44, -100, 100, 110},
	    // unchanged: no kind, or no value
	    {12, 50, 100, 100},
	    {55, 50, 100, 100},
	    {1000, 50, 100, 100},
	    {-1, 50, 100, 100},
	};
	for (const auto& [effect, value, base, result] : cases) {
		Bytes effects(10751, 102);
		for (int id = 1, at = 12; id <= 47; ++id) {
			if (id == 29 || id == 30) continue;
			effects.put(at, static_cast<std::int16_t>(id == effect ? value : 7777));
			at += 2;
		}
		const auto table = effects.as<MSG_RESP_TECHEFFECT>().effects;
		EXPECT_EQ(table.CalcEffect(base, static_cast<em_Effect_Comm>(effect)), result) << effect;
	}
}

TEST_F(RecordTest, ScoresAddUpUntilTheNextBattle) {
	player.addScore(10);
	player.addScore(5);
	EXPECT_EQ(player.score, 15);
	player.addScore(0x7ffffffe);
	EXPECT_EQ(player.score, 0x7fffffff);
	player.setHp(0, 0);
	player.reset();
	EXPECT_EQ(player.score, 0);
}

}  // namespace

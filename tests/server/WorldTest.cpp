// What outlives the stand-in server.
#include "World.h"

#include <gtest/gtest.h>

#include <numeric>
#include <ranges>

#include "Answers.h"
#include "People.h"
#include "SetClock.h"
#include "TestFolder.h"
#include "engine/core/Log.h"

namespace {

// Changes every number and text that a class keeps, and puts something into what is empty.
struct Changer {
	template <class... Members>
	void members(const char*, Members&... all) {
		(change(all), ...);
	}
	template <class T>
	void change(T& value) {
		if constexpr (requires { value.keep(*this); }) {
			value.keep(*this);
		} else if constexpr (std::is_same_v<T, bool>) {
			value = !value;
		} else if constexpr (std::is_integral_v<T> || std::is_enum_v<T>) {
			value = static_cast<T>(static_cast<std::int64_t>(value) + 1);
		} else if constexpr (std::is_same_v<T, std::string>) {
			value += "\"é\\";
		} else if constexpr (requires { typename T::mapped_type; }) {
			if constexpr (std::is_default_constructible_v<typename T::mapped_type>)
				if (value.empty()) value[1];
			for (auto& [key, one] : value) change(one);
		} else if constexpr (requires { typename T::key_type; }) {
			value.insert(1);
		} else if constexpr (std::ranges::range<T>) {
			if constexpr (requires { value.emplace_back(); })
				if (value.empty()) value.emplace_back();
			for (auto& one : value) change(one);
		}
	}
};

struct WorldTest : testing::Test, SetClock {
	~WorldTest() override { eng::onLog({}); }
	static std::string textIn(const std::string& file) {
		std::string text;
		std::getline(std::ifstream(file), text, '\0');
		return text;
	}

	TestFolder folder;
	const std::string file = folder.path + "server";
};

TEST_F(WorldTest, everythingIsThereAgain) {
	World world;
	Player& player = world.player;
	player.enlist(1001, 3);
	player.worldRank.players = {static_cast<std::uint32_t>(player.id)};
	world.unions.all.at(3).level = 1;  // it has the highest one
	player.joined.settled.resize(256);
	std::iota(player.joined.settled.begin(), player.joined.settled.end(), '\0');
	world.others.emplace(1002, player).first->second.account = 1002;
	Changer().change(world);

	const std::string text = textOf(world);
	for (const char* empty : {"[]", "{}", "\"\""})
		EXPECT_EQ(text.find(empty), text.npos) << "the test changes too little";
	World again;
	ASSERT_TRUE(recall(again, text));
	EXPECT_EQ(textOf(again), text);
	EXPECT_EQ(again.player.joined.settled, player.joined.settled);
}

// The account service names the key at each login.
TEST_F(WorldTest, theFileHoldsTheAccountButNoKey) {
	World world, again;
	openWorld(world, file);
	world.player = newPlayer(1002);
	world.player.sessionKey = world.player.authToken = "session";
	keepWorld(world);
	const std::string text = textIn(file);
	EXPECT_NE(text.find("Pilot 1002"), text.npos);
	for (const std::string& secret : {world.player.loginKey, world.player.sessionKey})
		EXPECT_EQ(text.find(secret), text.npos);

	openWorld(again, file);
	EXPECT_EQ(again.player.account, 1002);
	EXPECT_EQ(again.player.loginKey, world.player.loginKey);
}

// Only that is lost which can't be read, and the file as it was stays beside the new one.
TEST_F(WorldTest, aBrokenFileIsPutAside) {
	World kept;
	kept.player.gold = 4711;
	kept.player.chat.add(lineOf(people[0], ChatWorld, "Hello"));
	openWorld(kept, file);
	keepWorld(kept);
	const std::string whole = textIn(file);
	const auto with = [&](const std::string& part, const std::string& other) {
		std::string text = whole;
		return text.replace(text.find(part), part.size(), other);
	};
	const int fresh = World().player.gold;
	const struct {
		std::string text;
		int gold = 4711;
	} broken[] = {
	    {"", fresh},
	    {"no settings", fresh},
	    {whole.substr(0, whole.size() / 2), fresh},
	    {with("{", std::string(1000000, '[')), fresh},
	    {with("\"gold\":4711", "\"gold\":\"much\""), fresh},
	    {with("\"mates\":0", "\"mates\":99")},
	    {with("\"owner\":0", "\"owner\":-1")},
	    {with("\"bossType\":0", "\"bossType\":7")},
	    {with("\"ids\":[101", "\"ids\":[4711")},
	    {with("\"items\":[\"", "\"items\":[\"00")},
	    {with("[\"e400", "[\"ffff")},  // a line of the chat that claims to be longer than it is
	};
	int number = 0;
	for (const auto& [text, gold] : broken) {
		folder.write("server", text);
		World world;
		openWorld(world, file);
		EXPECT_EQ(world.player.gold, gold) << text.substr(0, 100);
		keepWorld(world);
		EXPECT_EQ(textIn(file + ".old" + std::to_string(++number)), text);

		World again;
		openWorld(again, file);
		EXPECT_EQ(textOf(again), textOf(world));
		EXPECT_FALSE(std::filesystem::exists(file + ".old" + std::to_string(number + 1))) << text.substr(0, 100);
	}
}

TEST_F(WorldTest, whatNobodyKeepsAnyMoreIsNotMissed) {
	World world;
	openWorld(world, file);
	keepWorld(world);
	std::string text = textIn(file);
	text.insert(text.find("\"resource\":5"), "\"perHour\":100,");
	folder.write("server", text);
	openWorld(world, file);
	EXPECT_FALSE(std::filesystem::exists(file + ".old1"));
}

// What is missing, unknown or of another kind reads as in a new world.
TEST_F(WorldTest, anOlderFileBringsWhatItKnows) {
	World world;
	const int energy = world.player.energy;
	ASSERT_TRUE(recall(world, R"({"player": {"gold": 7, "energy": "much", "feathers": 3, "items": ["00ff"]}})"));
	EXPECT_EQ(world.player.gold, 7);
	EXPECT_EQ(world.player.energy, energy);
	EXPECT_TRUE(world.player.items.empty());
	EXPECT_EQ(world.unions.all.size(), 3u);
}

// The server was off for two days and an hour.
TEST_F(WorldTest, timeGoesOnMeanwhile) {
	World before, after;
	Player& player = before.player;
	player.beginDay();
	player.startCard(10766);
	player.action = 90;
	player.tokens = 3;
	player.regainAction();
	player.regainRaids();
	const int diamonds = player.diamond;
	const std::string text = textOf(before);
	now += 49 * 3600;
	ASSERT_TRUE(recall(after, text));
	EXPECT_TRUE(after.player.beginDay());
	EXPECT_TRUE(after.player.regainAction());
	EXPECT_TRUE(after.player.regainRaids());
	EXPECT_EQ(after.player.action, 100);
	EXPECT_EQ(after.player.tokens, 10);
	EXPECT_EQ(after.player.diamond, diamonds + 2 * 10);
	now += 6 * 24 * 3600;  // the card ends on the way
	after.player.beginDay();
	EXPECT_EQ(after.player.diamond, diamonds + 6 * 10);  // beside those of the first day
}

TEST_F(WorldTest, aWaitBeginsAnewWhenTheClockIsSetBack) {
	Player player = nova();
	player.tokens = 3;
	player.draw3 = 3600;
	player.drawsSeen = now;
	player.enlist(1001, 6);
	player.engineers[1] = now + 5 * 60;
	player.regainAction();
	player.regainRaids();
	now -= 30 * 24 * 3600;
	player.regainAction();
	player.regainRaids();
	boundEngineers(player);
	EXPECT_EQ(player.engineers[1], now + 5 * 60);
	now += 3600;
	EXPECT_TRUE(player.regainAction());
	EXPECT_TRUE(player.regainRaids());
	EXPECT_EQ(player.tokens, 4);
	EXPECT_EQ(player.secondsToDraws()[1], 0);
}

}  // namespace

// Raids on other players' planet bases. So far it only has its place.
#pragma once

// Whom a raid is against, as it was joined.
enum RaidKind : int { RaidPlayer = 0, RaidForFriend = 1, RaidChallenge = 2, RaidUnionWar = 3, RaidPirates = 4 };

// The boss of the raid under way, in the numbers that a fight reads.
struct RaidedBoss {
	int id = 0;
	int level = 0;
	int might = 0, fullMight = 0;  // as it is, and with all its hit points
};

class MgrBattlePVP {
public:
	bool init() { return true; }
	void sendRequestJoinPVP(int /*kind*/, int /*target*/, bool /*quiet*/) {}  // will show his base
	void doFight() {}

	int joinKind = RaidPlayer;
	bool noPlaneLeft = false;                                       // the raid is lost
	const RaidedBoss& getFightingBoss() const { return _nobody; }  // all zeros outside raids

	// Tells the server how the raid goes: 1 a boss is beaten, 2 it has half of its hit points.
	void sendReqSyncPVPBattle(int /*bossId*/, int /*what*/, int /*value*/, int /*group*/) {}

private:
	RaidedBoss _nobody;
};

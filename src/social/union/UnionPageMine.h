// The player's own union: what it says of itself, how far it has come, and what its leader may change.
#pragma once

#include <string>

#include "net/messages/UnionRecords.h"
#include "social/union/UnionPage.h"

std::string getJob(int position);  // a member's title; empty for an unknown position

class UnionPageMine : public UnionPage {
public:
	explicit UnionPageMine(LayerUnionMain&);
	void showMyUnion(const MSG_RESP_ALLY_INFO&);
	void reload() override;

private:
	void showExperience(int experience);
	void showSettings(int settings);
};

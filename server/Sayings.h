// What the other players say in the chat, each in his own voice, and when he has said it: nobody repeats himself within ten
// minutes.
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "Keeps.h"

struct Person;

struct Saying {
	const char *english, *chinese;
	bool seeksUnion = false;  // only who is in none says so
};

class Sayings {
public:
	// What he hasn't said for longest. If he was spoken to, it fits as an answer. Null: he has nothing new to say.
	const Saying* next(const Person&, bool isAnswer, bool isInUnion);
	const Person* quietest(const std::vector<const Person*>&) const;  // who has been silent longest; null: nobody

private:
	std::int64_t lastOf(std::uint32_t person) const;

	std::map<std::uint32_t, std::int64_t> _said;  // when, by the person's id x 10 + the line

public:
	KEEPS(_said);
};

const Saying& callForHelp(int kind);           // 101 to 104
const Saying* findSaying(const std::string&);  // that is this text in English; null: somebody else has written it
bool isChinese(const std::string&);            // if only in part

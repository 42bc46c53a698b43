// What outlives the stand-in server. A class says it below its members, and names each of them once:
//
//     KEEPS(gold, energy, pirates);
//     KEEPS_BUT((_news, _newsAt), _planes, _places);  // all but the first two
//
// The compiler refuses a list that lacks a member. A class may also have a `void mend()`, which lets go of what can't be
// relied upon as it came from the file.
#pragma once

#define KEEPS(...)                                        \
	template <class File>                                 \
	void keep(File& file) {                               \
		file.members(#__VA_ARGS__, __VA_ARGS__);          \
		{ [[maybe_unused]] auto& [__VA_ARGS__] = *this; } \
	}

#define KEEPS_BUT(PASSING, ...)                                                \
	template <class File>                                                      \
	void keep(File& file) {                                                    \
		file.members(#__VA_ARGS__, __VA_ARGS__);                               \
		{ [[maybe_unused]] auto& [KEEPS_NAMES PASSING, __VA_ARGS__] = *this; } \
	}
#define KEEPS_NAMES(...) __VA_ARGS__

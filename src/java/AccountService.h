// Stands in for the maker's account service and for the platforms that it works with: one Facebook account and the
// device's Google accounts. Its file remembers which game account each of them plays with.
#pragma once

#include <map>
#include <string>

#include "java/Channel.h"

class AccountService {
public:
	explicit AccountService(std::string file);

	bool receive(int id, eng::Table);  // false: the message isn't for this service

	// isCancelled: the player leaves the platform's window, and the service hears nothing.
	enum Mood { answers, refuses, isCancelled, isSilent } mood = answers;

	static std::string keyOf(const std::string& account);  // opens it at the game's servers

private:
	void makeGuest(eng::Table&);
	void notePlayer(eng::Table&);
	void tellBound(eng::Table&);
	void bind(eng::Table&);
	void logIn(eng::Table&);

	void listGoogle(eng::Table&);
	void bindGoogle(eng::Table&);
	void switchToGoogle(eng::Table&);
	void bindFacebook(eng::Table&);
	void switchToFacebook(eng::Table&);
	void switchToDevice(eng::Table&);

	bool isBound(const std::string& account) const;
	// Unless it has one already. Returns the one that it has now.
	std::string bindTo(const std::string& outside, const std::string& account);
	std::string accountOf(const std::string& outside);                // a new one, unless it has one
	void change(const char* invokeType, const std::string& outside);  // empty: to the device's

	std::map<std::string, std::string> _accounts;  // by the name of the platform's account
	std::string _playing;
	const std::string _file;
};

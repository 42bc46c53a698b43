// The account and what else of the login must outlive a restart, all of it in the settings store.
#pragma once

#include <string>

inline constexpr char GAME_ID[] = "7316054428";  // this game, to the maker's services

// Whose account plays: the device's own one, or one of another platform.
enum LoginType : int { LoginByDevice = 1, LoginByFacebook = 2, LoginByGoogle = 4 };  // 0, at first, is the device's too

class AccountInfo {
public:
	// ---- the account. Its login key counts for 30 days from the last commit(), which each login makes anew. A clock that is
	// behind for once doesn't shorten them; one that was ahead lengthens them, and the server has the last word.
	void saveLoginKey(const std::string&);
	void saveQorID(const std::string&);
	void commit();
	bool keep(const std::string& id, const std::string& key);  // for good; false, and no change, when one is empty
	std::string getLoginKey() const;                           // empty when there is none or it has expired
	std::string getSignedKey() const;                          // also an expired one
	std::string getQorID() const;                              // the account's id, decimal

	void saveAccountIsBind(int bound);  // to an account of another platform
	bool getAccountIsBind() const;
	void setLoginType(int);
	int getLoginType() const;
	bool isOfDevice() const;
	void switchTo(LoginType);  // another platform's account is a bound one; the device's is as it was left
	void ChannelId(int);       // 0 or 1, sent with the login
	int ChannelId() const;

	// ---- the device and the version
	void saveDeviceCode(const std::string&);
	std::string getDeviceCode() const;
	void saveGameStartTime(const std::string& seconds);  // of the latest request for a guest account
	std::string getGameStartTIme() const;
	void saveVersion(const std::string&);
	int getIsMaintain() const;  // -1 until a version configuration has been kept

	// ---- anything else by its key
	void saveData(const char* key, const std::string&);
	std::string getStringData(const char* key) const;
};

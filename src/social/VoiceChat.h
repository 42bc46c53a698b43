// The player's voice messages. The app's Java side records and plays them; the game cuts a recording into packets for the
// server, and joins the packets that come. They are a part of the player's record.
#pragma once

#include <cstdint>
#include <deque>
#include <map>
#include <string>
#include <vector>

#include "net/messages/VoiceRecords.h"

struct T_USER_VOICECHAT {
	static inline int nCurIndex = 0;  // voices that have come since the last reset

	int id = 0;  // of the mail that it belongs to
	std::vector<MSG_RESP_VOICE> packets;
};

struct T_USER_VOICECHAT_LIST {
	std::int64_t sender = 0;
	std::vector<T_USER_VOICECHAT> voices;  // as they came
};

class VoiceChat {
public:
	using Packets = std::vector<MSG_RESP_VOICE>;

	// ---- to record: for this player, the player's own id being for his greeting
	int getVoiceFriendID() const { return _voiceFriendId; }
	void setVoiceFriendID(int id) { _voiceFriendId = id; }
	int longestRecording() const;  // seconds
	void startRecording();
	bool endRecording(bool send);  // otherwise nobody gets what was recorded. False: none was under way
	void SendVoiceChat(const std::string& recording, int seconds);

	// ---- to hear, with the animation of the screen that is open
	void playVoiceMail(int mailId);   // fetches the voice first, unless it is here. One follows the other
	void playGreeting(int playerId);  // of a profile or a planet base
	bool hasGreeting() const;         // it has come

	// ---- voices as they come, a packet at a time
	void Server_RespVoiceChat(const MSG_RESP_VOICE&);
	void Server_RespVoiceMySelft(const MSG_RESP_VOICE&);               // a greeting
	int getCurVoiceMailAutoID() const { return _curVoiceMailAutoId; }  // being fetched
	void setCurVoiceMailAutoID(int id) { _curVoiceMailAutoId = id; }
	const T_USER_VOICECHAT_LIST* GetUserVoiceMsg(std::int64_t sender) const;  // null: he has sent none
	const Packets* GetVoiceMsg(int mailId) const;                             // null: it isn't here
	void DelVoiceMsg(int mailId);
	void playVoice(const Packets*);  // when all of them are there
	void voiceEnded();               // the next mail's turn has come
	void resetVoiceData();           // forgets the voices of mails

protected:
	static void hearVoices();  // from the server and the Java side

private:
	void fetchNextMail();
	void giveUpFetch(std::int64_t askedAt);

	int _voiceFriendId = 0, _curVoiceMailAutoId = 0;
	struct Recording {  // that has ended, and is still to come back
		int target, longest;
		bool wanted;
		std::int64_t endedAt;  // by the steady clock
	};
	bool _records = false;
	std::deque<Recording> _recordings;
	bool _fetches = false;                                  // a mail's voice is under way
	std::map<std::int64_t, T_USER_VOICECHAT_LIST> _voices;  // by sender
	std::deque<int> _mailsToFetch;                          // the first one is under way
	std::int64_t _askedAt = 0;                              // for that one, by the steady clock
	Packets _greeting;                                      // that was asked for last
};

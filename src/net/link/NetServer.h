// The network thread's work: twenty times a second it receives, sends what waits, numbers it, and keeps the connection
// alive. After a reconnection it sends the last result again, which may have been lost; the end of a fight is kept until
// the game has its answer, and calls clearPrepareSendMsg().
#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <mutex>
#include <string>

#include "net/link/ClientSocket.h"
#include "net/link/Thread.h"

namespace wirlon {

inline constexpr std::uint16_t MSG_ACTIVE = 9999;  // the heartbeat

class NetServer : public base::IThreadEvent {
public:
	NetServer(IRouterPort& received, IRouterPort& toSend) : _toSend(toSend), _client(received) {}

	bool init();  // starts the thread; false when there is none

	// ---- for the game's thread
	// In place of the connection there is. Blocks for so many seconds at most.
	bool connect(const std::string& ip, int port, int seconds);
	std::uint32_t connection() const { return _client.connection(); }
	void waitClose() { _closeRequested = true; }  // closes with the next pass
	void setActiveSeqFlag(bool on, bool reset);   // heartbeats; a reset numbers messages from 1 again
	void setSeqId(std::uint32_t last) { _sequence = last; }
	void setReconnecting(bool reconnecting) { _reconnecting = reconnecting; }  // results are held meanwhile
	bool reconnecting() const { return _reconnecting; }
	void setOpenPrepareMsgModel(bool on);  // drops what waits, and the next pass sends the held result
	void clearSendMsg();
	bool clearPrepareSendMsg();  // true: the end of a fight was among it

	int OnThreadProcess() override;  // a pass

private:
	void disconnect();
	void dropOutdated();
	void processSendMsg();
	void processPrepareSendMsg();
	void sendActiveMsg();
	bool sendMsg(MsgHead&);

	IRouterPort& _toSend;
	std::mutex _pass;  // held by each pass and while connecting
	ClientSocket _client;
	std::atomic<std::uint32_t> _sequence = 0;   // last number given to a message
	std::atomic<std::int64_t> _lastActive = 0;  // when the last heartbeat was sent, in seconds
	std::atomic<bool> _active = false;
	std::atomic<bool> _closeRequested = false;
	std::atomic<bool> _reconnecting = false;
	std::atomic<bool> _resending = false;
	std::unique_ptr<base::Thread> _thread;  // last, so that it ends before what it uses
};

}  // namespace wirlon

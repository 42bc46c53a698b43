// The hub's busy sign. It stands there all the time; whoever waits shows it and hides it again. It keeps all touches
// away, so it goes by itself when what it waits for doesn't come.
#pragma once

#include <cstdint>

#include "app/frame/LayerBase.h"

struct MsgHead;
namespace wirlon {
class NetMsg;
}

class LayerBusy : public ScreenOf<LayerBusy, TypeLayerBusy> {
public:
	// Asks as MgrMsgProcess::askOnce() does, where nothing else may be touched until the answer has come.
	static bool ask(const MsgHead& request, std::uint16_t answer);
	static bool ask(const wirlon::NetMsg& request, std::uint16_t answer);
	static void await(std::uint16_t answer);  // of what has gone out otherwise

	static void show(bool);  // while a fight's result is awaited. An answer that is still to come keeps the sign

	void onEnter() override;
	void update(float dt) override;
	void onReturn() override { wait(0); }

private:
	static void showUntil(std::uint16_t answer);
	void wait(std::uint16_t answer, float seconds = 0);

	std::uint16_t _answer = 0;  // that it waits for; 0: for a fight's result, if for anything
	float _left = 0;            // seconds, for the result
};

// The hub's busy sign. It stands there all the time; whoever waits shows it and hides it again. It keeps all touches
// away, so it goes by itself when what it waits for doesn't come.
#pragma once

#include <cstdint>

#include "app/frame/LayerBase.h"

struct MsgHead;

class LayerBusy : public ScreenOf<LayerBusy, TypeLayerBusy> {
public:
	static constexpr float forAnswer = 10;  // seconds

	// For what costs something or leads elsewhere: sends it, and keeps a second touch away until the message with this id has
	// answered it. False: it came too soon after the last one, and wasn't sent.
	static bool ask(const MsgHead& request, std::uint16_t answer);
	static void await(std::uint16_t answer);  // of what has been sent already
	static void hear(std::uint16_t message);  // each one that comes

	static void show(bool);  // while a fight's result is awaited. An answer that is still to come keeps the sign

	void onEnter() override;
	void update(float dt) override;
	void onReturn() override { wait(0); }

private:
	void wait(float seconds, std::uint16_t answer = 0);

	std::uint16_t _answer = 0;  // that it waits for; 0: for something else
	float _left = 0;            // seconds
};

// Records a voice while its button is held, for another player or as the own greeting, and shows that a voice is being
// played. Whoever opens it says at once which of these it is for.
#pragma once

#include "app/frame/LayerBase.h"

class LayerVoice : public ScreenOf<LayerVoice, TypeLayerVoice> {
public:
	void showInfo(int target);         // to record for him; the player himself: his first greeting
	void showMySelfInfo(int id);       // the player hears his greeting, or records another
	void playVoiceAnimation(bool on);  // alone: another player's greeting, with whose end the screen closes

	void onEnter() override;
	void onExit() override;
	void onReturn() override;

private:
	Layout& bringIn(const char* panel);
	void bindTalkButton(Layout& panel);
	void onTouchButton(Object*, TouchEventType);  // the one that records
	void beginRecording();
	void onUpdate();  // a second of it has passed
	void tellSecondsLeft();
	void doSendVoice();
	void doClose();
	bool playing() const;

	Layout* _root = nullptr;
	bool _records = false;  // is it for recording at all
	int _secondsLeft = 0;
};

/*
 * Runs one screen for two uses, recording and playing, told apart by _records, which
 * bindTalkButton sets. Touching the talk button starts a countdown in _secondsLeft; letting go or
 * running out of time sends the voice and closes the screen, while a cancelled touch closes it
 * without sending. While a playback is visible, new touches neither start nor send anything. A
 * screen that was opened only to play closes when the playback is switched off.
 */
#include "social/LayerVoice.h"

#include "app/Global.h"
#include "content/MgrString.h"
#include "heroes/MgrPlayerInfo.h"
#include "player/DataPlayer.h"

namespace {

constexpr char recorder[] = "Panel_Information2", greeting[] = "Panel_Information4", everySecond[] = "second";
constexpr int inFront = 999, playbackTag = 10000;

void addPlaying(Node& place, const char* figure, const char* movement, int z) {
	Skeleton* shown = Skeleton::create(figure);
	if (!shown) return;
	shown->pos = place.box().middle();
	place.add(shown, z);
	shown->play(movement, -1, 1);
}

}  // namespace

void LayerVoice::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Voice.json");
	auto& close = _root->ui<Button>("Panel_Button_0>Button_Close_0");
	close.globalZ = inFront;
	close.onClick([this] { doClose(); });
}

void LayerVoice::onExit() {
	// Covers the ways out that don't send. After doSendVoice it comes second, behind the call with
	// true, and that order has to stay.
	g->_dataPlayer->endRecording(false);
	LayerBase::onExit();
}

void LayerVoice::onReturn() {
	if (!_records && !g->_dataPlayer->hasGreeting()) doClose();
}

Layout& LayerVoice::bringIn(const char* name) {
	auto& panel = _root->ui<Layout>(name);
	panel.pos = _root->ui<Layout>("Panel_Backpack").pos;
	panel.visible = true;
	return panel;
}

void LayerVoice::showInfo(int target) {
	g->_dataPlayer->setVoiceFriendID(target);
	Layout& panel = bringIn(recorder);
	constexpr int forYourFriends = 28208;
	if (target == static_cast<int>(g->_dataPlayer->playerId)) panel.ui<TextBox>("Label_Txt").set(text(forYourFriends));
	bindTalkButton(panel);
}

void LayerVoice::showMySelfInfo(int id) {
	g->_dataPlayer->setVoiceFriendID(id);
	Layout& panel = bringIn(greeting);
	panel.ui<Button>("Button_Send").visible = false;
	panel.ui<Button>("Button_Show").onClick([this, id] {
		// A further tap during the playback doesn't ask for the greeting again.
		if (playing()) return;
		g->_dataPlayer->playGreeting(id);
		log("======================= Request voide myself Id: %d   planerInfo Id : %d", id,
		    g->_mgrPlayerInfo->getPlayerInfo().userId);
	});
	bindTalkButton(panel);
}

// ---- recording

void LayerVoice::bindTalkButton(Layout& panel) {
	_records = true;
	panel.ui<Button>("Button_Talk").onTouch(this, &LayerVoice::onTouchButton);
}

void LayerVoice::onTouchButton(Object*, TouchEventType type) {
	// Stands before the check for a playback, so a cancelled touch closes the screen even then.
	if (type == TouchEventType::cancelled) return doClose();
	if (playing()) return;
	// _secondsLeft is above 0 while the countdown runs, which keeps a second touch from starting
	// another recording over it.
	if (type == TouchEventType::began && !_secondsLeft) beginRecording();
	if (type == TouchEventType::ended) doSendVoice();
}

void LayerVoice::beginRecording() {
	constexpr float roomForAction = 100;
	_root->ui<Layout>(greeting).visible = false;
	Layout& panel = bringIn(recorder);
	panel.ui<TextBox>("Label_Txt").pos.y -= roomForAction;
	auto& action = panel.ui<Layout>("Panel_Action");
	action.removeAll();
	addPlaying(action, "UI_Voice_Action1", "Up", 0);
	_secondsLeft = g->_dataPlayer->longestRecording();
	tellSecondsLeft();
	every(everySecond, 1, [this](float) { onUpdate(); });
	g->_dataPlayer->startRecording();
}

void LayerVoice::tellSecondsLeft() {
	constexpr int secondsLeft = 28205;
	_root->ui<TextBox>("Panel_Information2>Label_Txt").set(format(text(secondsLeft), {_secondsLeft}));
}

void LayerVoice::onUpdate() {
	// From 3 seconds the ticks show 2 and 1, and the third one sends.
	if (--_secondsLeft < 1) return doSendVoice();
	tellSecondsLeft();
}

void LayerVoice::doSendVoice() {
	g->_dataPlayer->endRecording(true);
	doClose();
}

void LayerVoice::doClose() {
	stopTimer(everySecond);
	closeScreen(ID);
}

// ---- playing

bool LayerVoice::playing() const {
	// The node stays after the first playback and is only hidden, so its existence alone doesn't
	// mean that something plays.
	const Node* playback = child(playbackTag);
	return playback && playback->visible;
}

void LayerVoice::playVoiceAnimation(bool on) {
	Node* playback = child(playbackTag);
	// The shade and its figure are built once, at the first playback; later calls only switch
	// their visibility.
	if (on && !playback) {
		Picture* shade = Picture::file("UI/box_clarity.png");
		if (!shade) return;
		shade->opacity = 200;
		add(shade, playbackTag, playbackTag);
		addPlaying(*shade, "UI_Voice_Action2", "Stand", 9999);
		return;
	}
	if (playback) playback->visible = on;
	if (!on && !_records) doClose();
}

#include "social/VoiceChat.h"

#include <algorithm>
#include <ranges>
#include <utility>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrConst.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "heroes/MgrPlayerInfo.h"
#include "java/Voice.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "social/LayerMail.h"
#include "social/LayerVoice.h"

namespace {

constexpr std::int64_t longestFetch = 5000;   // ms, after which a voice counts as lost
constexpr std::int64_t longestReturn = 2000;  // ms, after which a recording brings nothing: a call came in, for example

std::uint32_t nextSerial = 0;  // of the packets that go out

void voiceCame(const MSG_RESP_VOICE& packet) {
	if (packet.sender != packet.target) return g->_dataPlayer->Server_RespVoiceChat(packet);
	log("=================== MsgRespVoice MySelf =================== id:%d   len:%d", packet.sender, packet.length);
	g->_dataPlayer->Server_RespVoiceMySelft(packet);
}

void resultCame(const MSG_RESP_VOICECHAT_RESULT& answer) {
	using Answer = MSG_RESP_VOICECHAT_RESULT;
	constexpr int voiceSent = 28209, mostVoices = 1329;
	std::string told;
	switch (answer.result) {
		case Answer::greetingKept: g->_mgrPlayerInfo->keepsGreeting(); [[fallthrough]];
		case Answer::sent: told = text(voiceSent); break;
		case Answer::refused: told = text(Answer::refused); break;
		case Answer::tooMany: told = format(text(Answer::tooMany), {g->_mgrConst->integer(mostVoices, 10)}); break;
		default: break;
	}
	log("=================== MsgRespVoiceChatResult ===================  %s", told.c_str());
	if (!told.empty()) LayerTip::OpenDialog(told);
}

void showPlaying(bool on) {
	if (auto* screen = findScreen<LayerVoice>()) return screen->playVoiceAnimation(on);
	if (auto* mails = findScreen<LayerMail>()) mails->doPlayVoiceAction(on);
}

void voicePlayed() {
	constexpr int hubMusic = 100;
	showPlaying(false);
	g->_dataPlayer->voiceEnded();
	if (g->_dataPlayer->getSceneKind() != InFight) g->_mgrSound->playBackgroundMusic(hubMusic);
}

// The first packet begins with the sender's name.
bool isSound(const MSG_RESP_VOICE& packet) {
	const std::size_t least = packet.index == 1 ? VOICE_NAME : 0;
	return packet.index >= 1 && packet.index <= packet.count && packet.length >= least && packet.length <= VOICE_CHUNK;
}

bool follows(const MSG_RESP_VOICE& packet, const VoiceChat::Packets& before) {
	return !before.empty() && before.back().index + 1 == packet.index && before.back().count == packet.count &&
	       before.back().sender == packet.sender;
}

bool isWhole(const VoiceChat::Packets* packets) {
	return packets && !packets->empty() && packets->size() == packets->front().count;
}

}  // namespace

void VoiceChat::hearVoices() {
	g->_mgrMsgProcess->handle(voiceCame);
	g->_mgrMsgProcess->handle(resultCame);
	g->_mgrMsgProcess->onReturn([] {
		if (g->_dataPlayer->_fetches) g->_dataPlayer->fetchNextMail();
	});
	java::onRecording([](const std::string& bytes, int seconds) {
		if (g && g->_dataPlayer) g->_dataPlayer->SendVoiceChat(bytes, seconds);
	});
	java::onPlayed([] {
		if (g && g->_dataPlayer) voicePlayed();
	});
}

// ---- to record

int VoiceChat::longestRecording() const {
	constexpr int greeting = 5, message = 10;
	return _voiceFriendId == static_cast<int>(g->_dataPlayer->playerId) ? greeting : message;
}

void VoiceChat::startRecording() {
	_records = true;
	android_StartRecordVoice();
}

bool VoiceChat::endRecording(bool send) {
	if (!std::exchange(_records, false)) return false;
	_recordings.push_back({_voiceFriendId, longestRecording(), send, steadyMillis()});
	android_EndRecordVoice(false);
	return true;
}

void VoiceChat::SendVoiceChat(const std::string& voice, int seconds) {
	if (_recordings.empty()) return;
	while (_recordings.size() > 1 && steadyMillis() - _recordings.front().endedAt > longestReturn)
		_recordings.pop_front();
	const Recording ended = _recordings.front();
	_recordings.pop_front();
	if (!ended.wanted || voice.empty()) return;
	const std::size_t total = voice.size() + VOICE_NAME, count = (total + VOICE_CHUNK - 1) / VOICE_CHUNK;
	const bool tooShort = seconds <= 1, tooLong = seconds > ended.longest || count > 255;
	if (tooShort) log("DataPlayer::SendVoiceChat  time <= 1 errCode = -1;");
	if (tooLong) log("DataPlayer::SendVoiceChat time > 10  errCode = -2; time %d", seconds);
	if (tooShort || tooLong) return log("DataPlayer::SendVoiceChat 0 != errCode ;");

	MSG_REQ_VOICE packet;
	packet.sender = g->_dataPlayer->playerId;
	packet.target = static_cast<std::uint32_t>(ended.target);
	packet.count = static_cast<std::uint8_t>(count);
	log(" Time:%d============= send voic userId: %d         objUserID:%d", seconds, packet.sender, packet.target);

	std::string bytes = wholeCharacters(g->_dataPlayer->getPlayerName(), VOICE_NAME - 1);
	bytes.resize(VOICE_NAME);
	bytes += voice;
	for (std::size_t sent = 0; sent < total; sent += packet.length) {
		packet.serial = nextSerial++;
		packet.length = static_cast<std::uint16_t>(std::min(VOICE_CHUNK, total - sent));
		++packet.index;
		std::ranges::fill(packet.chunk, '\0');
		bytes.copy(packet.chunk, packet.length, sent);
		g->_mgrNetMsg->sendAlways(packet);  // with a heartbeat behind it
		log("DataPlayer::SendVoiceChat msg.PackLen :%d msg.packID:%d msg.ContentLen:%d", packet.count, packet.index,
		    packet.length);
	}
}

// ---- to hear

void VoiceChat::playVoiceMail(int mailId) {
	if (const Packets* here = GetVoiceMsg(mailId); isWhole(here)) return playVoice(here);
	if (_fetches && steadyMillis() - _askedAt > longestFetch) _mailsToFetch.clear();
	if (std::ranges::find(_mailsToFetch, mailId) != _mailsToFetch.end()) return;
	_mailsToFetch.push_back(mailId);
	if (_mailsToFetch.size() == 1) fetchNextMail();
}

// One at a time: packets don't tell which mail they belong to.
void VoiceChat::fetchNextMail() {
	_fetches = !_mailsToFetch.empty();
	if (!_fetches) return;
	_askedAt = steadyMillis();
	_curVoiceMailAutoId = _mailsToFetch.front();
	DelVoiceMsg(_curVoiceMailAutoId);  // what has come of it before was broken
	g->_mgrNetMsg->sendAlways(MSG_REQ_VOICE_MAIL(static_cast<std::uint32_t>(_curVoiceMailAutoId)));
	if (SceneRoot* scene = Stage::get()->running())
		scene->after(longestFetch / 1000.f, [askedAt = _askedAt] { g->_dataPlayer->giveUpFetch(askedAt); });
}

// A voice that doesn't come keeps no other one waiting.
void VoiceChat::giveUpFetch(std::int64_t askedAt) {
	if (!_fetches || _askedAt != askedAt) return;
	if (!_mailsToFetch.empty()) _mailsToFetch.pop_front();
	fetchNextMail();
}

void VoiceChat::playGreeting(int playerId) {
	_greeting.clear();
	g->_mgrNetMsg->sendAlways(MSG_REQ_GREETING(static_cast<std::uint32_t>(playerId)));
}

bool VoiceChat::hasGreeting() const { return isWhole(&_greeting); }

void VoiceChat::playVoice(const Packets* packets) {
	if (!isWhole(packets)) return;
	std::string voice;
	for (const MSG_RESP_VOICE& packet : *packets) {
		const std::size_t before = packet.index == 1 ? VOICE_NAME : 0;
		voice.append(packet.chunk + before, packet.length - before);
	}
	g->_mgrSound->stopBgMusic();
	g->_mgrSound->stopAllEffect();
	showPlaying(true);
	const int length = static_cast<int>(voice.size());
	log("===== playVoice=================== voiceSize:%d        voiceLen: %d", packets->front().count * 1024, length);
	android_PlayVoice(voice.data(), length);
}

// ---- as they come

void VoiceChat::Server_RespVoiceMySelft(const MSG_RESP_VOICE& packet) {
	if (!isSound(packet)) return;
	if (packet.index == 1) _greeting.clear();
	if (packet.index > 1 && !follows(packet, _greeting)) return;
	_greeting.push_back(packet);
	if (packet.index == packet.count) playVoice(&_greeting);
}

void VoiceChat::Server_RespVoiceChat(const MSG_RESP_VOICE& packet) {
	if (!isSound(packet)) return;
	const std::int64_t sender = static_cast<std::int32_t>(packet.sender);
	T_USER_VOICECHAT_LIST& list = _voices[sender];
	list.sender = sender;
	if (packet.index == 1) {
		++T_USER_VOICECHAT::nCurIndex;
		list.voices.push_back({_curVoiceMailAutoId, {packet}});
	} else if (!list.voices.empty() && follows(packet, list.voices.back().packets)) {
		list.voices.back().packets.push_back(packet);
	}
	if (packet.index < packet.count) return;
	if (!_mailsToFetch.empty()) _mailsToFetch.pop_front();
	_fetches = false;
	const Packets* voice = GetVoiceMsg(_curVoiceMailAutoId);
	isWhole(voice) ? playVoice(voice) : fetchNextMail();  // who is heard isn't interrupted
}

void VoiceChat::voiceEnded() {
	if (!_fetches) fetchNextMail();
}

const T_USER_VOICECHAT_LIST* VoiceChat::GetUserVoiceMsg(std::int64_t sender) const {
	const auto found = _voices.find(sender);
	return found == _voices.end() ? nullptr : &found->second;
}

const VoiceChat::Packets* VoiceChat::GetVoiceMsg(int mailId) const {
	for (const auto& list : _voices | std::views::values)
		for (const T_USER_VOICECHAT& voice : list.voices)
			if (voice.id == mailId) return &voice.packets;
	return nullptr;
}

void VoiceChat::DelVoiceMsg(int mailId) {
	for (auto& list : _voices | std::views::values) {
		const auto found = std::ranges::find(list.voices, mailId, &T_USER_VOICECHAT::id);
		if (found == list.voices.end()) continue;
		list.voices.erase(found);
		return;
	}
}

void VoiceChat::resetVoiceData() {
	_voices.clear();
	T_USER_VOICECHAT::nCurIndex = 0;
}

// The chat, and voice messages.
#include <algorithm>

#include "Answers.h"
#include "People.h"
#include "net/messages/ChatRecords.h"
#include "net/messages/VoiceRecords.h"

namespace {

void enter(Client& to, const MSG_REQ_CHAT& request) {
	to.player.chat.enter(to, request.code);
	to.send(to.player.news());
}

// The news follow whatever the chat made of the line.
void say(Client& to, const MSG_CHAT_MESSAGE& line) {
	to.player.chat.say(to, line);
	to.send(to.player.news());
}

// ---- voices

void sendVoice(Client& to, std::uint32_t sender, std::uint32_t target, const std::string& name,
               const std::string& voice) {
	std::string bytes = name;
	// Pads a short name with zeros and cuts a long one, so the voice begins at the same place in
	// each message. hearVoice skips a field of this size.
	bytes.resize(VOICE_NAME);
	bytes += voice;
	MSG_RESP_VOICE packet;
	packet.sender = sender;
	packet.target = target;
	// Rounded up: one byte more than a full chunk needs a second packet. The count must fit into
	// eight bits.
	packet.count = static_cast<std::uint8_t>((bytes.size() + VOICE_CHUNK - 1) / VOICE_CHUNK);
	for (std::size_t sent = 0; sent < bytes.size(); sent += packet.length) {
		packet.length = static_cast<std::uint16_t>(std::min(VOICE_CHUNK, bytes.size() - sent));
		++packet.index;
		// The packet is used again for each chunk. Without this, a short last one would still
		// carry the end of the chunk before.
		std::ranges::fill(packet.chunk, '\0');
		bytes.copy(packet.chunk, packet.length, sent);
		to.send(packet);
	}
}

// Friends like what they hear, and send it back.
std::uint32_t deliver(Client& from, std::uint32_t target, const std::string& voice) {
	using Answer = MSG_RESP_VOICECHAT_RESULT;
	Player& player = from.player;
	// A voice sent to oneself becomes the greeting that playGreeting plays, and makes no mail.
	if (target == static_cast<std::uint32_t>(player.id)) {
		player.voices.greeting = voice;
		return Answer::greetingKept;
	}
	const Person* person = findPerson(target);
	if (!person || !player.friends.knows(target)) return Answer::refused;
	// The voice is kept under the id of the mail that was left for it, by which playMail finds it.
	player.voices.ofMails[player.mails.leaveVoice(*person)] = voice;
	from.send(player.news());
	return Answer::sent;
}

void hearVoice(Client& from, const MSG_REQ_VOICE& packet) {
	// The parts gather here from packet to packet. They are appended as they come, so they must
	// arrive in order; number 1 drops what an unfinished message has left.
	std::string& voice = from.player.voices.coming;
	if (packet.index == 1) voice.clear();
	// The length comes from the packet, so it is held to the size of the chunk.
	voice.append(packet.chunk, std::min<std::size_t>(packet.length, VOICE_CHUNK));
	if (packet.index < packet.count) return;
	MSG_RESP_VOICECHAT_RESULT answer;
	// Leaves out the name field. A message shorter than that field gives an empty voice here,
	// where substr would otherwise throw.
	answer.result = deliver(from, packet.target, voice.substr(std::min(VOICE_NAME, voice.size())));
	from.send(answer);
}

void playMail(Client& to, const MSG_REQ_VOICE_MAIL& request) {
	const auto id = static_cast<std::int32_t>(request.mail);
	const EmailContent* mail = to.player.mails.find(id);
	const auto voice = to.player.voices.ofMails.find(id);
	// With no such mail, or one without a voice, the news are sent instead.
	if (!mail || voice == to.player.voices.ofMails.end()) return to.send(to.player.news());
	sendVoice(to, static_cast<std::uint32_t>(mail->target), static_cast<std::uint32_t>(to.player.id),
	          fieldText(mail->sender), voice->second);
}

void playGreeting(Client& to, const MSG_REQ_GREETING& request) {
	const bool own = request.player == static_cast<std::uint32_t>(to.player.id);
	const Person* person = findPerson(request.player);
	const std::string voice = own ? to.player.voices.greeting : person ? greetingOf(*person) : "";
	// This also catches an unknown player, whose voice is empty, so person can be read below.
	if (voice.empty()) return to.send(to.player.news());
	sendVoice(to, request.player, request.player, own ? to.player.name : person->name, voice);
}

}  // namespace

// People who aren't in this list have no greeting and give an empty text.
std::string greetingOf(const Person& person) {
	constexpr std::uint32_t greet[] = {103, 104, 105, 106, 111, 112};
	constexpr std::size_t length = 2400;  // three seconds
	return std::ranges::count(greet, person.id) ? std::string(length, 'm') : "";
}

const AnswerTable chatAnswers = {on(enter), on(say), on(hearVoice, refusal<MSG_RESP_VOICECHAT_RESULT>), on(playMail),
                                 on(playGreeting)};

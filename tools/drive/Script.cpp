#include "Script.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <iterator>
#include <map>
#include <optional>
#include <set>

#include "Agreement.h"
#include "Calls.h"
#include "EnginePage.h"
#include "Fields.h"
#include "FightView.h"
#include "Film.h"
#include "Finder.h"
#include "Fumble.h"
#include "Hangar.h"
#include "Pilot.h"
#include "ServerWords.h"
#include "app/GameApp.h"
#include "app/frame/LayerBase.h"
#include "app/utils/getRand.h"
#include "content/MgrSound.h"
#include "engine/input/TouchRouter.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "hub/city/LayerToucher.h"
#include "hub/endless/MgrUnlimit.h"
#include "hub/stages/MgrTollgate.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

constexpr float framesPerSecond = 60;

[[noreturn]] void fail(const std::string& why) { throw std::runtime_error(why); }

int framesOf(const std::string& seconds) {
	return static_cast<int>(std::lround(numberOf<float>(seconds) * framesPerSecond));
}

std::optional<Vec2> point(const std::string& word) {
	Vec2 at;
	int length = 0;
	if (std::sscanf(word.c_str(), "%f,%f%n", &at.x, &at.y, &length) != 2) return {};
	return length == static_cast<int>(word.size()) ? std::optional(at) : std::nullopt;
}

void needGame() {
	if (!g || !g->_mgrLayer) fail("the game doesn't run");
}

bool isOpen(int screen) {
	needGame();
	return findScreen(screen);
}

bool hubStands() { return isOpen(TypeLayerGuiMain) && !isOpen(TypeLayerLoadRes); }

int screenOf(const std::string& word) { return numberOf<int>(word); }

// A label without touches of its own stands for the row or button that it lies in, and a building for the home city.
bool reaches(const Node* touched, const Node* wanted) {
	if (dynamic_cast<const LayerToucher*>(touched)) touched = touched->parent();
	while (wanted && wanted != touched) {
		const auto* widget = dynamic_cast<const Widget*>(wanted);
		if (widget && widget->touchEnabled) return false;
		wanted = wanted->parent();
	}
	return wanted;
}

int battleState() {
	needGame();
	return g->_mgrBattle->getState();
}

// All that the running fight, or else the last one, has gone through.
std::vector<int> battleStates(const std::vector<std::string>& log) {
	std::vector<int> states;
	for (const std::string& line : log) {
		int state = 0;
		if (std::sscanf(line.c_str(), "TypeBattleState: %d", &state) != 1) continue;
		if (state == BattleStart) states.clear();
		states.push_back(state);
	}
	return states;
}

std::string textOf(Node* node) {
	if (const auto* button = dynamic_cast<Button*>(node)) return button->title();
	if (const auto* text = dynamic_cast<HasText*>(node)) return text->text();
	if (const auto* bar = dynamic_cast<LoadingBar*>(node)) return std::to_string(std::lround(bar->percent()));
	fail(describe(node) + " has no text");
}

}  // namespace

Script::Script(std::string content, std::string shots) : _game(std::move(content)), _shots(std::move(shots)) {}

void Script::run(const Words& words) {
	const auto& missing = _game.probe.missing;
	const auto before = static_cast<std::ptrdiff_t>(missing.size());
	obey(words);
	std::string names;
	for (const std::string& name : std::set(missing.begin() + before, missing.end())) names += "\n    " + name;
	if (!names.empty()) fail("the game has looked for what isn't there:" + names);
}

void Script::obey(const Words& words) {
	static const std::map<std::string, void (Script::*)(const Words&)> acting = {
	    {"set", &Script::set},       {"start", &Script::start},    {"restart", &Script::start},
	    {"tap", &Script::tap},       {"drag", &Script::drag},      {"key", &Script::key},
	    {"type", &Script::key},      {"background", &Script::key}, {"foreground", &Script::key},
	    {"fumble", &Script::fumble}, {"do", &Script::call},        {"server", &Script::server},
	    {"open", &Script::open},     {"fly", &Script::fly},        {"measure", &Script::measure},
	    {"press", &Script::press},   {"lift", &Script::press},     {"career", &Script::career},
	    {"seed", &Script::seed}};
	static const std::map<std::string, void (Script::*)(const Words&)> watching = {
	    {"until", &Script::until}, {"wait", &Script::wait}, {"film", &Script::film}, {"expect", &Script::expect}};

	const std::string& command = words.front();
	if (const auto found = acting.find(command); found != acting.end()) {
		_before = {_game.probe.log.size(), _game.toJava.size(), _game.server.requests.size(),
		           _game.probe.sounds.size()};
		(this->*found->second)(words);
	} else if (const auto found = watching.find(command); found != watching.end()) {
		(this->*found->second)(words);
	} else if (command == "shot") {
		shot(words.at(1));
	} else {
		fail("there is no command \"" + command + "\"");
	}
}

void Script::set(const Words& words) {  // set player action 97
	const std::string &what = words.at(1), &key = words.at(2);
	if (what == "player" && key == "new") return setNewPlayer();
	if (what == "row") return _game.content.setRow(key, words.at(3), words.at(4), words.at(5));
	if (what == "const") return _game.content.setConst(key, words.at(3));
	if (what == "version") return _game.content.setVersion(key);
	if (what == "config") return setConfig(key, words);
	if (what == "accounts") return setAccounts(key);
	setAtServer(_game.server, {words.begin() + 1, words.end()});
}

void Script::setNewPlayer() {
	if (_game.running()) fail("another player comes only before the start");
	_game.server.player = newPlayer();
}

void Script::setConfig(const std::string& key, const Words& words) {
	Desktop& desktop = *_game.desktop;
	desktop.versionCheck = key == "none" ? Desktop::hasNoNews : key == "silent" ? Desktop::isSilent : Desktop::answers;
	if (desktop.versionCheck == Desktop::answers) desktop.update[key] = words.at(3);
}

void Script::setAccounts(const std::string& mood) {
	static const std::map<std::string, AccountService::Mood> moods = {{"answer", AccountService::answers},
	                                                                  {"refuse", AccountService::refuses},
	                                                                  {"cancel", AccountService::isCancelled},
	                                                                  {"silent", AccountService::isSilent}};
	const auto found = moods.find(mood);
	if (found == moods.end()) fail("the account service can't \"" + mood + "\"");
	_game.desktop->accounts.mood = found->second;
}

void Script::start(const Words& words) {
	const std::string place = words.size() > 1 ? words[1] : "";
	if (!place.empty() && place != "hub" && place != "page") fail("the game can't start at \"" + place + "\"");
	_game.start(place == "page" ? enginePage() : std::make_unique<GameApp>());
	if (_game.running()) _game.step();
	if (place != "hub") return;
	if (!stepUntil(hubStands, 30 * framesPerSecond)) fail("the hub doesn't come");
	_game.step();  // a screen that closes stands for one more frame
}

bool Script::stepUntil(const std::function<bool()>& done, int frames, Pilot* pilot) {
	for (; !done(); --frames) {
		if (frames <= 0) return false;
		if (pilot) pilot->steer();
		_game.step();
	}
	return true;
}

void Script::open(const Words& words) {
	const int screen = screenOf(words.at(1));
	if (isOpen(screen)) return;
	openScreen(screen);
	if (!isOpen(screen)) fail("the running scene has no screen " + words[1]);
}

void Script::until(const Words& words) { runUntil(words, nullptr); }

void Script::runUntil(const Words& words, Pilot* pilot) {  // until screen 18 within 30
	const bool timed = words.size() > 3 && words[words.size() - 2] == "within";
	const Words expected(words.begin(), words.end() - (timed ? 2 : 0));
	const auto holds = [&] {
		needGame();
		try {
			expect(expected);
			return true;
		} catch (const std::runtime_error&) { return false; }
	};
	if (!stepUntil(holds, timed ? framesOf(words.back()) : 600, pilot)) expect(expected);
}

void Script::fly(const Words& words) {  // fly 30, or fly until screen 18 within 120
	Pilot pilot(hands());
	if (words.at(1) == "until") return runUntil({words.begin() + 1, words.end()}, &pilot);
	playOn(framesOf(words[1]), &pilot);
}

void Script::wait(const Words& words) { playOn(framesOf(words.at(1))); }

void Script::playOn(int frames, Pilot* pilot) {
	stepUntil([] { return false; }, frames, pilot);
}

void Script::film(const Words& words) {  // film boss.png every 0.5 for 8 flying
	const std::string& name = words.at(1);
	const int every = std::max(1, framesOf(words.at(3))), frames = framesOf(words.at(5));
	std::optional<Pilot> pilot;
	if (words.size() > 6) pilot.emplace(hands(), Skill::of(words[6] == "flying" ? "dodging" : words[6]));
	Film film;
	int played = 0;
	do {
		shot(name);
		film.add(_shots + name);
		playOn(every, pilot ? &*pilot : nullptr);
		played += every;
	} while (played < frames);
	film.save(_shots + name);
}

Probe& Script::hands() {
	if (!_game.running()) fail("the game doesn't run");
	return _game.probe;
}

void Script::tap(const Words& words) {  // tap 18/Button_Start, or tap 18/Button_Start twice
	const Vec2 at = whereToTouch(words);
	hands().tap(at);
	if (words.size() < 3) return;
	playOn(framesOf("0.25"));
	hands().tap(at);
}

void Script::press(const Words& words) {
	const bool down = words[0] == "press";
	if (down) _finger = whereToTouch(words);
	hands().touch(down ? TouchEventType::began : TouchEventType::ended, _finger);
	if (!down) _game.step();
}

Vec2 Script::whereToTouch(const Words& words) {
	if (const auto at = point(words.at(1))) return *at;

	std::string inTheWay = "it never rests";
	Vec2 before{NAN, NAN};
	for (int i = 0; i < 5 * framesPerSecond; ++i) {
		Node* widget = findWidget(words[1]);
		const Vec2 at = middleOf(*widget);
		if (at == before) {
			const Node* touched = Stage::get()->touches().target(at);
			if (touched && reaches(touched, widget) && !Stage::get()->touches().isSecond(*touched, at)) return at;
			inTheWay = "the touch reaches " + describe(touched);
		}
		before = at;
		_game.step();
	}
	fail(describe(findWidget(words[1])) + " can't be tapped: " + inTheWay);
}

void Script::drag(const Words& words) {  // drag 320,300 320,800 over 0.5
	const auto from = point(words.at(1)), to = point(words.at(2));
	if (!from || !to) fail("a drag goes from one point to another");
	hands().drag(*from, *to, words.size() > 4 ? framesOf(words[4]) : 10);
}

void Script::fumble(const Words& words) {  // fumble 60 7, or fumble 60 7 in 85
	::fumble(_game, numberOf<float>(words.at(1)), numberOf<unsigned>(words.at(2)),
	         words.size() > 4 ? screenOf(words[4]) : 0);
	if (_game.running() && isOpen(TypeLayerGuiMain) && g->_mgrLogin->getReState() == 0) expectAgreement({}, true);
}

void Script::key(const Words& words) {
	Probe& probe = hands();
	if (words[0] == "background") return probe.background();
	if (words[0] == "foreground") return probe.foreground();
	if (words[0] == "type") {
		probe.type(words.at(1));
	} else if (words.at(1) == "back") {
		probe.backKey();
	} else {
		fail("there is no key \"" + words[1] + "\"");
	}
	_game.step();
}

void Script::call(const Words& words) {
	needGame();
	if (words.at(1) == "fight") return fight(numberOf<int>(words.at(2)));
	callByName(words[1], {words.begin() + 2, words.end()});
}

void Script::fight(int section) {
	if (!isOpen(TypeLayerGuiMain)) fail("a fight begins in the hub");
	if (const DataTollgate* stage = g->_mgrTollgate->FindTollgateBySid(section)) {
		g->_mgrBattle->setBattleBossForce(stage->section.power);
		g->_mgrTollgate->chooseAssistant(stage->section.assistant);
	}
	if (section / 10000 == 6) {  // the endless mode
		_game.server.player.action = std::max(_game.server.player.action, 10);
		g->_mgrUnlimit->postJoinUnlimitBattle();
	} else {
		_game.server.send(_game.server.player.join(section, false));
	}
	if (!stepUntil([] { return battleState() != BattleNone; }, 30 * framesPerSecond)) fail("the battle doesn't begin");
}

void Script::measure(const Words& words) {  // measure 1001 5 half
	const int section = numberOf<int>(words.at(1));
	for (int i = numberOf<int>(words.at(2)); i > 0; --i) measureFight(section, words.size() > 3 ? words[3] : "dodging");
}

bool Script::measureFight(int section, const std::string& who) {
	fight(section);
	if (!stepUntil([] { return battleState() == BattleFighting; }, 30 * framesPerSecond)) fail("nobody fights");
	Pilot pilot(hands(), Skill::of(who));
	int frames = 0, percent = 0, quiet = 0, longestQuiet = 0;
	std::size_t flying = 0;
	const auto over = [&] {
		const DataPlane* plane = g->_mgrPlane->getDataPlane();
		percent = plane ? std::max(0, plane->hpPercent()) : 0;
		++frames;
		const Danger danger = dangerInFight();
		flying += danger.flying;
		quiet = danger.flying || danger.ships ? 0 : quiet + 1;
		longestQuiet = std::max(longestQuiet, quiet);
		return g->_mgrBattle->isWon() || !plane || plane->hp <= 0;
	};
	if (!stepUntil(over, 1800 * framesPerSecond, &pilot)) fail("the fight goes on for ever");
	const bool won = g->_mgrBattle->isWon();
	std::printf("%d\t%s\t%d\t%s\t%.0f s\t%d %%\t%.1f in sight\t%.1f s quiet\n", section, who.c_str(),
	            g->_dataPlayer->forces, won ? "won" : "lost", frames / framesPerSecond, percent,
	            static_cast<double>(flying) / frames, longestQuiet / framesPerSecond);
	if (!won) g->_mgrBattle->endBattle();  // a revival may be on offer
	if (!stepUntil(hubStands, 60 * framesPerSecond)) fail("the hub doesn't come back");
	_game.step();
	return won;
}

void Script::career(const Words& words) {  // career half, or career half until 2002
	constexpr int stages[] = {1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 2001, 2002, 70101, 70102, 70103};
	constexpr int mostTries = 30;
	const int last = words.size() > 3 ? numberOf<int>(words[3]) : stages[std::size(stages) - 1];
	int flights = 0, before = 0;
	const auto flyOnce = [&](int section) {
		_game.server.player.action = 100;
		++flights;
		const bool won = measureFight(section, words.at(1));
		spendGains(_game);
		return won;
	};
	for (const int section : stages) {
		int tries = 1;
		while (!flyOnce(section)) {
			if (tries == mostTries) fail("it can't be won");
			if (tries++ % 2 == 0 && before) flyOnce(before);
		}
		std::printf("%d\twon with try %d, flight %d; wears %s\n", section, tries, flights,
		            wornBy(_game.server.player).c_str());
		if (section == last) return;
		before = section;
	}
}

void Script::seed(const Words& words) {  // by numbers that nobody uses, from both generators
	for (int i = 1000 * numberOf<int>(words.at(1)); i > 0; --i) {
		getRand(1);
		nextRandom();
	}
}

void Script::server(const Words& words) { tellServer(_game.server, {words.begin() + 1, words.end()}); }

void Script::expect(const Words& words) {
	static const std::map<std::string, void (Script::*)(const Words&, bool)> all = {
	    {"file", &Script::expectFile},     {"ended", &Script::expectEnded},     {"agreement", &Script::expectAgreement},
	    {"screen", &Script::expectScreen}, {"log", &Script::expectLog},         {"java", &Script::expectJava},
	    {"sent", &Script::expectSent},     {"setting", &Script::expectSetting}, {"shown", &Script::expectShown},
	    {"hidden", &Script::expectShown},  {"text", &Script::expectText},       {"sound", &Script::expectSound},
	    {"state", &Script::expectState},   {"states", &Script::expectStates},   {"count", &Script::expectCount}};
	const bool wanted = words.at(1) != "no";
	const Words what(words.begin() + (wanted ? 1 : 2), words.end());
	const auto found = all.find(what.at(0));
	if (found == all.end()) fail("nothing is known of \"" + what[0] + "\"");
	(this->*found->second)(what, wanted);
}

// What is under way may still come.
void Script::expectAgreement(const Words&, bool wanted) {
	constexpr int longest = 15;  // seconds
	needGame();
	const auto agree = [this] { return differences(_game.server.player).empty(); };
	if (stepUntil(agree, longest * framesPerSecond) == wanted) return;
	fail(wanted ? "game and server differ:" + differences(_game.server.player) : "game and server agree");
}

void Script::expectEnded(const Words&, bool wanted) {
	if (_game.running() == wanted) fail(wanted ? "the game still runs" : "the game has ended");
}

void Script::expectScreen(const Words& words, bool wanted) {
	if (isOpen(screenOf(words.at(1))) != wanted) fail("screen " + words[1] + (wanted ? " isn't open" : " is open"));
}

void Script::expectShown(const Words& words, bool wanted) {
	const Node* node = findWidget(words.at(1));
	const bool shown = (words[0] == "shown") == wanted;
	if (node->shown() != shown) fail(describe(node) + (shown ? " is hidden" : " is shown"));
}

void Script::expectText(const Words& words, bool wanted) {
	Node* node = findWidget(words.at(1));
	const std::string text = textOf(node), &pattern = words.at(2);
	const std::size_t star = std::min(pattern.find('*'), pattern.size());
	const bool fits = star == pattern.size()
	                      ? text == pattern
	                      : text.starts_with(pattern.substr(0, star)) && text.ends_with(pattern.substr(star + 1));
	if (fits != wanted) fail(describe(node) + " shows \"" + text + "\"");
}

void Script::expectSetting(const Words& words, bool wanted) {
	const std::string& key = words.at(1);
	const std::string text = settings::getText(key);
	const std::string stored = text.empty() ? std::to_string(settings::getInt(key, settings::getBool(key))) : text;
	if ((stored == words.at(2)) != wanted) fail("the setting " + key + " is \"" + stored + "\"");
}

void Script::expectFile(const Words& words, bool wanted) {
	std::ifstream file(_game.folder + words.at(1));
	const std::string text(std::istreambuf_iterator<char>(file), {});
	if ((text.find(words.at(2)) != std::string::npos) != wanted)
		fail("the file " + words[1] + " holds \"" + text + "\"");
}

void Script::expectJava(const Words& words, bool wanted) {  // java 3355989 left 900 one 300
	const int id = numberOf<int>(words.at(1));
	const auto fits = [&](const std::pair<int, Table>& message) {
		if (message.first != id) return false;
		for (std::size_t i = 2; i + 1 < words.size(); i += 2) {
			const auto value = message.second.find(words[i]);
			if (value == message.second.end() || value->second != words[i + 1]) return false;
		}
		return true;
	};
	const auto& sent = _game.toJava;
	const bool found = std::any_of(sent.begin() + _before.java, sent.end(), fits);
	if (found != wanted) fail(wanted ? "the Java side got no such message" : "the Java side got such a message");
}

void Script::expectSent(const Words& words, bool wanted) {
	const auto& requests = _game.server.requests;
	const Words what(words.begin() + 1, words.end());
	const bool found = std::any_of(requests.begin() + _before.requests, requests.end(),
	                               [&](const std::string& request) { return fits(request, what); });
	if (found != wanted)
		fail(wanted ? "no such request has reached the server" : "such a request has reached the server");
}

void Script::expectSound(const Words& words, bool wanted) {
	needGame();
	const auto& played = _game.probe.sounds;
	const auto first = played.begin() + static_cast<std::ptrdiff_t>(_before.sounds);
	bool found = first != played.end();
	if (words.size() > 1) {
		const InfoSound* sound = g->_mgrSound->findById(numberOf<int>(words[1]));
		if (!sound) fail("the content has no sound " + words[1]);
		found = std::find(first, played.end(), sound->file) != played.end();
	}
	if (found != wanted) fail(wanted ? "the game hasn't played it" : "the game has played it");
}

void Script::expectLog(const Words& words, bool wanted) {
	const std::string& part = words.at(1);
	const auto& log = _game.probe.log;
	const bool found = std::any_of(log.begin() + _before.log, log.end(),
	                               [&](const std::string& line) { return line.find(part) != std::string::npos; });
	if (found != wanted) fail(wanted ? "the log has no such line" : "the log has such a line");
}

void Script::expectState(const Words& words, bool wanted) {
	const int state = battleState();
	if ((state == numberOf<int>(words.at(1))) != wanted) fail("the battle is in state " + std::to_string(state));
}

void Script::expectStates(const Words& words, bool wanted) {  // states 11 12 13
	const std::vector<int> all = battleStates(_game.probe.log);
	std::vector<int> asked{numberOf<int>(words.at(1))};
	for (std::size_t i = 2; i < words.size(); ++i) asked.push_back(numberOf<int>(words[i]));
	if ((std::ranges::search(all, asked).size() == asked.size()) == wanted) return;
	std::string seen;
	for (const int state : all) seen += " " + std::to_string(state);
	fail("the battle has gone through" + (seen.empty() ? " nothing" : seen));
}

void Script::expectCount(const Words& words, bool wanted) {  // count enemies 3
	needGame();
	const std::size_t count = countInFight(words.at(1));
	if ((count == numberOf<std::size_t>(words.at(2))) != wanted)
		fail("the fight has " + std::to_string(count) + " " + words[1]);
}

void Script::shot(const std::string& name) {
	if (!Stage::get() || !Stage::get()->shot(_shots + name)) fail("no picture could be made");
}

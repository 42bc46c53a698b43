#include "Game.h"

#include <cstdlib>
#include <filesystem>
#include <stdexcept>

namespace {

std::string newFolder() {
	std::string name = (std::filesystem::temp_directory_path() / "dustlance-XXXXXX").string();
	if (!mkdtemp(name.data())) throw std::runtime_error("no folder for the game's files");
	return name + "/";
}

}  // namespace

Game::Game(const std::string& packed) : folder(newFolder()), content(packed, folder + "content/") {
	desktop = std::make_unique<Desktop>(folder);
	java::onSent([this](int id, const Table& data) { toJava.emplace_back(id, data); });
	desktop->openPage = [](const std::string&) {};
	desktop->loginServer("127.0.0.1", server.port());
}

Game::~Game() {
	end();
	java::onSent({});
	java::use(nullptr);
	std::error_code ignored;
	std::filesystem::remove_all(folder, ignored);
}

void Game::start(std::unique_ptr<App> app) {
	end();
	Setup setup;
	setup.headless = true;
	setup.content = content.folder();
	setup.writable = folder;
	setup.guide = &_guide;
	java::use(desktop.get());
	_global = std::make_unique<Global>();
	_stage = std::make_unique<Stage>(setup);
	_stage->beside(&_serverSide, 0.05, [this] { server.pass(); });
	if (!_stage->begin(std::move(app))) _stage->end();
}

void Game::end() {
	if (_stage) _stage->finish();
	_stage.reset();
	_global.reset();
}

void Game::step() {
	if (!_stage) throw std::runtime_error("the game hasn't been started");
	if (!_stage->ended()) _stage->step();
}

#include "java/openAddress.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <thread>

#include "engine/core/Log.h"

void openAddress(const std::string& url) {
	std::string program = "xdg-open", address = url;
	char* arguments[] = {program.data(), address.data(), nullptr};

	// It would write an address that it can't open to the terminal, where our log goes.
	posix_spawn_file_actions_t silence;
	posix_spawn_file_actions_init(&silence);
	posix_spawn_file_actions_addopen(&silence, STDOUT_FILENO, "/dev/null", O_WRONLY, 0);
	posix_spawn_file_actions_adddup2(&silence, STDOUT_FILENO, STDERR_FILENO);
	pid_t opener = 0;
	const int fault = posix_spawnp(&opener, program.c_str(), &silence, nullptr, arguments, environ);
	posix_spawn_file_actions_destroy(&silence);

	if (fault) return eng::log("This system has no xdg-open, so nothing opens");
	std::thread([opener] { waitpid(opener, nullptr, 0); }).detach();  // it may live as long as the browser
}

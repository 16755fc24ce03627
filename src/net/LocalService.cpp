#include "net/LocalService.h"

#include <fcntl.h>
#include <poll.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>

#include "runtime/base/Error.h"

namespace {
constexpr int startMilliseconds = 10'000, endMilliseconds = 3000;

std::pair<Descriptor, Descriptor> Pipe() {
    int ends[2];
    if (pipe2(ends, O_CLOEXEC)) throw Error("no pipe to the service");
    return {Descriptor(ends[0]), Descriptor(ends[1])};
}
}  // namespace

std::string LocalService::BesideTheGame() {
    return std::filesystem::read_symlink("/proc/self/exe").parent_path() / "rexball-service";
}

LocalService::LocalService(const std::string& dataFolder, const std::string& program) {
    auto [stays, closes] = Pipe();
    auto [answers, tells] = Pipe();
    life = std::move(closes);
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_adddup2(&files, stays.get(), 0);
    posix_spawn_file_actions_adddup2(&files, tells.get(), 1);
    const char* words[] = {program.c_str(), "--data", dataFolder.c_str(), "--with-parent", nullptr};
    int error = posix_spawn(&process, program.c_str(), &files, nullptr, const_cast<char**>(words), environ);
    posix_spawn_file_actions_destroy(&files);
    if (error) throw Error("can't start " + program + ": " + std::strerror(error));
    tells = Descriptor();  // ours: so that its end is heard when the service fails
    try {
        WaitUntilReady(answers.get());
    } catch (...) {
        End();
        throw;
    }
}

void LocalService::WaitUntilReady(int answers) const {
    pollfd wait{answers, POLLIN, 0};
    char word[6];
    if (poll(&wait, 1, startMilliseconds) <= 0 || read(answers, word, sizeof word) <= 0)
        throw Error("the service didn't start");
}

LocalService::~LocalService() { End(); }

bool LocalService::isRunning() const { return waitpid(process, nullptr, WNOHANG) == 0; }

void LocalService::End() {
    life = Descriptor();
    for (int waited = 0; waited < endMilliseconds; waited += 5, usleep(5000))
        if (waitpid(process, nullptr, WNOHANG) != 0) return;
    kill(process, SIGKILL);
    waitpid(process, nullptr, 0);
}

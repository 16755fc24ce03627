#include "net/LocalService.h"

#include <fcntl.h>
#include <poll.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>

#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "runtime/base/Random.h"

namespace {
constexpr int startMilliseconds = 30'000, endMilliseconds = 3000;

std::pair<Descriptor, Descriptor> Pipe() {
    int ends[2];
    if (pipe2(ends, O_CLOEXEC)) throw Error("no pipe to the service");
    return {Descriptor(ends[0]), Descriptor(ends[1])};
}
}  // namespace

std::string LocalService::BesideTheGame() {
    return std::filesystem::read_symlink("/proc/self/exe").parent_path() / "rexball-service";
}

LocalService::LocalService(const std::string& dataFolder, const std::string& program, const std::string& address,
                           SaveChoice choice, bool hasSecretChances) {
    signal(SIGPIPE, SIG_IGN);  // telling a service that has ended must fail, not end the game
    auto [stays, closes] = Pipe();
    auto [hears, tells] = Pipe();
    life = std::move(closes);
    answers = std::move(hears);
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_adddup2(&files, stays.get(), 0);
    posix_spawn_file_actions_adddup2(&files, tells.get(), 1);
    const std::string date = std::to_string(Clock::UtcNow().toUnix()), seed = std::to_string(Random::Seed());
    // A game that is played by script shares its date and its chances with the service.
    std::vector<const char*> words{program.c_str(), "--data", dataFolder.c_str(), "--with-parent"};
    if (!hasSecretChances) words.insert(words.end(), {"--seed", seed.c_str()});
    if (Clock::isDateMoved()) words.insert(words.end(), {"--date", date.c_str()});
    if (!address.empty()) words.insert(words.end(), {"--listen", address.c_str()});
    if (choice == SaveChoice::GoBack) words.push_back("--go-back");
    if (choice == SaveChoice::GoOn) words.push_back("--go-on");
    words.push_back(nullptr);
    int error = posix_spawn(&process, program.c_str(), &files, nullptr, const_cast<char**>(words.data()), environ);
    posix_spawn_file_actions_destroy(&files);
    if (error) throw Error("can't start " + program + ": " + std::strerror(error));
    tells = Descriptor();  // ours: so that its end is heard when the service fails
    try {
        WaitUntilReady();
    } catch (...) {
        End();
        throw;
    }
}

std::string LocalService::ReadLine() const {
    std::string line;
    pollfd wait{answers.get(), POLLIN, 0};
    for (char letter = 0; letter != '\n'; line += letter)
        if (poll(&wait, 1, startMilliseconds) <= 0 || read(answers.get(), &letter, 1) <= 0)
            throw Error("the service doesn't answer");
    line.pop_back();
    return line;
}

void LocalService::WaitUntilReady() {
    const std::string line = ReadLine();
    const size_t space = line.find(' ');
    state = FromName<ServiceState>(line.substr(0, space)).value_or(ServiceState::Failed);
    number = space == line.npos ? 0 : std::atoll(line.c_str() + space);
    using enum ServiceState;
    if (state != Ready && state != Alone && state != Unfound) throw Refused(state, number);
}

std::string LocalService::Ask(const std::string& order) const {
    if (!isRunning()) throw Error("the service has ended");
    const std::string line = order + "\n";
    if (write(life.get(), line.data(), line.size()) != ssize_t(line.size())) throw Error("the service doesn't listen");
    return ReadLine();
}

// One that has ended hears it when it starts anew: at the game's date.
void LocalService::SetUtcNow(DateTime now) const {
    if (isRunning()) Ask("date " + std::to_string(now.toUnix()));
}
void LocalService::MoveDate(TimeSpan by) const {
    if (isRunning()) Ask("later " + std::to_string(by.totalSeconds()));
}

// Nothing waits for an answer: a service that hangs is found out by the player.
void LocalService::TellPlayed(double seconds) const {
    const std::string line = "played " + std::to_string(seconds) + "\n";
    if (isRunning() && write(life.get(), line.data(), line.size()) < 0) Log::Warning("the service doesn't listen");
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

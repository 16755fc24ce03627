#include "tests/Walk.h"

#include <sys/stat.h>

#include <barrier>
#include <csignal>
#include <fstream>
#include <future>
#include <sstream>
#include <thread>

#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Random.h"
#include "runtime/driver/Driver.h"
#include "service/server/Hosting.h"

Walk::Walk() { Clock::SetUtcNow(Driver::FirstDate().toUtc()); }

testing::AssertionResult Walk::Run(const std::string& folder, const std::string& walk, const std::string& options,
                                   const OnCue& onCue) {
    TemporaryFolder own;
    std::string input = own / "input";
    mkfifo(input.c_str(), 0600);
    std::fstream goOn(input);  // both ways, so that it opens before the game does
    // Scenes that no player starts in are on show in the gallery.
    const char* program = options.find("--scene") != options.npos ? "/rexball-gallery" : "/rexball";
    std::string command = Build().string() + program + " --headless --data " + folder + " --date " +
                          std::to_string(Clock::UtcNow().toUnix()) + " " + options + " --drive tests/walks/" + walk +
                          ".walk 2>&1 < " + input;
    FILE* game = popen(command.c_str(), "r");
    std::string log;
    for (char read[1024]; std::fgets(read, sizeof read, game); log += read) {
        std::string_view line = read;
        if (!line.starts_with("cue ")) continue;
        onCue(std::string(line.substr(4, line.size() - 5)));
        goOn << std::endl;
    }
    return pclose(game) == 0 ? testing::AssertionSuccess() : testing::AssertionFailure() << log;
}

std::string Walk::Chances() { return "--seed " + std::to_string(Random::Seed() + gamesPlayed++) + " "; }

testing::AssertionResult Walk::Play(const std::string& walk, const std::string& options, const Cues& cues) {
    return Run(data.path, walk, Chances() + options, [&](const std::string& name) {
        auto cue = cues.find(name);
        if (cue == cues.end())
            ADD_FAILURE() << "nothing to do at cue " << name;
        else
            cue->second();
    });
}

testing::AssertionResult Walk::PlayTogether(const std::string& first, const std::string& second, const Cues& cues) {
    constexpr auto door = "127.0.0.1";
    const LocalService service(data.path, Build() / "rexball-service", door);
    std::string reached;
    std::barrier meeting(2, [&]() noexcept {
        if (auto cue = cues.find(reached); cue != cues.end()) cue->second();
    });
    const std::string join = "--speed 4 --join " + (data / Service::Hosting::invitation);
    auto play = [&](const std::string& folder, const std::string& walks, const std::string& chances) {
        auto held = testing::AssertionSuccess();
        std::istringstream names(walks);
        for (std::string walk; held && names >> walk;)
            held = Run(folder, walk, chances + join, [&](const std::string& cue) {
                if (&folder == &games[0].path) reached = cue;
                meeting.arrive_and_wait();
            });
        meeting.arrive_and_drop();  // nobody waits for a game that has ended
        return held;
    };
    auto other = std::async(std::launch::async, play, std::cref(games[1].path), std::cref(second), Chances());
    auto held = play(games[0].path, first, Chances());
    auto otherHeld = other.get();
    return held ? otherHeld : held << otherHeld.message();
}

void Walk::GrowTo(int64_t experience) {
    constexpr int highest = 50;
    Store().Run("UPDATE account SET exp = ?, giftedLevel = ?", experience, highest);
}

int Walk::ServiceProcess() const { return std::stoi(*Files::Read(data / "service.pid")); }

void Walk::KillService() {
    int process = ServiceProcess();
    kill(process, SIGKILL);
    std::string threads = Format("/proc/{0}/task", process);
    auto isDead = [&] {
        using Each = std::filesystem::directory_iterator;
        return Files::Read(Format("/proc/{0}/stat", process))->find(") Z ") != std::string::npos &&
               std::distance(Each(threads), Each()) == 1;
    };
    while (!isDead()) std::this_thread::yield();
}

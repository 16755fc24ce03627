#include "tests/Walk.h"

#include <sys/stat.h>

#include <csignal>
#include <fstream>
#include <thread>

#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/driver/Driver.h"

Walk::Walk() { Clock::SetUtcNow(Driver::FirstDate().toUtc()); }

testing::AssertionResult Walk::Play(const std::string& walk, const std::string& options, const Cues& cues) {
    TemporaryFolder own;
    std::string input = own / "input";
    mkfifo(input.c_str(), 0600);
    std::fstream goOn(input);  // both ways, so that it opens before the game does
    std::string command = Build().string() + "/rexball --headless --data " + data.path + " --date " +
                          std::to_string(Clock::UtcNow().toUnix()) + " " + options + " --drive tests/walks/" + walk +
                          ".walk 2>&1 < " + input;
    FILE* game = popen(command.c_str(), "r");
    std::string log;
    for (char read[1024]; std::fgets(read, sizeof read, game); log += read) {
        std::string_view line = read;
        if (!line.starts_with("cue ")) continue;
        auto cue = cues.find(std::string(line.substr(4, line.size() - 5)));
        if (cue == cues.end())
            ADD_FAILURE() << "nothing to do at " << line;
        else
            cue->second();
        goOn << std::endl;
    }
    return pclose(game) == 0 ? testing::AssertionSuccess() : testing::AssertionFailure() << log;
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

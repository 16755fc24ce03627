#pragma once
#include <gtest/gtest.h>

#include <array>
#include <filesystem>
#include <functional>
#include <map>

#include "net/LocalService.h"
#include "runtime/base/Files.h"
#include "service/server/Store.h"
#include "tests/runtime/TemporaryFolder.h"

// The real game with its own service, played by the driver. Everything it keeps is in one folder.
// The name of a suite that walks ends with Walk.
struct Walk : testing::Test {
    using Cues = std::map<std::string, std::function<void()>>;  // what the test does at each "cue" of the walk

    Walk();  // the test's clock begins where every walk does, and each walk goes on from it

    TemporaryFolder data;

    static std::filesystem::path Build() {
        return std::filesystem::path(LocalService::BesideTheGame()).parent_path().parent_path();
    }
    testing::AssertionResult Play(const std::string& walk, const std::string& options = "", const Cues& cues = {});
    // Two games side by side, on one service that keeps everything in `data`; each has a folder of its own. At a cue
    // they wait for each other. Then the test does what it has for it. Of several walks in a row each has a new run.
    testing::AssertionResult PlayTogether(const std::string& first, const std::string& second, const Cues& cues = {});
    Service::Store Store() { return Service::Store(data / "service.db"); }
    void GrowTo(int64_t experience);  // with what its levels bring
    int ServiceProcess() const;
    void KillService();  // as a crash would; the next login starts it again

private:
    using OnCue = std::function<void(const std::string& cue)>;
    static testing::AssertionResult Run(const std::string& folder, const std::string& walk, const std::string& options,
                                        const OnCue& onCue);

    std::string Chances();  // the same for each run of a test, others for each game in it

    uint64_t gamesPlayed = 0;
    std::array<TemporaryFolder, 2> games;  // of those who play together
};

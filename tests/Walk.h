#pragma once
#include <gtest/gtest.h>

#include <filesystem>

#include "net/LocalService.h"
#include "runtime/base/Files.h"
#include "service/Store.h"
#include "tests/runtime/TemporaryFolder.h"

// The real game with its own service, played by the driver. Everything it keeps is in one folder.
// The name of a suite that walks ends with Walk.
struct Walk : testing::Test {
    TemporaryFolder data;

    testing::AssertionResult Play(const std::string& walk, const std::string& options = "") {
        auto build = std::filesystem::path(LocalService::BesideTheGame()).parent_path().parent_path();
        std::string log = data / "log.txt";
        std::string command = (build / "rexball").string() + " --headless --data " + data.path + " " + options +
                              " --drive tests/walks/" + walk + ".walk > " + log + " 2>&1";
        if (std::system(command.c_str()) == 0) return testing::AssertionSuccess();
        return testing::AssertionFailure() << Files::Read(log).value_or("");
    }
    Service::Store Store() { return Service::Store(data / "service.db"); }
};

#include <gtest/gtest.h>

#include <filesystem>

#include "net/LocalService.h"
#include "runtime/base/Files.h"
#include "service/Store.h"
#include "tests/runtime/TemporaryFolder.h"

namespace {
// The real game with its own service, played by the driver. Everything it keeps is in one folder.
struct LoginWalk : testing::Test {
    TemporaryFolder data;

    testing::AssertionResult Play(const std::string& walk) {
        auto build = std::filesystem::path(LocalService::BesideTheGame()).parent_path().parent_path();
        std::string log = data / "log.txt";
        std::string command = (build / "rexball").string() + " --headless --data " + data.path +
                              " --drive tests/walks/" + walk + ".walk > " + log + " 2>&1";
        if (std::system(command.c_str()) == 0) return testing::AssertionSuccess();
        return testing::AssertionFailure() << Files::Read(log).value_or("");
    }
    int Accounts() { return *Service::Store(data / "service.db").Value<int>("SELECT COUNT(*) FROM account"); }
    std::vector<std::string> Packages() {
        std::vector<std::string> files;
        for (auto& file : std::filesystem::directory_iterator(data / "cache/packages")) files.push_back(file.path());
        return files;
    }
};
}  // namespace

TEST_F(LoginWalk, ANewPlayerComesBack) {
    ASSERT_TRUE(Play("login-new"));
    auto packages = Packages();
    Files::Write(data / "cache/packages/tbl-00000000000000000000000000000000.pack", "an old version");
    ASSERT_TRUE(Play("login-again"));
    EXPECT_EQ(Packages().size(), packages.size()) << "old versions go";

    for (auto& package : packages)
        if (package.find("/tbl-") != package.npos) Files::Write(package, "damaged");
    ASSERT_TRUE(Play("login-repair"));
    ASSERT_TRUE(Play("login-again"));
    EXPECT_EQ(Accounts(), 1);
}

TEST_F(LoginWalk, WithEverythingBuiltIn) {
    Files::Write(data / "app_config.json", R"({"bundleMode": 0, "project": 3})");
    ASSERT_TRUE(Play("login-built-in"));
    EXPECT_FALSE(Files::Exists(data / "cache/packages"));
}

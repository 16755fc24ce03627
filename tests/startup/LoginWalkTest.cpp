#include "tests/Walk.h"

namespace {
struct LoginWalk : Walk {
    int Accounts() { return *Store().Value<int>("SELECT COUNT(*) FROM account"); }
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

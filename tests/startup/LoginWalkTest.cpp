#include <csignal>

#include "tests/Walk.h"
#include "tests/startup/Packages.h"

namespace {
using nlohmann::json;

struct LoginWalk : Walk {
    int Accounts() { return *Store().Value<int>("SELECT COUNT(*) FROM account WHERE id < 1000000"); }
    std::vector<std::string> Packages() {
        std::vector<std::string> files;
        for (auto& file : std::filesystem::directory_iterator(data / "cache/packages")) files.push_back(file.path());
        return files;
    }
    std::string Cached(const std::string& name) {
        for (auto& package : Packages())
            if (package.find("/" + name + "-") != package.npos) return package;
        return {};
    }

    // For cues
    auto Writes(const std::string& file, const std::string& text) {
        return [=, this] { Files::Write(data / file, text); };
    }
    auto Removes(const std::string& file) {
        return [=, this] { std::filesystem::remove_all(data / file); };
    }
    auto RestartsWith(const std::string& gate) {
        return [=, this] { Files::Write(data / "gate.json", gate), KillService(); };
    }

    // A package of the game with one more line in one of its files, as the service gives it out from now on.
    void PublishNewer(const std::string& name, int phase, const std::string& file, const std::string& line) {
        Package old(Build() / "content" / (name + ".pack"));
        std::map<std::string, std::string> files;
        for (auto path : old.paths()) files[std::string(path)] = *old.Find(path);
        files[file] += line;
        std::vector<Package::Item> items;
        for (auto& [path, bytes] : files) items.push_back({path, bytes});
        Publish(data / "packages", name, phase, items);
    }
};
}  // namespace

TEST_F(LoginWalk, ANewPlayerComesBack) {
    ASSERT_TRUE(Play("login-new"));
    auto packages = Packages();
    Files::Write(data / "cache/packages/tbl-00000000000000000000000000000000.pack", "an old version");
    ASSERT_TRUE(Play("login-again"));
    EXPECT_EQ(Packages().size(), packages.size()) << "old versions go";

    Files::Write(Cached("tbl"), "damaged");
    ASSERT_TRUE(Play("login-repair"));
    ASSERT_TRUE(Play("login-again"));
    EXPECT_EQ(Accounts(), 1);
}

TEST_F(LoginWalk, WithEverythingBuiltIn) {
    Files::Write(data / "app_config.json", R"({"bundleMode": 0, "project": 3})");
    ASSERT_TRUE(Play("login-built-in"));
    EXPECT_FALSE(Files::Exists(data / "cache/packages"));
}

TEST_F(LoginWalk, NewerPackagesTakeThePlaceOfTheOld) {
    ASSERT_TRUE(Play("login-new"));
    std::string oldTables = Cached("tbl"), oldCrowd = Cached("sound_crowd"), photos = Cached("playerphoto");
    auto photosArrived = std::filesystem::last_write_time(photos);

    PublishNewer("tbl", 1, "tables/UIString.csv", "999085,Fresh from the press\n");
    ASSERT_TRUE(Play("login-newer"));
    EXPECT_NE(Cached("tbl"), oldTables);

    PublishNewer("sound_crowd", 3, "Sound/Crowd/news.txt", "louder");
    ASSERT_TRUE(Play("login-newer-optional"));
    EXPECT_NE(Cached("sound_crowd"), oldCrowd);
    EXPECT_EQ(Packages().size(), 4u);
    EXPECT_EQ(std::filesystem::last_write_time(photos), photosArrived) << "what is the same stays";
}

TEST_F(LoginWalk, APackageIsCutShortAndAnotherSpoiltOnTheDisk) {
    std::string tables = *Files::Read(Build() / "content/tbl.pack");
    Files::MakeFolder(data / "packages");
    Files::Write(data / "packages/tbl.pack", tables.substr(0, tables.size() / 2));
    EXPECT_TRUE(Play("login-damage", "",
                     {{"host mended", Removes("packages")},
                      {"disk spoilt", [&] { Files::Write(Cached("sound_crowd"), "damaged"); }},
                      {"list missing", Writes("PatchList.json", "")},
                      {"list back", Removes("PatchList.json")}}));
    EXPECT_EQ(Files::Read(Cached("sound_crowd")), Files::Read(Build() / "content/sound_crowd.pack"));
}

TEST_F(LoginWalk, DocumentsAreMissing) {
    auto instead = [&](std::string mended, std::string spoilt, std::string text) {
        return [=, this] { Removes(mended)(), Writes(spoilt, text)(); };
    };
    Files::Write(data / "whitelist.json", R"({"whitelist": []})");
    Files::Write(data / "TPSDKConfig.json", "");
    EXPECT_TRUE(
        Play("login-documents", "",
             {{"other version", instead("TPSDKConfig.json", "buildVersion.json", R"({"buildVersion": "9.9.9"})")},
              {"no list", [&] { Writes("buildVersion.json", "")(), Writes("PatchList.json", "")(); }},
              {"bad band width", instead("PatchList.json", "PatchBandWidth.json", "<html>")},
              {"no band width", Writes("PatchBandWidth.json", R"({"cachingBandWidth": 0, "patchBandWidth": 0})")}}));
}

TEST_F(LoginWalk, TheServiceDiesInADownloadAndInALogin) {
    auto killAfterPhotos = [&] {
        for (int waited = 0; waited < 6000 && !Cached("playerphoto").ends_with(".pack"); ++waited) usleep(10'000);
        KillService();
    };
    PublishNewer("sound_crowd", 3, "Sound/Crowd/news.txt", "louder");  // it comes after the photos
    EXPECT_TRUE(Play("login-lost", "",
                     {{"service dies after the photos", killAfterPhotos},
                      {"service dies", [&] { KillService(); }},
                      {"service hangs", [&] { kill(ServiceProcess(), SIGSTOP); }}}));
    EXPECT_EQ(Accounts(), 1);
}

TEST_F(LoginWalk, TheDiskIsFull) {
    json huge = json::array();
    int64_t bytes = std::numeric_limits<int>::max(), room = int64_t(std::filesystem::space(data.path).capacity);
    for (int i = 0; i <= room / bytes; ++i)
        huge.push_back(
            {{"name", Format("huge{0}", i)}, {"bytes", bytes}, {"fileHash", std::string(32, 'a')}, {"phase", 2}});
    Files::MakeFolder(data / "packages");
    Files::Write(data / "packages/packages.json", huge.dump());
    EXPECT_TRUE(Play("login-disk-full", "",
                     {{"it would fit", Removes("packages")},
                      {"nothing can be written", Writes("cache/packages", "")},
                      {"room is made", Removes("cache/packages")}}));
}

TEST_F(LoginWalk, TheServiceDecidesWhoComesIn) {
    ASSERT_TRUE(Play("login-new"));
    json whiteList = {{"whitelist", {{{"userkey", *Store().Value<std::string>("SELECT login FROM account")}}}}};
    Files::Write(data / "gate.json", R"({"QAstate": 1, "QAmsg": "Rain delay until six."})");
    EXPECT_TRUE(Play("login-gate", "",
                     {{"for some", RestartsWith(R"({"QAstate": 2, "QAmsg": "Members only today."})")},
                      {"invited", Writes("whitelist.json", whiteList.dump())},
                      {"struck off", Removes("whitelist.json")},
                      {"maintenance", RestartsWith(R"({"maintenance": "We are mowing the lawn."})")},
                      {"too old", Writes("gate.json", R"({"oldestVersion": "99.0.0"})")},
                      {"another token",
                       [&] {
                           Writes("gate.json", R"({"latestVersion": "99.0.0"})")();
                           Store().Run("UPDATE account SET token = 'x' || token");
                       }},
                      {"not the latest", [&] { Store().Run("UPDATE account SET token = substr(token, 2)"); }}}));
}

TEST_F(LoginWalk, AFriendWithAnotherVersionIsToldBothNumbers) {
    TemporaryFolder home;
    Files::Write(data / "buildVersion.json", R"({"buildVersion": "9.9.9"})");
    const LocalService service(data.path, Build() / "rexball-service", "127.0.0.1");
    EXPECT_TRUE(Play("join-other-version", "--data " + home.path + " --join " + (data / "rexball-friend.json")));
}

TEST_F(LoginWalk, AFriendWhoseHostIsAwayIsTold) {
    TemporaryFolder home;
    { const LocalService service(data.path, Build() / "rexball-service", "127.0.0.1"); }
    EXPECT_TRUE(Play("join-nobody", "--data " + home.path + " --join " + (data / "rexball-friend.json")));
}

TEST_F(LoginWalk, AHostWhosePortIsTakenPlaysAlone) {
    { const LocalService service(data.path, Build() / "rexball-service", "127.0.0.1"); }
    const json ports = json::parse(*Files::Read(data / "host.json")).at("ports");
    const Socket other = Socket::Listen(ports.begin()->get<uint16_t>());
    EXPECT_TRUE(Play("host-alone", "--listen 127.0.0.1"));
}

TEST_F(LoginWalk, AHostWhoseNameNobodyKnowsPlaysAlone) { EXPECT_TRUE(Play("host-unknown", "--listen nobody.invalid")); }

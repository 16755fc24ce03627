#include <gtest/gtest.h>
#include <sys/resource.h>

#include <httplib.h>
#include <csignal>

#include "foundation/config/Config.h"
#include "runtime/base/Pending.h"
#include "runtime/device/Device.h"
#include "runtime/device/Folders.h"
#include "runtime/object/Stage.h"
#include "runtime/socket/TcpStream.h"
#include "service/server/DownloadHost.h"
#include "startup/patch/AssetDownloader.h"
#include "startup/patch/AssetPatcher.h"
#include "startup/patch/CachingUtility.h"
#include "startup/patch/PackageCache.h"
#include "startup/patch/PatchAnalysisManager.h"
#include "tests/Soon.h"
#include "tests/runtime/TemporaryFolder.h"
#include "tests/startup/Packages.h"

namespace {
using enum PatchPhase;

// A game and a download host, each with a folder of its own.
struct PatchTest : testing::Test {
    TemporaryFolder game, given, documents;
    std::optional<Service::DownloadHost> host;
    AssetPatcher& assets = AssetPatcher::Inst();
    AssetDownloader* downloader = assets.downloader.get();
    std::optional<PatchFailure> failed;

    void SetUp() override {
        Folders::Use(game.path);
        assets.onFailed = [this](PatchFailure why) { failed = why; };
    }
    void TearDown() override { Stage::Clear(); }

    nlohmann::json Give(const std::string& name, int phase, const std::string& text) {
        return Publish(given.path, name, phase, {{name + ".txt", text}});
    }
    // One step; false when it came to no end.
    bool Run(PatchState state, PatchPhase phase = None) {
        if (!host) host.emplace(given.path, documents.path);
        std::string servers = nlohmann::json{{"downloadHost", host->address()}}.dump();
        Files::Write(documents / "server_config.json", servers);
        Config::LoadServerConfig(servers);
        return Step(state, phase);
    }
    bool Step(PatchState state, PatchPhase phase = None) {
        bool done = false;
        failed = {};
        assets.ExecutePatch(
            state, [&] { done = true; }, phase);
        for (int i = 0; i < 200 && !done && !failed; ++i) {
            Pending::Wait();
            Stage::Frame(0.02);
        }
        return done;
    }
    static std::string Read(const std::string& name) { return std::string(Assets::Find(name + ".txt").value_or("-")); }
    static bool isToDownload(PatchPhase phase) { return !PatchAnalysisManager::Resources(phase).empty(); }
};
}  // namespace

TEST_F(PatchTest, PackagesArriveOnceAndAgainWhenTheyAreNewer) {
    Give("first", 1, "one");
    Give("second", 2, "two");
    ASSERT_TRUE(Run(PatchState::AnalysisPatchList));
    EXPECT_TRUE(isToDownload(Essential) && isToDownload(Base));
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Essential));
    EXPECT_EQ(Read("first") + Read("second"), "one-");
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Base));
    EXPECT_EQ(Read("first") + Read("second"), "onetwo");
    EXPECT_EQ(downloader->currDownloadSize, downloader->totalDownloadSize) << "both phases count as one";

    Give("second", 2, "three");
    ASSERT_TRUE(Run(PatchState::AnalysisPatchList));
    EXPECT_FALSE(isToDownload(Essential));
    EXPECT_TRUE(isToDownload(Base));
    ASSERT_TRUE(Run(PatchState::CachingPatch));
    EXPECT_EQ(Read("first") + Read("second"), "one-") << "the old version is gone";
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Base));
    EXPECT_EQ(Read("first") + Read("second"), "onethree");
}

TEST_F(PatchTest, DamageOnTheWayAndOnTheDiskIsRepaired) {
    Give("first", 1, "one");
    std::string sound = *Files::Read(given / "first.pack");
    for (std::string damaged : {sound.substr(0, sound.size() - 1), sound + "x", "X" + sound.substr(1)}) {
        Files::Write(given / "first.pack", damaged);
        ASSERT_TRUE(Run(PatchState::AnalysisPatchList));
        ASSERT_TRUE(Run(PatchState::DownloadPatch, Essential));
        EXPECT_TRUE(isToDownload(Damaged));
        EXPECT_EQ(Read("first"), "-");
    }
    Files::Write(given / "first.pack", sound);
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Damaged));
    EXPECT_FALSE(isToDownload(Damaged));
    EXPECT_EQ(Read("first"), "one");

    for (auto& file : std::filesystem::directory_iterator(Folders::Cache() + "/packages"))
        Files::Write(file.path(), "X" + sound.substr(1));
    ASSERT_TRUE(Run(PatchState::FileCheck));
    EXPECT_TRUE(isToDownload(Essential));
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Essential));
    EXPECT_EQ(Read("first"), "one");
}

TEST_F(PatchTest, ALostHostIsToldAndTheNextLoginBeginsAnew) {
    Give("first", 1, "one");
    ASSERT_TRUE(Run(PatchState::AnalysisPatchList));
    host.reset();
    EXPECT_FALSE(Step(PatchState::DownloadPatch, Essential));
    EXPECT_EQ(failed, PatchFailure::Offline);
    EXPECT_FALSE(Step(PatchState::AnalysisPatchList));
    EXPECT_EQ(failed, PatchFailure::Offline);
    ASSERT_TRUE(Run(PatchState::AnalysisPatchList));
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Essential));
    EXPECT_EQ(Read("first"), "one");
}

TEST_F(PatchTest, OnlyPackagesOfTheHostAreTaken) {
    auto entry = Give("first", 1, "one");
    entry["url"] = "http://127.0.0.1:1/packages/first.pack";
    Files::Write(documents / "PatchList.json", nlohmann::json::array({entry}).dump());
    EXPECT_FALSE(Run(PatchState::AnalysisPatchList)) << "the game would lack it without a word";
    EXPECT_FALSE(isToDownload(Essential)) << "it lies elsewhere";

    for (auto [field, value] : {std::pair{"name", "../first"}, {"name", ""}, {"fileHash", "../../x"}}) {
        auto bad = entry;
        bad[field] = value;
        EXPECT_ANY_THROW(AssetBundlePatchList::Read(nlohmann::json::array({bad}).dump())) << value;
    }
}

TEST_F(PatchTest, OnlyThisMachineIsAskedWithoutTls) {
    Run(PatchState::AnalysisPatchList);
    std::string here = host->address().substr(7), path = "/RLX3_DEV/whitelist.json";
    for (auto [url, isAsked] :
         {std::pair{"http://" + here + path, true}, {"http://localhost:1@" + here + path, false}}) {
        auto transfer = AssetDownloader::Fetch(url);
        while (!transfer->isDone()) Pending::Wait();
        EXPECT_EQ(transfer->received > 0, isAsked) << url;
    }
}

TEST_F(PatchTest, TheHostGivesOutNothingThatLetsAStrangerIn) {
    Run(PatchState::AnalysisPatchList);
    Files::Write(documents / "platform.json", R"({"accessToken": "secret"})");
    Files::Write(documents / "server_config.json", R"({"serverList": [{"type": "local", "connectUUID": "secret"}]})");
    auto get = [&](const std::string& path) { return httplib::Client(host->address()).Get(path).value(); };
    for (auto path : {"/x/platform.json", "/x/1/y/platform.json", "/x/settings.json", "/packages/../platform.json"})
        EXPECT_EQ(get(path).status, 404) << path;
    EXPECT_EQ(get("/x/server_config.json").body, R"({"serverList":[{"type":"local"}]})");
}

TEST_F(PatchTest, TheHostReadsShortRequestsAndGivesWholePackages) {
    Give("first", 1, "one");
    Run(PatchState::AnalysisPatchList);
    auto answer = httplib::Client(host->address()).Get("/packages/first.pack", {{"Range", "bytes=0-,0-,0-"}});
    EXPECT_EQ(answer->body, Files::Read(given / "first.pack"));

    TcpStream talker(Socket::Connect("127.0.0.1", host->port()).get());
    std::vector<uint8_t> heard;
    talker.Send(std::vector<uint8_t>(20'000, 'x'));
    EXPECT_TRUE(Soon([&] {
        talker.Receive(heard);
        return talker.isLost();
    }));
}

TEST_F(PatchTest, WhatIsListedWronglyOrCantBeOpenedIsDamaged) {
    auto entry = Give("first", 1, "one");
    entry["crc"] = 1;
    // The hash of these five bytes is right, but they are no package.
    Files::Write(given / "hello.pack", "hello");
    nlohmann::json hello = {
        {"name", "hello"}, {"bytes", 5}, {"fileHash", "2CF24DBA5FB0A30E26E83B2AC5B9E29E"}, {"phase", 1}};
    Files::Write(given / "packages.json", nlohmann::json::array({entry, hello}).dump());
    ASSERT_TRUE(Run(PatchState::AnalysisPatchList));
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Essential));
    EXPECT_EQ(PatchAnalysisManager::damagedResc().size(), 2u);

    auto& listed = assets.patchData.patchList.at(1);
    EXPECT_FALSE(PackageCache::Has(listed));
    Files::Write(PackageCache::PathOf(listed), "hello");
    ASSERT_TRUE(Run(PatchState::CachingPatch)) << "it isn't tried for ever";
    EXPECT_FALSE(PackageCache::Has(listed));
    EXPECT_EQ(PatchAnalysisManager::Resources(Essential).size(), 2u);
}

TEST_F(PatchTest, EachRunHasItsOwnBarAndKeepsToTheBandWidth) {
    int optionalBytes = int(Give("a", 3, "1")["bytes"]) + int(Give("b", 3, "22")["bytes"]);
    Give("first", 1, "one");
    Give("never", 7, "no phase");
    Files::Write(documents / "PatchBandWidth.json", R"({"cachingBandWidth": 1, "patchBandWidth": 1})");
    ASSERT_TRUE(Run(PatchState::AnalysisPatchList));
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Essential));
    EXPECT_TRUE(assets.isDownloading()) << "the base phase follows";
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Base));
    EXPECT_FALSE(assets.isDownloading());

    std::vector<uint64_t> bytes;
    assets.onDownLoading = [&](uint64_t current, uint64_t total) {
        bytes.push_back(current);
        EXPECT_EQ(total, uint64_t(optionalBytes));
        EXPECT_LE(Pending::Count(), 1);
    };
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Optional));
    EXPECT_EQ(bytes.front(), 0u);
    EXPECT_EQ(bytes.back(), uint64_t(optionalBytes));

    std::vector<float> rates;
    assets.onCachedAssetLoading = [&](float rate) { rates.push_back(std::round(rate * 3)); };
    ASSERT_TRUE(Run(PatchState::CachingPatch));
    EXPECT_EQ(rates, (std::vector<float>{0, 1, 2, 3}));
    EXPECT_EQ(Read("first") + Read("a") + Read("b") + Read("never"), "one122-") << "what just arrived is opened again";
}

TEST_F(PatchTest, AFullDiskIsToldAndLeavesNoHalfPackage) {
    Give("first", 1, std::string(100'000, 'x'));
    ASSERT_TRUE(Run(PatchState::AnalysisPatchList));
    rlimit usual;
    getrlimit(RLIMIT_FSIZE, &usual);
    rlimit little{50'000, usual.rlim_max};
    std::signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &little);
    EXPECT_FALSE(Step(PatchState::DownloadPatch, Essential));
    setrlimit(RLIMIT_FSIZE, &usual);
    EXPECT_EQ(failed, PatchFailure::NoRoom);
    EXPECT_TRUE(std::filesystem::is_empty(Folders::Cache() + "/packages"));
}

TEST_F(PatchTest, WhatWouldFillTheDiskIsntBegun) {
    auto entry = Give("first", 3, "one");
    auto list = nlohmann::json::parse(*Files::Read(given / "packages.json"));
    const int64_t most = std::numeric_limits<int>::max();
    for (int64_t i = 0; i <= Device::FreeSpace() / most; ++i) {
        entry["name"] = "huge" + std::to_string(i);
        entry["bytes"] = most;
        list.push_back(entry);
    }
    Files::Write(given / "packages.json", list.dump());
    ASSERT_TRUE(Run(PatchState::AnalysisPatchList));
    EXPECT_FALSE(Step(PatchState::DownloadPatch, Optional));
    EXPECT_EQ(failed, PatchFailure::NoRoom);
    EXPECT_EQ(Read("first"), "-");
}

TEST_F(PatchTest, ACancelledDownloadNeverWakes) {
    Give("first", 1, "one");
    ASSERT_TRUE(Run(PatchState::AnalysisPatchList));
    assets.ExecutePatch(
        PatchState::DownloadPatch, [] { ADD_FAILURE(); }, Essential);
    downloader->Cancel();
    for (int i = 0; i < 5; ++i) Pending::Wait(), Stage::Frame(0.02);
    EXPECT_EQ(Read("first"), "-");
    EXPECT_FALSE(assets.isDownloading());
}

TEST(CachingUtilityTest, WritesSizes) {
    for (auto [bytes, text] : {std::pair{1000ull, "1000 B"},
                               {1001ull, "0.98 KB"},
                               {1'000'000ull, "976.56 KB"},
                               {1'048'576ull, "1.00 MB"},
                               {1'048'576'000ull, "1,000.00 MB"},
                               {3'221'225'472ull, "3.00 GB"}})
        EXPECT_EQ(CachingUtility::GetDataSize(bytes), text);
}

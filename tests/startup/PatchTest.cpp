#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <openssl/sha.h>

#include <nlohmann/json.hpp>

#include "foundation/config/Config.h"
#include "runtime/asset/Assets.h"
#include "runtime/asset/Package.h"
#include "runtime/base/Files.h"
#include "runtime/base/Pending.h"
#include "runtime/device/Folders.h"
#include "runtime/object/Stage.h"
#include "service/DownloadHost.h"
#include "startup/patch/AssetDownloader.h"
#include "startup/patch/CachingUtility.h"
#include "startup/patch/PackageCache.h"
#include "tests/runtime/TemporaryFolder.h"

namespace {
using enum PatchPhase;

// A game and a download host, each with a folder of its own.
struct PatchTest : testing::Test {
    TemporaryFolder game, given, documents;
    nlohmann::json list;
    std::optional<Service::DownloadHost> host;
    Ref<AssetDownloader> downloader;
    int failed = 0;

    void SetUp() override {
        Folders::Use(game.path);
        downloader = Stage::Create("Login").Add<AssetDownloader>();
        downloader->onFailed = [this](int text) { failed = text; };
    }
    void TearDown() override { Stage::Clear(); }

    void Give(const std::string& name, int phase, const std::string& text) {
        std::string bytes = Package::Build({{name + ".txt", text}});
        unsigned char hash[SHA256_DIGEST_LENGTH];
        SHA256(reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size(), hash);
        std::string digits;
        for (int i = 0; i < 16; ++i) digits += {"0123456789abcdef"[hash[i] >> 4], "0123456789abcdef"[hash[i] & 15]};
        list[name] = {{"name", name}, {"bytes", bytes.size()}, {"fileHash", digits}, {"phase", phase}};
        Files::Write(given / (name + ".pack"), bytes);
        auto entries = nlohmann::json::array();
        for (auto& entry : list) entries.push_back(entry);
        Files::Write(given / "packages.json", entries.dump());
    }
    // One step; false when it came to no end.
    bool Run(PatchState state, PatchPhase phase = None) {
        if (!host) host.emplace(given.path, documents.path);
        Config::LoadServerConfig(nlohmann::json{{"downloadHost", host->address()}}.dump());
        return Step(state, phase);
    }
    bool Step(PatchState state, PatchPhase phase = None) {
        bool done = false;
        failed = 0;
        downloader->ExecutePatch(
            state, [&] { done = true; }, phase);
        for (int i = 0; i < 200 && !done && !failed; ++i) {
            Pending::Wait();
            Stage::Frame(0.02);
        }
        return done;
    }
    static std::string Read(const std::string& name) { return std::string(Assets::Find(name + ".txt").value_or("-")); }
    bool isToDownload(PatchPhase phase) { return downloader->analysis.isValidDownLoad(phase); }
};
}  // namespace

TEST_F(PatchTest, PackagesArriveOnceAndAgainWhenTheyAreNewer) {
    Give("first", 1, "one");
    Give("second", 2, "two");
    ASSERT_TRUE(Run(PatchState::AnalisysPatchList));
    EXPECT_TRUE(isToDownload(Essential) && isToDownload(Base));
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Essential));
    EXPECT_EQ(Read("first") + Read("second"), "one-");
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Base));
    EXPECT_EQ(Read("first") + Read("second"), "onetwo");
    EXPECT_EQ(downloader->currDownloadSize, downloader->totalDownloadSize) << "both phases count as one";

    Give("second", 2, "three");
    ASSERT_TRUE(Run(PatchState::AnalisysPatchList));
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
        ASSERT_TRUE(Run(PatchState::AnalisysPatchList));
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
    ASSERT_TRUE(Run(PatchState::AnalisysPatchList));
    host.reset();
    EXPECT_FALSE(Step(PatchState::DownloadPatch, Essential));
    EXPECT_EQ(failed, 999087);
    EXPECT_FALSE(Step(PatchState::AnalisysPatchList));
    EXPECT_EQ(failed, 999087);
    ASSERT_TRUE(Run(PatchState::AnalisysPatchList));
    ASSERT_TRUE(Run(PatchState::DownloadPatch, Essential));
    EXPECT_EQ(Read("first"), "one");
}

TEST_F(PatchTest, OnlyPackagesOfTheHostAreTaken) {
    Give("first", 1, "one");
    auto entry = list["first"];
    entry["url"] = "http://127.0.0.1:1/packages/first.pack";
    Files::Write(documents / "PatchList.json", nlohmann::json::array({entry}).dump());
    ASSERT_TRUE(Run(PatchState::AnalisysPatchList));
    EXPECT_FALSE(isToDownload(Essential)) << "it lies elsewhere";

    for (auto [field, value] : {std::pair{"name", "../first"}, {"name", ""}, {"fileHash", "../../x"}}) {
        auto bad = entry;
        bad[field] = value;
        EXPECT_ANY_THROW(AssetBundlePatchList::Read(nlohmann::json::array({bad}).dump())) << value;
    }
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

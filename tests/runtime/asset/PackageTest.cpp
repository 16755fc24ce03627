#include "runtime/asset/Package.h"

#include <gmock/gmock.h>

#include <random>

#define XXH_INLINE_ALL
#include <xxhash.h>

#include "runtime/base/Error.h"
#include "tests/runtime/asset/TempFolder.h"

using testing::HasSubstr;

namespace {
struct PackageTest : testing::Test {
    TempFolder folder;

    // Opens a file of these bytes and reads all of it: what it holds, or the error.
    std::map<std::string, std::string> Open(const std::string& bytes) {
        Package package(folder.Write("some.pack", bytes));
        std::map<std::string, std::string> all;
        for (auto path : package.paths()) all.emplace(path, *package.Find(path));
        return all;
    }
    std::string ErrorOf(const std::string& bytes) {
        try {
            Open(bytes);
        } catch (const Error& error) {
            return error.what();
        }
        return "";
    }
};

const std::vector<Package::Item> items = {
    {"tables/String.csv", "1,Play ball!\n"}, {"empty", ""}, {"art/Icons.atlas", std::string(300, 'x')}};
}  // namespace

TEST_F(PackageTest, HoldsWhatWasPutIn) {
    Package package(folder.Write("some.pack", Package::Build(items)));
    for (auto& item : items) EXPECT_EQ(package.Find(item.path), item.data);
    EXPECT_FALSE(package.Find("tables/String"));
    EXPECT_FALSE(package.Find(""));
    EXPECT_TRUE(Open(Package::Build({})).empty());
    EXPECT_THROW(Package::Build({{"twice", "a"}, {"once", ""}, {"twice", "b"}}), Error);
}

TEST_F(PackageTest, EveryDamageIsOneErrorThatNamesTheFile) {
    auto whole = Package::Build(items);
    auto contents = Open(whole);
    for (size_t size = 0; size < whole.size(); ++size)
        EXPECT_THAT(ErrorOf(whole.substr(0, size)), HasSubstr("some.pack")) << size << " bytes left";
    EXPECT_THAT(ErrorOf(whole + "x"), HasSubstr("some.pack"));

    for (size_t at = 0; at < whole.size(); ++at) {
        auto damaged = whole;
        damaged[at] ^= char(1 << at % 8);
        auto error = ErrorOf(damaged);
        if (error.empty())
            EXPECT_EQ(Open(damaged), contents) << "byte " << at;  // it lies between two files
        else
            EXPECT_THAT(error, HasSubstr("some.pack"));
    }
}

// Such a file has the right hash over its index, so only the bounds protect us.
TEST_F(PackageTest, AnIndexMadeToHarmIsRefused) {
    constexpr size_t head = 32, entry = 32, hashAt = 8, hashedFrom = 16;
    std::mt19937_64 chance(7);
    auto whole = Package::Build(items);
    size_t indexEnd = head + entry * items.size();
    for (auto& item : items) indexEnd += item.path.size();
    int refused = 0;
    for (int round = 0; round < 600; ++round) {
        auto hostile = whole;
        uint32_t value = uint32_t(chance() >> (32 + chance() % 32));
        std::memcpy(&hostile[hashedFrom + 8 + 4 * (chance() % ((indexEnd - hashedFrom - 8) / 4))], &value, 4);
        uint64_t hash = XXH3_64bits(&hostile[hashedFrom], indexEnd - hashedFrom);
        std::memcpy(&hostile[hashAt], &hash, sizeof hash);
        auto error = ErrorOf(hostile);
        if (error.empty()) continue;
        EXPECT_THAT(error, HasSubstr("some.pack"));
        ++refused;
    }
    EXPECT_GT(refused, 400);
}

#include "runtime/asset/Assets.h"

#include <gmock/gmock.h>

#include "runtime/asset/Atlas.h"
#include "runtime/asset/Package.h"
#include "runtime/asset/Picture.h"
#include "runtime/base/Log.h"
#include "tests/runtime/asset/TempFolder.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {
std::vector<std::string> lines;

struct AssetsTest : testing::Test {
    AssetsTest() {
        Assets::UnmountAll();
        lines.clear();
        Log::Listen([](auto, auto text) { lines.emplace_back(text); });
    }
    ~AssetsTest() override { Log::Listen(nullptr); }

    std::string Pack(const std::string& name, std::vector<Package::Item> items) {
        return folder.Write(name, Package::Build(std::move(items)));
    }
    TempFolder folder;
};

std::vector<Package::Item> Icons(uint8_t shade) {
    Picture page(4, 2);
    std::ranges::fill(page.pixels, shade);
    return {{"art/Icons.0.texture", page.Pack()},
            {"art/Icons.atlas", "ball Icons.0 0.5 0 1 1 12 12.5 1 2 3 4\nbat Icons.0 0 0 0.5 1 12 12 0 0 0 0\n"}};
}
}  // namespace

TEST_F(AssetsTest, ASpriteBringsItsPageAndIsLoadedOnce) {
    Assets::Mount(Pack("icons.pack", Icons(7)));
    auto ball = Assets::Load<Sprite>("Icons/ball");
    EXPECT_EQ(ball->area, (Box{{0.5f, 0}, {1, 1}}));
    EXPECT_EQ(ball->size, Vec2(12, 12.5f));
    EXPECT_EQ(ball->border, Vec4(1, 2, 3, 4));
    EXPECT_EQ(IntPair(ball->texture->width, ball->texture->height), IntPair(4, 2));
    auto icons = Assets::Load<Atlas>("Icons");
    EXPECT_EQ(icons->Find("ball"), ball);
    EXPECT_EQ(icons->Find("bat")->texture, ball->texture);
    EXPECT_FALSE(icons->Find("glove"));
    EXPECT_TRUE(lines.empty());
}

TEST_F(AssetsTest, WhatIsMissingIsEmptyAndLoggedOnce) {
    Assets::Mount(Pack("icons.pack", Icons(7)));
    for (int times = 0; times < 2; ++times) {
        EXPECT_FALSE(Assets::Read("tables/None.csv"));
        EXPECT_FALSE(Assets::Load<Sprite>("Icons/glove"));
        EXPECT_FALSE(Assets::Load<Sprite>("None/glove"));
        EXPECT_FALSE(Assets::Load<Sprite>("glove"));
        EXPECT_FALSE(Assets::Load<Sprite>(""));
        EXPECT_FALSE(Assets::Find("quiet"));
    }
    EXPECT_THAT(lines, ElementsAre(HasSubstr("tables/None.csv"), HasSubstr("Icons/glove"), HasSubstr("None.atlas"),
                                   HasSubstr("glove")));
}

TEST_F(AssetsTest, LaterPackagesWinAndWhatIsInUseOutlivesThem) {
    auto first = Pack("first.pack", Icons(1)), second = Pack("second.pack", Icons(2));
    auto shade = [](auto& sprite) { return Picture::Unpack(sprite->texture->packed).pixels[0]; };
    Assets::Mount(first);
    auto old = Assets::Load<Sprite>("Icons/ball");
    Assets::Mount(second);
    auto fresh = Assets::Load<Sprite>("Icons/ball");
    auto lines = *Assets::Read("art/Icons.atlas");
    Assets::Unmount(second);
    EXPECT_EQ(shade(old), 1);
    EXPECT_EQ(shade(fresh), 2);
    EXPECT_TRUE(lines.starts_with("ball"));
    fresh = Assets::Load<Sprite>("Icons/ball");
    EXPECT_EQ(shade(fresh), 1);
}

TEST_F(AssetsTest, WhatNobodyHoldsIsFreed) {
    Assets::Mount(Pack("icons.pack", Icons(7)));
    auto ball = Assets::Load<Sprite>("Icons/ball");
    std::weak_ptr<Texture> page = ball->texture;
    Assets::FreeUnused();
    EXPECT_EQ(Assets::Load<Sprite>("Icons/ball"), ball);
    ball = {};
    EXPECT_FALSE(page.expired());
    Assets::FreeUnused();
    EXPECT_TRUE(page.expired());
}

TEST_F(AssetsTest, SmallFilesCantFillTheMemoryWithPictures) {
    constexpr int count = 200;  // of 16 MB each
    const std::string packed = Picture(2048, 2048).Pack();
    std::vector<Package::Item> items;
    for (int i = 0; i < count; ++i) items.push_back({"art/" + std::to_string(i) + ".texture", packed});
    Assets::Mount(Pack("large.pack", std::move(items)));
    std::vector<Shared<Texture>> held;
    while (auto next = Assets::Load<Texture>(std::to_string(held.size()))) held.push_back(next);
    EXPECT_GT(held.size(), 0u);
    EXPECT_LT(held.size(), size_t(count));
    held.clear();
    Assets::FreeUnused();
    EXPECT_TRUE(Assets::Load<Texture>("199"));
}

TEST_F(AssetsTest, DamageIsLoggedAndTheNextPackageAnswers) {
    Assets::Mount(Pack("good.pack", {{"text", "the whole text"}}));
    auto damaged = Package::Build({{"text", "the other text"}});
    damaged.back() ^= 1;
    EXPECT_TRUE(Assets::Mount(folder.Write("bad.pack", damaged)));
    EXPECT_EQ(Assets::Read("text"), "the whole text");
    EXPECT_FALSE(Assets::Mount(folder.Write("none.pack", "GIF89a")));
    EXPECT_FALSE(Assets::Mount(folder.path + "/missing.pack"));
    EXPECT_THAT(lines, ElementsAre(HasSubstr("bad.pack"), HasSubstr("none.pack"), HasSubstr("missing.pack")));
}

TEST_F(AssetsTest, APlainFolderServesItsOwnFilesOnly) {
    folder.Write("secret", "not for you");
    folder.Write("content/tables/String.csv", "1,Play ball!\n");
    Assets::Mount(folder.path + "/content");
    EXPECT_EQ(Assets::Read("tables/String.csv"), "1,Play ball!\n");
    for (auto path : {std::string("../secret"), std::string("tables/../../secret"), folder.path + "/secret",
                      std::string("tables"), std::string("tables/String.csv\0", 18)})
        EXPECT_FALSE(Assets::Find(path)) << path;
}

TEST(Assets, TheGameFindsItsContent) {
    EXPECT_TRUE(Assets::Load<Sprite>("Icons/gear"));
    EXPECT_TRUE(Assets::Read("theme.xml"));
}

TEST(Picture, DamagedPixelsAreAnError) {
    Picture picture(16, 16);
    for (size_t i = 0; i < picture.pixels.size(); ++i) picture.pixels[i] = uint8_t(i * i);
    auto packed = picture.Pack();
    EXPECT_EQ(Picture::Unpack(packed).pixels, picture.pixels);
    for (size_t size = 0; size < packed.size(); ++size) EXPECT_THROW(Picture::Unpack(packed.substr(0, size)), Error);
    for (size_t at = 0; at < packed.size(); ++at) {
        auto damaged = packed;
        damaged[at] ^= char(0x55);
        try {
            EXPECT_EQ(Picture::Unpack(damaged).pixels.size(), picture.pixels.size());
        } catch (const Error&) {
        }
    }
}

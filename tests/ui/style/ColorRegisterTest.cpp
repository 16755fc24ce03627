#include "ui/style/ColorRegister.h"

#include <gtest/gtest.h>

#include "foundation/tables/ContentsColorTBL.h"
#include "foundation/tables/UserSkinListTBL.h"

namespace {
struct ColorRegisterTest : testing::Test {
    ColorRegisterTest() {
        ContentsColorTBL::Inst().LoadText(
            "4,7,Skin,0,1,0\n1,0,Plain,1,0,0\n3,7,Also,0,0,1\n2,0,Second,1,1,0\n"
            "1,7,Hidden,0,0,0\n");
        std::string pictures(20, ',');
        UserSkinListTBL::Inst().LoadText("0,0,0,0,0,0,0,7,,," + pictures + "\n1,0,0,0,0,0,0,0,,," + pictures +
                                         "\n2,0,0,0,0,0,0,9,,," + pictures + "\n");
    }
    ~ColorRegisterTest() override {
        ColorRegister::Destroy();
        ContentsColorTBL::Inst().Destroy();
        UserSkinListTBL::Inst().Destroy();
    }
};
}  // namespace

TEST_F(ColorRegisterTest, ListsTheColorsOfEverySkinBeforeItsOwn) {
    ColorRegister::Initialize(0);
    std::string ids;
    for (int i = 0; i < ColorRegister::colorSize(); ++i) ids += std::to_string(ColorRegister::GetColorByIndex(i)->ID);
    EXPECT_EQ(ids, "12431");
    EXPECT_FALSE(ColorRegister::GetColorByIndex(5));
    EXPECT_FALSE(ColorRegister::GetColorByIndex(-1));
    for (int id : {1, 3, 99}) EXPECT_EQ(ColorRegister::GetColor(id), ContentsColorTBL::GetColor(id)) << id;
    EXPECT_EQ(ColorRegister::GetColor(1), (Color{1, 0, 0, 1})) << "a skin can't change a common colour";
    EXPECT_EQ(ColorRegister::GetColor(3), (Color{0, 0, 1, 1}));
}

TEST_F(ColorRegisterTest, ASkinWithoutColorsOfItsOwn) {
    struct {
        int skin, colors;
        const char* why;
    } cases[] = {{1, 0, "it names no group"}, {2, 2, "its group has no colours"}, {5, 0, "there is no such skin"}};
    for (auto& [skin, colors, why] : cases) {
        ColorRegister::Initialize(skin);
        EXPECT_EQ(ColorRegister::colorSize(), colors) << why;
        EXPECT_EQ(ColorRegister::GetColor(3), Color::White()) << why;
    }
}

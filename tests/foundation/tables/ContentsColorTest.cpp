/*
 * Checks how a color is found by its id and the skin in use, with the rows of skin 0 shared by all
 * skins.
 */
#include <gtest/gtest.h>

#include "foundation/tables/ContentsColorTBL.h"
#include "runtime/base/Error.h"

TEST(ContentsColor, CommonColorsGoBeforeThoseOfTheSkin) {
    auto& table = ContentsColorTBL::Inst();
    // The common row 1 hides row 1 of skin 7, so three of the four rows count.
    table.LoadText("1,0,Common,1,0,0\n1,7,Hidden,0,0,1\n2,7,Skin,0.5,0.25,1\n2,8,Other skin,0,0,0\n");
    EXPECT_EQ(table.ToString(), "ContentsColorTBL(3)");
    EXPECT_EQ(ContentsColorTBL::GetColor(2), Color::White()) << "no skin is in use";
    table.SetCurrent(7);
    EXPECT_EQ(ContentsColorTBL::GetHaxColor(1), "FF0000");
    EXPECT_EQ(ContentsColorTBL::GetColor(2), (Color{0.5f, 0.25f, 1, 1}));
    // One common color and one of skin 7.
    EXPECT_EQ(ContentsColorTBL::GetDicData().size(), 2u);
    EXPECT_EQ(ContentsColorTBL::GetString(3, "text"), "[FFFFFF]text[-]");

    // The same id twice within a skin is refused, and nothing of the failed load stays.
    EXPECT_THROW(table.LoadText("1,7,A,0,0,0\n1,7,B,0,0,0"), Error);
    EXPECT_TRUE(ContentsColorTBL::GetDicData(7).empty());
}

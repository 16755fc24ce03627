/*
 * Checks the text tables on small texts written here: how cells are turned into texts, which words
 * a name may not hold, and that a missing entry gives an empty text and no error.
 */
#include <gmock/gmock.h>

#include "foundation/AppString.h"
#include "foundation/tables/CommonSlangTBL.h"
#include "foundation/tables/KeywordListTBL.h"
#include "foundation/tables/StringTipTBL.h"
#include "foundation/tables/TableReader.h"
#include "runtime/base/Error.h"

TEST(StringList, TextsGetTheirCommasAndLineBreaks) {
    StringList list("Test");
    // Cells are cut at plain commas, so a text carries the wide one, which becomes a comma and a
    // space. A backslash with n becomes a line break, while one with t stays as it is.
    TableReader reader("Test", "1,Safe，by a\\nstep\n2,\\t\n3,\n");
    list.LoadData(reader);
    EXPECT_EQ(list.GetString(1), "Safe, by a\nstep");
    EXPECT_EQ(list.GetString(2), "\\t");
    EXPECT_EQ(list.GetString(3), "");
    EXPECT_EQ(list.GetString(1, 1), "") << "no other language";
    EXPECT_FALSE(list.GetData(4));
    EXPECT_EQ(list.ToString(), "Test(3)");

    TableReader again("Second", "4,New\n1,Again");
    EXPECT_THROW(list.LoadData(again), Error) << "an id stands in one file only";
    // The new row 4 was read before the repeated 1 failed, and must not remain.
    EXPECT_FALSE(list.GetData(4));
}

TEST(CommonSlang, NoNameHoldsAForbiddenWord) {
    CommonSlangTBL::Inst().LoadText("1,darn\n2,나쁜 말");
    // Case does not matter and the word may stand inside a longer one, but spaces do: "da rn"
    // passes, and so does the second entry without its space.
    for (auto bad : {"Darn", "xDARNx", "정말 나쁜 말"}) EXPECT_TRUE(CommonSlangTBL::IsContain(bad)) << bad;
    for (auto good : {"", "da rn", "나쁜말"}) EXPECT_FALSE(CommonSlangTBL::IsContain(good)) << good;
}

TEST(StringTables, WhatIsMissingIsEmpty) {
    EXPECT_EQ(StringTipTBL::GetRandomTip(), "");
    // With a single row the random choice has one result.
    StringTipTBL::Inst().LoadText("1,Keep your eye on the ball");
    EXPECT_EQ(StringTipTBL::GetRandomTip(), "Keep your eye on the ball");

    KeywordListTBL::Inst().LoadText("0,Nothing\n5,Slugger");
    // Keyword 0 means none, even though the table has a row for it.
    EXPECT_EQ(KeywordListTBL::GetKeyword(0), "");
    EXPECT_EQ(KeywordListTBL::GetKeyword(4), "");
    EXPECT_EQ(KeywordListTBL::GetKeyword(5), "Slugger");
}

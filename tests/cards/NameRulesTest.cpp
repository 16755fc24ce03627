/*
 * Checks by tables of texts how wide a name counts and which verdict code it gets.
 */
#include "cards/rules/NameRules.h"

#include <gtest/gtest.h>

using namespace Manage;

// A hyphen and a tab count 0, so "a-b" is 2, while a Hangul letter or "!" counts 2.
TEST(NameUtility, LengthIsWhatTheEyeSees) {
    struct {
        const char* text;
        int length;
    } cases[] = {{"", 0},  {"ab12", 4}, {"가나", 4}, {"ab cd", 5}, {"a-b", 2},
                 {"!", 2}, {"ㄱ", 2},   {"é", 2},    {"a\tb", 2},  {"⚾", 2}};
    for (auto& [text, length] : cases) EXPECT_EQ(Utility::GetTextLength(text), length) << text;
    EXPECT_EQ(Utility::IsCheckTextLength("abc", 4, 16), -1);
    EXPECT_EQ(Utility::IsCheckTextLength("가나다라마바사아", 4, 16), 0);
    EXPECT_EQ(Utility::IsCheckTextLength("가나다라마바사아자", 4, 16), 1);
}

// Width decides the last five: 3 gives 4, 6 and 14 give 0, and 16 gives 5.
TEST(NameUtility, NamesAreJudged) {
    struct {
        const char* text;
        int verdict;
    } cases[] = {{"", 1},    {"a", 2},   {"a b", 3},    {"abc_d", 3},          {"ㄱㄴ", 3},
                 {"abc", 4}, {"가a", 4}, {"가나다", 0}, {"가나다라마바사", 0}, {"가나다라마바사아", 5}};
    for (auto& [text, verdict] : cases) EXPECT_EQ(Utility::OnCheckName(text), verdict) << text;
    EXPECT_FALSE(Utility::IsCheckSpecialTextWithoutBlank("Mira-Sol 7"));
    EXPECT_TRUE(Utility::IsCheckSpecialTextWithoutBlank("Mira_7"));
    // One digit among letters is enough.
    EXPECT_TRUE(Utility::IsNumberString("a1"));
    EXPECT_FALSE(Utility::IsNumberString("abc"));
}

/*
 * Checks how ids, amounts, percentages, times and marked-up names become the text a player reads.
 * The fixture writes its own string tables into a temporary folder, mounts it and loads StringTBL
 * from it. An expected text therefore shows which id was picked and which values were put in; a
 * {0} or {1} still standing means that no value was given for it.
 */
#include "cards/utility/TextUtility.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "foundation/AppString.h"
#include "foundation/tables/StringTBL.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Clock.h"
#include "tests/runtime/TemporaryFolder.h"
#include "texts/String.h"
#include "texts/UIString.h"

using namespace Manage;

namespace {
class TextUtility : public testing::Test {
protected:
    // Each text tells its id and what it was given: "Texts::days 1 -".
    void SetUp() override {
        // Clock::Now() has to give a known time, or the checks on dates would change with the day
        // they run.
        Clock::DriveByFrames(DateTime::Of(2024, 5, 3, 14));
        std::filesystem::create_directory(folder.path + "/tables");
        std::ofstream(folder.path + "/tables/UIString.csv") << "936331,Goodbye\n";
        std::ofstream file(folder.path + "/tables/String.csv");
        for (int id = Texts::soMuchGold; id <= Texts::onlySeconds; ++id) file << id << "," << id << " {0} {1}\n";
        // D2 pads to two digits, which gives the 05 and 09 in "49:05:09".
        file << "930402,{0}:{1:D2}:{2:D2}\n";
        // The rows may still sit in the stream's buffer, so the file is closed before anything
        // reads it.
        file.close();
        ASSERT_TRUE(Assets::Mount(folder.path));
        ASSERT_TRUE(StringTBL::Inst().Initialize());
    }
    void TearDown() override {
        // The table goes first and the folder is unmounted while it still exists, since the member
        // is destroyed only after TearDown.
        StringTBL::Inst().Destroy();
        Assets::Unmount(folder.path);
    }
    // TimeSpan::Of begins with hours, so days are turned into hours: 2 days and 1 hour are 49.
    static ExpireTimer In(int days, int hours, int minutes, int seconds) {
        return ExpireTimer::FromSpan(TimeSpan::Of(days * 24 + hours, minutes, seconds));
    }

    TemporaryFolder folder;
};
}  // namespace

TEST_F(TextUtility, AMissingTextShowsItsNumber) {
    EXPECT_EQ(Utility::GetString(Texts::deleteMyAccount), "Goodbye");
    EXPECT_EQ(Utility::GetString(0), "0");
    EXPECT_EQ(Utility::GetString(-5), "-5");
    // The test tables give this id no English text, so the number stands in for it.
    EXPECT_EQ(Utility::GetString(Texts::deleteMyAccount, GameSetting::LANGUAGE::ENG), "936331");
}

TEST_F(TextUtility, Numbers) {
    EXPECT_EQ(Utility::GetNumberString(-1234567), "-1,234,567");
    EXPECT_EQ(Utility::GetMoneyValue(MoneyType::Cash, 1500), "900702 1,500 {1}");
    EXPECT_EQ(Utility::GetMoneyValue(MoneyType::Mileage, 1500), "900703 1,500 {1}");
    // These points have no money text, and the answer is empty rather than a number.
    EXPECT_EQ(Utility::GetMoneyValue(MoneyType::MyClubTP, 1500), "");
    EXPECT_EQ(Utility::GetMoneyString(MoneyType::Cash), "900705 {0} {1}");
    EXPECT_EQ(Utility::GetPercentString(0.5f, 0), "50%");
    EXPECT_EQ(Utility::GetPercentString(0.12345f, 1), "12.3%");
    // A part, its whole and the digits to show. More than the whole stops at 100, and a whole of 0
    // gives 0 instead of a division by zero.
    EXPECT_EQ(Utility::GetPercentString(1, 3, 2), "33.33%");
    EXPECT_EQ(Utility::GetPercentString(5, 3, 1), "100.0%");
    EXPECT_EQ(Utility::GetPercentString(5, 0, 1), "0.0%");
    EXPECT_EQ(Utility::GetPlayerSubYear(2005), "'05");
    EXPECT_EQ(Utility::GetPlayerSubYear(0), "");
    EXPECT_EQ(Utility::GetYearName(2017, false), "'2017");
}

TEST_F(TextUtility, Times) {
    EXPECT_EQ(Utility::ToTimeString(23), "900803 23 {1}");
    // 47 hours are one full day, and the remaining 23 are dropped.
    EXPECT_EQ(Utility::ToTimeString(47, true), "900806 1 {1}");
    EXPECT_EQ(Utility::ToTimerString(In(2, 23, 0, 0)), "900802 2 {1}");
    EXPECT_EQ(Utility::ToTimerString(In(0, 0, 0, 30), true), "900809 30 {1}");
    // A timer that has run out shows 0, not a negative time.
    EXPECT_EQ(Utility::ToTimerString(In(0, 0, 0, -30)), "900805 0 {1}");
    // This form shows the two largest units, where ToTimerString shows one.
    EXPECT_EQ(Utility::ToExpireTimerString(In(1, 1, 0, 0)), "900817 1 1");
    EXPECT_EQ(Utility::ToExpireTimerString(In(0, 0, 5, 9)), "900819 5 9");
    EXPECT_EQ(Utility::ToExpireTimerDigitalString(In(2, 1, 5, 9)), "49:05:09");
    EXPECT_EQ(Utility::GetStringMinuteToHour(150), "900818 2 30");
    // Full hours take the text with a single number, so no "0 minutes" appears; the second
    // argument is put at the end.
    EXPECT_EQ(Utility::GetStringMinuteToHour(120, "!"), "900807 2 {1}!");
    EXPECT_EQ(Utility::GetStringMinuteToHour(59), "900808 59 {1}");
    AppString::Initialize();
    EXPECT_EQ(Utility::ToDateAndTime(Clock::Now()), "2024-05-03 14:00");
    // The clock stands at 14:00, so this isn't about the time of day: what counts is that the time
    // left is a whole number of days.
    EXPECT_TRUE(Utility::IsMidnight(In(2, 0, 0, 0)));
    EXPECT_FALSE(Utility::IsMidnight(In(2, 0, 0, 1)));
}

TEST_F(TextUtility, FriendsAreHereOrGoneForAWhile) {
    struct {
        int state, seconds;
        const char* text;
    } cases[] = {
        {2, 0, "900811"},         {1, 0, "900810"},      {0, 60, "900812"},          {0, 61, "900813 1"},
        {0, 3600, "900813 59"},   {0, 7300, "900814 2"}, {0, 86400 * 3, "900815 2"}, {0, 86400 * 30, "900815 29"},
        {0, 86400 * 31, "900816"}};
    // The numbers fit (seconds - 1) / unit: exactly an hour is still 59 minutes, and exactly three
    // days are 2. Only the start is compared, as unused places may follow.
    for (auto& [state, seconds, text] : cases)
        EXPECT_TRUE(Utility::GetUserConnectState(state, seconds).starts_with(text)) << state << " " << seconds;
}

TEST_F(TextUtility, MarkupGoesAway) {
    EXPECT_EQ(Utility::RemoveRichText("<b>7</b> hits"), "7 hits");
    // A "<" that no ">" follows is no tag and stays.
    EXPECT_EQ(Utility::RemoveRichText("3 < 4"), "3 < 4");
    EXPECT_EQ(Utility::RemoveRichText("<a><b>x"), "x");
}

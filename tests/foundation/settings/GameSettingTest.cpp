/*
 * Checks the game settings against a fresh key-value store and the device. Initialize fills in
 * missing defaults, reads what is stored and applies it to the screen. UpdateSetting changes the
 * static fields and the device afterwards, and typed getters read them back. The last test covers
 * values that are looked up by name and have no field.
 */
#include "foundation/settings/GameSetting.h"

#include <gtest/gtest.h>

#include "runtime/device/Device.h"
#include "runtime/device/Folders.h"
#include "runtime/device/KeyValueStore.h"
#include "tests/runtime/TemporaryFolder.h"

namespace {
struct Settings : testing::Test {
    TemporaryFolder folder;
    // The folder is a member and exists before this runs, so each test starts with nothing stored.
    Settings() { Folders::Use(folder.path); }
    static KeyValueStore& Store() { return KeyValueStore::Settings(); }
};
}  // namespace

TEST_F(Settings, AFirstStartKeepsEveryDefault) {
    GameSetting::Initialize();
    using enum SettingType;
    for (auto& member : InfoOf<SettingType>().members) {
        bool isKept = true;
        // These five are the ones for which a first start stores nothing. The plus turns the enum
        // into its number for the comparison.
        for (auto other :
             {HitEffect, HomerunEffect, TodayModeMatchSimulationResult, IgnoreAutoOpenDashBoardDate, SettingType_Max})
            if (+other == member.value) isKept = false;
        EXPECT_EQ(Store().Has(member.name), isKept) << member.name;
    }
    EXPECT_EQ(+SettingType_Max, 79);
    EXPECT_EQ(Store().GetInt("QualitySetting"), 2);
    EXPECT_EQ(Store().GetInt("PowerSavingTime"), -1);
    EXPECT_EQ(Store().GetInt("OriginalHeight"), Device::ScreenSize().y);
    // The ratio brings the height to 720: a screen 1440 high would give 0.5.
    EXPECT_FLOAT_EQ(Store().GetFloat("FixResolutionRatio"), 720.0f / float(Device::ScreenSize().y));
    EXPECT_FALSE(Device::FullScreen());
    EXPECT_FLOAT_EQ(GameSetting::fVolume_Calc(), 0.01f);
}

TEST_F(Settings, WhatIsKeptTakesEffect) {
    Store().SetInt("FPS_DISPLAY", 1);
    // A stored number other than 1 counts as on too.
    Store().SetInt("NameCard", 2);
    // Stands for no scaling: the ratio becomes 1 and the screen is full, unlike the default.
    Store().SetInt("GameResolution", 0);
    GameSetting::Initialize();
    EXPECT_FALSE(GameSetting::IsFPSDisplay);  // it stays on only until the game ends
    EXPECT_TRUE(GameSetting::IsNameCard);
    EXPECT_EQ(GameSetting::fFixResolutionRatio, 1);
    EXPECT_TRUE(Device::FullScreen());

    GameSetting::UpdateSetting(SettingType::FPS_DISPLAY, true);
    // Device settings take effect at once: LOW becomes level 0, and the frame rate below is the
    // device's target right away.
    GameSetting::UpdateSetting(SettingType::QualitySetting, GameSetting::QUALITY::LOW);
    GameSetting::UpdateSetting(SettingType::FrameRate, 30);
    GameSetting::UpdateSetting(SettingType::CheckNewCardDate, "46113.5");
    EXPECT_TRUE(GameSetting::IsFPSDisplay);
    EXPECT_EQ(Device::QualityLevel(), 0);
    EXPECT_EQ(Device::TargetFps(), 30);
    EXPECT_EQ(GameSetting::GetSetting_String(SettingType::CheckNewCardDate), "46113.5");

    // Set past UpdateSetting. The update of the volume below does not let the 5 stand, and the
    // field is 30 afterwards.
    GameSetting::touchSens = 5;
    GameSetting::UpdateSetting(SettingType::Volume_BGM, 0.25f);
    EXPECT_EQ(GameSetting::touchSens, 30);
    EXPECT_EQ(GameSetting::GetSetting_Float(SettingType::Volume_BGM), 0.25f);
}

TEST_F(Settings, AnotherKindOfSettingGivesNothing) {
    GameSetting::Initialize();
    // A getter of the wrong kind does not convert. For a switch the whole number is -1, and for a
    // whole number the switch is false and the fraction -1.
    EXPECT_EQ(GameSetting::GetSetting_Int(SettingType::NameCard), -1);
    EXPECT_EQ(GameSetting::GetSetting_Int(SettingType::PlayBatterContact), 1);
    EXPECT_FALSE(GameSetting::GetSetting_Bool(SettingType::TouchSens));
    EXPECT_EQ(GameSetting::GetSetting_Float(SettingType::TouchSens), -1);
    EXPECT_TRUE(GameSetting::IsAbleSound(SettingType::Play_BGM));
    // The master switch is no sound of its own and gives false even while it is on. Switched off,
    // it silences the music, though the setting of the music is untouched.
    EXPECT_FALSE(GameSetting::IsAbleSound(SettingType::Play_MASTER));
    GameSetting::UpdateSetting(SettingType::Play_MASTER, false);
    EXPECT_FALSE(GameSetting::IsAbleSound(SettingType::Play_BGM));
}

TEST_F(Settings, FindsWhatHasNoField) {
    std::string day = "before";
    // This form only looks: it finds nothing and stores nothing.
    EXPECT_FALSE(GameSetting::FindSettingStrong(SettingType::IgnoreAutoOpenDashBoardDate, day));
    EXPECT_FALSE(Store().Has("IgnoreAutoOpenDashBoardDate"));
    // This form also stores the new value, but returns what was there before. That was nothing, so
    // the result is false and day becomes empty; the next look finds the new value.
    EXPECT_FALSE(GameSetting::FindSettingStrong(SettingType::IgnoreAutoOpenDashBoardDate, "20260401", day));
    EXPECT_EQ(day, "");
    EXPECT_TRUE(GameSetting::FindSettingStrong(SettingType::IgnoreAutoOpenDashBoardDate, day));
    EXPECT_EQ(day, "20260401");

    // Before a ball is stored under the name, the card is 0 and the ball is empty.
    EXPECT_EQ(GameSetting::FindBatterCardTID("Season"), 0);
    EXPECT_FALSE(GameSetting::FindHitBall("Season"));
    GameSetting::UpdateHitBall("Season", 7, {.hitPos = {1, 2, 3}, .LHValue = 4, .LRValue = 5, .hitForce = 6});
    EXPECT_EQ(GameSetting::FindBatterCardTID("Season"), 7);
    auto ball = GameSetting::FindHitBall("Season");
    ASSERT_TRUE(ball);
    EXPECT_EQ(ball->hitPos, Vec3(1, 2, 3));
    EXPECT_EQ(ball->hitForce, 6);
}

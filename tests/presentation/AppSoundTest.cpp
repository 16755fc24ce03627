/*
 * Drives AppSound with game time and judges it by the samples the mixer puts out. Listen moves the
 * stage and the mixer on together and gives back the peak, so silence is exactly 0 and loudness
 * can be compared between two calls. The volume settings are static: a test that changes one has
 * to call ApplySound before the change is measured.
 */
#include "presentation/sound/AppSound.h"

#include <gtest/gtest.h>

#include "foundation/settings/GameSetting.h"
#include "foundation/tables/AppTables.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/ui/PageSnap.h"
#include "ui/app/AppScene.h"
#include "ui/widgets/UnitFluidScrollUI.h"

namespace {
// What is really heard, with game time driving the mixer.
struct AppSoundTest : testing::Test {
    void SetUp() override {
        // These outlive a test, so each test starts from full volume whatever the one before has
        // set.
        GameSetting::IsMASTER = GameSetting::IsBGM = GameSetting::IsEFFECT = true;
        GameSetting::fVolume_MASTER = GameSetting::fVolume_BGM = GameSetting::fVolume_EFFECT = 1;
        AppTables::Initialize();
        AppSound::Initialize(Stage::Create("app"));
    }
    void TearDown() override {
        AppSound::OnMute(false);
        AppSound::Destroy();
        Mixer::Render(0.1f);  // what was stopped just now dies away
        Stage::Clear();
        AppTables::Destroy();
    }
    // The loudest moment of the next seconds.
    float Listen(float seconds) {
        float loudest = 0;
        for (float passed = 0; passed < seconds; passed += 0.02f) {
            // The stage moves first and the mixer then renders the same 0.02 s, so fades and waits
            // driven by frames keep pace with what is heard.
            Stage::Frame(0.02);
            for (auto& frame : Mixer::Render(0.02f))
                loudest = std::max({loudest, std::abs(frame.left), std::abs(frame.right)});
        }
        return loudest;
    }
};
}  // namespace

TEST_F(AppSoundTest, ButtonsAreHeardAsLoudAsThePlayerLikes) {
    EXPECT_EQ(Listen(0.2f), 0);
    AppSound::PlayUISound(UIEffectSound::Ok);
    // This peak is the measure for the rest. At volume 0.25 the next one must lie between 0.20 and
    // 0.30 of it.
    float full = Listen(1);
    EXPECT_GT(full, 0.05f);
    GameSetting::fVolume_EFFECT = 0.25f;
    AppSound::ApplySound();
    // Lets the first sound run out, so the next peak belongs to the second press alone.
    Listen(1);
    AppSound::PlayUISound(UIEffectSound::Ok);
    EXPECT_NEAR(Listen(1), full * 0.25f, full * 0.05f);
    // The master switch wins although effects are still switched on with a volume of 0.25.
    GameSetting::IsMASTER = false;
    AppSound::ApplySound();
    AppSound::PlayUISound(UIEffectSound::Ok);
    EXPECT_EQ(Listen(1), 0);
}

TEST_F(AppSoundTest, MusicGoesOnAfterASleep) {
    AppSound::PlayBGMSound(BGMSoundType::HighlightSimul);
    EXPECT_GT(Listen(2), 0.05f);
    AppSound::OnMute(true);
    Listen(0.1f);
    // A button pressed while muted must stay silent as well, so this one measurement covers music
    // and effect.
    AppSound::PlayUISound(UIEffectSound::Ok);
    EXPECT_EQ(Listen(1), 0);
    AppSound::OnMute(false);
    EXPECT_TRUE(AppSound::isPlaying(BGMSoundType::HighlightSimul));
    EXPECT_GT(Listen(3), 0.05f);
}

TEST_F(AppSoundTest, WakingPlaysWhatIsDueByThen) {
    AppSound::PlayBGMSound(BGMSoundType::HighlightSimul);
    Listen(1);
    AppSound::OnMute(true);
    // The stop comes while muted. It has to be remembered, or waking would bring the music back.
    AppSound::StopBGMSound(BGMSoundType::HighlightSimul);
    Listen(0.1f);
    AppSound::OnMute(false);
    EXPECT_EQ(Listen(1), 0) << "the match has ended";

    AppSound::OnMute(true);
    // The other way round: a piece started while muted is silent now and begins to sound on
    // waking.
    AppSound::PlayRandomBGM();
    EXPECT_EQ(Listen(1), 0);
    AppSound::OnMute(false);
    EXPECT_GT(Listen(3), 0.05f) << "a menu was reached meanwhile";
    EXPECT_FALSE(AppSound::isPlaying(BGMSoundType::HighlightSimul));
}

TEST_F(AppSoundTest, ANewVolumeDoesNotBringBackWhatFadesOut) {
    AppSound::PlayBGMSound(BGMSoundType::HighlightSimul);
    Listen(1);
    AppSound::StopBGMSound(BGMSoundType::HighlightSimul, 0.5f);
    // With 0.2 s of the 0.5 s fade gone, the piece still sounds when the volume is applied.
    // Applying it must not lift the piece back to a steady level, or it would go on playing.
    Listen(0.2f);
    GameSetting::fVolume_BGM = 0.9f;
    AppSound::ApplySound();
    Listen(3);
    EXPECT_FALSE(AppSound::isPlaying(BGMSoundType::HighlightSimul));
}

TEST_F(AppSoundTest, TheMenusHaveOnePieceAtATime) {
    auto playing = [] {
        int count = 0;
        // Which piece is chosen is random, so the test counts those playing instead of asking for
        // one by name.
        for (auto piece : {BGMSoundType::Main_1, BGMSoundType::Main_2, BGMSoundType::Main_3})
            count += AppSound::isPlaying(piece);
        return count;
    };
    AppSound::PlayBGMSound(BGMSoundType::InGame_Win);
    AppSound::PlayRandomBGM();
    EXPECT_FALSE(AppSound::isPlaying(BGMSoundType::InGame_Win));
    EXPECT_EQ(playing(), 1);
    // The second call has to replace the first piece or keep it, but not add another.
    AppSound::PlayRandomBGM();
    EXPECT_EQ(playing(), 1);
    AppSound::StopBGMSound();
    EXPECT_EQ(playing(), 0);
}

TEST_F(AppSoundTest, TheMenuMusicStaysInTheMenus) {
    AppSound::PlayRandomBGM();
    EXPECT_GT(Listen(2), 0.05f);
    AppScene::Load(SceneType::GamePlayScene, true);
    // Goes through the values by reflection, so a piece added to the enum later is checked too.
    for (auto& [name, piece] : InfoOf<BGMSoundType>().members)
        EXPECT_FALSE(AppSound::isPlaying(BGMSoundType(piece))) << name;
}

TEST_F(AppSoundTest, AWheelIsHeardWhenItTurnsAndNotWhenItOpens) {
    auto& root = Stage::Clone(Template::FromText("test", "<Canvas><PickerWheel/></Canvas>")->root());
    // Opens at the third row, not the first, so a click made while the wheel is being set up would
    // be caught by the silence check.
    UnitFluidScrollUI::SetInfo info{.defaultIndex = 2};
    for (auto* text : {"3", "6", "9"}) info.lstDetailItem.push_back({text});
    root.GetBelow<UnitFluidScrollUI>()->Apply(info);
    EXPECT_EQ(Listen(0.5f), 0);
    root.GetBelow<PageSnap>()->NextPage();
    EXPECT_GT(Listen(0.5f), 0.01f);
}

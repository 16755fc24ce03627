#include "match/presentation/sound/GameSound.h"

#include "foundation/settings/GameSetting.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Stage.h"
#include "tests/match/MatchFixture.h"

namespace {
// What is really heard, with game time driving the mixer.
struct GameSoundTest : MatchTest {
    void SetUp() override {
        GameSetting::IsMASTER = GameSetting::IsEFFECT = GameSetting::IsCHEERSONG = GameSetting::IsCOMMENTARY = true;
        GameSetting::fVolume_MASTER = GameSetting::fVolume_EFFECT = 1;
        GameSetting::fVolume_CHEERSONG = GameSetting::fVolume_COMMENTARY = 1;
        TakeUp();
        AppSound::Initialize(Stage::Create("app"));
        sound.Initialize();
    }
    void TearDown() override {
        sound.Destroy();
        AppSound::Destroy();
        Listen(0.1f);
        MatchTest::TearDown();
    }
    // The loudest moment of the next seconds.
    float Listen(float seconds, bool isPaused = false) {
        float loudest = 0;
        for (float passed = 0; passed < seconds; passed += 0.02f) {
            Stage::Frame(0.02);
            if (!isPaused) sound.Update();
            for (auto& frame : Mixer::Render(0.02f)) loudest = std::max(loudest, std::abs(frame.left));
        }
        return loudest;
    }

    Match::GameSound sound;
};
}  // namespace

TEST_F(GameSoundTest, EachKindFollowsItsOwnVolumeAfterAPause) {
    const std::pair<float&, std::function<void()>> kinds[] = {
        {GameSetting::fVolume_EFFECT, [&] { sound.PlaySound(EffectSoundType::CrowdIdle); }},
        {GameSetting::fVolume_CHEERSONG, [&] { sound.PlayCheer("Cheer", "Club_1", 100); }},
        {GameSetting::fVolume_COMMENTARY, [&] { sound.PlayCommentary(CommentarySituation::Openning); }},
    };
    for (auto& [volume, play] : kinds) {
        play();
        const float full = Listen(1.8f);
        EXPECT_GT(full, 0.02f);
        sound.Pause();
        Listen(0.1f, true);
        EXPECT_EQ(Listen(1, true), 0);
        volume = 0.05f;
        sound.UnPause();
        EXPECT_THAT(Listen(1), testing::AllOf(testing::Gt(0), testing::Lt(full / 4)));
        volume = 1;
        sound.Initialize();
        Listen(0.1f);
        EXPECT_EQ(Listen(0.2f), 0) << "the old sounds go with their parts";
    }
    EXPECT_EQ(Stage::Find("[SOUND]")->children().size(), 3u);
}

TEST_F(GameSoundTest, TheStandsSingOneSongAtATime) {
    sound.PlayCheer("Cheer", "Club_1", 100);
    sound.isMuteCheer = true;
    sound.PlayCheer(CheerSoundType::Hit_Home);
    EXPECT_TRUE(sound.isPlayingCheer());
    sound.isMuteCheer = false;
    sound.PlayCheer(CheerSoundType::Hit_Home);
    EXPECT_FALSE(sound.isPlayingCheer());
    Listen(1);
    sound.StopCheer();
    EXPECT_GT(Listen(0.1f), 0) << "it fades";
    Listen(0.7f);
    EXPECT_EQ(Listen(0.2f), 0);
}

TEST_F(GameSoundTest, MutingEndsAllAndBeginsNothingAgain) {
    sound.PlaySound(EffectSoundType::CrowdIdle);
    sound.PlayCheer(CheerSoundType::Homerun_Home);
    sound.PlayCommentary(CommentarySituation::Homerun);
    Listen(0.5f);
    sound.MuteAllSound(true);
    Listen(0.1f);
    sound.PlaySound(EffectSoundType::Hit3);
    sound.PlayCheer("Cheer", "Club_1", 100);
    sound.PlayCommentary(CommentarySituation::Homerun);
    EXPECT_EQ(Listen(2), 0);
    sound.MuteAllSound(false);
    EXPECT_EQ(Listen(2), 0);
}

#include "match/presentation/sound/GameSound.h"

#include <filesystem>
#include <sstream>

#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Format.h"
#include "runtime/object/Stage.h"
#include "runtime/sound/AudioSource.h"
#include "tests/match/MatchFixture.h"
#include "tests/runtime/sound/Tones.h"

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

    // What the spectators do of themselves just now.
    std::vector<std::string> Answers() {
        std::vector<std::string> playing;
        for (auto& part : Stage::Find("[SOUND]")->children())
            for (auto& voice : part->children())
                if (part->name == "Answers" && voice->Get<AudioSource>()->isPlaying()) playing.push_back(voice->name);
        return playing;
    }

    // The recording that the commentators played last.
    std::string LastSentence() {
        for (auto& part : Stage::Find("[SOUND]")->children())
            if (part->name == "Commentary")
                if (auto clip = part->GetBelow<AudioSource>()->clip)
                    return clip->name.substr(clip->name.rfind('/') + 1);
        return {};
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
    EXPECT_EQ(Stage::Find("[SOUND]")->children().size(), 5u);
}

TEST_F(GameSoundTest, TheStandsSingOneSongAtATime) {
    sound.PlayCheer("Cheer", "Club_1", 100);
    sound.isMuteCheer = true;
    sound.PlayCheer(CheerSoundType::Hit_Home);
    EXPECT_TRUE(sound.isPlayingCheer());
    sound.isMuteCheer = false;
    sound.PlayCheer(CheerSoundType::Hit_Home);
    EXPECT_TRUE(sound.isPlayingCheer());
    Listen(1);
    sound.StopCheer();
    EXPECT_GT(Listen(0.1f), 0) << "it fades";
    Listen(0.7f);
    EXPECT_FALSE(sound.isPlayingCheer());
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

TEST_F(GameSoundTest, TheStandsAreOnTheHomeSide) {
    using enum EffectSoundType;
    using Match::InningType;
    const struct {
        InningType half;
        std::vector<EffectSoundType> heard;
        std::vector<std::string> answers;
        testing::Matcher<float> onTheirFeet;
    } cases[] = {
        {InningType::Top, {CallOut}, {"Applause"}, testing::Gt(0)},
        {InningType::Top, {CallStrikeOut}, {"Cheer"}, testing::Gt(0.5f)},
        {InningType::Top, {CallHomeSafe}, {"Sigh", "VisitorsCheer"}, testing::Lt(0.3f)},
        {InningType::Bottom, {CallOut}, {"Sigh"}, 0},
        {InningType::Bottom, {CallHomeSafe}, {"Cheer"}, testing::Gt(0.5f)},
        {InningType::Bottom, {CallStrike, CallFoul}, {}, 0},
        {InningType::Bottom, {CrowdIdle, CrowdCheerHit_Home}, {"Rise"}, testing::Gt(0)},
        {InningType::Bottom, {CrowdCheerHit_Home, CallOut}, {"Sigh"}, 0},
        {InningType::Bottom, {CrowdCheerHomerun_Home}, {}, 1},
    };
    float onTheirFeet = 0;
    sound.onStandsRise = [&](float share) { onTheirFeet = share; };
    for (auto& c : cases) {
        sound.Destroy();
        TakeUp({.half = c.half});
        sound.Initialize();
        onTheirFeet = 0;
        for (EffectSoundType type : c.heard) sound.PlaySound(type), Listen(0.4f);
        EXPECT_THAT(Answers(), testing::UnorderedElementsAreArray(c.answers)) << NameOf(c.heard.back());
        EXPECT_THAT(onTheirFeet, c.onTheirFeet) << NameOf(c.heard.back());
    }
    GameSetting::fVolume_EFFECT = 0;
    sound.Initialize();
    Listen(0.1f);
    sound.PlaySound(CrowdCheerHit_Home);
    EXPECT_GT(onTheirFeet, 0) << "who hears nothing sees them";
    EXPECT_EQ(Listen(1), 0);
}

TEST_F(GameSoundTest, AWalkOffHomeRunIsCheeredAgainAsItCounts) {
    TakeUp({.inning = 9, .half = Match::InningType::Bottom});
    Match::Instance::gameInfo().SetHitResult(Match::HitResult::Homerun);
    sound.Initialize();
    sound.PlaySound(EffectSoundType::CrowdCheerHomerun_Home);
    Listen(4);
    sound.PlaySound(EffectSoundType::Score);
    EXPECT_THAT(Answers(), testing::IsEmpty()) << "any other counts while they still roar";
    Listen(2.4f);
    sound.PlaySound(EffectSoundType::Score);
    EXPECT_THAT(Answers(), testing::ElementsAre("Cheer"));
}

TEST_F(GameSoundTest, AStealIsTalkedOfAlsoWhenNobodyThrows) {
    TakeUp({.runners = "1"});
    std::vector<std::string> said;
    game->afterStep = [&] {
        Stage::Frame(0.02), Match::Instance::gameMgr->gameSound->Update(), Mixer::Render(0.02f);
        said.push_back(LastSentence());
    };
    game->PlayTurn(Match::Script{.pitch = Match::Script::Pitch::InTheDirt, .steals = "1"});
    EXPECT_THAT(said, testing::Contains(testing::AnyOf("hes_in_there_safe", "and_the_runner_makes_it")));
}

TEST_F(GameSoundTest, TheStandsCantSitStillWhenTheGameHangsOnThePitch) {
    const struct {
        Match::Standing standing;
        bool isBurning;
    } cases[] = {
        {{.strikes = 2, .inning = 9, .homeRuns = 1}, true},  {{.strikes = 1, .inning = 9, .homeRuns = 1}, false},
        {{.strikes = 2, .inning = 9, .homeRuns = 5}, false}, {{.strikes = 2, .inning = 7}, false},
        {{.runners = "2", .strikes = 2, .inning = 7}, true}, {{.runners = "2", .strikes = 2, .inning = 2}, false},
    };
    for (auto& c : cases) {
        sound.Destroy();
        TakeUp(c.standing);
        while (Match::Instance::gameMgr->GetGameState() != Match::GameStateType::Ready2Hit)
            Match::Instance::FixedUpdate();
        sound.Initialize();
        sound.PlaySound(EffectSoundType::CrowdIdle);
        Listen(0.5f);
        const Ref<SceneObject> burning = Stage::Find("BurningCrowd");
        EXPECT_EQ(burning && burning->Get<AudioSource>()->isPlaying(), c.isBurning) << c.standing.inning;
    }
}

TEST_F(GameSoundTest, TheStandsAreHushedOnlyForAVoiceThatIsHeard) {
    for (const float volume : {1.0f, 0.0f}) {
        GameSetting::fVolume_COMMENTARY = volume;
        sound.Initialize();
        sound.PlaySound(EffectSoundType::CrowdIdle);
        Listen(1.2f);
        const Ref<AudioSource> murmur = Stage::Find("CrowdIdle")->Get<AudioSource>();
        const float alone = murmur->Volume();
        sound.PlayCommentary(CommentarySituation::Error);
        Listen(0.3f);
        ASSERT_TRUE(sound.isPlayingCommentary());
        EXPECT_EQ(murmur->Volume() < alone * 0.75f, volume > 0);
    }
}

TEST_F(GameSoundTest, TheCrowdGoesOnAndTheUmpireCallsOnce) {
    const std::string folder = testing::TempDir() + "game-sound/";
    Mixer::Pass(0.1f);
    Mixer::Record(folder + "match.wav", {"Crowd/Idle", "Game/Call"});
    for (int pitch = 0; pitch < 3; ++pitch) {
        sound.PlaySound(EffectSoundType::CrowdIdle);
        for (int frame = 0; frame < 100; ++frame) Stage::Frame(0.02), Mixer::Pass(0.02f);
        sound.StopSound(EffectSoundType::CrowdIdle);
    }
    sound.PlaySound(EffectSoundType::CallStrikeOut);
    sound.PlaySound(EffectSoundType::CallOut);
    Mixer::Pass(2);
    Mixer::Close();
    std::istringstream list(ReadFile((folder + "match.txt").c_str()));
    std::vector<std::string> heard;
    for (std::string began, ended, clip; list >> began >> ended >> clip;) heard.push_back(began + " " + clip);
    EXPECT_THAT(heard, testing::ElementsAre(testing::EndsWith("Crowd/Idle"), "6.30 Sound/Game/CallStrikeOut"));
    std::filesystem::remove_all(folder);
}

// A recording is named by its words.
TEST_F(GameSoundTest, TheCommentatorsAreRightAboutAGameAndDontChangeIt) {
    using namespace Match;
    GameSetting::fVolume_EFFECT = GameSetting::fVolume_CHEERSONG = 0;  // mixing the crowd would take most of the time
    auto play = [&](const std::function<void()>& afterStep) {
        game.reset();
        game.emplace(Exhibition{.seed = 7}).afterStep = afterStep;
        while (game->turn().inning < 4) game->PlayTurn();
        return game->Json();
    };
    const std::string words[] = {"oh", "one", "two", "three"};
    std::string last;
    int checked = 0;
    const std::string heard = play([&] {
        GameSound& match = *Instance::gameMgr->gameSound;
        Stage::Frame(0.02), match.Update(), Mixer::Render(0.02f);
        if (std::exchange(last, LastSentence()) == last) return;
        const GameInfo& info = Instance::gameInfo();
        auto check = [&](const std::string& line, bool isTrue) {
            if (last != line) return;
            EXPECT_TRUE(isTrue) << line << ", turn " << game->turn().number;
            ++checked;
        };
        for (int balls = 0; balls < 4; ++balls)
            for (int strikes = 0; strikes < 3; ++strikes)
                for (const char* form : {"{0}_and_{1}", "the_{0}_{1}"})
                    check(Format(form, words[balls], words[strikes]),
                          info.ballCount() == balls && info.strikeCount() == strikes);
        for (const char* form : {"{0}_away", "{0}_down", "{0}_gone_in_the_inning"})
            for (int outs : {1, 2}) check(Format(form, words[outs]), info.outCount() == outs);
    });
    EXPECT_GT(checked, 5);
    AppSound::Destroy();
    EXPECT_EQ(play({}), heard);
}

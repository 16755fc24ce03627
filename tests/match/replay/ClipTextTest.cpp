#include "match/replay/ClipText.h"

#include <gmock/gmock.h>

#include <regex>

namespace Replay {
namespace {
using namespace Tavo::Mechanism;
using testing::HasSubstr;

// A ball in the top of the third, with a runner on first.
constexpr const char* ballText = R"(4,32
4,3,0,9,1,0,2,1,3,0,4,0,5,0,6,0,7,0,8,0,9,0,10,0,11,0,12,0,1,0,2,2,3,0,4,0,5,0,6,0,7,0,8,0,9,0,10,0,11,0,12,0,1,3,0,1,2,4,1,0,1,2,1,5,311,37,18.5,18.5,0,0,1
4,1,2.5,32
4,0,32,1,1,1,2,1,1,1,2,0
4,208
4
4,0
4,311,3,0.25,-0.4,0.55,1.5,0,1,5,0
4,1.25,2,0,0,0,0,0,0
4,208,0,0,-1,0,-1,-1
4,0
4,215,1,3.5,-1,0,-1,-1
4,0
4,-1,-1,-1,-1,0,-1,-1
4,0
4,-1,-1,-1,-1,0,-1,-1
4,0
4,0,0,0,0,3,0,0,0,0,0,0,0,0,0,0,0,0,0
4,0
4,1
4,521,208,7,4,1,5,1,2,0,1,0,0,0,0,0,0,0,0,0,0,0,0,0,0
4,1
4,544,150,7,1,1,41,1,9,0,0,0,12,0,4,0,2,3,1,0,0,0,0,0,0
4,1
4,602,301,9,6,1,2,1,1,0,1,0,0,0,1,1,0,0,0,0,0,0,0,0,0
4,1
4,530,311,9,1,1,37,1,6,0,0,0,9,0,3,0,1,2,1,0,0,0,0,0,0
)";

std::vector<Shared<Clip>> Read(const std::string& text, std::string* fault = nullptr) {
    std::vector<Shared<Clip>> clips;
    std::string found = ReadClips(clips, text);
    if (fault)
        *fault = found;
    else
        EXPECT_EQ(found, "");
    return clips;
}

// With something of every kind.
Clip BusyClip() {
    Clip clip{.order = 7, .type = ClipType::double_play};
    clip.common.gameScore.emplace();
    clip.common.gameScore->Reset(12, 15);
    clip.common.gameScore->SetInningScore(12, InningType::Top, 3);
    clip.common.count_S = clip.common.count_B = clip.common.count_O = 1;
    clip.common.batterOrder = 8;
    clip.common.pitchCount = 99;
    clip.common.useStamina = 1.234568e7f;
    clip.common.fatigue = 1e-5f;
    clip.batter.swingData = {0.42, {.hit = {.active = true, .LHValue = -3}, .hitResult = HitResult::GroundBall}};
    clip.batter.hitTime = 0.5;
    clip.batter.buntList = {{0.1, true}, {0.2, false}};
    clip.pitcher.pitchData = {.pitchTID = 100001, .pitchPos = {0.1f, 0.8f}};
    clip.pitcher.throwEndData = {0.6, {HitResult::Strike, {.active = true, .power = 4}}};
    clip.defender.swingDefInfo = {.defenseRole = ePP_SS, .posX = -8.25f};
    clip.defender.throwList = {
        Timed<EventDefenderThrow>{1, {ePP_SS, ePP_2B, MBaseType::Base2}},
        Timed<EventDefenderRunToBase>{1.5, {ePP_2B, MBaseType::Base2}},
        Timed<JudgeOnBase>{2, {ePP_RUNNER_1B, ePP_NONE, true}},
        Timed<EventDefenderTag>{2.5, {ePP_1B, MBaseType::Base1, BASE_TAG_TYPE::Base_Tag_Action}}};
    OChangeToBaseInfo run;
    run.runnerRole = ePP_RUNNER_1B;
    run.runState = OChangeToBaseInfo::move;
    run.targetBase = 112;
    clip.runner[1] = {
        215,
        3.5f,
        true,
        0.25f,
        {Timed<OChangeToBaseInfo>{0.7, run}, Timed<EventRunnerBaseReach>{3, {ePP_RUNNER_1B, MBaseType::Base2}}}};
    clip.playState = {{4, Match::GameStateType::TurnEnd}};
    clip.record_A.batterRec = {std::nullopt, BatterRecord(1, 2, 3)};
    clip.record_H.pitcherRec = {PitcherRecord(4, 5, 6)};
    return clip;
}

TEST(ClipText, TellsAPlay) {
    const Clip clip = *Read(ballText).at(0);
    EXPECT_EQ(clip.type, ClipType::ball);
    EXPECT_EQ(clip.common.inning(), 3);
    EXPECT_EQ(clip.common.gameScore->homeScore(), 2);
    EXPECT_FALSE(clip.common.gameScore->awayInningScore.FindScoreInfo(4)) << "it wasn't played yet";
    EXPECT_EQ(clip.common.useStaminaInGame, 18.5f);
    EXPECT_FALSE(clip.batter.swingData || clip.batter.hitTime || clip.defender.swingDefInfo);
    EXPECT_EQ(clip.batter.cardTID, 208);
    EXPECT_EQ(clip.runner[1].leadDist, 3.5f);
    EXPECT_EQ(clip.record_H.pitcherRec.at(0)->pitchCount, 37);
}

TEST(ClipText, LosesNothing) {
    const std::string text = WriteClip(BusyClip());
    EXPECT_THAT(text, HasSubstr(",1.234568E+07,1E-05,"));
    EXPECT_EQ(WriteClip(*Read(text).at(0)), text);
    EXPECT_EQ(Read(std::regex_replace(text, std::regex("\n"), "\r\n")).size(), 1);
}

TEST(ClipText, DamageCostsOnlyWhatComesAfterIt) {
    const std::string sound = ballText, busy = WriteClip(BusyClip());
    std::string fault;
    for (size_t length = 1; length < busy.size(); length += 7) {
        ASSERT_EQ(Read(sound + busy.substr(0, length) + (length % 2 ? "\n" : ""), &fault).size(), 1) << length;
        ASSERT_NE(fault, "");
    }
    const std::pair<const char*, const char*> damages[] = {
        {"4,1,2.5,32", "4,2000000000,2.5,32"},  // a list that would fill the memory
        {"4,1,2.5,32", "4,1,nan,32"},
        {"4,1,2.5,32", "4,1,1e999,32"},
        {"4,1,2.5,32", "4,1,2.5,20"},  // a state that is nothing to go through again
        {"4,1,2.5,32", "5,1,2.5,32"},  // another play's line
        {"4,1,2.5,32", ""},
        {"4,208\n", "4,-7\n"},
        {"4,311,3,", "4,311,x,"},
        {"2,1,5,311", "2,1,9,311"},
        {"0.55,1.5,0,1,5,0", "0.55,1.5"}};
    for (auto [part, damage] : damages) {
        std::string text = sound;
        text.replace(text.find(part), std::strlen(part), damage);
        EXPECT_EQ(Read(sound + text + sound, &fault).size(), 1) << damage;
        EXPECT_NE(fault, "") << damage;
    }
}
}  // namespace
}  // namespace Replay

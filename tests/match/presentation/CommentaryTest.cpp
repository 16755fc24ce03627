#include <filesystem>
#include <set>

#include "facts/match/DataManager.h"
#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/sound/CommentaryCondition.h"
#include "match/presentation/sound/CommentaryFunc.h"
#include "match/presentation/sound/CommentaryManager.h"
#include "presentation/sound/CommentatorTypeTBL.h"
#include "runtime/object/Stage.h"
#include "tests/match/MatchFixture.h"

namespace {
using testing::ElementsAre;
namespace Func = Match::CommentaryFunc;

struct Microphone : Tavo::Sound::CommentaryVoice {
    void Say(const std::string&, const std::string& name) override {
        said.push_back(name);
        isOn = true;
    }
    bool isSpeaking() const override { return isOn; }
    bool HasSaid(const std::string& name) const override { return std::ranges::count(said, name) > 0; }

    std::vector<std::string> said;
    bool isOn = false;
};

struct CommentaryTest : MatchTest {
    void TearDown() override {
        CommentatorTBL::Inst().Destroy();
        CommentatorListTBL::Inst().Destroy();
        DataCenter::Inst::myClubSeasonMgr = nullptr;
        MatchTest::TearDown();
    }
    static void Wait(Tavo::Sound::CommentaryManager& manager, float seconds) {
        for (float passed = 0; passed < seconds; passed += 0.1f) Stage::Frame(0.1), manager.Update();
    }
    static void UserIsAtHome() {
        Match::Instance::gameMgr->homeTeam->teamInfo->myTeam = true;
        Match::Instance::gameMgr->awayTeam->teamInfo->myTeam = false;
    }
    // The parameters for which a condition holds.
    static std::vector<int> TrueOf(bool (*condition)(int)) {
        std::vector<int> params;
        for (int param = -1; param < 1000; ++param)
            if (condition(param)) params.push_back(param);
        return params;
    }

    Microphone voice;
};
}  // namespace

TEST_F(CommentaryTest, WhatMattersMoreIsSaidToItsEnd) {
    TakeUp();
    Tavo::Sound::MatchCommentaryManager manager(voice);
    CommentatorTBL::Inst().LoadText("Ball,,1,1\nHit,,4,2,3,4,,1\nError,,4,5\nNoSuchThing,,9,1\n");
    CommentatorListTBL::Inst().LoadText(
        "1,,ball,0,0,,Random,0\n2,,hit,0,0,,Random,0\n3,,Silence,1.5,0,,Random,0\n4,,fine,0,0,,Unknown,0\n"
        "5,,oops,0,1,,Random,0\n");
    using enum CommentarySituation;
    manager.PlayCommentary(Ball);
    manager.PlayCommentary(Hit);
    manager.PlayCommentary(Ball);
    Wait(manager, 5);
    voice.isOn = false;
    Wait(manager, 1.2f);
    EXPECT_THAT(voice.said, ElementsAre("ball", "hit")) << "a pause counts from the end of the sentence";
    Wait(manager, 0.6f);
    manager.PlayCommentary(Ball);
    manager.PlayCommentary(Error);
    manager.PlayCommentary(Error);
    voice.isOn = false;
    Wait(manager, 0.1f);
    const std::vector<std::string> said{"ball", "hit", "fine", "oops"};
    Match::Instance::gameInfo().SetInning(3);
    manager.PlayCommentary(Ball);
    EXPECT_EQ(voice.said, said) << "nobody says the same again within two innings";
    Match::Instance::gameInfo().SetInning(4);
    manager.PlayCommentary(Ball);
    EXPECT_EQ(voice.said.size(), said.size() + 1);
}

// tools/commentary/speak.py sees to both.
TEST_F(CommentaryTest, EveryLineHasItsRecordingAndEveryRecordingItsLine) {
    std::set<std::string> said, recorded;
    for (auto& pair : CommentatorTypeTBL::GetDatas()) {
        ASSERT_TRUE(CommentatorTBL::LoadData(pair.tID) && CommentatorListTBL::LoadData(pair.tID));
        for (int situation = 1; situation < +CommentarySituation::Max; ++situation)
            for (auto row : {CommentatorTBL::GetCommentatorData(CommentarySituation(situation)),
                             CommentatorHLTBL::GetCommentatorData(pair.tID, CommentarySituation(situation))})
                EXPECT_TRUE(row && !CommentatorListTBL::GetDatas(row->CommentatorList[0]).empty()) << situation;
        for (auto& line : CommentatorListTBL::GetDatas())
            if (!line.isSilence()) said.insert("content/Sound/Commentary/" + line.path + "/" + line.name + ".ogg");
    }
    for (auto& file : std::filesystem::recursive_directory_iterator("content/Sound/Commentary"))
        if (file.is_regular_file()) recorded.insert(file.path());
    EXPECT_THAT(recorded, testing::ContainerEq(said));
    EXPECT_FALSE(CommentatorListTBL::LoadData(99));
    EXPECT_TRUE(CommentatorListTBL::GetDatas().empty());
}

TEST_F(CommentaryTest, ABallFitsALineWithinItsBounds) {
    using enum CommentatorFuncType;
    using Tavo::Sound::CommentaryCondition::BattingCondition;
    EXPECT_TRUE(BattingCondition(FoulDirection, 0, {.LR = -40}));
    EXPECT_FALSE(BattingCondition(FoulDirection, 0, {.LR = -39.9f}));
    EXPECT_TRUE(BattingCondition(InFieldHitDirection, 5, {.LH = 3, .distance = 50}));
    EXPECT_FALSE(BattingCondition(InFieldHitDirection, 5, {.LH = 3, .distance = 50.1f}));
    EXPECT_TRUE(BattingCondition(FoulCall, 2, {.LR = -150}));
    EXPECT_TRUE(BattingCondition(Hit, 18, {.LR = 170}));
}

TEST_F(CommentaryTest, KnowsHowTheGameStands) {
    TakeUp({.runners = "13", .outs = 2, .balls = 3, .strikes = 1, .inning = 5, .awayRuns = 1, .homeRuns = 2});
    EXPECT_THAT(TrueOf(Func::ConditionRunner), ElementsAre(5));
    EXPECT_THAT(TrueOf(Func::ConditionBallCount), ElementsAre(6));
    EXPECT_THAT(TrueOf(Func::ConditionHomerun), ElementsAre(0, 3));
    Match::Instance::gameInfo().AddScore(2);
    EXPECT_THAT(TrueOf(Func::ConditionScore), ElementsAre(302));
    UserIsAtHome();
    EXPECT_THAT(TrueOf(Func::ConditionPreInningScored), ElementsAre(6, 8));
    Match::Instance::gameMgr->homeTeam->teamInfo->myTeam = false;
    EXPECT_THAT(TrueOf(Func::ConditionPreInningScored), ElementsAre(1, 3)) << "without a user, by the side at bat";
}

TEST_F(CommentaryTest, AWalkOffHomeRunFromBehindIsAWinAndMayEndTheSeries) {
    TakeUp({.runners = "12", .inning = 9, .half = Match::InningType::Bottom, .awayRuns = 2, .homeRuns = 0});
    UserIsAtHome();
    EXPECT_THAT(TrueOf(Func::ConditionGameResult), ElementsAre(1));
    Match::Instance::gameInfo().SetHitResult(Match::HitResult::Homerun);
    EXPECT_THAT(TrueOf(Func::ConditionGameResult), ElementsAre(0));
    Tavo::Sound::MatchCommentaryManager manager(voice);
    manager.PlayCommentary(CommentarySituation::HomerunCalled);
    manager.PlayCommentary(CommentarySituation::Closing);
    for (int sentence = 0; sentence < 4; ++sentence) {
        Wait(manager, 3);
        voice.isOn = false;
    }
    EXPECT_THAT(voice.said, testing::Contains(testing::AnyOf("and_thats_the_ball_game", "its_over_and_thats_a_win")));

    auto season = DataCenter::Inst::myClubSeasonMgr = Shared<SeasonManager>(std::make_shared<SeasonManager>());
    const auto finals = MyClub::Season::SeriesType::PostSeason_S;
    season->scheduleMgr.scheduleInfo = {.seriesType = finals, .roundNumber = 5, .userTeamTID = 700};
    auto& series = season->scheduleMgr.postSeason.schedules.emplace_back(
        SeasonPostSeasonMatchData{.seriesType = finals, .victoryPoint = 4}, 1);
    series.firstTeam = {.teamID = 600, .winCount = 1, .loseCount = 3};
    series.secondTeam = {.teamID = 700, .winCount = 3, .loseCount = 1, .isUserTeam = true};
    EXPECT_THAT(TrueOf(Func::ConditionMatchType), ElementsAre(0)) << "it is no game of that season";
    Match::Instance::dataMgr->gameSubMode = Match::GameSubMode::MyClub_Season;
    EXPECT_THAT(TrueOf(Func::ConditionMatchType), ElementsAre(0, 23));
    const int club = Match::Instance::gameMgr->homeTeam->teamInfo->teamGroupTID;
    EXPECT_THAT(TrueOf(Func::ConditionGameResult), ElementsAre(0, 35 + club));
}

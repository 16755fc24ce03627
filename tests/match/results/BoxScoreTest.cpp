#include "match/results/score/BoxScore.h"

#include "account/UserInfo.h"
#include "cards/club/MyClubInfo.h"
#include "cards/records/TeamRecord.h"
#include "cards/utility/PlayerUtility.h"
#include "match/records/GatherResult.h"
#include "match/results/boxes/MatchExpBoxUI.h"
#include "match/results/score/MatchResultUI.h"
#include "tests/match/StatisticalMatch.h"
#include "tests/ui/Shown.h"

namespace {
using Play = Match::GameSituationType;
using testing::ElementsAre;

struct ResultPages : StatisticalMatch {};

Match::GameSituation Plays(std::vector<Play> away, std::vector<Play> home) {
    Match::GameSituation plays;
    for (Play play : away) plays.Happened({.inning = 1, .inningType = Match::InningType::Top, .situation = play});
    for (Play play : home) plays.Happened({.inning = 1, .inningType = Match::InningType::Bottom, .situation = play});
    return plays;
}
}  // namespace

TEST(LevelMatch, GoesByHomeRunsThenHitsThenFewerStrikeouts) {
    using enum Match::GameSituationType;
    const struct {
        std::vector<Play> away, home;
        FieldType winner;
        size_t steps;
    } cases[]{{{HIT, HIT}, {HR}, FieldType::Home, 1},
              {{HR, BB, BB}, {HR, HIT_3B, SO}, FieldType::Home, 2},
              {{HIT, SO}, {HIT_2B, GO}, FieldType::Home, 3},
              {{HIT}, {HIT, SO}, FieldType::Away, 3},
              {{SO}, {SO}, FieldType::Away, 3}};
    for (auto& one : cases) {
        const Match::LevelMatch level(Plays(one.away, one.home));
        EXPECT_EQ(level.winner, one.winner);
        EXPECT_EQ(level.stepsTaken, one.steps);
    }
}

TEST(BoxScore, AnInningShowsTwoTurnsAtBatAndNothingFromTheBases) {
    using enum Match::GameSituationType;
    auto his = Plays({HIT, SB, HR, SO}, {}).lstInfo;
    EXPECT_THAT(BoxScore::TurnsAtBat(1, his), ElementsAre(HIT, HR));
    EXPECT_THAT(BoxScore::TurnsAtBat(2, his), ElementsAre());
}

TEST(BoxScore, BeginsWithTheFirstInningThatWasPlayed) {
    using enum BoxScore::RecordType;
    auto from = [](int first, int last) {
        Match::GameSituation plays;
        for (int inning : {first, last}) plays.Happened({.inning = inning, .situation = Match::GameSituationType::SO});
        return BoxScore::Innings(plays);
    };
    EXPECT_EQ(from(9, 10).Shown(Inning02), Inning10);
    EXPECT_FALSE(from(9, 10).isPlayed(Inning03));
    EXPECT_EQ(from(9, 10).Shown(AB), AB);
    EXPECT_TRUE(from(1, 5).isPlayed(Inning09)) << "a game that was called has its empty innings";
    EXPECT_TRUE(from(1, 10).fillsMoreThanAPage());
    EXPECT_FALSE(from(6, 12).fillsMoreThanAPage());
}

TEST_F(ResultPages, HoldsAndSavesShareALine) {
    int first = Pitcher(FieldType::Home, 6), second = Pitcher(FieldType::Home, 7), closer = Pitcher(FieldType::Home, 8);
    auto name = Manage::Utility::GetPlayerNameText;
    EXPECT_EQ(MatchResultUI::GetTextHoldSave(0, {}), "");
    EXPECT_EQ(MatchResultUI::GetTextHoldSave(closer, {}), "Save: " + name(closer));
    EXPECT_EQ(MatchResultUI::GetTextHoldSave(closer, {first}), "Hold: " + name(first) + "   ·   Save: " + name(closer));
    EXPECT_EQ(MatchResultUI::GetTextHoldSave(0, {first, second, closer}), "Holds: " + name(first) + " and 2 more");
}

TEST_F(ResultPages, NotablePlaysStandBelowTheirKind) {
    using enum Play;
    const int first = Pitcher(FieldType::Home, 6), second = Pitcher(FieldType::Home, 7);
    Match::GameSituation plays;
    auto add = [&](int inning, Play play, int card, Match::InningType half = Match::InningType::Bottom) {
        plays.Happened({.inning = inning, .inningType = half, .cardTID = card, .situation = play, .extraValue = 2});
    };
    add(1, SB, first);
    add(2, E, second, Match::InningType::Top);   // in the field
    add(2, HR, second, Match::InningType::Top);  // the other side's
    add(3, HR, first);
    add(4, HR, second);
    const std::string one = Manage::Utility::GetPlayerNameText(first), two = Manage::Utility::GetPlayerNameText(second);
    EXPECT_EQ(BoxScore::NotablePlays(plays, FieldType::Home),
              "<colorid=#5>[HR]</colorid> \n" + one + " (inn. 3, 2 RBI) / " + two + " (inn. 4, 2 RBI)\n" +
                  "<colorid=#5>[E]</colorid> \n" + two + " (inn. 2)\n" +  //
                  "<colorid=#5>[SB]</colorid> \n" + one + " (inn. 1)\n");
}

// His starter comes in tired, but not with the pitches of another game in this one's books.
TEST_F(ResultPages, AShortGameCountsThePitchesThatWereThrownInIt) {
    data->setInfo.startInning = loader().playInning = 9;
    loader().homeTeamInfo.pitchCount = 70;
    Begin();
    home().pitcher()->IncPitchCount(3);
    EXPECT_EQ(home().pitcher()->pitchCount, 73);
    EXPECT_EQ(home().pitcher()->pitcherRec()->pitchCount, 3);

    loader().homeTeamInfo.pitchCount = 82;  // it is taken up again, and no starter comes with more than 70
    Begin();
    home().pitcher()->IncPitchCount(3);
    EXPECT_EQ(home().pitcher()->pitcherRec()->pitchCount, 15);
}

TEST_F(ResultPages, TheBoxScoreNamesThePositionThatWasPlayed) {
    Begin();
    Match::Player& first = *home().batters[0];
    Match::Player& second = *home().batters[1];
    const auto were = std::pair(+first.batterPos(), +second.batterPos());
    EXPECT_EQ(std::pair(first.batterRec()->position, second.batterRec()->position), were);
    ASSERT_TRUE(home().ChangePlayer(first.cardTID(), second.cardTID()));
    EXPECT_EQ(std::pair(second.batterRec()->position, first.batterRec()->position), were);
    Match::Player& pinchHitter = *home().batters[Match::battingOrderCount];
    ASSERT_TRUE(home().ChangePlayer(first.cardTID(), pinchHitter.cardTID()));
    EXPECT_EQ(pinchHitter.batterRec()->position, were.second);
    EXPECT_EQ(first.batterRec()->position, were.second) << "where he played before";
}

TEST_F(ResultPages, SayWhoLeftEarly) {
    auto page = MatchResultUI::Load(&Stage::Create("Canvas"));
    ASSERT_TRUE(page);
    Begin();
    GatherResult(match(), data->gameResult);
    data->gameResult.homeTeamRecord->userID = UserInfo::Inst().accountID();
    data->gameResult.awayTeamRecord->userID = UserInfo::Inst().accountID() + 1;
    for (auto [side, text] : {std::pair(FieldType::Home, "You left early"), {FieldType::Away, "Opponent left early"}}) {
        data->gameResult.forfeitedBy = side;
        page->SetResult(*data);
        EXPECT_NE(Shown().find(text), std::string::npos) << text;
    }
    Stage::Clear();
}

TEST_F(ResultPages, CardsThatCanTrainAreListedFirst) {
    Match::GameReward reward;
    auto gain = [&](Shared<PlayerBase> card, RosterType roster, int added, int total) {
        card->MyClubInfoInit();
        card->rosterNO = +roster;
        card->myClubInfo->training.Build(total, 0);
        reward.AddPlayerExp(card, added, total, 0);
        return card->cardTID();
    };
    auto listed = [&](RosterType roster, bool isPitchers) {
        std::vector<int> cards;
        for (auto& one : MatchExpBoxUI::Listed(reward.addExpList, roster, isPitchers)) cards.push_back(one.TID);
        return cards;
    };
    auto& team = *data->teamMgr.homeTeam();
    int little = gain(team.GetLineupBatter(0), RosterType::Lineup, 2, 2);
    int much = gain(team.GetLineupBatter(1), RosterType::Lineup, 5, 5);
    int ready = gain(team.GetLineupBatter(2), RosterType::Lineup, 1, 1'000'000);
    int stored = gain(team.GetLineupPitcher(0), RosterType::Storage, 3, 3);

    EXPECT_THAT(listed(RosterType::Lineup, false), ElementsAre(ready, much, little));
    EXPECT_THAT(listed(RosterType::Lineup, true), ElementsAre());
    EXPECT_THAT(listed(RosterType::Storage, true), ElementsAre(stored));
}

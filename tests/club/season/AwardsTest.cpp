#include <gmock/gmock.h>

#include <set>

#include "cards/records/RecordUtility.h"
#include "facts/match/DataManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/awards/AwardPointTables.h"
#include "facts/season/events/AllStarFactory.h"
#include "facts/season/events/HRDerby.h"
#include "facts/season/events/HRDerbyManager.h"
#include "tests/club/season/League.h"

using namespace MyClub::Season;
using Kind = UnitEnum::PlayerRecord;

namespace {
struct SeasonAwards : WithLeague {
    // A season's line for the batter of that team who plays there.
    static BatterRecord& Line(int teamTID, PlayerPosition position, int bats, int singles, int homeruns) {
        auto team = league().teamMgr.FindTeam(teamTID);
        auto cards = team->teamRoster->GetMainRosterPlayers();
        auto card = *std::ranges::find_if(cards, [=](auto& each) { return each->position() == position; });
        BatterRecord& record = *team->recordInfo.MakeBatterRecord(card->cardUID, card->cardTID(), teamTID);
        using enum BatterRecord::Type;
        for (auto [type, value] : {std::pair(Game, 10), {Bat, bats}, {Hit1, singles}, {Homerun, homeruns}})
            record.SetRecord(type, value);
        team->rankInfo->ApplyTeamRecord(5, 5, 0, 0);
        league().ClearPlayerRankings();
        return record;
    }
    static const IRecord* Winner(PlayerAwardType type, int ranking = 1) {
        auto award = league().playerAwardMgr().GetPlayerAwardInfo(type, ranking);
        return award ? award->record.get() : nullptr;
    }
};
}  // namespace

TEST_F(SeasonAwards, EqualsShareAPlaceButNotATitleAndTheOwnPlayerIsFirstOfThem) {
    Begin(1);
    const int homeruns[] = {28, 30, 28, 25, 25, 25, 20};
    std::vector<const IRecord*> lines;
    for (int i = 6; i >= 0; --i) lines.push_back(&Line(ownTeam + i, PlayerPosition::C, 100, 0, homeruns[i]));
    std::vector<int> places;
    for (auto& entry : league().playerRecRanking().GetTopRankers(Kind::B_Homerun)) places.push_back(entry.ranking);
    EXPECT_THAT(places, testing::ElementsAre(1, 2, 2, 4, 4, 4));
    EXPECT_EQ(Winner(PlayerAwardType::Batter_Homerun, 2), lines.back());
    EXPECT_EQ(Winner(PlayerAwardType::Batter_Homerun, 3)->teamTID, ownTeam + 2);
    EXPECT_FALSE(Winner(PlayerAwardType::Batter_Steal)) << "nobody has stolen a base";
}

TEST_F(SeasonAwards, ACardThatHasLeftTheClubHoldsNoTitle) {
    Begin(1);
    auto& rival = Line(ownTeam + 1, PlayerPosition::C, 100, 0, 20);
    Line(ownTeam, PlayerPosition::C, 100, 0, 30).uniqueID = 5;  // no card of the club has that number
    EXPECT_EQ(Winner(PlayerAwardType::Batter_Homerun), &rival);
}

TEST_F(SeasonAwards, WhoHasHardlyPlayedWinsNoRateAndNoGlove) {
    Begin(1);
    auto& regular = Line(ownTeam + 1, PlayerPosition::SS, 40, 10, 0);
    auto& guest = Line(ownTeam + 2, PlayerPosition::SS, 30, 20, 5);
    EXPECT_EQ(Winner(PlayerAwardType::Batter_AVG), &regular);
    EXPECT_EQ(Winner(PlayerAwardType::Golden_SS), &regular);
    EXPECT_EQ(Winner(PlayerAwardType::Batter_Hits), &guest);
    EXPECT_FALSE(Winner(PlayerAwardType::Golden_C));
}

TEST_F(SeasonAwards, ASpareCopyDoesNotMoveAPlayerFromHisPosition) {
    Begin(1);
    auto& hitter = Line(ownTeam, PlayerPosition::DH, 40, 15, 3);
    auto roster = league().userTeam()->teamRoster;
    roster->ResetInvenMaxCount(1);
    ASSERT_TRUE(roster->BuildToInven(1, hitter.cardTID));
    EXPECT_EQ(Winner(PlayerAwardType::Golden_DH), &hitter);
}

TEST_F(SeasonAwards, WhoBatsAndPitchesHasThePointsOfBoth) {
    using B = BatterRecord::Type;
    TeamRecord game;
    game.MakeBatterRecord(1, 1, 0)->SetRecord(B::Hit1, 3);
    game.MakeBatterRecord(2, 2, 0)->SetRecord(B::Hit1, 2);
    auto pitching = game.MakePitcherRecord(2, 2, 0);
    pitching->SetRecord(PitcherRecord::Type::Outs, 15);
    auto best = PlayerPosRanking::GetTeamMVP(game);
    EXPECT_EQ(best->record.get(), pitching.get());
    EXPECT_EQ(best->point, SeasonGameMvpPointTBL::GetGamePlayPoint(*game.batterRecords[1]) +
                               SeasonGameMvpPointTBL::GetGamePlayPoint(*pitching));
}

TEST_F(SeasonAwards, APlayedSeasonHasAllItsAwardsItsAllStarsAndItsDerby) {
    Begin(2);
    HomerunRankers sluggers;
    EXPECT_FALSE(league().ApplyAllStarTeams() || sluggers.Apply(league().playerRecRanking(), ownTeam))
        << "nobody has a record yet";
    ASSERT_TRUE(PlayRounds(36));
    for (int type = +PlayerAwardType::Golden_P; type <= +PlayerAwardType::Season_MVP; ++type)
        EXPECT_TRUE(Winner(PlayerAwardType(type))) << NameOf(PlayerAwardType(type));
    for (int title = +PlayerAwardType::Batter_AVG; title <= +PlayerAwardType::Pitcher_Hold; ++title) {
        Kind kind = MyClub::Utility::ConvertToRecord(PlayerAwardType(title));
        auto worth = [kind](const IRecord* record) {
            float value = Manage::Record::Utility::GetRecordValue(kind, record);
            return kind == Kind::P_ERA || kind == Kind::P_WHIP ? -value : value;
        };
        auto role = title < +PlayerAwardType::Pitcher_Win ? RecordType::Batter : RecordType::Pitcher;
        for (auto& regular : MyClub::Utility::GatherPlayerRecordList(role))
            ASSERT_LE(worth(regular.record.get()), worth(Winner(PlayerAwardType(title)))) << NameOf(kind);
    }

    ASSERT_TRUE(league().ApplyAllStarTeams());
    Match::DataManager& match = *league().matchDataMgr;
    EXPECT_EQ(match.userTeamInfo()->teamTID, MyClub::Utility::GetAllStarTeamTID(ownTeam));
    std::set<int> stars;
    for (auto& side : match.teamMgr.gameTeams)
        for (auto& card : side->players) stars.insert(card->cardTID());
    EXPECT_EQ(stars.size(), 50u);
    auto side = AllStarFactory::BuildTeam(league().teamMgr, match.teamMgr.awayTeamTID());
    auto homerunsOf = [](const AllStarPlayer& star) {
        auto record = league().teamMgr.FindTeam(star.teamTID)->recordInfo.FindBatterRecord(0, star.cardTID);
        return record->GetRecord(BatterRecord::Type::Homerun);
    };
    for (auto& starter : std::span(side->players).first(9))
        EXPECT_LE(homerunsOf(starter), homerunsOf(side->players[3]));

    ASSERT_TRUE(sluggers.Apply(league().playerRecRanking(), ownTeam));
    std::vector<HRDerbyEntrant> entrants;
    for (auto& each : sluggers.rankers) entrants.push_back({each->teamTID, each->uniqueID, each->cardTID});
    HRDerbyManager derbyMgr;
    ASSERT_TRUE(derbyMgr.ApplyRankers(entrants, league().teamMgr));
    Match::HRDerby& derby = *derbyMgr.hrDerby;
    EXPECT_EQ(std::ranges::count(derby.players.players, ownTeam, &Match::HRDerbyPlayer::teamID), 1);
    for (int round = 1; round <= 3; ++round) {
        for (auto* duel : derby.rounds.GetRounds(round, false)) duel->homePlayer->SetHomerun(round, 130, 0, 0);
        ASSERT_TRUE(derby.rounds.RoundFinish(round));
    }
    EXPECT_EQ(derby.rounds.GetRoundWinner(3, 1)->number, 1);
}

#include "protocol/quickmatch/QuickMatch.h"

#include "cards/Roster.h"
#include "facts/match/GameData.h"
#include "facts/missions/MissionType.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "match/results/MatchOutcome.h"
#include "net/Request.h"
#include "protocol/packets/MatchPackets.h"
#include "protocol/packets/QuickMatchPackets.h"
#include "tests/protocol/Player.h"

namespace {
struct QuickMatches : WithPlayer {
    using Report = Net::R_QUICKMATCH_AI_MATCH_END;
    static constexpr int mine = 3, theirs = 18;

    static DataCenter::QuickMatchManagerX& Mode() { return DataCenter::QuickMatchManagerX::Get(); }
    static QuickMatch::MatchInfo& Info() { return Mode().matchInfo; }

    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
        QuickMatch::TeamSetInfo own{UserInfo::Inst().accountID()}, other;
        QuickMatch::Utility::ChooseTeam(own, mine);
        QuickMatch::Utility::ChooseTeam(other, theirs);
        Mode().DefaultMatchOptions(QuickMatch::Mode::vsCom, own, other);
        Info().SetMyField(FieldType::Away);
    }
    static bool Describe() {
        return QuickMatch::Utility::OnGameStart(Match::GameSubMode::Quick_AI, Match::PlayModuleType::SinglePlay);
    }
    void Begin() {
        Net::GProtocol::OnSend_N_QUICKMATCH_AI_MATCH_START();
        Until([&] { return store.Value<int>("SELECT 1 FROM quickMatchOpen").has_value(); });
        PlayAWhile();
    }
    static int BatterOf(const QuickMatch::Team& team) { return team.roster->GetMainRosterBatters().at(0)->cardTID(); }

    // Four innings, won 5 to 3 as the visitor, with two home runs. It calls that a loss.
    static Report Win() {
        Report report{.innings = 4, .quickTeamTID = mine, .opQuickTeamTID = theirs, .homeScore = 3, .awayScore = 5};
        report.result = 1;
        report.batters = {{BatterOf(Info().myTeam)}};
        report.batters[0].values[+BatterRecordType::Homerun] = 2;
        report.playPattern.zones = {{0, 1, {{{4, 2}}}}};
        report.playPattern.paths = {{0, {1, 2, 1}}};
        return report;
    }
    Net::ReturnCode End(const Report& report) {
        Info().matchDataMgr->gameReward.Clear();
        Net::Send(report);
        return Code(Net::A_QUICKMATCH_AI_MATCH_END::id);
    }
    int64_t KeptExp() { return *store.Value<int64_t>("SELECT exp FROM account WHERE id = 1"); }
};
}  // namespace

TEST_F(QuickMatches, AMatchIsBookedOnce) {
    using enum Match::GameReward::Type;
    auto& reward = Info().matchDataMgr->gameReward;
    Begin();
    ASSERT_EQ(End(Win()), Net::ReturnCode::S_SUCCESS);
    EXPECT_EQ(reward.GetReward(EXP_Add), 60);
    EXPECT_EQ(reward.GetReward(EXP_Prev), 0);
    EXPECT_EQ(UserInfo::Inst().account.accountExp, 60);

    EXPECT_EQ(End(Win()), Net::ReturnCode::E_QUICKMATCH_NOT_FOUND_MATCH);
    EXPECT_TRUE(reward.isValid) << "the result doesn't wait for ever";
    EXPECT_EQ(KeptExp(), 60);
    EXPECT_EQ(store.Value<int>("SELECT sum(hits) FROM playZone"), 2);
    using Deed = MissionType;
    for (auto [deed, times] :
         {std::pair{Deed::PlayMatch, 1}, {Deed::WinMatch, 1}, {Deed::Hit, 2}, {Deed::HomeRun, 2}, {Deed::StrikeOut, 0}})
        EXPECT_EQ(store.Value<int>("SELECT count FROM deed WHERE type = ?", +deed).value_or(0), times) << +deed;

    Net::GProtocol::OnSend_R_QUICKMATCH_RECORDS();
    ASSERT_TRUE(Answered(Net::A_QUICKMATCH_RECORDS::id));
    const auto& record = Mode().recordInfo.record[0];
    EXPECT_EQ(std::tuple(record.win, record.draw, record.lose), std::tuple(1, 0, 0));
    ASSERT_EQ(record.lstHistory.size(), 1u);
    EXPECT_EQ(record.lstHistory[0].awayTeamTID, Info().myTeam.teamTID);
    EXPECT_EQ(record.lstHistory[0].awayScore, 5);
    EXPECT_EQ(Mode().statisticInfo.my->GetBest(QuickMatch::StatisticType::Most_Homerun).value, 2);
    EXPECT_EQ(Mode().mainMenuInfo.bestWinTeamTID, Info().myTeam.teamTID);
}

TEST_F(QuickMatches, WhatCantBeTrueIsRefusedAndLeavesNothing) {
    const std::pair<const char*, void (*)(Report&)> lies[] = {
        {"the other side", [](Report& report) { report.isHome = 1; }},
        {"another opponent", [](Report& report) { report.opQuickTeamTID = 1; }},
        {"no such length", [](Report& report) { report.innings = 7; }},
        {"a score below 0", [](Report& report) { report.homeScore = -1; }},
        {"more runs than anybody counts", [](Report& report) { report.awayScore = 256; }},
        {"more home runs than runs", [](Report& report) { report.batters[0].values[+BatterRecordType::Homerun] = 99; }},
        {"a foreign card", [](Report& report) { report.batters[0].cardTID = BatterOf(Info().opTeam); }},
        {"a card twice", [](Report& report) { report.batters.push_back(report.batters[0]); }},
        {"a count below 0", [](Report& report) { report.batters[0].values[3] = -1; }},
        {"a foreign winner", [](Report& report) { report.winPitcherTID = 7; }},
        {"more hits than balls", [](Report& report) { report.playPattern.zones[0].locations[0].count = 5; }},
        {"no such path", [](Report& report) { report.playPattern.paths[0].index = 2; }},
    };
    Begin();
    for (auto [what, spoil] : lies) {
        Report report = Win();
        spoil(report);
        EXPECT_NE(End(report), Net::ReturnCode::S_SUCCESS) << what;
    }
    EXPECT_EQ(KeptExp(), 0);
    EXPECT_EQ(End(Win()), Net::ReturnCode::S_SUCCESS) << "the match is still open";
}

TEST_F(QuickMatches, AMatchTakesItsTime) {
    constexpr double aMoment = 5, longEnough = 30;
    Begin();
    server->playedAhead = aMoment;
    EXPECT_EQ(End(Win()), Net::ReturnCode::E_UNKNOWN);
    server->playedAhead = longEnough;
    EXPECT_EQ(End(Win()), Net::ReturnCode::S_SUCCESS) << "he isn't stuck";
}

TEST_F(QuickMatches, AMatchThatWasLeftPaysNothing) {
    Begin();
    Net::Send(Net::N_ACCOUNT_INGAME_QUIT());
    EXPECT_EQ(End(Win()), Net::ReturnCode::E_QUICKMATCH_NOT_FOUND_MATCH);
}

TEST_F(QuickMatches, AMatchThatHeLeftIsLostAndNamesTheOthersClub) {
    constexpr int hisClub = 999, otherClub = 3;
    store.Run(
        "INSERT INTO quickMatchGame (account, opponent, played, isHome, team, otherTeam, ownScore, otherScore, "
        "winPitcher,"
        " losePitcher, hasLeft, otherClub) VALUES (1, 1, 46158, 0, ?1, ?1, 2, 0, 0, 0, 1, ?2)",
        hisClub, otherClub);
    Net::GProtocol::OnSend_R_QUICKMATCH_RECORDS();
    ASSERT_TRUE(Answered(Net::A_QUICKMATCH_RECORDS::id));
    const auto& games = Mode().recordInfo.record[1].lstHistory;
    ASSERT_EQ(games.size(), 1u);
    EXPECT_EQ(games[0].state, +Match::MatchResult::Lose);
    EXPECT_EQ(games[0].homeTeamTID, otherClub);
}

TEST_F(QuickMatches, TheMatchIsWhatWasChosen) {
    Info().myTeam.starter = 2;
    Mode().ChangeOptions(1, -1, -1, -1);
    Mode().CalcStarterStamina_vsCom();
    std::set<int> weathers, times;
    for (int rematch = 0; rematch < 40; ++rematch) {
        ASSERT_TRUE(Describe());
        weathers.insert(GameData::matchDataMgr->setInfo.weatherTID);
        times.insert(GameData::matchDataMgr->setInfo.timeTID);
    }
    EXPECT_EQ(weathers, (std::set{1, 2, 3}));
    EXPECT_EQ(times, (std::set{1, 2, 3}));
    const Match::DataManager& match = *GameData::matchDataMgr;
    EXPECT_EQ(match.setInfo.startInning, 9);
    EXPECT_EQ(match.userTeamInfo(), match.teamMgr.awayTeam());
    EXPECT_EQ(match.userTeamInfo()->startPitcher()->slotIndex(), 2);
    EXPECT_GE(match.gameLoader->homeTeamInfo.pitchCount, 50);
    EXPECT_EQ(match.gameLoader->homeTeamInfo.pitchCount, match.gameLoader->awayTeamInfo.pitchCount);

    Info().opTeam.starter = 99;
    EXPECT_FALSE(Describe()) << "nobody begins on the mound";
}

TEST_F(QuickMatches, EveryTeamCanStartWithEachOfItsFiveStarters) {
    Mode().teamListInfo.MakeList();
    ASSERT_FALSE(Mode().teamListInfo.GetList(false).empty());
    for (auto& team : Mode().teamListInfo.GetList(false)) {
        SCOPED_TRACE(team->TID);
        QuickMatch::TeamSetInfo side = Info().myTeam;
        QuickMatch::Utility::ChooseTeam(side, team->TID);
        Info().ApplyTeam(FieldType::Away, side);
        EXPECT_TRUE(Info().myTeam.roster->IsAvailableLineup());
        const PlayerList starters = QuickMatch::Utility::GetStarters(Info().myTeam);
        EXPECT_EQ(starters.size(), 5u);
        for (auto& starter : starters) {
            Info().myTeam.starter = starter->slotIndex();
            ASSERT_TRUE(Describe());
            EXPECT_EQ(GameData::matchDataMgr->userTeamInfo()->startPitcher()->cardTID(), starter->cardTID());
        }
    }
}

TEST_F(QuickMatches, AFavouriteTakesOneSlotWhileOneIsFree) {
    QuickMatch::BookmarkInfo favourites;
    favourites.Initialize();
    EXPECT_FALSE(favourites.IsBookmarkID(0)) << "that is an empty slot";
    ASSERT_TRUE(favourites.AddBookmarkID(1));
    EXPECT_FALSE(favourites.AddBookmarkID(1));
    int team = 2;
    while (team < 100 && favourites.AddBookmarkID(team)) ++team;
    EXPECT_FALSE(favourites.IsBookmarkID(team));
    favourites.DelBookmarkID(1);
    EXPECT_TRUE(favourites.AddBookmarkID(team));
    EXPECT_EQ(favourites.GetBookmarkTeamTID(0), team);
}

TEST(QuickMatchStatistic, OfEqualTeamsTheFirstIsTheBest) {
    QuickMatch::Statistic teams;
    EXPECT_EQ(teams.GetMostTeam().teamTID, 0);
    teams.statistics = {{.teamTID = 7, .lose = 5}, {.teamTID = 8, .win = 1, .draw = 3}, {.teamTID = 9, .draw = 5}};
    EXPECT_EQ(teams.GetMostTeam().teamTID, 7);
    EXPECT_EQ(teams.GetBestWinRateTeam().teamTID, 8);
    EXPECT_EQ(teams.GetBestWinRateTeam().value, 25);
    EXPECT_EQ(teams.GetBest(QuickMatch::StatisticType::Least_ERA).teamTID, 0) << "nobody has pitched";
}

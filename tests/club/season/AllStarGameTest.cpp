#include <set>

#include "cards/PlayerFactory.h"
#include "cards/club/MyClubInfo.h"
#include "cards/tables/TeamDivisionTBL.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/events/HRDerby.h"
#include "net/Request.h"
#include "protocol/packets/AllStarPackets.h"
#include "protocol/season/AllStarGame.h"
#include "runtime/base/Clock.h"
#include "tests/club/ServiceProcess.h"
#include "tests/club/season/OwnGame.h"

using namespace Net::GProtocol;
using enum Net::ReturnCode;

namespace {
// A season before its all-star game. Who is chosen follows from a few rounds.
struct AllStarGame : WithOwnGame {
    static constexpr int level = 3, marked = 37;
    enum Request { Opening, Report, Ending, Requests };

    void SetUp() override {
        Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
        WithOwnGame::SetUp();
        ASSERT_TRUE(Begin(2));
        PlayRounds(4);
        store.Run("UPDATE season SET level = ?, round = ?, hrDerbyIndex = 1", level, marked);
        store.Run("UPDATE card SET trainings = 2, trained = '0102030102030102030102030102030102030102'");
        ASSERT_TRUE(Restart());
        ASSERT_TRUE(league().isPlayAllStar());
        before = Books();
    }

    bool OpenAllStars(Match::PlayType type = Match::PlayType::Quick) {
        OnSend_R_SEASON_ALLSTAR_START(type, {}, false);
        return Answered(Net::A_SEASON_ALLSTAR_START::id);
    }
    bool EndAllStars() {
        if (!league().ApplyRoundFinish(true)) return false;
        OnSend_R_SEASON_ALLSTAR_END();
        if (!Answered(Net::A_SEASON_ALLSTAR_END::id) || !league().ApplyRoundResult()) return false;
        league().OnNextRound(true);
        return true;
    }
    void PlayUpTo(int last) {
        OnSend_R_SEASON_ALLSTAR_START(Match::PlayType::Quick, {}, false);
        if (last == Opening) return;
        ASSERT_TRUE(Answered(Net::A_SEASON_ALLSTAR_START::id));
        PlayQuickly();
        if (last == Report) return;
        ASSERT_TRUE(league().ApplyRoundFinish(true));
        OnSend_R_SEASON_ALLSTAR_END();
    }
    // As the player would after a restart, unless it is over already.
    void SeeThrough() {
        if (league().isPlayAllStar()) {
            if (!league().scheduleInfo.isMatchPlaying()) {
                ASSERT_TRUE(OpenAllStars());
                PlayQuickly();
            } else if (auto resumed = Resume(); !isMatchOver(resumed)) {
                ASSERT_TRUE(resumed.isOK());
                PlayQuickly();
            }
            ASSERT_TRUE(EndAllStars());
        }
        ASSERT_TRUE(Restart());
        ExpectThatItIsOver();
    }
    void ExpectThatItIsOver() {
        EXPECT_FALSE(league().isPlayAllStar() || league().scheduleInfo.isMatchPlaying());
        EXPECT_EQ(league().roundNumber(), marked);
        EXPECT_EQ(league().GetMatchPlaying()->roundMatches.size(), 5u) << "the league's games are next";
        EXPECT_EQ(Books(), before);
    }
    // What a game of the club would change, as the player sees it.
    std::string Books() {
        std::vector<std::pair<int, int>> games;
        for (auto& team : league().teamRanking.teamRanks) games.emplace_back(team->teamID, team->gameCount());
        std::vector<std::array<int, 4>> cards;
        for (auto& card : roster().GetPlayers())
            cards.push_back({card->cardUID, card->myClubInfo->training.exp, int(card->useStamina), int(card->fatigue)});
        return testing::PrintToString(std::tuple(Counters(), games, cards, money(MoneyType::Gold), season().gameCount,
                                                 ItemManager::Inst().GetItemByUID(ticketUID)->itemCount()));
    }
    // Every row of a table of the service.
    std::string Kept(const std::string& table) {
        auto columns = store.Value<std::string>(
            "SELECT group_concat('quote(' || name || ')', '||'',''||') FROM pragma_table_info(?)", table);
        return store.Value<std::string>(Format("SELECT group_concat({0}, ';') FROM {1}", *columns, table)).value_or("");
    }

    std::string before;
};
}  // namespace

TEST_F(AllStarGame, EverybodyPlaysOnANewCardInTheColoursOfHisSide) {
    ASSERT_TRUE(OpenAllStars(Match::PlayType::Play));
    EXPECT_TRUE(match().setInfo.isAllStar);
    const Match::TeamInfo& led = *match().userTeamInfo();
    EXPECT_EQ(led.teamTID, TeamDivisionTBL::GetAllStarTeamTID(club().teamTID));
    EXPECT_EQ(led.teamName, "Coast All-Stars");
    EXPECT_EQ(match().teamMgr.GetAITeam()->teamName, "Highland All-Stars");
    EXPECT_NE(led.uniformTID(), match().teamMgr.GetAITeam()->uniformTID());
    std::set<int> own;
    for (auto& card : roster().GetMainRosterPlayers()) own.insert(card->cardTID());
    int ownStars = 0;
    for (auto& card : led.players) {
        ownStars += int(own.count(card->cardTID()));
        auto fresh = PlayerFactory::BuildNewCard(card->cardTID());
        fresh->SetCondition(ConditionState::Normal);
        EXPECT_EQ(card->GetStat(PlayerDetailStat::B_ContactHit), fresh->GetStat(PlayerDetailStat::B_ContactHit));
    }
    EXPECT_GT(ownStars, 0);
    EXPECT_GE(match().gameLoader->homeTeamInfo.seasonRecords.size(), 25u) << "all are shown with their season";
}

TEST_F(AllStarGame, LeavesNothingBehindAndTheRoundGoesOn) {
    const std::vector<std::string> tables{"card",       "item",         "wallet",       "deed",
                                          "seasonGame", "seasonRecord", "seasonCareer", "playCounter"};
    std::vector<std::string> kept, after;
    for (auto& table : tables) kept.push_back(Kept(table));
    match().hrDerby = MakeShared<Match::HRDerby>(3);  // he has just batted in a duel
    ASSERT_TRUE(OpenAllStars());
    ASSERT_FALSE(match().hrDerby);
    PlayQuickly();
    ASSERT_TRUE(EndAllStars());
    ExpectThatItIsOver();
    for (auto& table : tables) after.push_back(Kept(table));
    EXPECT_EQ(after, kept);

    ASSERT_TRUE(Open());
    PlayQuickly();
    ASSERT_TRUE(FinishRound());
    EXPECT_EQ(league().roundNumber(), marked + 1);
    EXPECT_FALSE(league().isPlayAllStar());
}

TEST_F(AllStarGame, IsHeldOnceWhenTheGameIsKilledAfterAnyRequest) {
    for (int last = Opening; last < Requests && !HasFailure(); ++last) {
        SCOPED_TRACE(last);
        store.Run("UPDATE season SET allStarIndex = 0");
        ASSERT_TRUE(Restart());
        PlayUpTo(last);
        ASSERT_TRUE(Restart());
        EXPECT_EQ(league().isPlayAllStar(), last != Ending);
        SeeThrough();
    }
}

TEST_F(AllStarGame, IsHeldOnceWhenTheServiceIsKilledAfterAnyRequest) {
    for (int last = Opening; last < Requests; ++last)
        for (useconds_t grace : {0, 20'000}) {
            SCOPED_TRACE(testing::PrintToString(std::pair(last, grace)));
            ServiceProcess service(*this);
            ASSERT_TRUE(service.Start() && Load());
            PlayUpTo(last);
            Frames(1);
            usleep(grace);
            service.Kill();
            ASSERT_TRUE(service.Start() && Load());
            SeeThrough();
            if (HasFailure()) return;
        }
}

TEST_F(AllStarGame, IsRefusedOutOfTurnAndWithALineupThatCouldNotPlay) {
    Net::Request(Net::R_SEASON_ALLSTAR_START{});
    EXPECT_EQ(Code(Net::A_SEASON_ALLSTAR_START::id), E_PLAYER_IS_INVALID);
    OnSend_R_SEASON_ALLSTAR_END();
    EXPECT_EQ(Code(Net::A_SEASON_ALLSTAR_END::id), E_MATCHROOM_NOT_FOUND_MATCH) << "it hasn't begun";
    ASSERT_TRUE(OpenAllStars());
    EXPECT_FALSE(Open());
    EXPECT_TRUE(isMatchOpen(ResultOf(Net::A_SEASON_MATCH_START::id)));
    OnSend_R_SEASON_ALLSTAR_END();
    EXPECT_EQ(Code(Net::A_SEASON_ALLSTAR_END::id), E_SEASON_IS_EXISTS_MATCH) << "it isn't over";
    PlayQuickly();
    Net::Send(Net::N_SEASON_MATCH_END());
    Net::Request(Net::R_SEASON_MATCH_END());
    EXPECT_EQ(Code(Net::A_SEASON_MATCH_END::id), E_MATCHROOM_NOT_FOUND_MATCH) << "it is no game of the league";
    ASSERT_TRUE(EndAllStars());
    EXPECT_FALSE(OpenAllStars());
    OnSend_R_SEASON_ALLSTAR_END();
    EXPECT_EQ(Code(Net::A_SEASON_ALLSTAR_END::id), E_MATCHROOM_NOT_FOUND_MATCH);
    ExpectThatItIsOver();
}

TEST_F(AllStarGame, ASeasonThatBeganWithoutItGoesOnWithoutIt) {
    store.Run("UPDATE season SET calendar = 1");
    ASSERT_TRUE(Restart());
    ExpectThatItIsOver();
    EXPECT_FALSE(OpenAllStars());
}

TEST_F(AllStarGame, WhoBeginsTheRoundsOwnGameHasPassedItOver) {
    ASSERT_TRUE(Open());
    ASSERT_TRUE(Restart());
    EXPECT_FALSE(league().isPlayAllStar());
    ASSERT_TRUE(Resume().isOK());
    PlayQuickly();
    ASSERT_TRUE(FinishRound());
    EXPECT_EQ(league().roundNumber(), marked + 1);
}

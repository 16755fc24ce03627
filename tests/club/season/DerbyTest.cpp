#include "facts/season/events/DerbyTurn.h"
#include "facts/season/events/HRDerby.h"
#include "facts/season/tables/SeasonScheduleTBL.h"
#include "protocol/packets/DerbyPackets.h"
#include "protocol/season/Derby.h"
#include "tests/club/season/Season.h"

using namespace Net::GProtocol;

namespace {
// A season whose second round holds a derby.
struct SeasonDerby : WithSeason {
    static constexpr int level = 1, marked = 2;

    void SetUp() override {
        WithSeason::SetUp();
        Mark(1);
        ASSERT_TRUE(Found() && Start(level));
        PlayRounds(1);
    }
    void TearDown() override {
        Mark(0);
        WithSeason::TearDown();
    }
    static void Mark(int mark) {
        for (auto& game : SeasonScheduleTBL::GetSchedule(SeasonSpecTBL::CalendarAfter(0), level))
            if (game.round == marked) const_cast<SeasonScheduleData&>(game).hrDerby = mark;
    }

    bool AskForDerby() {
        OnSend_R_SEASON_HRDERBY_INFO();
        return Answered(Net::A_SEASON_HRDERBY_INFO::id);
    }
    static Match::HRDerby& derby() { return *league().hrDerby; }
    static std::vector<int> Entrants() {
        std::vector<int> cards;
        for (auto& entrant : derby().players.players) cards.push_back(entrant.cardUID());
        return cards;
    }
    static Net::R_SEASON_HRDERBY_RESULT RoundOf(int round, std::initializer_list<int> awayHomeRuns) {
        Net::R_SEASON_HRDERBY_RESULT told{uint8_t(round)};
        for (int homeruns : awayHomeRuns) told.duels.push_back({uint8_t(homeruns), 3, 130, 120});
        return told;
    }
    auto Tell(const Net::R_SEASON_HRDERBY_RESULT& round) { return Ask<Net::A_SEASON_HRDERBY_RESULT>(round); }
};
}  // namespace

TEST_F(SeasonDerby, ItsEntrantsStayAndEachRoundCountsOnce) {
    ASSERT_TRUE(league().isPlayHRDerby());
    Tell(RoundOf(1, {4, 4, 4, 4}));
    EXPECT_NE(code, Net::ReturnCode::S_SUCCESS) << "nobody has entered yet";
    ASSERT_TRUE(AskForDerby());
    const auto entrants = Entrants();
    const auto seed = derby().seed;
    ASSERT_EQ(entrants.size(), 8u);
    EXPECT_EQ(std::ranges::count(derby().players.players, true, &Match::HRDerbyPlayer::isUserCtrl), 1);

    for (auto& refused : {RoundOf(1, {4, 4, 3, 4}), RoundOf(1, {4, 4, 4}), RoundOf(2, {4, 4}), RoundOf(0, {}),
                          RoundOf(4, {4}), RoundOf(255, {})}) {
        Tell(refused);
        EXPECT_NE(code, Net::ReturnCode::S_SUCCESS) << int(refused.round) << ' ' << refused.duels.size();
    }
    for (auto& round : {RoundOf(1, {4, 2, 4, 9}), RoundOf(2, {4, 2}), RoundOf(3, {5})}) {
        SCOPED_TRACE(int(round.round));
        EXPECT_EQ(derby().roundNumber(), round.round);
        const size_t told = Tell(round).duels.size();
        EXPECT_EQ(code, Net::ReturnCode::S_SUCCESS);
        EXPECT_EQ(Tell(RoundOf(round.round, {9, 9, 9, 9})).duels.size(), told) << "it counted before";
        EXPECT_EQ(code, Net::ReturnCode::S_SUCCESS);

        ASSERT_TRUE(Reload() && Load() && AskForDerby());  // whoever is killed
        EXPECT_EQ(Entrants(), entrants);
        EXPECT_EQ(derby().seed, seed);
    }
    EXPECT_TRUE(derby().isOver());
    EXPECT_EQ(derby().rounds.GetRoundWinner(3, 1)->totalCount, 17);
    EXPECT_FALSE(league().isPlayHRDerby());

    OnSend_R_SEASON_DESTROY();
    ASSERT_TRUE(Answered(Net::A_SEASON_DESTROY::id));
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM seasonDerby"), 0);
}

TEST_F(SeasonDerby, HisOwnDuelIsKeptAtOnceAndTheRoundWaitsForTheOthers) {
    ASSERT_TRUE(AskForDerby());
    const auto bat = [](int homeruns) {
        derby().GetPlayerRound()->GetUserPlayer()->SetHomerun(homeruns, 130, 0, 0);
        derby().GetPlayerRound()->GetAIPlayer()->SetHomerun(3, 120, 0, 0);
        OnSend_R_SEASON_HRDERBY_RESULT();
    };
    bat(4);
    ASSERT_TRUE(Answered(Net::A_SEASON_HRDERBY_RESULT::id));
    ASSERT_TRUE(Reload() && Load() && AskForDerby());  // he closes the game while his man is cheered
    EXPECT_EQ(derby().roundNumber(), 1);
    EXPECT_TRUE(derby().GetPlayerRound()->isPlaying);
    EXPECT_EQ(derby().GetPlayerRound()->GetUserPlayer()->totalCount, 4);
    Tell(RoundOf(2, {4, 2}));
    EXPECT_NE(code, Net::ReturnCode::S_SUCCESS) << "the others haven't batted";

    for (auto* duel : derby().rounds.GetRounds(derby().roundNumber(), true)) {
        EXPECT_FALSE(duel->isPlaying);
        ReckonDuel(derby(), *duel);
    }
    bat(2);
    ASSERT_TRUE(Answered(Net::A_SEASON_HRDERBY_RESULT::id));
    EXPECT_EQ(derby().roundNumber(), 2);
    EXPECT_EQ(derby().GetPlayerRound(1)->GetUserPlayer()->totalCount, 4) << "a duel is decided once";
    EXPECT_TRUE(derby().GetPlayerRound());
}

TEST_F(SeasonDerby, WhoLeftTheClubStillHitsForItAndANewLineupSendsSomebody) {
    store.Run("DELETE FROM seasonRecord WHERE span = 0 AND team = ?", club().teamTID);
    ASSERT_TRUE(AskForDerby());
    const auto entrants = Entrants();
    const int own = derby().players.FindUserControlPlayer()->cardUID();
    store.Run("DELETE FROM card WHERE uid = ?", own);
    ASSERT_TRUE(Reload() && Load() && AskForDerby());
    EXPECT_EQ(Entrants(), entrants);
    EXPECT_TRUE(derby().GetPlayerRound()->GetUserPlayer()->player->player->playerData());
}

TEST_F(SeasonDerby, TheDuelsReckonedInTheGameAreThoseThatCount) {
    ASSERT_TRUE(AskForDerby());
    while (!derby().isOver()) {
        for (auto* duel : derby().rounds.GetRounds(derby().roundNumber(), false)) ReckonDuel(derby(), *duel);
        const int round = derby().roundNumber(), homeruns = derby().rounds.GetRound(round, 1)->awayPlayer->totalCount;
        OnSend_R_SEASON_HRDERBY_RESULT();
        ASSERT_TRUE(Answered(Net::A_SEASON_HRDERBY_RESULT::id));
        EXPECT_EQ(derby().roundNumber(), round + 1);
        EXPECT_EQ(derby().rounds.GetRound(round, 1)->awayPlayer->totalCount, homeruns);
    }
    OnSend_R_SEASON_DESTROY();
    ASSERT_TRUE(Answered(Net::A_SEASON_DESTROY::id) && Start(level));
    EXPECT_FALSE(AskForDerby()) << "none is due in this round";
}

#include "cards/PlayerBase.h"
#include "cards/PlayerFactory.h"
#include "cards/club/Development.h"
#include "match/data/Exhibition.h"
#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "match/rules/simulator/MatchSimulator.h"
#include "runtime/base/Random.h"
#include "tests/club/ladder/Ladder.h"

namespace {
struct Climb : WithLadder {
    Climb() { Random::SeedAll(2); }  // before the club is founded: its cards are drawn too

    static PlayerList Field(const std::vector<Net::MATCH_PLAYER>& side) {
        PlayerList players;
        for (auto& told : side) {
            auto card = players.emplace_back(PlayerFactory::BuildNewCard(told.cardUID, told.cardTID));
            MyClub::Develop(*card, {told.exp, told.trainingCount, told.trainingStats, told.skillTIDs, told.enhance, 0});
            card->pitcherPosition = PlayerPosition(told.places.pitcherPosition);
            card->batterPosition = PlayerPosition(told.places.batterPosition);
            if (told.places.pitcherSlot != 255) card->pitcherIndex = told.places.pitcherSlot;
            if (told.places.batterSlot != 255) card->batterIndex = told.places.batterSlot;
        }
        return players;
    }
    // Played by the simulator, and booked.
    Net::A_VERSUS_HIGHLIGHT_MATCH_END PlayForReal(int number) {
        const auto joined = Join();
        auto match = Match::Exhibition::Scheduled(number).Describe();
        match->teamMgr.awayTeam()->players = Field(joined.sides.players[0]);
        match->teamMgr.homeTeam()->players = Field(joined.sides.players[1]);
        match->teamMgr.awayTeam()->starter = joined.teams[0].starter;
        match->teamMgr.homeTeam()->starter = joined.teams[1].starter;
        Match::Instance::Initialize(match, {}, true);
        Match::Instance::matchSimulator->Play();
        const auto& result = Match::Instance::gameInfo();
        const int runs[] = {result.awayScore(), result.homeScore()};
        Match::Instance::Destroy();
        const size_t own = SideOf(joined);
        Report(joined, runs[own], runs[!own]);
        return End(EndOf(joined, runs[own], runs[!own]));
    }
};
}  // namespace

// A club that was founded and then looked after for a while: its players are enhanced a little. A match takes three to
// five minutes. Of ten other seeds one needs three, one over 160, and most about 28.
TEST_F(Climb, TakesAFewHoursToTheTopTen) {
    constexpr int matchesOfAFewHours = 60, levels = 2, top = 10;
    store.Run("UPDATE card SET enhance = ? WHERE account = ?", levels, account());
    Place(4);
    int matches = 0;
    for (int rank = INT32_MAX; rank > top && matches <= matchesOfAFewHours; rank = PlayForReal(++matches).ladderRank)
        ASSERT_EQ(code, Net::ReturnCode::S_SUCCESS);
    RecordProperty("matches", matches);
    EXPECT_LE(matches, matchesOfAFewHours);
}

/*
 * Writes a Standing into the GameLoader, so that a match begins in the middle of a game, and
 * describes a running match as text. TakeUp needs both teams in teamMgr beforehand, because it
 * takes the runners and their pitcher from the lineups.
 */
#include "match/data/Standing.h"

#include "facts/match/DataManager.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/records/PlayerRecorder.h"
#include "match/rules/change/Change.h"
#include "runtime/base/Format.h"

namespace Match {
void TakeUp(DataManager& data, const Standing& standing) {
    GameLoader& loader = *data.gameLoader;
    loader.isContinue = true;
    loader.playInning = standing.inning;
    loader.playInningType = standing.half;
    loader.outCount = standing.outs;
    loader.ballCount = standing.balls;
    loader.strikeCount = standing.strikes;
    // All runs are booked in inning 1, whatever the inning is: the total is right, the score by
    // innings is not.
    loader.awayTeamInfo.inningScore = {{1, uint16_t(standing.awayRuns)}};
    loader.homeTeamInfo.inningScore = {{1, uint16_t(standing.homeRuns)}};

    const bool isTop = standing.half == InningType::Top;
    auto batting = isTop ? data.teamMgr.awayTeam() : data.teamMgr.homeTeam();
    auto fielding = isTop ? data.teamMgr.homeTeam() : data.teamMgr.awayTeam();
    (isTop ? loader.awayTeamInfo : loader.homeTeamInfo).batterIndex = standing.batter;
    const std::array bases{&loader.runner_01base, &loader.runner_02base, &loader.runner_03base};
    for (char base : standing.runners) {
        // The man on first is one place before the batter, the man on third three places. In an
        // order of nine, batter 3 with "13" puts slot 2 on first and slot 0 on third. Adding the
        // count first keeps the slot from going negative: batter 0 has slot 8 on first.
        int slot = (standing.batter + battingOrderCount - (base - '0')) % battingOrderCount;
        *bases.at(base - '1') = {batting->GetLineupBatter(slot)->cardTID(), fielding->startPitcher()->cardTID()};
    }
}

static std::string StandingOf(const Team& team) {
    std::string told = Format("due up {0}, {1} has thrown {2}\n", team.curBattingOrder, team.pitcher()->cardTID(),
                              team.pitcher()->pitchCount);
    for (auto& player : team.players) {
        told += Format("{0} bats {1} at {2}:", player->cardTID(), player->batterIdx(), +player->batterPos());
        // The counters go out unnamed and in their stored order, so two texts can be compared only
        // as a whole or place by place.
        for (int count : player->batterRec()->record) told += Format(" {0}", count);
        for (int count : player->pitcherRec()->record) told += Format(" {0}", count);
        told += Format(", used {0}\n", int(player->useStamina));
    }
    return told;
}

std::string StandingOf(const GameManager& gameMgr) {
    const GameInfo& game = *gameMgr.gameInfo;
    const auto runners = Change::CardsOnBase();
    return Format("{0} {1}, {2}:{3}, {4} out, {5}-{6}, on base {7} {8} {9}\n", NameOf(game.inningType()), game.inning(),
                  game.awayScore(), game.homeScore(), game.outCount(), game.ballCount(), game.strikeCount(), runners[0],
                  runners[1], runners[2]) +
           StandingOf(*gameMgr.awayTeam) + StandingOf(*gameMgr.homeTeam);
}
}  // namespace Match

#include "match/data/Standing.h"

#include "match/data/DataManager.h"

namespace Match {
void TakeUp(DataManager& data, const Standing& standing) {
    GameLoader& loader = *data.gameLoader;
    loader.isContinue = true;
    loader.playInning = standing.inning;
    loader.playInningType = standing.half;
    loader.outCount = standing.outs;
    loader.ballCount = standing.balls;
    loader.strikeCount = standing.strikes;
    loader.awayTeamInfo.inningScore = {{1, uint16_t(standing.awayRuns)}};
    loader.homeTeamInfo.inningScore = {{1, uint16_t(standing.homeRuns)}};

    const bool isTop = standing.half == InningType::Top;
    auto batting = isTop ? data.teamMgr.awayTeam() : data.teamMgr.homeTeam();
    auto fielding = isTop ? data.teamMgr.homeTeam() : data.teamMgr.awayTeam();
    (isTop ? loader.awayTeamInfo : loader.homeTeamInfo).batterIndex = standing.batter;
    const std::array bases{&loader.runner_01base, &loader.runner_02base, &loader.runner_03base};
    for (char base : standing.runners) {
        int slot = (standing.batter + battingOrderCount - (base - '0')) % battingOrderCount;
        *bases.at(base - '1') = {batting->GetLineupBatter(slot)->cardTID(), fielding->startPitcher()->cardTID()};
    }
}
}  // namespace Match

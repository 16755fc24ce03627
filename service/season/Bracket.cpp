#include "service/season/Bracket.h"

#include "facts/season/tables/SeasonPostSeasonTBL.h"
#include "service/server/Handler.h"

namespace Service::Season {
Series::Series(const SeasonPostSeasonMatchData& row, int level, int firstTID, int secondTID)
    : stage(row.seriesType),
      level(level),
      winsNeeded(row.victoryPoint),
      firstTID(firstTID),
      secondTID(secondTID),
      firstWins(row.bonusPoint) {}

Series Series::Current(Session& player, const State& state) {
    const auto seeds = Standings(player, state).teamRanks;
    const auto games = Games(player);
    int climberTID = 0;
    auto seated = [&](int seedNo) { return seedNo ? seeds.at(size_t(seedNo - 1))->teamID : climberTID; };
    for (auto& row : SeasonPostSeasonTBL::GetDatas(state.seasonCalendar().postSeasonCase())) {
        Series series(row, state.level, seated(row.firstSeedNo), seated(row.secondSeedNo));
        for (auto& game : games)
            if (game.stage == series.stage) series.Count(game);
        if (series.stage == state.stage) return series;
        climberTID = series.winnerTID();
    }
    throw Refusal{E_UNKNOWN};
}

Game Series::NextGame() const {
    auto row = SeasonPostSeasonScheduleTBL::GetScheduleData(level, stage, played + 1);
    const bool isFirstAtHome = row->homeTeam == SeasonPostSeasonScheduleData::firstTeamKey;
    return {.stage = stage,
            .round = played + 1,
            .awayTID = isFirstAtHome ? secondTID : firstTID,
            .homeTID = isFirstAtHome ? firstTID : secondTID};
}

void Series::Count(const Game& game) {
    ++played;
    firstWins += game.Lead(firstTID) > 0;
    secondWins += game.Lead(secondTID) > 0;
}

int Series::winnerTID() const { return secondWins >= winsNeeded ? secondTID : firstWins >= winsNeeded ? firstTID : 0; }
}  // namespace Service::Season

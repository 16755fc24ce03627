#pragma once
#include <algorithm>

#include "facts/match/GameEndRules.h"
#include "facts/match/GameLoader.h"

namespace Match {
// A match's end credits its pitchers, and must do so exactly once: one that was broken off between its last play and
// that goes back into the match, which ends it at once.
inline bool AreBooksClosed(const GameLoader& game, int inningLimit) {
    auto hasLoser = [](const xTeamLoadInfo& side) {
        return std::ranges::count(side.pitcherRecords, +PitcherRecordType::Lose, &xPlayerRecord::recordType) > 0;
    };
    if (game.IsGameEnd()) return hasLoser(game.awayTeamInfo) || hasLoser(game.homeTeamInfo);
    return GameEndRules::IsGameEnd({game.playInning, game.playInningType == InningType::Bottom, game.outCount,
                                    game.awayTeamInfo.score(), game.homeTeamInfo.score()},
                                   inningLimit);
}
}  // namespace Match

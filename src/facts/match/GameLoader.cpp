/*
 * Adds up a side's innings, tells whether the standing is decided, and carries the scores to a
 * scoreboard.
 */
#include "facts/match/GameLoader.h"

#include "facts/match/GameEndRules.h"
#include "facts/match/GameScoreboard.h"

namespace Match {
int xTeamLoadInfo::score() const {
    int sum = 0;
    for (auto& box : inningScore) sum += box.score;
    return sum;
}

bool GameLoader::IsGameEnd() const {
    return GameEndRules::IsDecided(
        {playInning, playInningType == InningType::Bottom, outCount, awayTeamInfo.score(), homeTeamInfo.score()});
}

// Scores are added to what the board already shows: 2 on top of 1 gives 3. So the board should be
// fresh, and a second call would count every run twice.
void GameLoader::ApplyGameScore(GameScoreboard& board) const {
    auto write = [&](const xTeamLoadInfo& side, InningType half) {
        for (auto& box : side.inningScore)
            if (box.score > 0)
                board.SetInningScore(box.inning, half, board.GetInningScore(box.inning, half) + box.score);
    };
    write(awayTeamInfo, InningType::Top);
    write(homeTeamInfo, InningType::Bottom);
    board.SetInning(playInning);
    board.SetInningType(playInningType);
}
}  // namespace Match

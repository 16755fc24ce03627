#pragma once

// When a game is over. The match server asks the same.
namespace Match::GameEndRules {
inline constexpr int lastRegularInning = 9;  // shorter games start later
inline constexpr int outsOfAHalf = 3;

struct Standing {
    int inning = 1;
    bool isBottom = false;
    int outCount = 0;
    int awayScore = 0, homeScore = 0;
};

inline bool IsDecided(const Standing& game) {
    if (game.inning < lastRegularInning) return false;
    const bool isHalfOver = game.outCount >= outsOfAHalf;
    if (game.homeScore > game.awayScore) return game.isBottom || isHalfOver;
    return game.awayScore > game.homeScore && game.isBottom && isHalfOver;
}

// Decided, or drawn after the last inning that may be played.
inline bool IsGameEnd(const Standing& game, int inningLimit) {
    const bool isInningOver = game.isBottom && game.outCount >= outsOfAHalf;
    return IsDecided(game) || (isInningOver && game.inning >= lastRegularInning && game.inning >= inningLimit);
}
}  // namespace Match::GameEndRules

#pragma once
#include <array>

#include "facts/ladder/LadderType.h"
#include "facts/match/DataManager.h"

// What the pages after a match read from it.
namespace Match {
ENUM(MatchResult, Win, Lose, Draw)

constexpr InningType BattingHalf(FieldType side) {
    return side == FieldType::Away ? InningType::Top : InningType::Bottom;
}
constexpr FieldType OtherSide(FieldType side) { return side == FieldType::Away ? FieldType::Home : FieldType::Away; }

// Who has left a match of two people has lost it, whatever the score; when both have, both.
MatchResult ResultOf(int lead, bool hasLeft, bool hasOtherLeft);
FieldType Winner(const GameResult& result);        // Max after a draw
bool isWonByScore(const GameResult& result);       // and not because the other has left
MatchResult UserResult(const GameResult& result);  // whoever only watched hasn't lost
const TeamRecord& RecordOf(const GameResult& result, FieldType side);

// While that side was batting
int CountPlays(const GameSituation& plays, FieldType side, GameSituationType type);
int CountHits(const GameSituation& plays, FieldType side);

// A championship knows no draws: more home runs decide, then more hits, then fewer strikeouts, then the away side wins.
struct LevelMatch {
    struct Step {
        int away = 0, home = 0;
        FieldType better = FieldType::Max;
    };
    explicit LevelMatch(const GameSituation& plays);

    std::array<Step, 3> steps;
    size_t stepsTaken = 0;
    FieldType winner = FieldType::Away;
};

// Of a match between clubs: those of the highlight ladder are simulated.
inline MyClub::LadderType LadderOf(const DataManager& match) {
    return match.playType == PlayType::Simulation ? MyClub::LadderType::Highlight : MyClub::LadderType::Action;
}
}  // namespace Match

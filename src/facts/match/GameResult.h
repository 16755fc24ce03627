#pragma once
#include "account/UserPlayPattern.h"
#include "facts/match/FieldType.h"
#include "facts/match/GameScoreboard.h"
#include "facts/match/GameSituation.h"
#include "runtime/object/Shared.h"

class TeamRecord;

namespace Match {
// A match that is over, as the rest of the game sees it.
class GameResult {
public:
    void Clear() { *this = {}; }
    bool isValid() const { return bool(gameScore); }

    // Only of a valid one
    int awayScore() const { return gameScore->awayScore(); }
    int homeScore() const { return gameScore->homeScore(); }
    int awayDeltaScore() const { return awayScore() - homeScore(); }
    int homeDeltaScore() const { return -awayDeltaScore(); }
    int awayPitcherTID() const { return awayDeltaScore() > 0 ? winPitcherTID : losePitcherTID; }
    int homePitcherTID() const { return homeDeltaScore() > 0 ? winPitcherTID : losePitcherTID; }
    // 0 after a draw
    int winUserID() const;
    int loseUserID() const;
    int winTeamTID() const;
    int loseTeamTID() const;

    Shared<GameScoreboard> gameScore;
    Shared<GameSituation> gameSituation;
    Shared<UserPlayPattern> userPlayPattern;
    Shared<TeamRecord> awayTeamRecord, homeTeamRecord;
    int winPitcherTID = 0, losePitcherTID = 0, savePitcherTID = 0;
    int awayStarterTID = 0, homeStarterTID = 0;
    FieldType forfeitedBy = FieldType::Max;  // who has left a match of two people has lost it, whatever the score

private:
    const TeamRecord* RecordOf(bool isWinner) const;
};
}  // namespace Match

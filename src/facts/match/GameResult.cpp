/*
 * Tells winner and loser by the sign of the away side's lead, and gives 0 where no record is
 * found.
 */
#include "facts/match/GameResult.h"

#include "cards/records/TeamRecord.h"

namespace Match {
const TeamRecord* GameResult::RecordOf(bool isWinner) const {
    if (!awayDeltaScore()) return nullptr;
    // The away side is meant when both tests agree. At 3 to 5 its lead is -2, so asking for the
    // loser gives the away record.
    return ((awayDeltaScore() > 0) == isWinner ? awayTeamRecord : homeTeamRecord).get();
}

int GameResult::winUserID() const { return RecordOf(true) ? RecordOf(true)->userID : 0; }
int GameResult::loseUserID() const { return RecordOf(false) ? RecordOf(false)->userID : 0; }
int GameResult::winTeamTID() const { return RecordOf(true) ? RecordOf(true)->teamTID : 0; }
int GameResult::loseTeamTID() const { return RecordOf(false) ? RecordOf(false)->teamTID : 0; }
}  // namespace Match

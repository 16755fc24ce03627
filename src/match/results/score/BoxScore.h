#pragma once
#include <string>

#include "match/results/MatchOutcome.h"

class BatterRecord;
class PitcherRecord;

// What stands in a box score.
namespace BoxScore {
// Its columns. An inning's has the inning's number.
ENUM(RecordType, Position, Inning01, Inning02, Inning03, Inning04, Inning05, Inning06, Inning07, Inning08, Inning09,
     Inning10, Inning11, Inning12, AB, H, RBI, R, BA, WinLose, Game, Win, Lose, Save, Inning, OpponentBat, PitchCount,
     PHit, BSD, HRA, SO_K, ER, ERA)

constexpr bool IsInning(RecordType column) { return column >= RecordType::Inning01 && column <= RecordType::Inning12; }

// Of a match that began late the first column is the inning in which it began.
struct Innings {
    explicit Innings(const Match::GameSituation& plays);
    RecordType Shown(RecordType column) const { return IsInning(column) ? RecordType(+column + first - 1) : column; }
    bool isPlayed(RecordType column) const { return !IsInning(column) || +Shown(column) <= last; }
    bool fillsMoreThanAPage() const { return last - first >= 9; }

    int first = 1, last = 9;  // the ninth at least
};

std::string GetRecordName(RecordType column);
std::string GetPitcherRecord(RecordType column, const PitcherRecord& record);
std::string GetBatterRecord(RecordType column, const BatterRecord& record, const Match::GameSituation::List& hisPlays);

// What came of his turns at bat in an inning: the first two.
std::vector<Match::GameSituationType> TurnsAtBat(int inning, const Match::GameSituation::List& hisPlays);

// Home runs, triples, doubles, errors, steals, pick-offs and double plays, each kind under its title.
std::string NotablePlays(const Match::GameSituation& plays, FieldType side);
}  // namespace BoxScore

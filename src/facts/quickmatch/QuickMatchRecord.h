#pragma once
#include <string>
#include <vector>

namespace QuickMatch {
// A match that is over.
struct RecordData {
    int awayTeamTID = 0, homeTeamTID = 0;
    int year = 9999, month = 9, day = 9;
    int awayScore = 0, homeScore = 0;
    int state = 0;  // 0 the player won, 1 he lost, 2 a draw
    int winPitcherTID = 0, losePitcherTID = 0;
    std::string name;  // of his opponent
    bool isHome = false;
    bool hasLeft = false;     // before the end, and so lost
    bool isWalkover = false;  // the other one has, and so this one has won
};

// How an account did in one kind of quick match.
struct Record {
    int win = 0, lose = 0, draw = 0;
    std::vector<RecordData> lstHistory;  // the latest first
};
}  // namespace QuickMatch

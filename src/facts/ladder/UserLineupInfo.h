#pragma once
#include <optional>

#include "cards/Roster.h"

namespace Net {
// Another player's club, to look at.
struct UserLineupInfo {
    struct Record {
        float winRate() const {  // in percent
            int games = winCount + drawCount + loseCount;
            return winCount > 0 ? float(winCount) / float(games) * 100 : 0;
        }

        int winPoint = 0, winCount = 0, loseCount = 0, drawCount = 0, streakCount = 0, prevRank = 0;
    };

    int accountID = 0;
    int64_t accountExp = 0;
    std::string accountName;
    int teamTID = 0, emblemTID = 0;
    int uniformTID = 0, uniformEffTID = 0, patchTID = 0, patchEffTID = 0;
    int staffTID = 0, staffGrade = 0;  // the head coach
    Shared<Roster> teamRoster = MakeShared<Roster>();
    std::map<int, int> teamDecks;  // by open slot
    std::optional<Record> actionRec, highlightRec;
};
}  // namespace Net

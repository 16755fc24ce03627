#pragma once
#include "cards/items/ItemUnit.h"
#include "cards/records/TeamRecord.h"
#include "facts/ladder/LadderHistory.h"
#include "facts/ladder/LadderType.h"
#include "facts/match/DataManager.h"
#include "foundation/timers/ExpireTimer.h"

class PlayerBase;
struct MyClubVersusGradePointData;

namespace MyClub {
struct LadderRank {
    void SetRank(int type, int rank, int winPoint);

    int rank = 0;  // below 1: none yet
    int winPoint = 0;
    int grade = 0;  // a row of MyClubVersusGroupTBL
};

// A club in a match on a ladder.
struct LadderMatchTeam {
    int userKey = 0;  // the account; the team's number for the computer
    int teamTID = 0, emblem = 0;
    std::string name;
    LadderRank rank;
    Shared<PlayerBase> pitcher;  // who starts
    int pitcherIdx = 0;
};

// The match that is being prepared, or was played last.
struct LadderMatchInfo {
    bool IsHome() const;  // is the player at home?
    FieldType GetUserField() const { return IsHome() ? FieldType::Home : FieldType::Away; }

    LadderType ladderType = LadderType::Action;
    int stadiumID = 0;
    LadderMatchTeam awayTeam, homeTeam;
    bool isPlacementMatch = false;
    bool useHighlightSkip = false;  // he spends a ticket to see only the result
};

struct LadderRecord {
    int gameCount() const { return winCount + drawCount + loseCount; }
    float winRate() const { return winCount > 0 ? float(winCount) / float(gameCount()) : 0; }

    int winCount = 0, drawCount = 0, loseCount = 0, forfeit = 0;  // of this season
    int rowWinCount = 0, rowLoseCount = 0;
    std::vector<LadderRecentRecord> teamRecentRecords;  // at most ten, the newest first
    TeamRecord playerSeasonRecord, playerTotalRecord;   // of the cards that the club still has
};

// How a ladder's season ended for the player.
struct LadderSeasonReward {
    LadderType type = LadderType::Action;
    int seasonIdx = 0;  // 0: there is nothing to tell
    int gradePoint = 0, rank = 0;
    int successiveCount = 0, successiveRank = 0;
    int homerunCount = 0, homerunRank = 0;
    int strikeOutCount = 0, strikeOutRank = 0;
};

struct LadderInfo {
    static constexpr size_t recentMatches = 10;

    bool isAction() const { return type == LadderType::Action; }
    void SetCurrRank(int rank, int rankPoint) { curRank.SetRank(+type, rank, rankPoint); }
    Row<MyClubVersusGradePointData> gradeData() const;      // none for a grade that only a rank gives
    Row<MyClubVersusGradePointData> nextGradeData() const;  // none above the highest

    LadderType type = LadderType::Action;
    LadderRank curRank;
    LadderMatchInfo matchInfo{type};
    LadderRecord record;
    LadderHistory history;
    ExpireTimer expireSeason;
    LadderSeasonReward seasonReward;

    bool isContinue = false;  // the service holds a match that isn't finished
    bool isOpponentFound = false;
    bool isStartSeason = false;   // a new season has begun, and the lobby tells of it
    bool receivedPacket = false;  // the lobby may open at once
};

// Where an account stands on both.
struct Ladders {
    LadderInfo& GetLadder(int type) { return type == +LadderType::Action ? action : highlight; }
    void SetLadder(int type, int rank, int rankPoint) {  // other types change nothing
        if (type == +LadderType::Action || type == +LadderType::Highlight) GetLadder(type).SetCurrRank(rank, rankPoint);
    }

    LadderInfo action{LadderType::Action}, highlight{LadderType::Highlight};
    int seasonNo = 0;
    Shared<Match::DataManager> matchDataMgr = MakeShared<Match::DataManager>();  // of his next match
};
}  // namespace MyClub

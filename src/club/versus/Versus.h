#pragma once
#include "cards/records/TeamRecord.h"
#include "club/versus/VersusHistory.h"
#include "club/versus/VersusType.h"
#include "foundation/timers/ExpireTimer.h"
#include "match/data/DataManager.h"

namespace MyClub {
struct VersusRank {
    void SetRank(int type, int rank, int winPoint);

    int rank = 0;  // below 1: none yet
    int winPoint = 0;
    int grade = 0;  // a row of MyClubVersusGroupTBL
};

struct VersusRecord {
    int winCount = 0, drawCount = 0, loseCount = 0;
    int rowWinCount = 0, rowLoseCount = 0;
    PlayCounts lstSeasonBatterUID{}, lstSeasonPitcherUID{};  // the club's totals in this season
    TeamRecord playerSeasonRecord;
};

struct VersusInfo {
    void SetCurrRank(int rank, int rankPoint) { curRank.SetRank(+type, rank, rankPoint); }

    VersusType type = VersusType::Action;
    VersusRank curRank;
    VersusRecord record;
    ExpireTimer expireSeason;
    VersusHistory history;
};

// Where an account stands on both.
struct Versus {
    VersusInfo& GetVersusInfo(int type) { return type == +VersusType::Action ? action : highlight; }
    void SetVersusInfo(int type, int rank, int rankPoint) {  // other types change nothing
        if (type == +VersusType::Action || type == +VersusType::Highlight)
            GetVersusInfo(type).SetCurrRank(rank, rankPoint);
    }

    VersusInfo action{VersusType::Action}, highlight{VersusType::Highlight};
    Shared<Match::DataManager> matchDataMgr = MakeShared<Match::DataManager>();  // of his next match
};
}  // namespace MyClub

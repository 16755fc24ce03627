#pragma once
#include "facts/season/schedule/MatchSchedule.h"
#include "facts/season/tables/SeasonPostSeasonTBL.h"

namespace MyClub::Season {
class TeamManager;

// One series of the post-season.
class PostSeasonSchedule {
public:
    struct TEAM {
        int gamePoint() const { return bonusPoint + winCount; }
        bool isValid() const { return teamID > 255; }  // a team has come; until then teamID is the side's key

        int seedNo = 0;
        int teamID = 0;
        int bonusPoint = 0;
        int winCount = 0, loseCount = 0, drawCount = 0;
        bool isUserTeam = false;
    };

    PostSeasonSchedule(const SeasonPostSeasonMatchData& row, int level);

    // Seats those who come from the pennant race, and lays out the games. False when a seed or the games are missing.
    bool ApplyMatchSchedule(const TeamManager& teamMgr);
    bool ApplyMatchTeam(int key, int seedNo, const TeamManager& teamMgr);  // seats one side
    void RefreshSeries();                                                  // counts its games; a draw adds one to play
    void SetStarter(const TeamManager& teamMgr, int slot) const;

    const TEAM* winTeam() const;  // none until it is decided
    const TEAM* loseTeam() const { return !winTeam() ? nullptr : winTeam() == &firstTeam ? &secondTeam : &firstTeam; }
    bool isSeriesEnding() const { return winTeam(); }
    bool isSeriesEnable() const { return secondTeam.seedNo > 0 && matchSchedule.matchCount() > 0; }
    bool isUserMatch() const { return firstTeam.isUserTeam || secondTeam.isUserTeam; }
    int minMatchCount() const { return 2 * maxWinCount - 1; }
    int GetTeamWinCount(int teamID) const { return Side(teamID).winCount; }
    int GetTeamLoseCount(int teamID) const { return Side(teamID).loseCount; }
    int GetTeamDrawCount(int teamID) const { return Side(teamID).drawCount; }

    MatchInfos GatherResultMatches(int firstRound = 1) const;
    MatchInfos GatherDisplayMatches() const;  // those played, and while it is open all that it may still take

    SeriesType seriesType;
    int seriesMatchNo, nextSeriesMatchNo, nextSeriesSeedNo;
    int maxWinCount;
    TEAM firstTeam, secondTeam;
    MatchSchedule matchSchedule;

private:
    TEAM Side(int teamID) const;
    bool MakeUpSchedule(int gameCount);

    int level;
};
}  // namespace MyClub::Season

#pragma once
#include <vector>

#include "club/season/MyClubBriefSeasonInfo.h"

// One series of the post-season.
struct PostSeasonSchedule {
    struct TEAM {
        int teamID = 0;
        int winCount = 0, loseCount = 0;
        bool isUser = false;
    };

    bool isUserMatch() const { return firstTeam.isUser || secondTeam.isUser; }
    int GetTeamWinCount(int teamID) const { return Side(teamID).winCount; }
    int GetTeamLoseCount(int teamID) const { return Side(teamID).loseCount; }

    MyClub::Season::SeriesType seriesType{};
    TEAM firstTeam, secondTeam;

private:
    TEAM Side(int teamID) const {
        return firstTeam.teamID == teamID ? firstTeam : secondTeam.teamID == teamID ? secondTeam : TEAM();
    }
};

// The series that follow the regular season.
class PostSeason {
public:
    const PostSeasonSchedule* FindScheduleByUserMatch(MyClub::Season::SeriesType stage) const {
        for (auto& series : schedules)
            if (series.seriesType == stage && series.isUserMatch()) return &series;
        return nullptr;
    }

    std::vector<PostSeasonSchedule> schedules;
};

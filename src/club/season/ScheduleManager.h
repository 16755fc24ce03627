#pragma once
#include "club/season/PostSeason.h"

// How far the games of a season have come.
class ScheduleManager {
public:
    MyClub::Season::SeriesType seriesType{};
    int roundNumber = 0;  // of that stage, from 1
    int userTeamTID = 0;
    bool isGameReward = true;  // its level pays for each game
    PostSeason postSeason;
};

#pragma once

namespace MyClub::Season {
class ScheduleManager;
class TeamRanking;

constexpr int lastToGoOn = 5;  // the last place that reaches the post-season

// Whether a place in the post-season may hang on that team's next game, were it the last one for all.
bool IsDecider(const TeamRanking& standings, int teamID);
bool IsDecider(const ScheduleManager& league);  // the same for the club's next game, if it is the last of the race
}  // namespace MyClub::Season

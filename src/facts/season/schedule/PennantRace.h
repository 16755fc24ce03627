#pragma once
#include "facts/season/schedule/MatchPlaying.h"

namespace MyClub::Season {
// The regular season.
class PennantRace {
public:
    bool Initialize(const ScheduleInfo& info);  // the level's games, none of them played
    bool ApplyNextRound(const ScheduleInfo& info);

    bool isValid() const { return matchSchedule.matchCount() > 0; }
    int roundNumber() const { return matchPlaying.roundNumber; }
    int maxRoundNumber() const { return matchSchedule.maxRoundNo; }

    MatchSchedule matchSchedule;
    MatchPlaying matchPlaying;
};
}  // namespace MyClub::Season

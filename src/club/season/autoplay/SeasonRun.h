#pragma once
#include "cards/records/TeamRecord.h"
#include "facts/season/league/SeasonTeam.h"

struct MessageBoxData;

namespace MyClub::Season {
// What a run of games has brought the player's club: its results, its place, its star and its gold.
class SeasonRun {
public:
    void Begin();
    void Tell(MessageBoxData& box) const;  // nothing until a game of it has counted

private:
    OtherRecord Results() const;  // of the stage in which it began, and which it may have ended
    const TeamRecord& FiguresOf(const Team& club) const;
    std::string StandingNow() const;
    void TellOfStar(MessageBoxData& box) const;

    SeriesType stage{};
    OtherRecord results;  // before it, like all the others
    int place = 0;        // 0 for who hadn't played yet
    int64_t gold = 0;
    TeamRecord figures;
};
}  // namespace MyClub::Season

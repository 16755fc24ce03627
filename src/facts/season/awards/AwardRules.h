#pragma once
#include <span>
#include <vector>

#include "cards/PlayerPosition.h"
#include "facts/season/awards/PlayerAwardType.h"
#include "facts/season/schedule/SeasonCalendarRules.h"

// The awards, and who may hit in the derby, from the bare figures of a season: so the service says what the game shows.
namespace MyClub::Season {
// Who is chosen for the home run derby.
struct HRDerbyEntrant {
    int teamTID = 0, cardUID = 0, cardTID = 0;
    int seasonCount = 0;  // his home runs so far
};
}  // namespace MyClub::Season

namespace MyClub::Season::AwardRules {
struct OwnCard {
    int uid = 0, tid = 0;
    int slot = -1;  // in the lineup
    PlayerPosition position = PlayerPosition::Max;
};
struct Figures {
    int teamTID = 0, cardUID = 0;
    bool isPitcher = false;
    std::span<const int> counters;
};
struct PennantRace {
    SeasonCalendar season;
    int games = 0;  // of each team
    std::vector<OwnCard> ownCards;
    std::vector<Figures> players;  // who isn't in his team any more is passed over
};

std::vector<PlayerAwardType> WonByOwnTeam(const PennantRace& race);

std::vector<HRDerbyEntrant> Sluggers(const PennantRace& race);  // the best first; none when there aren't enough
}  // namespace MyClub::Season::AwardRules

#pragma once
#include <span>
#include <vector>

#include "cards/PlayerPosition.h"
#include "facts/season/awards/PlayerAwardType.h"
#include "facts/season/schedule/SeasonCalendarRules.h"

// The awards from the bare figures of a season: so the service gives them as the game shows them.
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
}  // namespace MyClub::Season::AwardRules

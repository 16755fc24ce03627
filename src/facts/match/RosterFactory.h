#pragma once
#include "cards/Roster.h"

struct SeasonLineupData;

namespace MyClub::Season {
struct SeasonCalendar;
}

// Rosters of teams that stand in tables. None for a team that isn't there, or when one of its cards is missing.
namespace RosterFactory {
// Takes the place of what the roster holds.
bool BuildRoster_QuickMatch(Shared<Roster>& roster, int teamListTID, int quickTeamTID);
Shared<Roster> BuildRoster_MyClubSelectTeamByGroupTID(int teamGroupTID);
Shared<Roster> BuildRoster_MyClubSelectTeam(int teamTID);
Shared<Roster> BuildRoster_MyClubSeasonAITeam(const MyClub::Season::SeasonCalendar& season, int teamTID);

// Gives a card of the computer what its row and the level's training add.
void SetSeasonPlayer(const Shared<PlayerBase>& card, const SeasonLineupData& row, int seasonLevel);
}  // namespace RosterFactory

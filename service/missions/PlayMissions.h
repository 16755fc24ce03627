#pragma once
#include "facts/missions/play/PlayMissionTables.h"
#include "service/matches/Matches.h"

// The goals of a club's match. Until it is booked their counts are what the game says, and pay nothing.
namespace Service::PlayMissions {
// Counts them from the report. `lineup` has the card's UID for each design.
void Settle(Session& player, Mission::Play::ContentsType mode, const Matches::Report& report,
            const std::map<int, int>& lineup);
void Drop(Session& player, Mission::Play::ContentsType mode);  // no match will come for them
}  // namespace Service::PlayMissions

#pragma once
#include "facts/championship/tables/ChampionshipTeamTables.h"
#include "runtime/object/Shared.h"

class Roster;

namespace Championship {
// The lineup that a room offers, each card known by its design; with the cards that may come in, when a team can be
// made of them. None when one of its cards is missing.
Shared<Roster> BuildPresetRoster(const ChampionshipSetUpTeamData& team, bool withOthers);
}  // namespace Championship

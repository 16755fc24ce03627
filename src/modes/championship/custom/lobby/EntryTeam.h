#pragma once
#include "cards/Roster.h"
#include "facts/championship/data/ChampionshipRoom.h"
#include "runtime/object/Action.h"

namespace Championship {
bool LacksClub(RosterType teams);  // clubs play there, and he has none

// The player chooses what he enters a room with, within its limits; there is none while he opens one. Nothing follows
// when he thinks better of it.
void ChooseTeam(const ChampionshipPlayerTypeOptionData& players, const Shared<RoomInfo>& room,
                Action<int, Shared<Roster>> onChosen);
}  // namespace Championship

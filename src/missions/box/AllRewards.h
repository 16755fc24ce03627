#pragma once
#include "cards/items/ItemUnit.h"
#include "facts/missions/MissionTables.h"
#include "net/Result.h"

// One click takes all that missions and achievements have earned, whichever page it is made on: page after page is
// asked for and paid, and each answer leads on. What it has brought is told once, at the end.
namespace AllRewards {
bool AreWaiting();
void Take();

void OnMissions(MissionTermType term);  // those of that term have come
void OnAchievements();
void OnPaid(const ItemUnits& rewards, bool isAny);  // for a single claim, too
Net::Result OnFailure(const Net::Result& failure);
}  // namespace AllRewards

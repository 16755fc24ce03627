#pragma once
#include <optional>

#include "cards/PlayerBaseList.h"
#include "cards/StatUnit.h"

class Roster;

// Which cards can be enhanced with which, and what a level does for them.
namespace MyClub::Utility {
PlayerList GetEnhanceCard(const PlayerList& cards);                   // those that can rise and have a copy among them
bool IsEqualCard(int cardTID, int cardUID, const PlayerList& cards);  // another copy is among them
PlayerList GetMatEnhanceCard(const PlayerBase& card, const Roster& roster);  // its copies, wherever they are
int GetEnhanceLevel(const PlayerBase& card);
std::optional<int> GetEnhanceChance(const PlayerBase& card, const PlayerBase& copy, int failurePoints);
int64_t GetProtectionCount();  // of the tickets that keep a level

StatUnit GetOriginCardStat(PlayerBase& card);                     // its own ratings and all that the club adds
StatUnit GetEnhanceCardPredictStat(PlayerBase& card, int level);  // with what that one level adds
StatUnit GetStatBeforeEnhance(PlayerBase& card, int prevLevel);   // what they were at that level
int GetCustomCardOverall(bool isPitcher, const StatUnit& stat);
}  // namespace MyClub::Utility

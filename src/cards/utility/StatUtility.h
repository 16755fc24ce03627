#pragma once
#include <cmath>

#include "cards/PlayerBaseList.h"
#include "cards/TeamOverallData.h"

class Roster;

namespace Match {
class xPlayerData;
}

// Values of groups of cards, and what pitching costs. Means are cut to whole numbers.
namespace Manage::Utility {
int GetHighOverall(const PlayerList& cards);
int GetAVGOverall(const PlayerList& cards);
int GetAVGOverall(const PlayerList& cards, PlayerStat stat);
int GetAVGOverall(const PlayerList& cards, PlayerDetailStat stat);
inline int RoundToInt(double value) { return int(std::lround(value)); }  // halves away from 0
int GetFormationDefence(const PlayerList& lineup);                       // how well they play where they stand
int GetPlayerDefence(const Shared<PlayerBase>& card, PlayerPosition position);
TeamOverallData GetOverallData(const Roster& roster);

PlayerStat GetStat(PlayerDetailStat stat);                         // the main rating it belongs to
PlayerDetailStat GetDetailStatByStat(PlayerStat stat, int index);  // its first or second part
void AddStatUnit(StatUnit& total, const StatUnit& statUnit);
void AddAddStat(MyClub::PlayerStatus kind, const StatUnit& statUnit, Match::xPlayerData& player);
void SetAddStat(MyClub::PlayerStatus kind, const StatUnit& statUnit, Match::xPlayerData& player);

void SetPlayerBaseCondition(const Shared<PlayerBase>& card, int conditionTID);  // of today
// What so many pitches leave of a pitcher: stamina first, then he tires.
void CalcStamina(const Shared<PlayerBase>& card, int pitchCount);
}  // namespace Manage::Utility

// For lists of cards to ask
namespace Manage::Player::Utility {
inline bool IsPlayer(const PlayerBase& card) { return true; }
inline bool IsBatter(const PlayerBase& card) { return !card.isPitcher(); }
inline bool IsPitcher(const PlayerBase& card) { return card.isPitcher(); }
bool IsValidAddStat(const StatUnit* statUnit);  // it adds something
}  // namespace Manage::Player::Utility

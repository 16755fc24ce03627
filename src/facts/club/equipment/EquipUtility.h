#pragma once
#include <span>
#include <string>

#include "cards/club/PlayerStatus.h"

namespace Match {
class xPlayerData;
}

// What uniforms and patches add.
namespace MyClub::Utility {
std::string GetTeamEquipEff(int effectTID);  // a line for each group of players
void AddEquipBonus(PlayerStatus source, int effectTID, std::span<Match::xPlayerData> players);
}  // namespace MyClub::Utility

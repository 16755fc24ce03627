#pragma once
#include <optional>
#include <span>
#include <string>

#include "cards/StatUnit.h"
#include "club/PlayerStatus.h"

class PlayerBase;
struct MyClubUniformPatchEffectData;
namespace Match {
class xPlayerData;
}

// What uniforms and patches add.
namespace MyClub::Utility {
std::string GetTeamEquipEff(int effectTID);  // a line for each group of players
std::optional<StatUnit> IsAdjustEquip(const PlayerBase& card, const MyClubUniformPatchEffectData& effect);
bool AdjustEquip(PlayerStatus source, PlayerBase& card, const MyClubUniformPatchEffectData& effect);
void OnActiveEquip(PlayerStatus source, int effectTID, std::span<Match::xPlayerData> players);
}  // namespace MyClub::Utility

#pragma once
#include "cards/PlayerBaseList.h"
#include "cards/items/ItemTBL.h"
#include "facts/club/equipment/EquipTables.h"
#include "facts/club/equipment/EquipType.h"

// What uniforms and patches are, and whom they help.
namespace MyClub::EquipRules {
ItemEffectType EffectTypeOf(EquipType type);
PlayerStatus SourceOf(EquipType type);  // the layer of a card's ratings
bool IsDelChange(EquipType type);       // what is taken off is gone

Row<MyClubUniformPatchStatData> GetBonus(const MyClubUniformPatchEffectData& effect, const PlayerBase& card);
// Cards that it doesn't help keep what they had: clear first.
void ApplyBuff(EquipType type, int effectTID, const PlayerList& cards);
}  // namespace MyClub::EquipRules

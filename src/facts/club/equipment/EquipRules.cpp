#include "facts/club/equipment/EquipRules.h"

#include "cards/club/Bonus.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/club/MyClubLineupDefineTBL.h"

namespace MyClub::EquipRules {
ItemEffectType EffectTypeOf(EquipType type) {
    return type == EquipType::Patch ? ItemEffectType::UniformPatch : ItemEffectType::Uniform;
}

PlayerStatus SourceOf(EquipType type) {
    if (type == EquipType::None) return PlayerStatus::Max;
    return type == EquipType::Patch ? PlayerStatus::Patch : PlayerStatus::Uniform;
}

bool IsDelChange(EquipType type) {
    using enum MyClubCommonDefineData;
    return MyClubCommonDefineTBL::GetData(type == EquipType::Patch ? PatchEquipDeleteOnOff : UniformEquipDeleteOnOff) >
           0;
}

Row<MyClubUniformPatchStatData> GetBonus(const MyClubUniformPatchEffectData& effect, const PlayerBase& card) {
    for (auto& [targetTID, addStatTID] : effect.effects) {
        auto target = MyClubLineupDefineTBL::GetData(targetTID);
        auto bonus = MyClubUniformPatchStatTBL::GetData(addStatTID);
        if (target && bonus && target->IsAdjust(card)) return bonus;
    }
    return {};
}

void ApplyBuff(EquipType type, int effectTID, const PlayerList& cards) {
    auto effect = MyClubUniformPatchEffectTBL::GetData(effectTID);
    if (!effect) return;
    for (auto& card : cards)
        if (auto bonus = GetBonus(*effect, *card)) card->MyClubAddStat(SourceOf(type), ToStatUnit(bonus->addStat));
}
}  // namespace MyClub::EquipRules

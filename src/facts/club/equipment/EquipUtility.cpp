#include "facts/club/equipment/EquipUtility.h"

#include "cards/club/Bonus.h"
#include "cards/utility/StatUtility.h"
#include "cards/utility/TextUtility.h"
#include "cards/xPlayerData.h"
#include "facts/club/MyClubLineupDefineTBL.h"
#include "facts/club/equipment/EquipRules.h"
#include "texts/Staff.h"

namespace MyClub {
std::string Utility::GetTeamEquipEff(int effectTID) {
    using Manage::Utility::GetString;
    std::string text;
    if (auto row = MyClubUniformPatchEffectTBL::GetData(effectTID))
        for (auto& effect : row->effects) {
            auto target = MyClubLineupDefineTBL::GetData(effect.targetTID);
            auto stat = MyClubUniformPatchStatTBL::GetData(effect.addStatTID);
            if (!target) continue;
            if (stat && !text.empty()) text += '\n';
            text += GetString(target->stringID);
            if (stat) text += " : " + GetString(stat->stringID);
        }
    return text.empty() ? GetString(Texts::noEffect) : text;
}

void Utility::AddEquipBonus(PlayerStatus source, int effectTID, std::span<Match::xPlayerData> players) {
    auto effect = MyClubUniformPatchEffectTBL::GetData(effectTID);
    if (!effect) return;
    for (auto& player : players) {
        auto card = player.BuildPlayer();
        if (!card) continue;
        auto bonus = EquipRules::GetBonus(*effect, *card);
        Manage::Utility::SetAddStat(source, bonus ? ToStatUnit(bonus->addStat) : StatUnit(), player);
    }
}
}  // namespace MyClub

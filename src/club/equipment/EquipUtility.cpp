/*
 * Turns the effect row of a uniform or patch into text or stats. A row holds pairs of a player
 * group and an added stat. IsAdjustEquip finds the pair for a card; AdjustEquip then puts its
 * bonus on a card, and OnActiveEquip on the players of a match.
 */
#include "club/equipment/EquipUtility.h"

#include "cards/utility/StatUtility.h"
#include "cards/utility/TextUtility.h"
#include "club/Bonus.h"
#include "club/MyClubLineupDefineTBL.h"
#include "club/equipment/EquipTables.h"
#include "match/data/xPlayerData.h"

namespace MyClub {
std::string Utility::GetTeamEquipEff(int effectTID) {
    using Manage::Utility::GetString;
    constexpr int noEffect = 930535;
    std::string text;
    if (auto row = MyClubUniformPatchEffectTBL::GetData(effectTID))
        for (auto& effect : row->effects) {
            auto target = MyClubLineupDefineTBL::GetData(effect.targetTID);
            auto stat = MyClubUniformPatchStatTBL::GetData(effect.addStatTID);
            if (!target) continue;
            // The break stands before an entry, not after it, so the text neither starts nor ends
            // with one: "A : x", a break, "B : y".
            if (stat && !text.empty()) text += '\n';
            text += GetString(target->stringID);
            if (stat) text += " : " + GetString(stat->stringID);
        }
    return text.empty() ? GetString(noEffect) : text;
}

std::optional<StatUnit> Utility::IsAdjustEquip(const PlayerBase& card, const MyClubUniformPatchEffectData& effect) {
    for (auto& [targetTID, addStatTID] : effect.effects) {
        auto target = MyClubLineupDefineTBL::GetData(targetTID);
        auto stat = MyClubUniformPatchStatTBL::GetData(addStatTID);
        // The first fitting pair wins and later ones are not added, so the order in the row
        // decides for a card that belongs to two groups. A pair with an unknown target or stat is
        // passed over.
        if (target && stat && target->IsAdjust(card)) return ToStatUnit(stat->addStat);
    }
    return {};
}

bool Utility::AdjustEquip(PlayerStatus source, PlayerBase& card, const MyClubUniformPatchEffectData& effect) {
    auto bonus = IsAdjustEquip(card, effect);
    if (bonus) card.MyClubAddStat(source, *bonus);
    return bool(bonus);
}

void Utility::OnActiveEquip(PlayerStatus source, int effectTID, std::span<Match::xPlayerData> players) {
    auto effect = MyClubUniformPatchEffectTBL::GetData(effectTID);
    if (!effect) return;
    // A player without a fitting pair is still written, with a default StatUnit. One for whom
    // BuildPlayer gives no card is skipped.
    for (auto& player : players)
        if (auto card = player.BuildPlayer())
            Manage::Utility::SetAddStat(source, IsAdjustEquip(*card, *effect).value_or(StatUnit()), player);
}
}  // namespace MyClub

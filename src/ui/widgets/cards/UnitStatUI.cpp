/*
 * Lists a card's ratings, one to a slot. Slots come from the template or from Add; Apply writes
 * value and name for each, reading the values through UnitUtil::GetStat.
 */
#include "ui/widgets/cards/UnitStatUI.h"

#include <algorithm>

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/StatKeys.h"

namespace UnitS {
RECORD(Stat)
bool Stat::Read(std::string_view text) { return KindOf<decltype(statType)>().Read(&statType, text); }
}  // namespace UnitS
COMPONENT(UnitStatUI)

void UnitStatUI::Apply(const Shared<PlayerBase>& pBase, UnitEnum::Length length) {
    // Without a player the old texts stay.
    if (!pBase) return;
    for (auto& stat : mStats) {
        ApplyStat(stat, *pBase);
        UIUtil::SetText(stat.txtName, Manage::Utility::GetStatName(stat.statType, length));
    }
}

void UnitStatUI::ApplyStat(const UnitS::Stat& stat, const PlayerBase& pBase) {
    // Writes the value alone, as the name needs a length that only Apply has. No position is
    // given, so D_Position is asked for Max.
    UIUtil::SetText(stat.txtStat, ToText(UnitUtil::GetStat(&pBase, stat.statType, PlayerPosition::Max)));
}

void UnitStatUI::Add(UnitEnum::PlayerStat type, const Ref<Text>& txtValue, const Ref<Text>& txtName) {
    // No slot is made without a text for the value.
    if (!txtValue) return;
    auto& stat = mStats.emplace_back();
    stat.statType = type;
    stat.txtName = txtName;
    stat.txtStat = txtValue;
}

void UnitStatUI::Remove(UnitEnum::PlayerStat type) {
    // Slots after the removed one move down, so indexes for SetItemType change.
    auto stat = std::ranges::find(mStats, type, &UnitS::Stat::statType);
    if (stat != mStats.end()) mStats.erase(stat);
}

void UnitStatUI::SetItemType(const Ref<UnitStatUI>& ui, int index, UnitEnum::PlayerStat statType) {
    // Changes the type but not the screen: the next Apply shows it. A missing widget or an index
    // outside the list is ignored.
    if (ui && index >= 0 && size_t(index) < ui->mStats.size()) ui->mStats[size_t(index)].statType = statType;
}

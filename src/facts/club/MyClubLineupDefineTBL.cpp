#include "facts/club/MyClubLineupDefineTBL.h"

#include "cards/PlayerBase.h"
#include "foundation/tables/TableRegister.h"

TABLE(MyClubLineupDefineTBL)

bool MyClubLineupDefineData::IsAdjust(const PlayerBase& card) const {
    auto slots = card.isPitcher() ? std::span<const int>(pitchers) : batters;
    auto slot = size_t(card.slotIndex());
    return slot < slots.size() && slots[slot] > 0;
}

bool MyClubLineupDefineData::IsIncludedOnly(bool isPitcher) const {
    auto marked = [](int slot) { return slot > 0; };
    return std::ranges::any_of(pitchers, marked) == isPitcher && std::ranges::any_of(batters, marked) != isPitcher;
}

std::vector<Row<MyClubLineupDefineData>> MyClubLineupDefineTBL::GetDatas(std::span<const int> TIDs, bool isPitcher) {
    std::vector<Row<Data>> sets;
    for (auto& set : GetDatas())
        if (std::ranges::count(TIDs, set.TID) && set.IsIncludedOnly(isPitcher)) sets.push_back(&set);
    return sets;
}

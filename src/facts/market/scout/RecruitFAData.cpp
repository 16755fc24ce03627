#include "facts/market/scout/RecruitFAData.h"

#include "cards/PlayerFactory.h"
#include "facts/market/scout/ScoutTables.h"

namespace MyClub {
RecruitFASlot::RecruitFASlot(const MyClubFarmPlayerSlotData& row) : slotTBLData(&row), isOpen(row.isActive) {}

int RecruitFASlot::slotNo() const { return slotTBLData->slotNo; }
MoneyType RecruitFASlot::openMoneyType() const { return slotTBLData->moneyType; }
int64_t RecruitFASlot::openMoney() const { return slotTBLData->moneyValue; }

// The club's data is there before the tables are.
std::vector<RecruitFASlot>& RecruitFAData::slots() {
    if (places.empty())
        for (auto& row : MyClubFarmPlayerSlotTBL::GetDatas()) places.emplace_back(row);
    return places;
}

RecruitFASlot* RecruitFAData::GetSlot(int slotNo) {
    auto slot = std::ranges::find(slots(), slotNo, &RecruitFASlot::slotNo);
    return slot == slots().end() ? nullptr : &*slot;
}

void RecruitFAData::Clear() {
    for (auto& slot : slots()) {
        slot.isOpen = false;
        slot.slotPlayer = {};
    }
}

void RecruitFAData::OnOpen(int slotNo, int cardTID, MoneyType recruitMoneyType, int64_t recruitPrice, bool isBuyToday) {
    auto* slot = GetSlot(slotNo);
    if (!slot) return;
    slot->isOpen = true;
    slot->isBuyToday = isBuyToday;
    slot->slotPlayer = PlayerFactory::BuildNewCard(cardTID);
    slot->recruitMoneyType = recruitMoneyType;
    slot->recruitMoney = recruitPrice;
}

void RecruitFAData::SetBuy(int slotNo) {
    if (auto* slot = GetSlot(slotNo)) slot->isBuyToday = true;
}

int RecruitFAData::AbleRecruitCount() { return int(std::ranges::count_if(slots(), &RecruitFASlot::isAbleRecruit)); }
}  // namespace MyClub

#pragma once
#include <vector>

#include "cards/MoneyType.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/object/Shared.h"

class PlayerBase;
struct MyClubFarmPlayerSlotData;

namespace MyClub {
// A place for a free agent. One that is closed can be opened for a price.
struct RecruitFASlot {
    explicit RecruitFASlot(const MyClubFarmPlayerSlotData& row);

    int slotNo() const;
    bool isValidPlayer() const { return bool(slotPlayer); }
    bool isAbleRecruit() const { return isOpen && !isBuyToday; }
    MoneyType openMoneyType() const;
    int64_t openMoney() const;

    Row<MyClubFarmPlayerSlotData> slotTBLData;
    bool isOpen = false;
    bool isBuyToday = false;
    Shared<PlayerBase> slotPlayer;
    MoneyType recruitMoneyType = MoneyType::Max;
    int64_t recruitMoney = 0;
};

// Whom the club's scouts have found today.
class RecruitFAData {
public:
    std::vector<RecruitFASlot>& slots();  // all places, by their numbers
    void Clear();                         // closes them all
    void OnOpen(int slotNo, int cardTID, MoneyType recruitMoneyType, int64_t recruitPrice, bool isBuyToday);
    void SetBuy(int slotNo);
    void SetExpireTimer(int remainSec) { expireTimer.Active(remainSec); }
    int AbleRecruitCount();

    ExpireTimer expireTimer;  // then others are offered

private:
    RecruitFASlot* GetSlot(int slotNo);

    std::vector<RecruitFASlot> places;
};
}  // namespace MyClub

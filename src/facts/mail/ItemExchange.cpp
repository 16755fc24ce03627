#include "facts/mail/ItemExchange.h"

#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "cards/utility/TextUtility.h"
#include "foundation/app/DataCenter.h"
#include "texts/MailBox.h"

namespace ItemExchange {
static const bool itemExchangeFilled = DataCenter::Inst::Fill<Manager, &DataCenter::Inst::itemExchangeMgr>("itemExchangeMgr");

int64_t GetRemainingItemCount(int itemTID) {
    if (auto owned = ItemManager::Inst().GetItemByTID(itemTID)) return owned->itemCount();
    auto item = ItemTBL::GetData(itemTID);
    return item ? UserInfo::Inst().accountMoney.GetValue(ItemTBL::GetMoneyType(item->itemEffectType)) : 0;
}

int Slot::AbleExchangeCount() const {
    if (sourCount < 1) return 0;
    int64_t affordable = std::min<int64_t>(GetRemainingItemCount(sourTID) / sourCount, INT32_MAX);
    return int(limited() ? std::clamp<int64_t>(totalExchangeCount - takenCount, 0, affordable) : affordable);
}

Slot::State Slot::ExchangeState() const {
    if (limited() && takenCount >= totalExchangeCount) return State::Soldout;
    return AbleExchangeCount() > 0 ? State::Exchangeable : State::Default;
}

std::string Slot::RemainingExchangeCountDesc() const {
    using namespace Manage::Utility;
    return GetStringFormat(Texts::inStock, limited() ? ToText(std::max(totalExchangeCount - takenCount, 0))
                                                     : GetString(Texts::tradedWithoutLimit));
}

Slot* Manager::Find(int slotNum) {
    auto found = std::ranges::find(slots, slotNum, &Slot::SlotNum);
    return found == slots.end() ? nullptr : &*found;
}

bool Manager::ExistsExchangeable() const {
    return std::ranges::any_of(slots, [](auto& slot) { return slot.AbleExchangeCount() > 0; });
}
}  // namespace ItemExchange

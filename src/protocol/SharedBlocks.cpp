#include "protocol/SharedBlocks.h"

#include "cards/items/ItemManager.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"

namespace Net::GProtocol {
void OnRead_GAMEMONEY(const std::vector<GAMEMONEY>& block, GameMoney& wallet) {
    for (auto& money : block) wallet.SetValue(MoneyType(money.moneyType), money.subType, money.value);
    if (&wallet == &UserInfo::Inst().accountMoney) UserInfo::moneyChanged.Raise();
}

void OnRead_GAMENOTI(const std::vector<GAMENOTI>& block) {
    auto& badges = *DataCenter::Inst::notificationMgr;
    for (auto& noti : block) badges.AddData(Notification::Type(int(noti.type)), noti.count, noti.startSec, noti.endSec);
    badges.Refresh();
}

void OnRead_EMBLEM_INFO(const std::vector<EMBLEM_INFO>& block) {
    for (auto& look : block)
        UserInfo::Inst().emblemMgr.Add(
            {look.TID, look.isUsed == 1, look.isPeriod == 1, look.expireHour, look.remainExpireSecond});
}

void OnRead_UISKIN_INFO(const std::vector<UISKIN_INFO>& block) {
    for (auto& look : block)
        UserInfo::Inst().skinMgr.Add(
            {look.TID, look.isUsed == 1, look.isPeriod == 1, look.expireHour, look.remainExpireSecond});
}

void OnRead_ITEM_INFO(const std::vector<ITEM_INFO>& block) {
    for (auto& item : block)
        ItemManager::Inst().AddItem(item.invenUID, item.itemTID, item.count, 0, item.expireTime, item.effectTID);
}

void OnRead_ITEM_TEAM_EQUIPMENT(const std::vector<ITEM_TEAM_EQUIPMENT>& block) {
    for (auto& item : block) ItemManager::Inst().AddItem(item.invenUID, item.itemTID, item.count, 0, 0, item.effectTID);
}

Result OnRead_SPENT_ITEM(int itemUID, int64_t left) {
    enum : uint16_t { itemUnknown = 1001, countsDiffer };
    if (itemUID < 1) return Result::OK();
    auto item = ItemManager::Inst().UseItem(itemUID, 1);
    if (!item) return {0, itemUnknown};
    return item->itemCount() == left ? Result::OK() : Result(0, countsDiffer);
}

void AddMoney(ItemUnits& received, const std::vector<GAMEMONEY>& gained) {
    for (auto& money : gained)
        if (int itemTID = ItemTBL::GetMoneyTID(MoneyType(money.moneyType)); itemTID && money.value > 0)
            received.emplace_back(itemTID, money.value);
}
}  // namespace Net::GProtocol

#include "account/EquipManager.h"

#include <algorithm>

#include "account/UserEmblemListTBL.h"
#include "account/UserInfo.h"
#include "foundation/tables/UserSkinListTBL.h"
#include "foundation/timers/EventTimer.h"

namespace User {
EquipItem::EquipItem(int TID, bool isUsed, bool isPeriod, int expireHour, int remainExpireSecond) : TID(TID) {
    Modify(isUsed, isPeriod, expireHour, remainExpireSecond);
}

void EquipItem::Modify(bool used, bool period, int hours, int remainSecond) {
    isUsed = used;
    isPeriod = period;
    expireHour = hours;
    remainExpireSecond = remainSecond;
    expireTimer = isRunning() ? ExpireTimer::FromSeconds(remainSecond) : ExpireTimer();
}

template <class Table>
void EquipManager<Table>::Initialize() {
    constexpr int allKinds = 0;
    Reset();
    filter.Initialize(Table::GetDatas(), [](auto& data) { return data.isChoice() && data.isOnDisplay(); });
    filter.Add(allKinds);
}

template <class Table>
void EquipManager<Table>::Reset() {
    EventTimer::Inst().RemoveAction(timerID);
    list.clear();
    currentTID.reset();
    filter.Reset();
}

template <class Table>
void EquipManager<Table>::Add(EquipItem item) {
    if (auto data = Table::GetData(item.TID)) filter.Add(data->filterType());
    if (item.isRunning() && item.remainExpireSecond <= 0) return;
    list.push_back(std::move(item));
    UserInfo::changed.Raise();
    EventTimer::Inst().AddAction(
        timerID, 1, [this] { DestroyExpireEquips(); }, true);
}

template <class Table>
bool EquipManager<Table>::Remove(int TID) {
    auto found = std::ranges::find(list, TID, &EquipItem::TID);
    if (found == list.end()) return false;
    if (auto data = Table::GetData(TID)) filter.Remove(data->filterType());
    list.erase(found);
    UserInfo::changed.Raise();
    if (list.empty()) EventTimer::Inst().RemoveAction(timerID);
    return true;
}

template <class Table>
bool EquipManager<Table>::SetCurrent(int TID) {
    if (!isContain(TID)) return false;
    currentTID = TID;
    OnCurrentChanged();
    return true;
}

template <class Table>
void EquipManager<Table>::Equip(int TID, int expireHour, int remainSecond) {
    auto found = std::ranges::find(list, TID, &EquipItem::TID);
    if (found == list.end()) return;
    found->Modify(true, found->isPeriod, expireHour, remainSecond);
    SetCurrent(TID);
}

template <class Table>
void EquipManager<Table>::DestroyExpireEquips() {
    if (std::erase_if(list, [](const EquipItem& item) { return item.isExpire(); })) UserInfo::changed.Raise();
    if (!GetCurrent()) SetCurrent(defaultTID);
}

template <class Table>
const EquipItem* EquipManager<Table>::Get(int TID) const {
    auto found = std::ranges::find(list, TID, &EquipItem::TID);
    return found == list.end() ? nullptr : &*found;
}

template <class Table>
std::vector<int> EquipManager<Table>::GetSortList(int filterKind) const {
    std::vector<Row<typename Table::Data>> sorted;
    for (auto& data : Table::GetDatas()) {
        const bool isListed = data.isChoice() && (data.isOnDisplay() || isContain(data.TID));
        if (isListed && (!filterKind || filterKind == data.filterType())) sorted.push_back(&data);
    }
    std::ranges::stable_sort(sorted, {}, [this](auto& data) {
        return std::tuple(data->TID != GetCurrentTID(), !isContain(data->TID), data->boxOrder());
    });
    std::vector<int> TIDs;
    for (auto& data : sorted) TIDs.push_back(data->TID);
    return TIDs;
}

template class EquipManager<UserEmblemListTBL>;
template class EquipManager<UserSkinListTBL>;
}  // namespace User

#include "account/EquipManager.h"

#include <algorithm>

#include "account/EmblemManager.h"
#include "account/SkinManager.h"
#include "account/UserInfo.h"
#include "foundation/timers/EventTimer.h"

namespace User {
EquipBase::EquipBase(int TID, bool isUsed, bool isPeriod, int expireHour, int remainExpireSecond) : TID(TID) {
    Modify(isUsed, isPeriod, expireHour, remainExpireSecond);
}

void EquipBase::Modify(bool used, bool period, int hours, int remainSecond) {
    isUsed = used;
    isPeriod = period;
    expireHour = hours;
    remainExpireSecond = remainSecond;
    expireTimer = isRunning() ? ExpireTimer::FromSeconds(remainSecond) : ExpireTimer();
}

template <class T>
void EquipManager<T>::Initialize() {
    constexpr int allKinds = 0;
    Reset();
    filter.Initialize(T::Table::GetDatas(), [](auto& data) { return data.isChoice() && data.isOnDisplay(); });
    filter.Add(allKinds);
}

template <class T>
void EquipManager<T>::Reset() {
    EventTimer::Inst().RemoveAction(timerID);
    list.clear();
    currentTID.reset();
    filter.Reset();
}

template <class T>
void EquipManager<T>::Add(T item) {
    if (item.tblData) filter.Add(item.tblData->filterType());
    if (item.isRunning() && item.remainExpireSecond <= 0) return;
    list.push_back(std::move(item));
    UserInfo::changed.Raise();
    EventTimer::Inst().AddAction(
        timerID, 1, [this] { DestroyExpireEquips(); }, true);
}

template <class T>
bool EquipManager<T>::Remove(int TID) {
    auto found = std::ranges::find(list, TID, &T::TID);
    if (found == list.end()) return false;
    if (found->tblData) filter.Remove(found->tblData->filterType());
    list.erase(found);
    UserInfo::changed.Raise();
    if (list.empty()) EventTimer::Inst().RemoveAction(timerID);
    return true;
}

template <class T>
bool EquipManager<T>::SetCurrent(int TID) {
    if (!isContain(TID)) return false;
    currentTID = TID;
    OnCurrentChanged();
    return true;
}

template <class T>
void EquipManager<T>::Equip(int TID, int expireHour, int remainSecond) {
    auto found = std::ranges::find(list, TID, &T::TID);
    if (found == list.end()) return;
    found->Modify(true, found->isPeriod, expireHour, remainSecond);
    SetCurrent(TID);
}

template <class T>
void EquipManager<T>::DestroyExpireEquips() {
    if (std::erase_if(list, [](const T& item) { return item.isExpire(); })) UserInfo::changed.Raise();
    if (!GetCurrent()) SetCurrent(defaultTID);
}

template <class T>
const T* EquipManager<T>::Get(int TID) const {
    auto found = std::ranges::find(list, TID, &T::TID);
    return found == list.end() ? nullptr : &*found;
}

template <class T>
bool EquipManager<T>::CheckKindFilterPass(int filterKind, const Row<Data>& data) const {
    if (!data || !data->isChoice() || (!data->isOnDisplay() && !isContain(data->TID))) return false;
    return !filterKind || filterKind == data->filterType();
}

template <class T>
std::vector<Row<typename T::Table::Data>> EquipManager<T>::GetSortList(int filterKind) const {
    std::vector<Row<Data>> sorted;
    for (auto& data : T::Table::GetDatas())
        if (CheckKindFilterPass(filterKind, &data)) sorted.push_back(&data);
    std::ranges::stable_sort(sorted, {}, [this](const Row<Data>& data) {
        return std::tuple(data->TID != GetCurrentTID(), !isContain(data->TID), data->boxOrder());
    });
    return sorted;
}

template class EquipManager<EmblemBase>;
template class EquipManager<SkinBase>;
}  // namespace User

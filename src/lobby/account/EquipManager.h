#pragma once
#include <algorithm>
#include <optional>
#include <vector>

#include "foundation/timers/EventTimer.h"
#include "ui/RefreshUI.h"

namespace User {
// An emblem or a lobby skin that the player owns. One that lasts a limited time begins to run out when it is first
// worn.
struct EquipBase {
    EquipBase(int TID, bool isUsed, bool isPeriod, int expireHour, int remainExpireSecond) : TID(TID) {
        Modify(isUsed, isPeriod, expireHour, remainExpireSecond);
    }
    void Modify(bool used, bool period, int hour, int second) {
        isUsed = used;
        isPeriod = period;
        expireHour = hour;
        remainExpireSecond = second;
        if (isUsed && isPeriod) expireTimer.Active(second);
    }
    bool isExpire() const { return isUsed && isPeriod && expireTimer.isExpire(); }

    int TID = 0;
    bool isUsed = false, isPeriod = false;
    int expireHour = 0, remainExpireSecond = 0;  // as the service told them
    ExpireTimer expireTimer;
};

// All of one kind, and the one that is worn. Number 0 is everybody's, and is worn when nothing else is.
template <class T>
class EquipManager {
public:
    void Initialize() { Reset(); }
    void Reset() {
        EventTimer::Inst().RemoveAction(timerID);
        list.clear();
        currentTID.reset();
    }

    void Add(T item) {  // not one that has run out already
        if (item.isUsed && item.isPeriod && item.remainExpireSecond <= 0) return;
        list.push_back(std::move(item));
        EventTimer::Inst().AddAction(
            timerID, 1, [this] { DistroyExpireEquips(); }, true);
    }
    bool Remove(int TID) {
        auto found = std::ranges::find(list, TID, &T::TID);
        if (found == list.end()) return false;
        list.erase(found);
        return true;
    }
    bool SetCurrent(int TID) {
        if (!isContain(TID)) return false;
        currentTID = TID;
        return true;
    }
    void Equip(int TID, int expireHour, int remainSecond) {
        auto found = std::ranges::find(list, TID, &T::TID);
        if (found == list.end()) return;
        found->Modify(true, found->isPeriod, expireHour, remainSecond);
        currentTID = TID;
        RefreshUI::Refresh(refreshKey);
    }
    // Each second.
    void DistroyExpireEquips() {
        std::erase_if(list, [](const T& item) { return item.isExpire(); });
        if (GetCurrent()) return;
        SetCurrent(defaultTID);
        RefreshUI::Refresh(refreshKey);
    }

    const T* Get(int TID) const {
        auto found = std::ranges::find(list, TID, &T::TID);
        return found == list.end() ? nullptr : &*found;
    }
    bool isContain(int TID) const { return Get(TID); }
    const T* GetCurrent() const { return currentTID ? Get(*currentTID) : nullptr; }
    int GetCurrentTID() const { return GetCurrent() ? *currentTID : defaultTID; }
    const std::vector<T>& equipList() const { return list; }

protected:
    static constexpr int defaultTID = 0;

    EquipManager(int timerID, RefreshKey refreshKey) : timerID(timerID), refreshKey(refreshKey) {}

private:
    int timerID;
    RefreshKey refreshKey;
    std::vector<T> list;
    std::optional<int> currentTID;
};
}  // namespace User

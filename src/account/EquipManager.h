#pragma once
#include <optional>
#include <string>
#include <vector>

#include "account/FilterModule.h"
#include "foundation/timers/ExpireTimer.h"

namespace User {
// An emblem or a lobby skin that the player owns. One that lasts a limited time begins to run out when it is first
// worn.
struct EquipItem {
    EquipItem(int TID, bool isUsed, bool isPeriod, int expireHour = 0, int remainExpireSecond = 0);
    void Modify(bool isUsed, bool isPeriod, int expireHour, int remainExpireSecond);
    bool isRunning() const { return isUsed && isPeriod; }
    bool isExpire() const { return isRunning() && expireTimer.isExpire(); }

    int TID = 0;
    bool isUsed = false, isPeriod = false;
    int expireHour = 0, remainExpireSecond = 0;  // as the service told them
    ExpireTimer expireTimer;
};

// What the player owns of a table, and what he wears of it. Number 0 is everybody's, and is worn when nothing else is.
template <class Table>
class EquipManager {
public:
    void Initialize();
    void Reset();

    void Add(EquipItem item);  // not one that has run out already
    bool Remove(int TID);
    bool SetCurrent(int TID);
    void Equip(int TID, int expireHour, int remainSecond);
    void DestroyExpireEquips();  // each second

    const EquipItem* Get(int TID) const;
    bool isContain(int TID) const { return Get(TID); }
    const EquipItem* GetCurrent() const { return currentTID ? Get(*currentTID) : nullptr; }
    int GetCurrentTID() const { return GetCurrent() ? *currentTID : defaultTID; }
    int count() const { return int(list.size()); }
    const std::vector<EquipItem>& equipList() const { return list; }

    // For the box in which the player chooses: the kinds there are, and what is listed of one. Kind 0 is all of them.
    std::vector<int> GetActiveFilterList() const { return filter.GetActiveFilterList(); }
    std::vector<int> GetSortList(int filterKind) const;  // the worn one first, then what is owned

protected:
    static constexpr int defaultTID = 0;

    explicit EquipManager(int timerID) : timerID(timerID) {}
    ~EquipManager() = default;
    virtual void OnCurrentChanged() = 0;  // another one is worn: whoever shows it must know

private:
    int timerID;
    std::vector<EquipItem> list;
    std::optional<int> currentTID;
    FilterModule filter;
};
}  // namespace User

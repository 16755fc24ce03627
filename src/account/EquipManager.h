#pragma once
#include <optional>
#include <string>
#include <vector>

#include "account/FilterModule.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/object/Shared.h"

namespace User {
// An emblem or a lobby skin that the player owns. One that lasts a limited time begins to run out when it is first
// worn.
struct EquipBase {
    EquipBase(int TID, bool isUsed, bool isPeriod, int expireHour, int remainExpireSecond);
    void Modify(bool isUsed, bool isPeriod, int expireHour, int remainExpireSecond);
    bool isRunning() const { return isUsed && isPeriod; }
    bool isExpire() const { return isRunning() && expireTimer.isExpire(); }

    int TID = 0;
    bool isUsed = false, isPeriod = false;
    int expireHour = 0, remainExpireSecond = 0;  // as the service told them
    ExpireTimer expireTimer;
};

// The same with what its table says. None of it for one that this game doesn't know.
template <class TableOfAll>
struct EquipItem : EquipBase {
    using Table = TableOfAll;

    EquipItem(int TID, bool isUsed, bool isPeriod, int expireHour = 0, int remainExpireSecond = 0)
        : EquipBase(TID, isUsed, isPeriod, expireHour, remainExpireSecond), tblData(Table::GetData(TID)) {}

    bool isDefault() const { return tblData && tblData->isDefault(); }
    bool isOnDisplay() const { return tblData && tblData->isOnDisplay(); }
    std::string name() const { return tblData ? tblData->name() : ""; }
    std::string description() const { return tblData ? tblData->description() : ""; }
    std::string imageName() const { return tblData ? tblData->imageName() : ""; }
    int linkID() const { return tblData ? tblData->shopLink() : -1; }

    Row<typename Table::Data> tblData;
};

// All of one family, and the one that is worn. Number 0 is everybody's, and is worn when nothing else is.
template <class T>
class EquipManager {
public:
    using Data = typename T::Table::Data;

    void Initialize();
    void Reset();

    void Add(T item);  // not one that has run out already
    bool Remove(int TID);
    bool SetCurrent(int TID);
    void Equip(int TID, int expireHour, int remainSecond);
    void DestroyExpireEquips();  // each second

    const T* Get(int TID) const;
    bool isContain(int TID) const { return Get(TID); }
    const T* GetCurrent() const { return currentTID ? Get(*currentTID) : nullptr; }
    int GetCurrentTID() const { return GetCurrent() ? *currentTID : defaultTID; }
    int count() const { return int(list.size()); }
    const std::vector<T>& equipList() const { return list; }

    // For the box in which the player chooses: the kinds there are, and what is listed of one. Kind 0 is all of them.
    std::vector<int> GetActiveFilterList() const { return filter.GetActiveFilterList(); }
    bool CheckKindFilterPass(int filterKind, const Row<Data>& data) const;
    std::vector<Row<Data>> GetSortList(int filterKind) const;  // the worn one first, then what is owned

protected:
    static constexpr int defaultTID = 0;

    explicit EquipManager(int timerID) : timerID(timerID) {}
    ~EquipManager() = default;
    virtual void OnCurrentChanged() = 0;  // another one is worn: whoever shows it must know

private:
    int timerID;
    std::vector<T> list;
    std::optional<int> currentTID;
    FilterModule filter;
};
}  // namespace User

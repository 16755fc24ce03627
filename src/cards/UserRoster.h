#pragma once
#include <vector>

#include "cards/PlayerBaseList.h"

// An account's cards in their plainest form: what is owned, who plays where, what is stored. It answers with codes, so
// that a service can hand them on. The game itself plays with a Roster.
namespace Card {
ENUM(ReturnCode, OK, Failed, NotFoundCard, NotFoundRoster, NotFoundStorage, ExistRoster, ExistStorage)

struct RosterData {
    int uID = 0;  // the card
    PlayerPosition position = PlayerPosition::Max;
    int slotIndex = -1;
    bool isPitcher = false;
};

class RosterUnit {
public:
    int Count() const { return int(dataList.size()); }
    void Clear() { dataList.clear(); }
    int GetData(int index) const { return size_t(index) < dataList.size() ? dataList[size_t(index)].uID : -1; }
    bool SetData(const Shared<PlayerBase>& card, PlayerPosition position, int slotIndex, bool isPitcher);
    RosterData* FindData(int uID);
    bool IsContain(int uID) { return FindData(uID); }

    // Two entries trade their cards, their positions or their places.
    bool SwapData(int uID1, int uID2) { return Swap(uID1, uID2, &RosterData::uID); }
    bool SwapPos(int uID1, int uID2) { return Swap(uID1, uID2, &RosterData::position); }
    bool SwapIdx(int uID1, int uID2) { return Swap(uID1, uID2, &RosterData::slotIndex); }

    int rosterNo = 0;
    std::vector<RosterData> dataList;

private:
    template <class T>
    bool Swap(int uID1, int uID2, T RosterData::*field) {
        auto first = FindData(uID1), second = FindData(uID2);
        if (first && second) std::swap(first->*field, second->*field);
        return first && second;
    }
};

class StorageUnit {
public:
    int Count() const { return int(dataList.size()); }
    void Clear() { dataList.clear(); }
    int GetData(int index) const { return size_t(index) < dataList.size() ? dataList[size_t(index)] : -1; }
    bool SetData(int uID);  // not twice
    bool IsContain(int uID) const { return std::ranges::count(dataList, uID); }
    bool ReleaseData(int uID) { return std::erase(dataList, uID); }

    std::vector<int> dataList;
};

class UserRoster {
public:
    void Clear();
    ReturnCode BuildCard(int uID, int tID, Shared<PlayerBase>& card);
    ReturnCode FindCard(int uID, Shared<PlayerBase>& card) const;
    ReturnCode SetRoster(int uID, PlayerPosition position, int slotIndex, bool isPitcher);
    ReturnCode SwapRoster(int uID1, int uID2) { return Swap(uID1, uID2, &RosterUnit::SwapData); }
    ReturnCode SwapPosition(int uID1, int uID2) { return Swap(uID1, uID2, &RosterUnit::SwapPos); }

    PlayerBaseList cardList;
    RosterUnit rosterUnit;

private:
    ReturnCode Swap(int uID1, int uID2, bool (RosterUnit::*swap)(int, int));
};
}  // namespace Card

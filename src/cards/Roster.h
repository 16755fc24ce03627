#pragma once
#include "cards/PlayerBaseList.h"
#include "cards/RosterType.h"

// All cards of a team: those that play, and those that wait in the inventory or the storage. What can't be done is
// refused as a whole: no card is lost, and none is there twice.
class Roster {
public:
    Shared<Roster> Clone() const;  // new cards with the same ids and places, and nothing that was added to them
    void Cleanup();                // the maxima stay
    void Destroy() { Cleanup(); }

    int GetCount(RosterType roster) const { return mCardLists[size_t(roster)].cardCount(); }
    int GetRemainCount(RosterType roster) const { return maxCounts[size_t(roster)] - GetCount(roster); }
    bool IsValid(RosterType roster) const;  // there is room for one more
    int invenCount() const { return GetCount(RosterType::Inven); }
    int lineupCount() const { return GetCount(RosterType::Lineup); }
    int storageCount() const { return GetCount(RosterType::Storage); }
    int invenMaxCount() const { return maxCounts[0]; }
    int lineupMaxCount() const { return maxCounts[1]; }
    int storageMaxCount() const { return maxCounts[2]; }
    int remainInvenCount() const { return GetRemainCount(RosterType::Inven); }
    int remainStorageCount() const { return GetRemainCount(RosterType::Storage); }
    bool isValidInventory() const { return IsValid(RosterType::Inven); }
    bool isValidStorage() const { return IsValid(RosterType::Storage); }
    int invenTradeableCount() const;
    void ResetInvenMaxCount(int count) { maxCounts[0] = count; }
    void ResetStorageMaxCount(int count) { maxCounts[2] = count; }

    // None for a design that isn't there, and for a UID that the list has.
    Shared<PlayerBase> BuildToInven(int UID, int TID);
    Shared<PlayerBase> BuildToLineup(int UID, int TID, int idx, PlayerPosition pos);
    Shared<PlayerBase> BuildToStorage(int UID, int TID);
    bool AddCard(Shared<PlayerBase> card, RosterType roster);
    Shared<PlayerBase> RemoveCard(int UID);
    Shared<PlayerBase> RemoveCard(int UID, RosterType roster);

    Shared<PlayerBase> FindCard(int UID) const;
    Shared<PlayerBase> FindCard(int UID, RosterType roster) const;
    Shared<PlayerBase> FindCardByTID(int TID) const;
    Shared<PlayerBase> FindCardByTID(int TID, RosterType roster) const;
    Shared<PlayerBase> FindCardByLineupIndex(int lineupIndex, bool isPitcher) const;
    RosterType GetIncludeRosterType(int uID) const;  // Max when it is in none

    // The card, or none when it didn't move. A batter needs a free place in the order and a free position, a pitcher a
    // free place.
    Shared<PlayerBase> MoveInvenToLineup(int UID, int index, PlayerPosition position);
    Shared<PlayerBase> MoveStorageToLineup(int UID, int index, PlayerPosition position);
    Shared<PlayerBase> MoveInvenToStorage(int UID) { return MovePlayer(UID, RosterType::Inven, RosterType::Storage); }
    Shared<PlayerBase> MoveStorageToInven(int UID) { return MovePlayer(UID, RosterType::Storage, RosterType::Inven); }
    void MoveInvenAll();

    // Two of the lineup trade their positions in the field.
    bool SwapPosition(int srcUID, int dstUID);
    bool SwapPositionByTID(int srcTID, int dstTID);
    // Two cards trade their places, in the same list or in different ones. Two of the starting nine trade places in
    // the batting order and keep their positions.
    bool SwapPlayer(int srcUID, RosterType srcRoster, int dstUID, RosterType dstRoster);
    bool SwapPlayerByTID(int srcTID, RosterType srcRoster, int dstTID, RosterType dstRoster);

    bool IsDuplicate(int playerTID) const;  // that person is in the lineup or the storage
    bool IsDuplicate(RosterType roster, int playerTID) const;
    bool IsAvailableLineup() const;  // nobody is in it with two cards

    PlayerList GetPlayers(const PlayerFilter& isEqualCard) const;
    PlayerList GetPlayers(const PlayerFilter& isEqualCard, RosterType roster) const;
    PlayerList GetNonRosterPlayers(const PlayerFilter& isEqualCard, RosterType roster) const;  // of the other lists
    PlayerList GetPlayers() const;
    PlayerList GetBatters() const;
    PlayerList GetPitchers() const;
    PlayerList GetPlayers(RosterType roster) const;
    PlayerList GetBatters(RosterType roster) const;
    PlayerList GetPitchers(RosterType roster) const;
    PlayerList GetNonRosterPlayers(RosterType roster) const;
    PlayerList GetNonRosterBatters(RosterType roster) const;
    PlayerList GetNonRosterPitchers(RosterType roster) const;
    PlayerList GetMainRosterPlayers() const { return GetPlayers(RosterType::Lineup); }
    PlayerList GetMainRosterBatters() const { return GetBatters(RosterType::Lineup); }
    PlayerList GetMainRosterPitchers() const { return GetPitchers(RosterType::Lineup); }
    PlayerList GetSubRosterPlayers() const { return GetPlayers(RosterType::Storage); }
    PlayerList GetSubRosterBatters() const { return GetBatters(RosterType::Storage); }
    PlayerList GetSubRosterPitchers() const { return GetPitchers(RosterType::Storage); }
    PlayerList GetInvenPlayers() const { return GetPlayers(RosterType::Inven); }
    PlayerList GetInvenBatters() const { return GetBatters(RosterType::Inven); }
    PlayerList GetInvenPitchers() const { return GetPitchers(RosterType::Inven); }

private:
    PlayerBaseList* ListOf(RosterType roster);  // none for Max
    const PlayerBaseList* ListOf(RosterType roster) const { return const_cast<Roster*>(this)->ListOf(roster); }
    Shared<PlayerBase> MoveToLineup(int UID, RosterType fromRoster, int index, PlayerPosition position);
    Shared<PlayerBase> MovePlayer(int uID, RosterType fromRoster, RosterType toRoster);
    bool SwapPosition(const Shared<PlayerBase>& src, const Shared<PlayerBase>& dst);
    bool SwapPlayer(Shared<PlayerBase> src, RosterType srcRoster, Shared<PlayerBase> dst, RosterType dstRoster);

    std::array<PlayerBaseList, +RosterType::Max> mCardLists{PlayerBaseList(50), PlayerBaseList(50), PlayerBaseList(50)};
    std::array<int, +RosterType::Max> maxCounts{0, 25, 0};
};

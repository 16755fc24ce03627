#pragma once
#include <functional>

#include "cards/PlayerBase.h"

using PlayerList = std::vector<Shared<PlayerBase>>;
using PlayerFilter = std::function<bool(const PlayerBase&)>;

// Cards in the order they came.
class PlayerBaseList {
public:
    explicit PlayerBaseList(int capacity = 0) { cards_.reserve(size_t(std::max(25, capacity))); }

    const PlayerList& cards() const { return cards_; }
    int cardCount() const { return int(cards_.size()); }
    void Cleanup() { cards_.clear(); }

    bool AddCard(Shared<PlayerBase> card);  // not one whose cardUID is there
    // Makes the card; none when there is no such design or the list has that uID.
    Shared<PlayerBase> BuildCard(int uID, int TID, int rosterNo, int idx, PlayerPosition pos);
    Shared<PlayerBase> RemoveCard(int uniqueID);

    Shared<PlayerBase> FindCard(int UID) const;
    Shared<PlayerBase> FindCardByTID(int TID) const;
    Shared<PlayerBase> FindCardByLineupIndex(int lineupIndex, bool isPitcher) const;
    bool IsDuplicate(int playerTID) const;  // a card of that person is there
    // Appends those that pass.
    void GetPlayers(const PlayerFilter& isEqualCard, PlayerList& resList) const;

    bool IsLineup(int uID) const;
    // Somebody in the lineup has that place, or as a batter that position.
    bool IsLineup(int idx, PlayerPosition pos, bool isPitcher) const;

private:
    template <class Test>
    Shared<PlayerBase> Find(Test test) const;

    PlayerList cards_;
};

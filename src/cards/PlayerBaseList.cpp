/*
 * Keeps cards in a vector and searches it from front to back, so where several cards match, the
 * first to arrive is found. AddCard() is the one way in, and it keeps each cardUID unique within
 * the list. The cards are shared objects: what is set on a card after it was added shows in the
 * list too.
 */
#include "cards/PlayerBaseList.h"

#include "cards/PlayerFactory.h"
#include "cards/RosterType.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

template <class Test>
Shared<PlayerBase> PlayerBaseList::Find(Test test) const {
    for (auto& card : cards_)
        if (test(*card)) return card;
    return {};
}

bool PlayerBaseList::AddCard(Shared<PlayerBase> card) {
    if (!card || FindCard(card->cardUID)) return false;
    cards_.push_back(std::move(card));
    return true;
}

Shared<PlayerBase> PlayerBaseList::BuildCard(int uID, int TID, int rosterNo, int idx, PlayerPosition pos) {
    // Asked before the card is made, so that a number already in use gets a warning; a missing
    // design just fails in AddCard() below.
    if (FindCard(uID)) {
        Log::Warning(Format("card {0} is refused: its list has one of that number", uID));
        return {};
    }
    auto card = PlayerFactory::BuildNewCard(uID, TID);
    if (!AddCard(card)) return {};
    card->rosterNO = rosterNo;
    card->SetIndex(idx);
    card->SetPosition(pos);
    return card;
}

Shared<PlayerBase> PlayerBaseList::RemoveCard(int uniqueID) {
    auto found = std::ranges::find(cards_, uniqueID, [](auto& card) { return card->cardUID; });
    if (found == cards_.end()) return {};
    // Takes a share of the card before erase() drops the list's own and makes the iterator
    // invalid.
    auto card = *found;
    cards_.erase(found);
    return card;
}

Shared<PlayerBase> PlayerBaseList::FindCard(int UID) const {
    return Find([&](auto& card) { return card.cardUID == UID; });
}

Shared<PlayerBase> PlayerBaseList::FindCardByTID(int TID) const {
    return Find([&](auto& card) { return card.cardTID() == TID; });
}

// Pitchers and batters are numbered apart, so the same index can belong to one of each; isPitcher
// tells which is meant.
Shared<PlayerBase> PlayerBaseList::FindCardByLineupIndex(int lineupIndex, bool isPitcher) const {
    return Find([&](auto& card) { return card.slotIndex() == lineupIndex && card.isPitcher() == isPitcher; });
}

bool PlayerBaseList::IsDuplicate(int playerTID) const {
    return bool(Find([&](auto& card) { return card.playerTID() == playerTID; }));
}

void PlayerBaseList::GetPlayers(const PlayerFilter& isEqualCard, std::vector<Shared<PlayerBase>>& resList) const {
    std::ranges::copy_if(cards_, std::back_inserter(resList), [&](auto& card) { return isEqualCard(*card); });
}

bool PlayerBaseList::IsLineup(int uID) const {
    return bool(Find([&](auto& card) { return card.cardUID == uID && card.rosterNO == +RosterType::Lineup; }));
}

bool PlayerBaseList::IsLineup(int idx, PlayerPosition pos, bool isPitcher) const {
    return bool(Find([&](auto& card) {
        if (card.rosterNO != +RosterType::Lineup) return false;
        if (isPitcher) return card.pitcherIndex == idx;
        // For a batter at place 3 as SS, a card at place 3 is in the way, and so is one at place 7
        // that plays SS. With Max, only the place counts.
        return card.batterIndex == idx || (pos != PlayerPosition::Max && card.batterPosition == pos);
    }));
}

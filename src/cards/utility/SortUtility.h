#pragma once
#include "cards/PlayerBaseList.h"

// Orders of cards, and what is left of lists. An order answers below 0 when the first card comes first, above 0 when
// the second does.
namespace Manage::Utility {
int CompareByOverRall(const PlayerBase& a, const PlayerBase& b);  // the best first
inline int ComparePlayerHighOverall(const PlayerBase& a, const PlayerBase& b) { return CompareByOverRall(a, b); }
inline int CompareByOverRall_Down(const PlayerBase& a, const PlayerBase& b) { return CompareByOverRall(b, a); }
int CompareByName(const PlayerBase& a, const PlayerBase& b);
inline int DesCompareByName(const PlayerBase& a, const PlayerBase& b) { return CompareByName(b, a); }
int CompareByUniqueID(const PlayerBase& a, const PlayerBase& b);
inline int ComparePlayerLatest(const PlayerBase& a, const PlayerBase& b) { return CompareByUniqueID(b, a); }
int CompareByCardTID(const PlayerBase& a, const PlayerBase& b);
int CompareByTeam(const PlayerBase& a, const PlayerBase& b);
int CompareByPosition(const PlayerBase& a, const PlayerBase& b);
int CompareByYear(const PlayerBase& a, const PlayerBase& b);
int CompareByLocked(const PlayerBase& a, const PlayerBase& b);  // those that are free first
int CompareByPrice(const PlayerBase& a, const PlayerBase& b);   // the dearest first
inline int CompareByLevel(const PlayerBase&, const PlayerBase&) { return 0; }
int CompareToBatterIndex(const PlayerBase& a, const PlayerBase& b);
int CompareToPitcherIndex(const PlayerBase& a, const PlayerBase& b);
int CompareBatterContact(const PlayerBase& a, const PlayerBase& b);  // of ratings the best first
int CompareBatterPower(const PlayerBase& a, const PlayerBase& b);
int CompareBatterSpeed(const PlayerBase& a, const PlayerBase& b);
int ComparePitcherControl(const PlayerBase& a, const PlayerBase& b);
int GetMultiCompare(const PlayerBase& a, const PlayerBase& b);    // overall, name, the newest
int GetAuctionCompare(const PlayerBase& a, const PlayerBase& b);  // name, team, position, the newest

PlayerList GetFilterPlayers(const PlayerList& cards, PlayerPosition mainPosition);
PlayerList GetFilterPlayers(const PlayerList& cards, bool isPitcher);

template <class List, class Test>
std::vector<typename List::value_type> Filter(const List& list, Test test) {
    std::vector<typename List::value_type> passed;
    std::ranges::copy_if(list, std::back_inserter(passed), test);
    return passed;
}
}  // namespace Manage::Utility

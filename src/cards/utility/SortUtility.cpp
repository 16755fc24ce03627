/*
 * Orders cards by one property at a time and chains such orders into longer ones. Each comparison
 * hands two values to Order, and swapping the two turns the direction round, which is how the
 * highest comes first. The filters at the end pick cards from a list without changing it.
 */
#include "cards/utility/SortUtility.h"

namespace {
template <class T>
int Order(T a, T b) {
    // Gives 1, 0 or -1: for 5 and 3 it is 1 - 0. Unlike a subtraction it can't overflow, and it
    // works for whatever can be compared.
    return (a > b) - (a < b);
}
}  // namespace

namespace Manage {
// The arguments are swapped: with 90 for a and 80 for b, Order(80, 90) gives -1 and a comes first.
int Utility::CompareByOverRall(const PlayerBase& a, const PlayerBase& b) { return Order(b.overall(), a.overall()); }

int Utility::CompareByName(const PlayerBase& a, const PlayerBase& b) { return Order(a.nameOrder(), b.nameOrder()); }

int Utility::CompareByUniqueID(const PlayerBase& a, const PlayerBase& b) { return Order(a.cardUID, b.cardUID); }

int Utility::CompareByCardTID(const PlayerBase& a, const PlayerBase& b) { return Order(a.cardTID(), b.cardTID()); }

int Utility::CompareByTeam(const PlayerBase& a, const PlayerBase& b) {
    return Order(a.teamGroupTID(), b.teamGroupTID());
}

int Utility::CompareByPosition(const PlayerBase& a, const PlayerBase& b) { return Order(a.position(), b.position()); }

int Utility::CompareByYear(const PlayerBase& a, const PlayerBase& b) { return Order(a.year(), b.year()); }

// false is less than true, which puts unlocked cards in front.
int Utility::CompareByLocked(const PlayerBase& a, const PlayerBase& b) { return Order(a.isLock, b.isLock); }

int Utility::CompareByPrice(const PlayerBase& a, const PlayerBase& b) { return Order(b.price, a.price); }

int Utility::CompareToBatterIndex(const PlayerBase& a, const PlayerBase& b) {
    return Order(a.batterIndex, b.batterIndex);
}

int Utility::CompareToPitcherIndex(const PlayerBase& a, const PlayerBase& b) {
    return Order(a.pitcherIndex, b.pitcherIndex);
}

// Swapped as for the overall, so that the higher rating comes first.
static int CompareStat(const PlayerBase& a, const PlayerBase& b, PlayerStat stat) {
    return Order(b.GetStat(stat), a.GetStat(stat));
}

int Utility::CompareBatterContact(const PlayerBase& a, const PlayerBase& b) {
    return CompareStat(a, b, PlayerStat::B_Contact);
}

int Utility::CompareBatterPower(const PlayerBase& a, const PlayerBase& b) {
    return CompareStat(a, b, PlayerStat::B_Power);
}

int Utility::CompareBatterSpeed(const PlayerBase& a, const PlayerBase& b) {
    return CompareStat(a, b, PlayerStat::R_Sense);
}

int Utility::ComparePitcherControl(const PlayerBase& a, const PlayerBase& b) {
    return CompareStat(a, b, PlayerStat::P_Control);
}

// The first comparison that isn't 0 decides. The last step puts the higher cardUID first, so only
// cards with the same cardUID can still tie.
int Utility::GetMultiCompare(const PlayerBase& a, const PlayerBase& b) {
    if (int order = CompareByOverRall(a, b)) return order;
    if (int order = CompareByName(a, b)) return order;
    return ComparePlayerLatest(a, b);
}

int Utility::GetAuctionCompare(const PlayerBase& a, const PlayerBase& b) {
    if (int order = CompareByName(a, b)) return order;
    // Team and position are compared with the cards swapped, so here the higher value comes first,
    // against the order of CompareByTeam and CompareByPosition alone.
    if (int order = CompareByTeam(b, a)) return order;
    if (int order = CompareByPosition(b, a)) return order;
    return ComparePlayerLatest(a, b);
}

PlayerList Utility::GetFilterPlayers(const PlayerList& cards, PlayerPosition mainPosition) {
    return Filter(cards, [&](auto& card) { return card->IsMainPos(mainPosition); });
}

// false asks for the batters, not for all cards. The cards keep their order.
PlayerList Utility::GetFilterPlayers(const PlayerList& cards, bool isPitcher) {
    return Filter(cards, [&](auto& card) { return card->isPitcher() == isPitcher; });
}
}  // namespace Manage

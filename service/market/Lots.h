#pragma once
#include "service/club/Cards.h"
#include "service/market/Listings.h"

// What neighbours put up on the market. It follows from the hour alone, so it is the same after a restart, and what
// they sold in past weeks needn't be kept.
namespace Service::Market {
constexpr int minute = 60, hour = 60 * minute;

struct Lot {
    struct Bid {
        int64_t bidder = 0, price = 0, when = 0;
    };

    Listing listing;         // as it ends when no player steps in
    std::vector<Bid> bids;   // by their time
    bool isForStar = false;  // whoever gets the card makes him the star of his club
};
// Those that opened then, by Unix time: all, or of one design.
std::vector<Lot> LotsBetween(int64_t from, int64_t until, int cardTID = 0);
// Of cards that players look for, more copies come.
std::vector<Lot> CopiesBetween(int64_t from, int64_t until, int cardTID);
// A card that its club has had until then, or that a player has sold to it.
Lot LotOfClub(int64_t seller, const Cards::Owned& card, int64_t opens);

// The lowest price that the auction takes for it; neighbours think in multiples of that.
int64_t FloorOf(int cardTID, const Cards::Growth& growth);

// In percent of the floor. Who buys from a neighbour always pays more than any of them would.
constexpr int leastPaid = 100, mostPaid = 140;
constexpr int leastAsked = 160, mostAsked = 250;

// By the kind of a card: how many times as much its owners ask for what wins titles. The best Chalk cards do what a
// Brass card does, so each point of theirs costs more.
constexpr std::array soughtAfter{1.0, 1.0, 1.1, 1.4, 2.0, 2.4, 3.6};
inline double SoughtAfter(int cardKindTID, int overall) {
    constexpr int chalk = 4, usualChalk = 76;
    constexpr double ofAPoint = 0.1;
    const int pointsMore = cardKindTID == chalk ? std::max(overall - usualChalk, 0) : 0;
    return soughtAfter.at(size_t(cardKindTID)) * (1 + ofAPoint * pointsMore);
}
}  // namespace Service::Market

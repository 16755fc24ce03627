#pragma once
#include "service/market/Listings.h"
#include "service/neighbours/Purses.h"

// The neighbours' part in the market. What they put up, and who of them wants it, follows from the hour alone: it is
// the same after a restart, and what they sold in past weeks needn't be kept.
namespace Service::Market {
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

// What neighbours who have the gold bid for a card that a player has put up. A fixed price is paid by the first who
// finds it fair.
std::vector<Lot::Bid> BidsFor(const Listing& listing, Neighbours::Purses& purses);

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

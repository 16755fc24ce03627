#pragma once
#include "facts/market/auction/AuctionGoods.h"

namespace MyClub {
// The list that shows a listing: the market, the player's bids, his own offers, or his favourites.
ENUM(AuctionListType, None, Recruit, Bid, Regist, Interest)

// What a listing says below its card, by text ids; 0 says nothing.
struct AuctionWords {
    int note = 0;
    bool isCounted = false;  // the note counts its bids
    int priceLabel = 0;
    int64_t price = 0;
    int button = 0;
    bool isAble = false;  // the button does something

    bool operator==(const AuctionWords&) const = default;
};
AuctionWords WordsOf(const AuctionGoods& goods, AuctionListType list);
}  // namespace MyClub

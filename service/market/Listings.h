#pragma once
#include "facts/market/auction/SellType.h"
#include "service/club/Cards.h"

// The auction's book: what is for sale, and who has bid. Sellers and bidders are accounts, players as well as
// neighbours. Times are Unix times, prices gold.
namespace Service::Market {
using MyClub::SellType;

struct Listing {
    bool isOver() const { return closed > 0; }
    bool isSold() const { return soldFor > 0; }

    int64_t tradeNo = 0;
    int64_t seller = 0;
    SellType sellType = SellType::Bid;
    int64_t price = 0;  // the first bid, or what it costs at once
    int64_t opens = 0, ends = 0;
    int cardTID = 0;
    Cards::Growth growth;  // as the card was put up
    int cardUID = 0;       // the card itself, while the listing holds it

    int64_t closed = 0;  // when it was over: at its end, or when it was bought
    int64_t buyer = 0, soldFor = 0;
};

// What happens on the market while nobody looks, like neighbours who come with cards and bids:
//     static const Market::Passing neighbours([](Session& player) { … });
// Each is called by Now before it closes listings, so it may add what should have happened since it was last called.
struct Passing {
    explicit Passing(void (*goOn)(Session&));
};

// Brings the market up to date: each request of it begins with this. What is due is closed once, whatever the clock
// says afterwards. Then its card and money wait for those who come to collect them; what neighbours buy or don't sell
// is gone.
void Now(Session& player);

// Puts a card up, as the fields down to `growth` say, and gives its number. The listing takes the card `cardUID`, which
// must be in no club: Cards::Make makes one. Without one it is only a record of a sale that is over by now.
int64_t Add(Session& player, const Listing& listing);
// A bid, or the purchase of what has a fixed price. It may lie in the future, and counts once its time has come. The
// highest bid wins, and of equal ones the first. A neighbour pays with invented gold.
void AddBid(Session& player, int64_t tradeNo, int64_t bidder, int64_t price, int64_t when);

std::optional<Listing> Find(Session& player, int64_t tradeNo);
int BidCount(Session& player, int64_t tradeNo);  // until now

// What cards of that design, enhanced as often, have been sold for in the last weeks; 0 for one that never was.
struct Prices {
    int64_t min = 0, max = 0, average = 0;
};
Prices PricesOf(Session& player, int cardTID, int enhanceCount);
}  // namespace Service::Market

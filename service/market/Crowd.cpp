#include "service/market/Crowd.h"

#include "runtime/base/Random.h"
#include "service/market/Bidders.h"
#include "service/neighbours/Diary.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourClubs.h"
#include "service/neighbours/Neighbours.h"
#include "service/neighbours/Newcomers.h"
#include "service/neighbours/Purchases.h"
#include "service/neighbours/Stars.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service::Market {
namespace {
constexpr int64_t lastSecond = 253'402'300'799;  // that a clock can show

// Up to which neighbours have come: to offer cards, and to look at those of players.
const Schema crowd("crowd", {"CREATE TABLE marketCrowd (id INTEGER PRIMARY KEY CHECK (id = 0), time INTEGER NOT NULL,"
                             " tradeNo INTEGER NOT NULL);"
                             "INSERT INTO marketCrowd (id, time, tradeNo) VALUES (0, 0, 0)",
                             "ALTER TABLE marketCrowd ADD COLUMN movedFrom INTEGER NOT NULL DEFAULT 0;"
                             "ALTER TABLE marketCrowd ADD COLUMN movedTo INTEGER NOT NULL DEFAULT 0"});

Cards::Owned CardOf(const Listing& listing) {
    Cards::Owned card;
    card.uid = listing.cardUID;
    card.tid = listing.cardTID;
    card.growth = listing.growth;
    return card;
}

// Nobody there comes near him. It is known at once, and spares a closer look.
bool isTooGoodFor(int64_t account, const Cards::Owned& card, int64_t when) {
    constexpr float ofTheClubsBest = 6;
    const int week = Neighbours::Week::At(DateTime::FromUnix(double(when)).toLocal()).number;
    return Neighbours::CardOverall(card) > Neighbours::AimOf(int(account), week) + ofTheClubsBest;
}

// His club has better players than this one, and some who come near him.
bool CanSpare(int64_t account, const Cards::Owned& card, int64_t when) {
    return !isTooGoodFor(account, card, when) && !Neighbours::Needs(int(account), card, when);
}

// In the order in which they come by.
std::vector<int64_t> OthersThan(const Lot& lot, std::string_view role) {
    Random luck(uint64_t(lot.listing.opens) << 16 | uint64_t(lot.listing.cardTID & 0xffff), role);
    std::vector<int64_t> others;
    for (Bidders people(luck, lot.listing.seller); people.isAny();)
        if (const int64_t next = people.Next(); !std::ranges::count(lot.bids, next, &Lot::Bid::bidder))
            others.push_back(next);
    return others;
}

// Nobody may be so rich in players that he can spare the best.
int64_t FindSeller(const Lot& lot) {
    const auto others = OthersThan(lot, "sellers of cards");
    if (others.empty()) return 0;
    const Cards::Owned card = CardOf(lot.listing);
    const auto found =
        std::ranges::find_if(others, [&](int64_t account) { return CanSpare(account, card, lot.listing.opens); });
    return found == others.end() ? others.back() : *found;
}

// Who has sold such a card to this seller, or has tried to.
std::vector<int64_t> FormerOwners(Store& store, const Listing& listing) {
    std::vector<int64_t> owners;
    for (auto [seller] :
         store.Rows<int64_t>("SELECT seller FROM bid JOIN listing USING (tradeNo) WHERE account = ? AND tid = ?",
                             listing.seller, listing.cardTID))
        owners.push_back(seller);
    return owners;
}

// Of those who look at the market just then, somebody who has the gold and wants the card as a copy, or else one whose
// club it suits. Others come by when none of them can pay. Were all to look, the few best clubs would buy from each
// other only.
int64_t FindBuyer(Store& store, const Lot& lot, Neighbours::Purses& purses, int64_t gold) {
    constexpr int looking = 8;
    const Cards::Owned card = CardOf(lot.listing);
    const auto formerOwners = FormerOwners(store, lot.listing);
    int64_t buyer = 0;
    int looked = 0;
    for (const int64_t next : OthersThan(lot, "collectors of cards")) {
        if (++looked > looking && buyer) break;
        if (!purses.Has(int(next), gold) || std::ranges::count(formerOwners, next)) continue;
        if (CanSpare(next, card, lot.listing.opens)) return next;
        if (!buyer || !isTooGoodFor(next, card, lot.listing.opens)) buyer = next;
    }
    return buyer;
}

// A star who leaves his club, though it never had him.
bool IsLostStar(Store& store, const Listing& listing) {
    const auto star = Neighbours::Star::Of(int(listing.seller), Neighbours::DayOf(listing.opens) - 1);
    return star.card.tid == listing.cardTID && star.isLost(store);
}

void Bid(Session& player, int64_t tradeNo, const Lot::Bid& bid, Neighbours::Purses& purses) {
    if (purses.Pay(int(bid.bidder), bid.price)) AddBid(player, tradeNo, bid.bidder, bid.price, bid.when);
}

// Whoever wants the card most has the gold for it. A club that can't pay for its star has drawn him from a pack.
void ChooseBuyer(Store& store, Lot& lot, Neighbours::Purses& purses) {
    const auto best = std::ranges::max_element(lot.bids, {}, &Lot::Bid::price);
    if (best == lot.bids.end() || (lot.isForStar && purses.Has(int(best->bidder), best->price))) return;
    if (lot.isForStar) lot.listing.ends -= minute;  // only sales for stars end at midnight
    best->bidder = FindBuyer(store, lot, purses, best->price);
    if (!best->bidder) lot.bids.erase(best);
}

void PutUp(Session& player, Lot lot, Neighbours::Purses& purses) {
    if (!lot.listing.seller) lot.listing.seller = FindSeller(lot);
    ChooseBuyer(player.store(), lot, purses);
    lot.listing.cardUID = Cards::Make(player, lot.listing.cardTID, lot.listing.growth);
    const int64_t tradeNo = Add(player, lot.listing);
    for (auto& bid : lot.bids) Bid(player, tradeNo, bid, purses);
}

// What is over by now, nobody has seen.
void BringCards(Session& player, int64_t since, int64_t now, Neighbours::Purses& purses) {
    constexpr int64_t longest = 24 * hour;
    const int64_t from = std::max(since, now - longest);
    std::vector<std::vector<Lot>> all{LotsBetween(from, now)};
    for (auto [card] : player.store().Rows<int>("SELECT DISTINCT tid FROM marketFavorite"))
        all.push_back(CopiesBetween(from, now, card));
    for (auto& lots : all)
        for (auto& lot : lots)
            if (lot.listing.closed > now && !(lot.listing.seller && IsLostStar(player.store(), lot.listing)))
                PutUp(player, lot, purses);
    for (auto& resale : Neighbours::Purchases::TakeDue(player.store(), now))
        if (auto lot = LotOfClub(resale.account, resale.card, resale.when); lot.listing.closed > now)
            PutUp(player, lot, purses);
}

void LookAtPlayersCards(Session& player, int64_t after, Neighbours::Purses& purses) {
    for (auto [tradeNo] : player.store().Rows<int64_t>("SELECT tradeNo FROM listing WHERE tradeNo > ? AND seller <= ?",
                                                       after, Neighbours::firstAccount))
        for (auto& bid : BidsFor(*Find(player, tradeNo), purses)) Bid(player, tradeNo, bid, purses);
}

// Those that opened in between, and that a player has a part in, go on then, as they were.
void MoveSales(Store& store, int64_t after, int64_t until, int64_t seconds) {
    for (auto [tradeNo] : store.Rows<int64_t>(
             "SELECT tradeNo FROM listing WHERE closed = 0 AND opens > ?1 AND opens <= ?2 AND (seller < ?3 OR EXISTS"
             " (SELECT 1 FROM bid WHERE bid.tradeNo = listing.tradeNo AND account < ?3))",
             after, until, Neighbours::firstAccount)) {
        store.Run("UPDATE bid SET placed = placed + ? WHERE tradeNo = ?", seconds, tradeNo);
        store.Run("UPDATE listing SET opens = opens + ?1, ends = ends + ?1, due = due + ?1 WHERE tradeNo = ?2", seconds,
                  tradeNo);
    }
}

// What they offer on the days of a clock that was wrong goes. A sale that a player has a part in goes on now. Should it
// be this clock that is wrong, as it lags, the sale goes back to its own time with the right one.
void ForgetWrongClock(Session& player, int64_t now) {
    auto& store = player.store();
    const auto [time, movedFrom, movedTo] =
        store.Rows<int64_t, int64_t, int64_t>("SELECT time, movedFrom, movedTo FROM marketCrowd").at(0);
    if (movedFrom && now >= movedFrom) {
        MoveSales(store, 0, movedTo, movedFrom - movedTo);
        store.Run("UPDATE marketCrowd SET movedFrom = 0");
    }
    if (time - now < Day::mostDaysAhead * 24 * hour || time > lastSecond) return;
    store.Run("UPDATE marketCrowd SET time = 0, movedFrom = ?, movedTo = ?", time, now);
    Neighbours::Purchases::ForgetAfter(store, now + Day::mostDaysAhead * 24 * hour);
    for (auto [tradeNo, cardUID] : store.Rows<int64_t, int>(
             "SELECT tradeNo, card FROM listing WHERE closed = 0 AND opens > ?1 AND seller > ?2 AND NOT EXISTS"
             " (SELECT 1 FROM bid WHERE bid.tradeNo = listing.tradeNo AND account < ?2)",
             now, Neighbours::firstAccount)) {
        store.Run("DELETE FROM listing WHERE tradeNo = ?", tradeNo);
        Cards::Destroy(player, cardUID);
    }
    MoveSales(store, now, time, now - time);
}

const Passing neighbours([](Session& player) {
    auto& store = player.store();
    const int64_t now = Day::UnixNow();
    ForgetWrongClock(player, now);
    const auto [time, tradeNo] = store.Rows<int64_t, int64_t>("SELECT time, tradeNo FROM marketCrowd").at(0);
    const auto newest = store.Value<int64_t>("SELECT ifnull(max(tradeNo), 0) FROM listing");
    if (now <= time && newest == tradeNo) return;
    Neighbours::Purses purses(store);
    LookAtPlayersCards(player, tradeNo, purses);
    if (now > time) BringCards(player, time, now, purses);
    store.Run("UPDATE marketCrowd SET time = max(time, ?), tradeNo = (SELECT ifnull(max(tradeNo), 0) FROM listing)",
              now);
});
}  // namespace

std::vector<Lot::Bid> BidsFor(const Listing& listing, Neighbours::Purses& purses) {
    Random luck(uint64_t(listing.tradeNo), "market buyers");
    Bidders people(luck);
    people.BeginWithWhoNeeds(CardOf(listing), listing.opens);
    const int64_t floor = FloorOf(listing.cardTID, listing.growth);
    const bool isFixed = listing.sellType == SellType::BuyOut;
    const int64_t needed = isFixed ? listing.price : floor * mostPaid / 100;
    std::vector<Lot::Bid> bids;
    for (int64_t when = listing.opens + luck.Int(minute, 8 * minute); when < listing.ends && people.isAny();
         when += luck.Int(hour, 6 * hour)) {
        const int64_t worth = floor * luck.Int(leastPaid, mostPaid + 1) / 100;
        if (worth < listing.price) continue;
        if (auto bidder = people.NextWith(needed, purses))
            bids.push_back({*bidder, isFixed ? listing.price : worth, when});
        if (isFixed) break;
    }
    if (!bids.empty())  // he wants it more than others do
        std::swap(bids.front().bidder, std::ranges::max_element(bids, {}, &Lot::Bid::price)->bidder);
    return bids;
}
}  // namespace Service::Market

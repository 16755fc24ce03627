#include "service/market/Crowd.h"

#include "cards/growth/GrowthRules.h"
#include "cards/growth/TrainingTables.h"
#include "cards/tables/MyClubAuctionKindSearchTBL.h"
#include "cards/tables/PlayerDefinePositionIdTBL.h"
#include "cards/tables/PlayerStatTBL.h"
#include "facts/market/auction/AuctionRules.h"
#include "facts/market/auction/AuctionTables.h"
#include "runtime/base/Random.h"
#include "service/club/Rolls.h"
#include "service/neighbours/Diary.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourClubs.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/neighbours/Newcomers.h"
#include "service/neighbours/Purchases.h"
#include "service/neighbours/Stars.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service::Market {
namespace {
constexpr int minute = 60, hour = 60 * minute, week = 7 * 24 * hour;
constexpr int64_t firstMonday = 4 * 24 * hour;   // of 1970
constexpr int64_t lastSecond = 253'402'300'799;  // that a clock can show

// Up to which neighbours have come: to offer cards, and to look at those of players.
const Schema crowd("crowd", {"CREATE TABLE marketCrowd (id INTEGER PRIMARY KEY CHECK (id = 0), time INTEGER NOT NULL,"
                             " tradeNo INTEGER NOT NULL);"
                             "INSERT INTO marketCrowd (id, time, tradeNo) VALUES (0, 0, 0)"});

// Nobody names a price to the last coin.
int64_t InRoundNumbers(double price) {
    int64_t step = price < 2000 ? 10 : price < 20000 ? 100 : 500;
    return int64_t(std::ceil(price / double(step))) * step;
}

// Each bids once, so that nobody meets himself.
class Bidders {
public:
    explicit Bidders(Random& luck, int64_t seller = 0) {
        for (auto& neighbour : NeighbourTBL::GetDatas())
            if (neighbour.accountID != seller) accounts.push_back(neighbour.accountID);
        luck.Shuffle(accounts);
    }
    bool isAny() const { return !accounts.empty(); }
    // Of those who look at the market just then, whoever could use the card is there first.
    void BeginWithWhoNeeds(const Cards::Owned& card, int64_t when) {
        constexpr size_t looking = 12;
        const auto first = accounts.end() - int64_t(std::min(looking, accounts.size()));
        std::stable_partition(first, accounts.end(),
                              [&](int64_t account) { return !Neighbours::Needs(int(account), card, when); });
    }
    int64_t Next() {
        const int64_t account = accounts.back();
        accounts.pop_back();
        return account;
    }
    std::optional<int64_t> NextWith(int64_t gold, Neighbours::Purses& purses) {
        while (isAny())
            if (const int64_t account = Next(); purses.Has(int(account), gold)) return account;
        return {};
    }

private:
    std::vector<int64_t> accounts;
};

struct Assorted {
    std::vector<Row<PlayerData>> cards;
    double share = 0;  // of all that neighbours sell
};

const std::vector<Assorted>& Assortment() {
    constexpr double shares[] = {0, 30, 28, 20, 10, 5, 1.2};  // by the kind of a card; stars of their clubs come too
    static const auto assortment = [&] {
        std::vector<Assorted> kinds(std::size(shares));
        for (auto& design : PlayerTBL::GetDatas())
            if (MyClubAuctionKindSearchTBL::IsActive(design.cardKindTID) && design.cardKindTID < int(std::size(shares)))
                kinds[size_t(design.cardKindTID)].cards.push_back(&design);
        for (size_t kind = 0; kind < kinds.size(); ++kind)
            kinds[kind].share = kinds[kind].cards.empty() ? 0 : shares[kind];
        return kinds;
    }();
    return assortment;
}

const PlayerData& AnyCard(Random& luck) {
    auto& kinds = Assortment();
    auto& cards = kinds.at(size_t(luck.Pick(kinds, &Assorted::share))).cards;
    return *cards[size_t(luck.Int(0, int(cards.size())))];
}

// Some players are the talk of a week, and change hands again and again.
const PlayerData& ChooseCard(Random& luck, int64_t time) {
    constexpr int stars = 4;
    constexpr float talk = 0.1f;
    if (!luck.Chance(talk)) return AnyCard(luck);
    Random talkOfTheWeek(uint64_t((time - firstMonday) / week * stars + luck.Int(0, stars)), "market stars");
    return AnyCard(talkOfTheWeek);
}

// Some cards have been worked on for a while.
Cards::Growth Grow(const PlayerData& design, Random& luck) {
    constexpr float isTrained = 0.3f, isEnhanced = 0.15f;
    constexpr int mostTrained = 6;
    constexpr std::array levels{0, 5, 3, 2};  // how often each is reached
    Cards::Growth growth{.skillTIDs = Rolls::Skills(design, luck)};
    if (luck.Chance(isTrained)) growth.trainingCount = luck.Int(1, mostTrained + 1);
    const auto choice =
        MyClub::Growth::TrainedStats(PlayerDefinePositionIdTBL::IsPitcher(design.mainposition),
                                     MyClubTrainingData::random, PlayerStat::Max, PlayerDetailStat::Max);
    for (int trained = 0; trained < growth.trainingCount; ++trained)
        ++growth.trainingStats[size_t(choice[size_t(luck.Int(0, int(choice.size())))])];
    if (luck.Chance(isEnhanced)) growth.enhanceCount = luck.Pick(levels);
    return growth;
}

// What its seller thinks in multiples of: the floor price, and as much for each copy that went into the card.
double WorthOf(const Listing& listing) {
    constexpr double ofATraining = 0.05;
    return double(FloorOf(listing.cardTID, listing.growth)) *
           SoughtAfter(PlayerTBL::GetData(listing.cardTID)->cardKindTID,
                       PlayerStatTBL::GetData(listing.cardTID)->overall) *
           (1 + listing.growth.enhanceCount + ofATraining * listing.growth.trainingCount);
}

// How it goes with a card that opens then.
Lot Offer(const Listing& offered, Bidders people, Random& luck) {
    constexpr float atFixedPrice = 0.45f, findsABuyer = 0.6f;
    constexpr int mostBidders = 7, bestStart = 200;
    Lot lot{offered};
    auto& listing = lot.listing;
    auto times = MyClubAuctionRegisterCommissionTBL::GetDatas();
    listing.ends = listing.opens + times[size_t(luck.Pick(times, &MyClubAuctionRegisterCommissionData::time))].time;
    listing.closed = listing.ends;

    const double percent = WorthOf(listing) / 100;
    auto anyTime = [&] { return listing.opens + luck.Int(0, int(listing.ends - listing.opens)); };
    if (luck.Chance(atFixedPrice)) {
        listing.sellType = SellType::BuyOut;
        listing.price = InRoundNumbers(percent * luck.Int(leastAsked, mostAsked));
        if (luck.Chance(findsABuyer)) lot.bids.push_back({people.Next(), listing.price, anyTime()});
    } else {
        listing.price = InRoundNumbers(percent * luck.Int(leastAsked, bestStart));
        for (int bidders = luck.Int(0, mostBidders + 1); bidders > 0 && people.isAny(); --bidders)
            lot.bids.push_back({people.Next(),
                                std::max(listing.price, InRoundNumbers(percent * luck.Int(leastAsked, mostAsked))),
                                anyTime()});
        std::ranges::sort(lot.bids, {}, &Lot::Bid::when);
    }
    if (lot.bids.empty()) return lot;
    auto best = std::ranges::max_element(lot.bids, {}, &Lot::Bid::price);
    listing.buyer = best->bidder, listing.soldFor = best->price;
    if (listing.sellType == SellType::BuyOut) listing.closed = best->when;
    return lot;
}

Lot MakeLot(int64_t hourNo, const PlayerData& design, Random& luck) {
    Listing listing{.cardTID = design.cardTID, .growth = Grow(design, luck)};
    Bidders people(luck);
    people.Next();  // sells it
    listing.opens = hourNo * hour + luck.Int(0, hour);
    return Offer(listing, people, luck);
}

// A card that its club has had until then, or that a player has sold to it.
Lot OfClub(int64_t seller, const Cards::Owned& card, int64_t opens) {
    Random luck(uint64_t(card.uid), "cards of neighbours' clubs");
    return Offer({.seller = seller, .opens = opens, .cardTID = card.tid, .growth = card.growth}, Bidders(luck, seller),
                 luck);
}

Lot OfLeaving(const Neighbours::Star& star, int64_t midnight) {
    Random luck(uint64_t(star.card.uid), "farewells of stars");
    return OfClub(star.account, star.card, midnight + luck.Int(0, 24 * hour));
}

// Some clubs buy their stars. The sale ends in the night before the day on which he is there.
std::optional<Lot> OfComing(const Neighbours::Star& star, int64_t midnight) {
    constexpr float isBought = 0.25f;
    Random luck(uint64_t(star.card.uid), "purchases of stars");
    if (!luck.Chance(isBought)) return {};
    Lot lot = OfClub(0, star.card, midnight);
    lot.isForStar = true;
    auto& listing = lot.listing;
    const int64_t earlier = listing.ends - midnight;
    listing.opens -= earlier, listing.ends -= earlier;
    for (auto& bid : lot.bids) bid.when -= earlier;
    std::erase_if(lot.bids, [&](auto& bid) { return bid.bidder == star.account; });
    auto best = std::ranges::max_element(lot.bids, {}, &Lot::Bid::price);
    if (best == lot.bids.end()) best = lot.bids.insert(best, {.price = listing.price, .when = listing.ends - minute});
    best->bidder = listing.buyer = star.account;
    listing.soldFor = best->price;
    listing.closed = listing.sellType == SellType::BuyOut ? best->when : listing.ends;
    return lot;
}

std::vector<Lot> OfStars(int64_t from, int64_t until) {
    std::vector<Lot> lots;
    auto add = [&](Lot lot) {
        if (lot.listing.opens > from && lot.listing.opens <= until) lots.push_back(std::move(lot));
    };
    constexpr int longestSale = 1;  // day
    for (int day = Neighbours::DayOf(from); day <= Neighbours::DayOf(until) + longestSale; ++day) {
        const auto midnight = int64_t(DateTime{day * TimeSpan::perDay}.toUtc().toUnix());
        for (auto& star : Neighbours::Star::LeavingOn(day)) add(OfLeaving(star, midnight));
        for (auto& star : Neighbours::Star::ComingOn(day))
            if (auto lot = OfComing(star, midnight)) add(std::move(*lot));
    }
    return lots;
}

Cards::Owned CardOf(const Listing& listing) {
    Cards::Owned card;
    card.uid = listing.cardUID, card.tid = listing.cardTID, card.growth = listing.growth;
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

// Of cards that players look for, more copies come.
std::vector<Lot> Followed(Session& player, int64_t from, int64_t until) {
    constexpr float inAnHour = 0.06f;
    std::vector<Lot> lots;
    for (auto [card] : player.store().Rows<int>("SELECT DISTINCT tid FROM marketFavorite"))
        for (int64_t hourNo = from / hour; hourNo <= until / hour; ++hourNo) {
            Random luck(uint64_t(hourNo), "copies of " + std::to_string(card));
            const auto design = PlayerTBL::GetData(card);
            if (!design || !MyClubAuctionKindSearchTBL::IsActive(design->cardKindTID) || !luck.Chance(inAnHour))
                continue;
            auto lot = MakeLot(hourNo, *design, luck);
            if (lot.listing.opens > from && lot.listing.opens <= until) lots.push_back(std::move(lot));
        }
    return lots;
}

// What is over by now, nobody has seen.
void BringCards(Session& player, int64_t since, int64_t now, Neighbours::Purses& purses) {
    constexpr int64_t longest = 24 * hour;
    const int64_t from = std::max(since, now - longest);
    for (auto& lots : {LotsBetween(from, now), Followed(player, from, now)})
        for (auto& lot : lots)
            if (lot.listing.closed > now && !(lot.listing.seller && IsLostStar(player.store(), lot.listing)))
                PutUp(player, lot, purses);
    for (auto& resale : Neighbours::Purchases::TakeDue(player.store(), now))
        if (auto lot = OfClub(resale.account, resale.card, resale.when); lot.listing.closed > now)
            PutUp(player, lot, purses);
}

void LookAtPlayersCards(Session& player, int64_t after, Neighbours::Purses& purses) {
    for (auto [tradeNo] : player.store().Rows<int64_t>("SELECT tradeNo FROM listing WHERE tradeNo > ? AND seller <= ?",
                                                       after, Neighbours::firstAccount))
        for (auto& bid : BidsFor(*Find(player, tradeNo), purses)) Bid(player, tradeNo, bid, purses);
}

// What they offer on the days of a clock that was wrong goes, unless a player has bid for it.
void ForgetWrongClock(Session& player, int64_t now) {
    auto& store = player.store();
    store.Run("UPDATE marketCrowd SET time = 0 WHERE time BETWEEN ? AND ?", now + Day::mostDaysAhead * 24 * hour,
              lastSecond);
    if (!store.changed()) return;
    Neighbours::Purchases::ForgetAfter(store, now + Day::mostDaysAhead * 24 * hour);
    for (auto [tradeNo, cardUID] : store.Rows<int64_t, int>(
             "SELECT tradeNo, card FROM listing WHERE closed = 0 AND opens > ?1 AND seller > ?2 AND NOT EXISTS"
             " (SELECT 1 FROM bid WHERE bid.tradeNo = listing.tradeNo AND account < ?2)",
             now, Neighbours::firstAccount)) {
        store.Run("DELETE FROM listing WHERE tradeNo = ?", tradeNo);
        Cards::Destroy(player, cardUID);
    }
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

int64_t FloorOf(int cardTID, const Cards::Growth& growth) {
    Cards::Owned card;
    card.tid = cardTID, card.growth = growth;
    return MyClub::Utility::GetAuctionRegistMinPrice(card.ToPlayer().get());
}

std::vector<Lot> LotsBetween(int64_t from, int64_t until, int cardTID) {
    constexpr int lotsAnHour = 4, roomForMore = 100;  // about sixty are for sale then
    std::vector<Lot> lots;
    for (int64_t hourNo = from / hour; hourNo <= until / hour; ++hourNo)
        for (int number = 0; number < lotsAnHour; ++number) {
            Random luck(uint64_t(hourNo * roomForMore + number), "market");
            const PlayerData& design = ChooseCard(luck, hourNo * hour);
            if (cardTID && design.cardTID != cardTID) continue;
            auto lot = MakeLot(hourNo, design, luck);
            if (lot.listing.opens > from && lot.listing.opens <= until) lots.push_back(std::move(lot));
        }
    for (auto& lot : OfStars(from, until))
        if (!cardTID || lot.listing.cardTID == cardTID) lots.push_back(std::move(lot));
    return lots;
}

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

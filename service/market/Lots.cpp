/*
 * Invents the neighbours' sales from seeds instead of storing them, so whoever asks about the same
 * time finds the same cards, bids and outcomes. LotsBetween draws some lots for each hour and adds
 * those of club stars, while CopiesBetween does the same for a single design. All of them pass
 * through Offer, which settles length, price, bids and buyer in one go. The draws depend on their
 * order: one more or one moved changes what follows in that lot.
 */
#include "service/market/Lots.h"

#include <cmath>

#include "cards/growth/GrowthRules.h"
#include "cards/growth/TrainingTables.h"
#include "cards/tables/MyClubAuctionKindSearchTBL.h"
#include "cards/tables/PlayerDefinePositionIdTBL.h"
#include "cards/tables/PlayerStatTBL.h"
#include "facts/market/auction/AuctionRules.h"
#include "facts/market/auction/AuctionTables.h"
#include "service/club/Rolls.h"
#include "service/market/Bidders.h"
#include "service/neighbours/Stars.h"

namespace Service::Market {
namespace {
constexpr int week = 7 * 24 * hour;
// The first of January 1970 was a Thursday, so four days later the first Monday began. Counted
// from there, weeks change on Mondays, in UTC.
constexpr int64_t firstMonday = 4 * 24 * hour;  // of 1970

// Nobody names a price to the last coin.
int64_t InRoundNumbers(double price) {
    // Rounds up, so the result never falls below the price: 1234 becomes 1240, 15010 becomes 15100
    // and 20001 becomes 20500.
    int64_t step = price < 2000 ? 10 : price < 20000 ? 100 : 500;
    return int64_t(std::ceil(price / double(step))) * step;
}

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

// Draws the kind first and then a card from it, so a kind with many designs doesn't come up more
// often than its share.
const PlayerData& AnyCard(Random& luck) {
    auto& kinds = Assortment();
    auto& cards = kinds.at(size_t(luck.Pick(kinds, &Assorted::share))).cards;
    return *cards[size_t(luck.Int(0, int(cards.size())))];
}

// The best of a few: nobody talks of the others.
const PlayerData& AnyStar(Random& luck) {
    constexpr int heardOf = 6;
    auto overall = [](const PlayerData* card) { return PlayerStatTBL::GetData(card->cardTID)->overall; };
    std::array<const PlayerData*, heardOf> cards;
    for (auto& card : cards) card = &AnyCard(luck);
    return **std::ranges::max_element(cards, {}, overall);
}

// Some players are the talk of a week, and change hands again and again.
const PlayerData& ChooseCard(Random& luck, int64_t time) {
    constexpr int stars = 4;
    constexpr float talk = 0.1f;
    if (!luck.Chance(talk)) return AnyCard(luck);
    // The seed is the number of the week times four, plus 0 to 3. Week 100 has the seeds 400 to
    // 403 and week 101 starts at 404, so each week has four draws of its own, and every lot that
    // hits the same seed gets the same star.
    Random talkOfTheWeek(uint64_t((time - firstMonday) / week * stars + luck.Int(0, stars)), "market stars");
    return AnyStar(talkOfTheWeek);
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
    // Each training raises one stat by one, so the raised points add up to `trainingCount`.
    for (int trained = 0; trained < growth.trainingCount; ++trained)
        ++growth.trainingStats[size_t(choice[size_t(luck.Int(0, int(choice.size())))])];
    // Level 0 has no weight, so whoever gets here has at least 1. Of all cards, 15% are enhanced,
    // and half of those, 7.5%, stay at level 1.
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
    // The length is its own weight: a sale that lasts twice as long is picked twice as often.
    listing.ends = listing.opens + times[size_t(luck.Pick(times, &MyClubAuctionRegisterCommissionData::time))].time;
    listing.closed = listing.ends;

    const double percent = WorthOf(listing) / 100;
    auto anyTime = [&] { return listing.opens + luck.Int(0, int(listing.ends - listing.opens)); };
    if (luck.Chance(atFixedPrice)) {
        listing.sellType = SellType::BuyOut;
        listing.price = InRoundNumbers(percent * luck.Int(leastAsked, mostAsked));
        // A fixed price gets one purchase at most, at exactly that price.
        if (luck.Chance(findsABuyer)) lot.bids.push_back({people.Next(), listing.price, anyTime()});
    } else {
        listing.price = InRoundNumbers(percent * luck.Int(leastAsked, bestStart));
        // Up to seven bidders, fewer if the neighbours run out. A bid that comes out below the
        // first price is lifted to it. The braces evaluate from left to right, which keeps price
        // and time in a fixed order of draws.
        for (int bidders = luck.Int(0, mostBidders + 1); bidders > 0 && people.isAny(); --bidders)
            lot.bids.push_back({people.Next(),
                                std::max(listing.price, InRoundNumbers(percent * luck.Int(leastAsked, mostAsked))),
                                anyTime()});
        // max_element returns the first of equal prices, so once sorted by time the earlier bid
        // wins, as it does in Close.
        std::ranges::sort(lot.bids, {}, &Lot::Bid::when);
    }
    if (lot.bids.empty()) return lot;
    auto best = std::ranges::max_element(lot.bids, {}, &Lot::Bid::price);
    listing.buyer = best->bidder;
    listing.soldFor = best->price;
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

Lot OfLeaving(const Neighbours::Star& star, int64_t midnight) {
    // A seed text of its own keeps the draw of the opening time apart from those that LotOfClub
    // makes from the same uid.
    Random luck(uint64_t(star.card.uid), "farewells of stars");
    return LotOfClub(star.account, star.card, midnight + luck.Int(0, 24 * hour));
}

// Some clubs buy their stars. The sale ends in the night before the day on which he is there.
std::optional<Lot> OfComing(const Neighbours::Star& star, int64_t midnight) {
    constexpr float isBought = 0.25f;
    Random luck(uint64_t(star.card.uid), "purchases of stars");
    if (!luck.Chance(isBought)) return {};
    // Made as if it opened at midnight, then moved back by its own length. A sale of six hours
    // thus opens at 18:00 and ends at midnight, and its bids move along.
    Lot lot = LotOfClub(0, star.card, midnight);
    lot.isForStar = true;
    auto& listing = lot.listing;
    const int64_t earlier = listing.ends - midnight;
    listing.opens -= earlier;
    listing.ends -= earlier;
    for (auto& bid : lot.bids) bid.when -= earlier;
    // The club that gets the star may have bid by chance. Its bids go, since it takes over the
    // best of the remaining ones below and would otherwise appear twice.
    std::erase_if(lot.bids, [&](auto& bid) { return bid.bidder == star.account; });
    auto best = std::ranges::max_element(lot.bids, {}, &Lot::Bid::price);
    // With no other bidder left, the club pays the first price, a minute before the end.
    if (best == lot.bids.end()) best = lot.bids.insert(best, {.price = listing.price, .when = listing.ends - minute});
    best->bidder = listing.buyer = star.account;
    listing.soldFor = best->price;
    // Offer worked this out for the old times and perhaps another winner, so it is set anew from
    // the moved ones.
    listing.closed = listing.sellType == SellType::BuyOut ? best->when : listing.ends;
    return lot;
}

// Adds it to the lots that opened between two moments, if it did.
void AddTo(std::vector<Lot>& lots, Lot lot, int64_t from, int64_t until) {
    // The start is left out and the end included, so spans that follow each other neither miss a
    // lot nor give it twice.
    if (lot.listing.opens > from && lot.listing.opens <= until) lots.push_back(std::move(lot));
}

std::vector<Lot> OfStars(int64_t from, int64_t until) {
    std::vector<Lot> lots;
    constexpr int longestSale = 1;  // day
    // Goes a day further than `until`, because the sale of a coming star opens before the midnight
    // of his day. AddTo drops what doesn't belong.
    for (int day = Neighbours::DayOf(from); day <= Neighbours::DayOf(until) + longestSale; ++day) {
        const auto midnight = int64_t(DateTime{day * TimeSpan::perDay}.toUtc().toUnix());
        for (auto& star : Neighbours::Star::LeavingOn(day)) AddTo(lots, OfLeaving(star, midnight), from, until);
        for (auto& star : Neighbours::Star::ComingOn(day))
            if (auto lot = OfComing(star, midnight)) AddTo(lots, std::move(*lot), from, until);
    }
    return lots;
}
}  // namespace

// The seed is the card's uid alone, so a card keeps its course of draws whoever asks and however
// often.
Lot LotOfClub(int64_t seller, const Cards::Owned& card, int64_t opens) {
    Random luck(uint64_t(card.uid), "cards of neighbours' clubs");
    return Offer({.seller = seller, .opens = opens, .cardTID = card.tid, .growth = card.growth}, Bidders(luck, seller),
                 luck);
}

int64_t FloorOf(int cardTID, const Cards::Growth& growth) {
    Cards::Owned card;
    card.tid = cardTID;
    card.growth = growth;
    return MyClub::Utility::GetAuctionRegistMinPrice(card.ToPlayer().get());
}

std::vector<Lot> LotsBetween(int64_t from, int64_t until, int cardTID) {
    constexpr int lotsAnHour = 4, roomForMore = 100;  // about sixty are for sale then
    std::vector<Lot> lots;
    for (int64_t hourNo = from / hour; hourNo <= until / hour; ++hourNo)
        for (int number = 0; number < lotsAnHour; ++number) {
            // Hour 5 and number 3 give the seed 503. `lotsAnHour` must not exceed `roomForMore`,
            // or lots would share seeds with the next hour. As each lot has its own seed, skipping
            // other cards below changes nothing in those that remain.
            Random luck(uint64_t(hourNo * roomForMore + number), "market");
            const PlayerData& design = ChooseCard(luck, hourNo * hour);
            if (cardTID && design.cardTID != cardTID) continue;
            AddTo(lots, MakeLot(hourNo, design, luck), from, until);
        }
    // Stars come after the hourly lots, so the result is not in order of opening.
    for (auto& lot : OfStars(from, until))
        if (!cardTID || lot.listing.cardTID == cardTID) lots.push_back(std::move(lot));
    return lots;
}

// Further lots of one design, which LotsBetween doesn't contain. At 0.06 an hour there are about
// 1.4 a day. The card's number is part of the seed text, so designs don't all turn up in the same
// hours.
std::vector<Lot> CopiesBetween(int64_t from, int64_t until, int cardTID) {
    constexpr float inAnHour = 0.06f;
    std::vector<Lot> lots;
    const auto design = PlayerTBL::GetData(cardTID);
    if (!design || !MyClubAuctionKindSearchTBL::IsActive(design->cardKindTID)) return lots;
    for (int64_t hourNo = from / hour; hourNo <= until / hour; ++hourNo) {
        Random luck(uint64_t(hourNo), "copies of " + std::to_string(cardTID));
        if (luck.Chance(inAnHour)) AddTo(lots, MakeLot(hourNo, *design, luck), from, until);
    }
    return lots;
}
}  // namespace Service::Market

// What was: the dealings of a player, what cards have brought, and what the market talked of.
#include <numeric>
#include <set>

#include "facts/market/auction/HotIssueRules.h"
#include "protocol/packets/AuctionPackets.h"
#include "service/market/Lots.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service::Market {
namespace {
namespace HotIssue = MyClub::HotIssue;
using HotIssue::Type;
using Neighbours::firstAccount;
using Headline = Net::A_AUCTION_HOT_ISSUE_PLAYER::Player;

constexpr int shownDealings = 50;

// `isSuccess` depends on who asks: for a bidder that he won, for a seller that the card was sold.
Net::AUCTION_HISTORY ToLine(SellType sellType, int cardTID, int64_t price, int64_t soldFor, bool isSuccess,
                            int64_t closed) {
    return {.sellType = uint8_t(sellType),
            .cardTID = cardTID,
            .price = price,
            .highPrice = soldFor,
            .state = isSuccess,
            .date = DateTime::FromUnix(double(closed)).toLocal()};
}

const Handler purchases([](Session& player, const Net::R_AUCTION_HISTORY_BUY&, Net::A_AUCTION_HISTORY_BUY& answer) {
    Now(player);
    // `bid.price` is what he bid himself, `soldFor` what the card went for. If he bid 500 and
    // another won with 700, the line shows 500 and 700 and no success.
    for (auto& [sellType, cardTID, price, soldFor, buyer, closed] :
         player.store().Rows<SellType, int, int64_t, int64_t, int64_t, int64_t>(
             "SELECT sellType, tid, bid.price, soldFor, buyer, closed FROM bid JOIN listing USING (tradeNo)"
             " WHERE account = ? AND closed > 0 ORDER BY closed DESC, tradeNo DESC LIMIT ?",
             player.account, shownDealings))
        answer.deals.push_back(ToLine(sellType, cardTID, price, soldFor, buyer == player.account, closed));
    return S_SUCCESS;
});

const Handler sales([](Session& player, const Net::R_AUCTION_HISTORY_REGIST&, Net::A_AUCTION_HISTORY_REGIST& answer) {
    Now(player);
    // Listings that found no buyer are shown too, with a `soldFor` of 0.
    for (auto& [sellType, cardTID, price, soldFor, closed] :
         player.store().Rows<SellType, int, int64_t, int64_t, int64_t>(
             "SELECT sellType, tid, price, soldFor, closed FROM listing WHERE seller = ? AND closed > 0"
             " ORDER BY closed DESC, tradeNo DESC LIMIT ?",
             player.account, shownDealings))
        answer.deals.push_back(ToLine(sellType, cardTID, price, soldFor, soldFor > 0, closed));
    return S_SUCCESS;
});

// What a week did with each card, neighbours and players together.
class Talk {
public:
    Talk(Session& player, int64_t from, int64_t until) : from(from), until(until) {
        constexpr int64_t longest = 24 * 3600;
        // LotsBetween goes by the opening, but a lot that opened on the evening before the week
        // can still get bids and be sold in it. So the search begins a day early, and Hear checks
        // the time of each event by itself.
        for (auto& lot : LotsBetween(from - longest, until)) Hear(lot);
        HearPlayers(player);
    }

    // Each headline has a card of its own, although the favourite of a week leads in most of them.
    std::vector<Headline> Headlines(std::span<const int> types) const {
        std::vector<Headline> headlines;
        // The order of the types matters, as each choice sees the headlines before it. If a card
        // leads in the first type and in the second, the second goes to its runner-up.
        for (int type : types) headlines.push_back(Leader(Type(type), headlines));
        return headlines;
    }

private:
    Headline Leader(Type type, std::span<const Headline> others) const {
        Headline leader{uint8_t(type)};
        if (auto found = figures.find(type); found != figures.end())
            for (auto& [cardTID, value] : found->second)
                if (value > leader.value && !std::ranges::count(others, cardTID, &Headline::cardTID)) {
                    leader.cardTID = cardTID;
                    leader.value = value;
                }
        return leader;
    }

    // The end is left out, so what happens at the very moment when a week begins belongs to that
    // week alone.
    bool isThen(int64_t time) const { return time >= from && time < until; }

    // A neighbour who bids for a card has it among his favourites.
    void Hear(const Lot& lot) {
        const auto& listing = lot.listing;
        const int card = listing.cardTID;
        figures[Type::MostRegist][card] += isThen(listing.opens);
        for (auto& bid : lot.bids) {
            if (!isThen(bid.when)) continue;
            ++figures[Type::MostBid][card];
            // The set accepts each pair of card and bidder once. A neighbour who bids for the same
            // design in three lots adds 3 to MostBid but only 1 here.
            figures[Type::MostFavorite][card] += followers.emplace(card, bid.bidder).second;
        }
        // Lots without a buyer have a closing time as well, hence the question whether it was
        // sold.
        if (listing.isSold() && isThen(listing.closed)) HearSale(card, listing.soldFor);
    }
    // Counts the sale and keeps the highest price. Sales at 300, 500 and 400 make 3 for MostTrade
    // and 500 for HighPrice.
    void HearSale(int card, int64_t price) {
        ++figures[Type::MostTrade][card];
        auto& highest = figures[Type::HighPrice][card];
        highest = std::max(highest, price);
    }

    // Adds what the book and the favourites hold to the same figures, so it must run before any
    // headline is chosen. Accounts up to `firstAccount` count as players here; dealings among
    // neighbours alone are left to the lots.
    void HearPlayers(Session& player) {
        auto& store = player.store();
        for (auto [card, count] : store.Rows<int, int>(
                 "SELECT tid, count(*) FROM listing WHERE seller <= ? AND opens >= ? AND opens < ? GROUP BY tid",
                 firstAccount, from, until))
            figures[Type::MostRegist][card] += count;
        // With two arguments, SQLite's min gives the smaller one for each row. It is at most
        // `firstAccount` as soon as either the seller or the bidder is a player.
        for (auto [card, count] : store.Rows<int, int>(
                 "SELECT tid, count(*) FROM bid JOIN listing USING (tradeNo) WHERE min(seller, account) <= ?"
                 " AND placed >= ? AND placed < ? GROUP BY tid",
                 firstAccount, from, until))
            figures[Type::MostBid][card] += count;
        for (auto [card, price] : store.Rows<int, int64_t>(
                 "SELECT tid, soldFor FROM listing WHERE soldFor > 0 AND min(seller, buyer) <= ? AND closed >= ?"
                 " AND closed < ?",
                 firstAccount, from, until))
            HearSale(card, price);
        // Favourites are stored without a time, so every week that is asked for gets those that
        // stand now.
        for (auto [card, count] : store.Rows<int, int>("SELECT tid, count(*) FROM marketFavorite GROUP BY tid"))
            figures[Type::MostFavorite][card] += count;
    }

    const int64_t from, until;
    std::map<Type, std::map<int, int64_t>> figures;  // by card
    std::set<std::pair<int, int64_t>> followers;
};

// The calendar's dates are local, while listings and bids carry Unix times, so the start of the
// day is turned into UTC first.
int64_t UnixOf(int date) { return int64_t(HotIssue::ToDay(date).toUtc().toUnix()); }

const Handler hotIssue([](Session& player, const Net::R_AUCTION_HOT_ISSUE_PLAYER& asked,
                          Net::A_AUCTION_HOT_ISSUE_PLAYER& answer) {
    Now(player);
    const int thisWeek = HotIssue::StartOfWeek(Day::Now());
    // Clamped as an int before it is narrowed, so whatever is asked for, the answer names a week
    // within the limits, and the dates below are derived from that one.
    answer.diffWeek = uint8_t(std::clamp(int(asked.weeksAgo), HotIssue::newestWeek, HotIssue::oldestWeek));
    answer.startDate = HotIssue::GetWeekAfter(thisWeek, -answer.diffWeek);
    answer.nowDate = HotIssue::ToNumber(Day::Now());
    // Runs from the start of the chosen week to the start of the next. With `diffWeek` 2, that is
    // from two weeks before this week's start to one week before it.
    const Talk talk(player, UnixOf(answer.startDate), UnixOf(HotIssue::GetWeekAfter(answer.startDate, 1)));
    // Needs a variable of its own, because the span only points into it. `first` requires that the
    // week has at least `slots` types.
    const auto types = HotIssue::GetWeek(answer.startDate).hotIssueTypeTIDs;
    answer.players = talk.Headlines(std::span(types).first(HotIssue::slots));
    return S_SUCCESS;
});
}  // namespace

// Gathers the neighbours' sales from the lots and those with a player in them from the book, then
// sums up both together.
Prices PricesOf(Session& player, int cardTID, int enhanceCount) {
    constexpr int64_t memory = 4 * 7 * 24 * 3600;
    const int64_t now = Day::UnixNow();
    std::vector<int64_t> sales;
    // A lot's outcome is settled as soon as it is made, even while its sale still runs. The check
    // of `closed` against `now` keeps results out that nobody can know yet.
    for (auto& lot : LotsBetween(now - memory, now, cardTID))
        if (lot.listing.isSold() && lot.listing.closed <= now && lot.listing.growth.enhanceCount == enhanceCount)
            sales.push_back(lot.listing.soldFor);
    // The enhancement is part of the stored text, so the query narrows by card and time, and the
    // count is compared after parsing.
    for (auto& [price, growth] : player.store().Rows<int64_t, std::string>(
             "SELECT soldFor, growth FROM listing WHERE tid = ? AND soldFor > 0 AND min(seller, buyer) <= ?"
             " AND closed > ?",
             cardTID, firstAccount, now - memory))
        if (Cards::GrowthOf(growth).enhanceCount == enhanceCount) sales.push_back(price);
    // Must come before minmax and the division, neither of which can deal with an empty list. The
    // average is rounded down: 100 and 101 give 100.
    if (sales.empty()) return {};
    auto [least, most] = std::ranges::minmax(sales);
    return {least, most, std::accumulate(sales.begin(), sales.end(), int64_t(0)) / int64_t(sales.size())};
}
}  // namespace Service::Market

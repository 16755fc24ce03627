/*
 * Reckons how much gold each neighbour has to spend, from his matches, his dealings on the market
 * and his cup prizes of the last 35 days. All does this once and keeps the balances in memory,
 * where Has reads them and Pay takes from them. Only the cup gold has a table of its own, which
 * NoteCup fills; the rest comes from Career and the market's listings and bids.
 */
#include "service/neighbours/Purses.h"

#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/season/tables/SeasonRewardTables.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "service/ladder/Results.h"
#include "service/neighbours/Career.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/neighbours/Stars.h"
#include "service/server/Day.h"

namespace Service::Neighbours {
namespace {
using Ladder::LadderType, Ladder::Outcome;

const Schema goldOfCups("neighbourPurses",
                        {"CREATE TABLE neighbourCupGold (account INTEGER, day INTEGER, gold INTEGER NOT NULL,"
                         " PRIMARY KEY (account, day)) WITHOUT ROWID"});

constexpr int daysOfPurse = 5 * 7;  // as long as the market remembers its sales

// For his matches he is paid as players are who watch theirs. Prizes, missions and packs bring him five times as much
// again.
int64_t SavingsOf(Store& store, int account) {
    // The gold from matches counts once and the other income five times: 1000 from matches make
    // savings of 6000.
    constexpr int allOfHisGold = 6, watched = Net::playedBySimulation;
    const Career& career = Career::Of(store, account);
    const DateTime now = Day::Now();
    const int league = career.SeasonsUntil(now).league;
    // Career counts from the beginning, so the tally until now less the one until 35 days ago
    // leaves the matches in between.
    auto paid = [&](Mode mode, auto goldFor) {
        const auto [win, draw, lose] =
            career.Until(mode, now) - career.Until(mode, now - TimeSpan::FromDays(daysOfPurse));
        return win * goldFor(Outcome::Won) + draw * goldFor(Outcome::Drawn) + lose * goldFor(Outcome::Lost);
    };
    // Season matches are all paid by the rates of his present league, even those played in an
    // earlier one.
    return allOfHisGold *
           (paid(Mode::Season,
                 [&](Outcome end) { return SeasonResultGameTBL::GetData(league, watched, +end)->goldValue; }) +
            paid(Mode::Action, [](Outcome end) { return Ladder::Results::GoldFor(LadderType::Action, end); }) +
            paid(Mode::Highlight, [](Outcome end) { return Ladder::Results::GoldFor(LadderType::Highlight, end); }));
}
}  // namespace

// Whatever is older than what he has earned here is left out. What somebody has bid is his again when another gets the
// card.
std::map<int, int64_t>& Purses::All() {
    // Once filled, the map is returned as it is, and sales or prizes that reach the store
    // afterwards don't enter it.
    if (!known.empty()) return known;
    // This assigns while the steps below add and subtract, so it has to come first.
    for (auto& who : NeighbourTBL::GetDatas()) known[who.accountID] = SavingsOf(store, who.accountID);
    const int64_t since = Day::UnixNow() - int64_t(TimeSpan::FromDays(daysOfPurse).totalSeconds());
    // The buyer pays the full price and the seller gets it less the commission, rounded down: at a
    // rate of 10, a sale for 1005 brings him 904.
    const int kept = 100 - MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuictionSalesCommissionRate);
    for (auto [seller, buyer, price] : store.Rows<int, int, int64_t>(
             "SELECT seller, buyer, soldFor FROM listing WHERE soldFor > 0 AND closed > ?", since)) {
        known[seller] += price * kept / 100;
        known[buyer] -= price;
    }
    // Bids on open listings are held back, so that the same gold can't be offered twice. Once a
    // listing is closed its bids no longer count here, and the sale above charges the buyer alone.
    for (auto [bidder, price] :
         store.Rows<int, int64_t>("SELECT account, bid.price FROM listing JOIN bid USING (tradeNo) WHERE closed = 0"))
        known[bidder] -= price;
    for (auto [account, gold] : store.Rows<int, int64_t>(
             "SELECT account, sum(gold) FROM neighbourCupGold WHERE day > ? GROUP BY account", DayOf(since)))
        known[account] += gold;
    return known;
}

void Purses::NoteCup(Store& store, int64_t account, int64_t gold, int64_t when) {
    if (!isOne(account) || !gold) return;
    // These are the days that All no longer counts: on day 100, rows up to day 65 go and those
    // from day 66 on stay.
    store.Run("DELETE FROM neighbourCupGold WHERE account = ? AND day <= ?", account, DayOf(when) - daysOfPurse);
    store.Run(
        "INSERT INTO neighbourCupGold (account, day, gold) VALUES (?, ?, ?)"
        " ON CONFLICT DO UPDATE SET gold = gold + excluded.gold",
        account, DayOf(when), gold);
}

// Throws for an account that has no balance. A balance below zero is possible and simply affords
// nothing.
bool Purses::Has(int account, int64_t gold) { return All().at(account) >= gold; }

// Changes only the balance in memory, and nothing at all if the gold doesn't suffice. A new
// reckoning knows of the payment only by the listing or bid in the store.
bool Purses::Pay(int account, int64_t gold) {
    if (!Has(account, gold)) return false;
    All()[account] -= gold;
    return true;
}
}  // namespace Service::Neighbours

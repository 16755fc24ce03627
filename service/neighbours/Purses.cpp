#include "service/neighbours/Purses.h"

#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/season/tables/SeasonRewardTables.h"
#include "service/ladder/Results.h"
#include "service/neighbours/Career.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/server/Day.h"

namespace Service::Neighbours {
namespace {
using Ladder::LadderType, Ladder::Outcome;

// For his matches he is paid as players are. Prizes and missions bring them twice as much again.
int64_t SavingsOf(Store& store, int account) {
    constexpr int days = 12 * 7, allOfHisGold = 3, byHand = 0;
    const Career& career = Career::Of(store, account);
    const DateTime now = Day::Now();
    const int league = career.SeasonsUntil(now).league;
    auto paid = [&](Mode mode, auto goldFor) {
        const auto [win, draw, lose] = career.Until(mode, now) - career.Until(mode, now - TimeSpan::FromDays(days));
        return win * goldFor(Outcome::Won) + draw * goldFor(Outcome::Drawn) + lose * goldFor(Outcome::Lost);
    };
    return allOfHisGold *
           (paid(Mode::Season,
                 [&](Outcome end) { return SeasonResultGameTBL::GetData(league, byHand, +end)->goldValue; }) +
            paid(Mode::Action, [](Outcome end) { return Ladder::Results::GoldFor(LadderType::Action, end); }) +
            paid(Mode::Highlight, [](Outcome end) { return Ladder::Results::GoldFor(LadderType::Highlight, end); }));
}
}  // namespace

// What somebody has bid is his again when another gets the card.
std::map<int, int64_t>& Purses::All() {
    if (!known.empty()) return known;
    for (auto& who : NeighbourTBL::GetDatas()) known[who.accountID] = SavingsOf(store, who.accountID);
    const int kept = 100 - MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuictionSalesCommissionRate);
    for (auto [seller, buyer, price] :
         store.Rows<int, int, int64_t>("SELECT seller, buyer, soldFor FROM listing WHERE soldFor > 0"))
        known[seller] += price * kept / 100, known[buyer] -= price;
    for (auto [bidder, price] :
         store.Rows<int, int64_t>("SELECT account, bid.price FROM listing JOIN bid USING (tradeNo) WHERE closed = 0"))
        known[bidder] -= price;
    return known;
}

bool Purses::Has(int account, int64_t gold) { return All().at(account) >= gold; }

bool Purses::Pay(int account, int64_t gold) {
    if (!Has(account, gold)) return false;
    All()[account] -= gold;
    return true;
}
}  // namespace Service::Neighbours

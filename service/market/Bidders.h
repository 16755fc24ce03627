#pragma once
#include "runtime/base/Random.h"
#include "service/club/Cards.h"
#include "service/neighbours/Purses.h"

namespace Service::Market {
// Neighbours in the order in which they come by. Each bids once, so that nobody meets himself.
class Bidders {
public:
    explicit Bidders(Random& luck, int64_t seller = 0);

    // Of those who look at the market just then, whoever could use the card is there first.
    void BeginWithWhoNeeds(const Cards::Owned& card, int64_t when);

    bool isAny() const { return !accounts.empty(); }
    int64_t Next();
    std::optional<int64_t> NextWith(int64_t gold, Neighbours::Purses& purses);  // none when nobody left has it

private:
    std::vector<int64_t> accounts;
};
}  // namespace Service::Market

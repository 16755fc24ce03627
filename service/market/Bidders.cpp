#include "service/market/Bidders.h"

#include "service/neighbours/NeighbourClubs.h"
#include "service/neighbours/NeighbourTBL.h"

namespace Service::Market {
Bidders::Bidders(Random& luck, int64_t seller) {
    for (auto& neighbour : NeighbourTBL::GetDatas())
        if (neighbour.accountID != seller) accounts.push_back(neighbour.accountID);
    luck.Shuffle(accounts);
}

void Bidders::BeginWithWhoNeeds(const Cards::Owned& card, int64_t when) {
    constexpr size_t looking = 12;
    const auto first = accounts.end() - int64_t(std::min(looking, accounts.size()));
    std::stable_partition(first, accounts.end(),
                          [&](int64_t account) { return !Neighbours::Needs(int(account), card, when); });
}

int64_t Bidders::Next() {
    const int64_t account = accounts.back();
    accounts.pop_back();
    return account;
}

std::optional<int64_t> Bidders::NextWith(int64_t gold, Neighbours::Purses& purses) {
    while (isAny())
        if (const int64_t account = Next(); purses.Has(int(account), gold)) return account;
    return {};
}
}  // namespace Service::Market

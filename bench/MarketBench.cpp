#include <benchmark/benchmark.h>

#include <ranges>

#include "cards/tables/PlayerTBL.h"
#include "tests/service/market/Market.h"

namespace {
// A page of what a search finds among 10,000 listings, from the request to its answer: for all cards, and for a few.
void SearchMarket(benchmark::State& state) {
    WithMarket market;
    const auto designs = PlayerTBL::GetDatas();
    market.store.Transact([&] {
        for (int i = 0; i < 10'000; ++i)
            market.OfNeighbour(designs[size_t(i) % designs.size()].cardTID, 500 + i, Service::Market::SellType(i % 2));
        return true;
    });
    Net::R_AUCTION_SEARCH search{.sellTypes = {0, 1}, .page = 3};
    for (auto& design : designs | std::views::take(state.range(0))) search.cardTIDs.push_back(design.cardTID);
    size_t found = 0;
    for (auto _ : state) found = market.traders[0].Ask<Net::A_AUCTION_SEARCH>(search).page.goods.size();
    state.counters["found"] = double(found);
}
BENCHMARK(SearchMarket)->Arg(1000)->Arg(20)->Unit(benchmark::kMillisecond);
}  // namespace

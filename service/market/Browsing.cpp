#include <ranges>

#include "facts/club/MyClubCommonDefineTBL.h"
#include "service/market/Bidding.h"
#include "service/market/Goods.h"
#include "service/server/Handler.h"

// What is for sale at the moment, in pages. What ends first comes first.
namespace Service::Market {
namespace {
using Net::AuctionListKind;

constexpr int perPage = 5;

template <class Number>
std::string JsonList(const std::vector<Number>& numbers) {
    std::string list;
    for (auto number : numbers) list += (list.empty() ? "" : ",") + std::to_string(number);
    return "[" + list + "]";
}

using Numbers = std::vector<std::tuple<int64_t>>;

template <AuctionListKind kind>
void Show(Session& player, const Numbers& found, int page, Net::AUCTION_PAGE<kind>& answer) {
    answer.maxPage = std::max(1, (int(found.size()) + perPage - 1) / perPage);
    answer.currPage = std::clamp(page, 1, answer.maxPage);
    answer.maxBidCount = uint8_t(MostBids());
    answer.remainBidCount = uint8_t(BidsLeft(player));
    for (auto [tradeNo] : found | std::views::drop((answer.currPage - 1) * perPage) | std::views::take(perPage)) {
        answer.goods.push_back(ToGoods<kind>(player, *Find(player, tradeNo)));
        if (HasBid(player, tradeNo)) answer.myBids.push_back({tradeNo});
    }
}

template <class Search, class Answer>
Net::ReturnCode Look(Session& player, const Search& asked, Answer& answer) {
    Now(player);
    const int most = MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuctionSearchResultMax);
    const auto found = player.store().Rows<int64_t>(
        "SELECT tradeNo FROM listing WHERE closed = 0 AND tid IN (SELECT value FROM json_each(?))"
        " AND sellType IN (SELECT value FROM json_each(?)) ORDER BY ends, tradeNo LIMIT ?",
        JsonList(asked.cardTIDs), JsonList(asked.sellTypes), most);
    Show(player, found, asked.page, answer.page);
    return S_SUCCESS;
}

const Handler front([](Session& player, const Net::R_AUCTION_DEFAULT_LIST& asked, Net::A_AUCTION_DEFAULT_LIST& answer) {
    Now(player);
    Show(player, player.store().Rows<int64_t>("SELECT tradeNo FROM listing WHERE closed = 0 ORDER BY ends, tradeNo"),
         asked.page, answer.page);
    return S_SUCCESS;
});
const Handler search([](Session& player, const Net::R_AUCTION_SEARCH& asked, Net::A_AUCTION_SEARCH& answer) {
    return Look(player, asked, answer);
});
const Handler ofFavorites([](Session& player, const Net::R_AUCTION_FAVORITE_SEARCH& asked,
                             Net::A_AUCTION_FAVORITE_SEARCH& answer) { return Look(player, asked, answer); });

const Handler look([](Session& player, const Net::R_AUCTION_GOODS_INFO& asked, Net::A_AUCTION_GOODS_INFO& answer) {
    Now(player);
    const auto listing = OnSale(player, asked.tradeNo);
    const auto prices = PricesOf(player, listing.cardTID, listing.growth.enhanceCount);
    answer.minPrice = prices.min;
    answer.maxPrice = prices.max;
    answer.avgPrice = prices.average;
    answer.tradeNo = listing.tradeNo;
    answer.sellType = uint8_t(+listing.sellType);
    answer.startPrice = listing.price;
    answer.isTradeable = 1;
    TellCard(listing, answer);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Market

#include "club/MyClubCommonDefineTBL.h"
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

// Of those that suit, so many at most.
template <AuctionListKind kind>
void Show(Session& player, int page, int most, Net::AUCTION_PAGE<kind>& answer, const std::string& which,
          const auto&... values) {
    auto& store = player.store();
    const std::string running = "FROM listing WHERE closed = 0" + which;
    const int found = std::min(most, *store.Value<int>("SELECT count(*) " + running, values...));
    answer.maxPage = std::max(1, (found + perPage - 1) / perPage);
    answer.currPage = std::clamp(page, 1, answer.maxPage);
    answer.maxBidCount = uint8_t(MostBids());
    answer.remainBidCount = uint8_t(BidsLeft(player));
    const int first = (answer.currPage - 1) * perPage;
    for (auto [tradeNo] : store.Rows<int64_t>("SELECT tradeNo " + running + " ORDER BY ends, tradeNo LIMIT ? OFFSET ?",
                                              values..., std::min(perPage, found - first), first)) {
        answer.goods.push_back(ToGoods<kind>(player, *Find(player, tradeNo)));
        if (HasBid(player, tradeNo)) answer.myBids.push_back({tradeNo});
    }
}

template <class Search, class Answer>
Net::ReturnCode Look(Session& player, const Search& asked, Answer& answer) {
    Now(player);
    const int most = MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuctionSearchResultMax);
    Show(player, asked.page, most, answer.page,
         " AND tid IN (SELECT value FROM json_each(?)) AND sellType IN (SELECT value FROM json_each(?))",
         JsonList(asked.cardTIDs), JsonList(asked.sellTypes));
    return S_SUCCESS;
}

const Handler front([](Session& player, const Net::R_AUCTION_DEFAULT_LIST& asked, Net::A_AUCTION_DEFAULT_LIST& answer) {
    Now(player);
    Show(player, asked.page, INT32_MAX, answer.page, "");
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
    const auto prices = PricesOf(player, listing.cardTID);
    answer.minPrice = prices.min, answer.maxPrice = prices.max, answer.avgPrice = prices.average;
    answer.tradeNo = listing.tradeNo;
    answer.sellType = uint8_t(+listing.sellType);
    answer.startPrice = listing.price;
    answer.isTradeable = 1;
    TellCard(listing, answer);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Market

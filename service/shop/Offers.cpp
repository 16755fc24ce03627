#include "facts/shop/ShopPopUpTBL.h"
#include "protocol/packets/OfferPackets.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"
#include "service/shop/Shop.h"

// Sales of some days are offered in the lobby: those for everybody one at a time, those that ask for a level as a list.
namespace Service::Shop {
namespace {
struct Offer {
    const ShopGoodsData& goods;
    Sale sale;
    int bought = 0, limit = 0;
};

std::vector<Offer> OffersFor(Session& player, bool asksForLevel) {
    std::vector<Offer> offers;
    for (auto& goods : ShopGoodsTBL::GetDatas()) {
        auto sale = SaleOf(goods);
        if (!sale || (goods.level > 0) != asksForLevel || Check(player, goods) != S_SUCCESS) continue;
        auto bought = PurchasesOf(player, goods.shopUID);
        offers.push_back({goods, *sale, goods.dailyLimit ? bought.today : bought.all,
                          goods.dailyLimit ? goods.dailyLimit : goods.personalLimit});
    }
    return offers;
}

const Handler unlocked([](Session& player, const Net::R_SHOP_POPUP_CONDITION_CLEAR_LIST&,
                          Net::A_SHOP_POPUP_CONDITION_CLEAR_LIST& answer) {
    for (auto& [goods, sale, bought, limit] : OffersFor(player, true))
        answer.offers.push_back({goods.linkID, goods.title, goods.shopUID, limit, bought, sale.secondsLeft});
    return S_SUCCESS;
});

const Handler limitedCheck([](Session& player, const Net::R_SHOP_TIME_LIMIT_EXISTS_CHECK&,
                              Net::A_SHOP_TIME_LIMIT_EXISTS_CHECK& answer) {
    // Whoever is new here has come to play.
    answer.offers = Missions::Done(player, MissionType::PlayMatch) ? int(OffersFor(player, false).size()) : 0;
    return S_SUCCESS;
});

const Handler limited([](Session& player, const Net::R_SHOP_TIME_LIMIT&, Net::A_SHOP_TIME_LIMIT& answer) {
    auto offers = OffersFor(player, false);
    if (offers.empty()) return S_SUCCESS;
    auto& [goods, sale, bought, limit] = offers[0];
    auto pictures = ShopPopUpTBL::GetData(goods.linkID);
    // The number of the offer tells one weekend from the next.
    answer = {sale.firstDay, goods.shopUID,   0, goods.linkID, pictures ? pictures->imageName : "", bought,
              limit,         sale.secondsLeft};
    return S_SUCCESS;
});
}  // namespace

void AnnounceOffers(Session& player, int levelBefore) {
    constexpr uint8_t popup = 1, period = 2;
    for (auto& [goods, sale, bought, limit] : OffersFor(player, true)) {
        if (goods.level <= levelBefore) continue;
        auto pictures = ShopPopUpTBL::GetData(goods.linkID);
        player.Send(Net::E_SHOP_CONDITION_IMAGE{goods.shopUID, goods.linkID, popup, period,
                                                pictures ? pictures->imageName : "", sale.secondsLeft});
    }
}
}  // namespace Service::Shop

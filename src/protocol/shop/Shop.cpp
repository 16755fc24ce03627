#include "protocol/shop/Shop.h"

#include "account/UserInfo.h"
#include "facts/shop/ShopManager.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/ShopPackets.h"

namespace Net::GProtocol {
namespace {
std::vector<Shop::BuyOption> ToOptions(const SHOP_GOODS& goods) {
    std::vector<Shop::BuyOption> options;
    for (auto& from : goods.options) {
        if (from.itemCount < 1) continue;
        options.push_back({.itemTID = from.itemTID,
                           .itemCount = from.itemCount,
                           .priceOriginal = from.price,
                           .priceDiscount = goods.isSale ? from.salePrice : from.price,
                           .bonusItem = goods.isBonus ? ItemUnitEx(from.bonusTID, from.bonusCount) : ItemUnitEx()});
    }
    return options;
}

GoodsData ToGoods(const SHOP_GOODS& from) {
    return {.shopUID = from.shopUID,
            .itemTID = from.itemTID,
            .subCategory = from.subCategory,
            .moneyType = MoneyType(from.moneyType),
            .goodsTitle = from.title,
            .goodsDescript = from.description,
            .mainTitle = from.mainTitle,
            .buyOptions = ToOptions(from),
            .orderNo = from.orderNo,
            .mainOrderNo = from.mainOrderNo,
            .lstTags = {from.isHot != 0, from.isSale != 0, from.isLimited != 0, from.isBonus != 0, from.isEvent != 0,
                        from.isNew != 0},
            .isMainGoods = from.isMainGoods != 0,
            .isOnTimer = from.isLimited && from.remainSec > 0,  // a limit may be one of numbers only
            .remainTimer = ExpireTimer::FromSeconds(from.remainSec),
            .globalLimit = from.globalLimit,
            .globalBuy = from.globalBuy,
            .personalLimit = from.personalLimit,
            .personalBuy = from.personalBuy,
            .dailyLimit = from.dailyLimit,
            .dailyBuy = from.dailyBuy,
            .chargeData = {.tID = from.chargeTID, .onlyShowTID = from.onlyShowTID}};
}
}  // namespace

Result OnSend_R_SHOP_LIST(int shopKind) { return Request(R_SHOP_LIST{uint8_t(shopKind)}); }
Result OnSend_R_SHOP_ELEMENT(int shopLinkID) { return Request(R_SHOP_ELEMENT{shopLinkID}); }
Result OnSend_R_SHOP_EMBLEM_CONDITION_CLEAR_LIST() { return Request(R_SHOP_EMBLEM_CONDITION_CLEAR_LIST()); }
Result OnSend_R_SHOP_BUY(int shopUID, int slotIndex, bool isSaleTag, bool isBonusTag) {
    return Request(R_SHOP_BUY{shopUID, uint8_t(slotIndex), isSaleTag, isBonusTag});
}
Result OnSend_R_SHOP_BUY(const GoodsData& goods, int slotIndex) {
    return OnSend_R_SHOP_BUY(goods.shopUID, slotIndex, goods.GetActiveTag(ShopTag::SALE),
                             goods.GetActiveTag(ShopTag::BONUSE));
}

Result OnRecv_A_SHOP_LIST(PacketRead& packet) {
    A_SHOP_LIST answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    ShopManager::Inst().ClearGoods(answer.shopKind);
    for (auto& goods : answer.goods) ShopManager::Inst().AddGoods(answer.shopKind, ToGoods(goods));
    ShopManager::changed.Raise();
    return result;
}

Result OnRecv_A_SHOP_ELEMENT(PacketRead& packet, GoodsData& goods) {
    A_SHOP_ELEMENT answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    goods = ToGoods(answer.goods);
    goods.isOnTimer = answer.goods.remainSec > 0;
    return result;
}

Result OnRecv_A_SHOP_BUY(PacketRead& packet, A_SHOP_BUY& bought) {
    auto result = Answer(packet, bought);
    if (!result.isOK()) return result;
    ShopManager::Inst().timeLimitMgr.OnBought(bought.shopUID);
    ShopManager::Inst().conditionMgr.OnBought(bought.shopUID);
    TakeContents(bought);
    return result;
}
}  // namespace Net::GProtocol

using DataGlobalProtocol::OrShowFailure;

RECEIVE(A_SHOP_EMBLEM_CONDITION_CLEAR_LIST) {
    Net::A_SHOP_EMBLEM_CONDITION_CLEAR_LIST answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    UserInfo::Inst().emblemMgr.ApplyUnLockEmblemList(answer.emblemTIDs);
    UserInfo::changed.Raise();
    return result;
}

#include "lobby/shop/ShopManager.h"

#include "foundation/app/AppData.h"

static const bool added = AppData::Add("ShopManager", {nullptr, [] { ShopManager::Inst().Destory(); }});

void ShopManager::Destory() {
    goodsList.clear();
    linked = {};
    bought = {};
    openedCards = {};
    usedItem = {};
    timeLimitMgr.Destroy();
    conditionMgr.Destroy();
}

void ShopManager::OnBuyProcess(const GoodsData& goods, int index) {
    Net::GProtocol::OnSend_R_SHOP_BUY(goods.shopUID, index, goods.GetActiveTag(ShopTag::SALE),
                                      goods.GetActiveTag(ShopTag::BONUSE));
}

/*
 * Empties the goods and both offer managers through a Destroy that is registered with AppData at
 * start-up, and filters goods for the tiles.
 */
#include "facts/shop/ShopManager.h"

#include "foundation/app/AppData.h"

static const bool shopAdded = AppData::Add("ShopManager", {nullptr, [] { ShopManager::Inst().Destroy(); }});

void ShopManager::Destroy() {
    goodsList.clear();
    timeLimitMgr.Destroy();
    conditionMgr.Destroy();
}

std::vector<GoodsData> ShopManager::Filtering(std::vector<GoodsData> lst, int subCategory, bool isMain) {
    // For small tiles of category 3, main goods of category 4 go.
    std::erase_if(lst, [=](const GoodsData& goods) {
        return isMain ? !goods.isMainGoods : goods.isMainGoods && goods.subCategory != subCategory;
    });
    return lst;
}

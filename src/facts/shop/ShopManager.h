#pragma once
#include <map>

#include "facts/shop/GoodsData.h"
#include "facts/shop/ShopConditionManager.h"
#include "facts/shop/ShopTimeLimitManager.h"
#include "foundation/Singleton.h"
#include "runtime/object/Signal.h"

// What the shop sells, as the service told it last.
class ShopManager : public Singleton<ShopManager> {
public:
    static inline Signal changed;  // the goods

    void Destroy();
    void ClearGoods(int shopKind) { goodsList[shopKind].clear(); }
    void AddGoods(int shopKind, GoodsData goods) { goodsList[shopKind].push_back(std::move(goods)); }
    // For the large tiles all main goods; for the small ones all others, and the main goods of that category.
    static std::vector<GoodsData> Filtering(std::vector<GoodsData> lst, int subCategory, bool isMain);

    std::map<int, std::vector<GoodsData>> goodsList;  // by kind
    ShopTimeLimitManager timeLimitMgr;
    ShopConditionManager conditionMgr;
};

#include "lobby/shop/ShopManager.h"

#include "foundation/app/AppData.h"

static const bool added = AppData::Add("ShopManager", {nullptr, [] { ShopManager::Inst().Destory(); }});

void ShopManager::Destory() {
    goodsList.clear();
    linked = {};
    timeLimitMgr.Destroy();
    conditionMgr.Destroy();
}

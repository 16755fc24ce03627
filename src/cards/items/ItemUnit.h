#pragma once
#include "cards/items/ItemTBL.h"
#include "foundation/timers/ExpireTimer.h"

// So many of an item: a reward, a cost, what a letter holds.
struct ItemUnit {
    int itemTID = 0;
    int64_t itemCount = 0;

    bool isValid() const { return itemTID > 0; }
    bool operator==(const ItemUnit&) const = default;
};

// The same with what the item is, and when it runs out.
struct ItemUnitEx : ItemUnit {
    static constexpr int expires = 1;  // every other type doesn't

    ItemUnitEx() = default;
    ItemUnitEx(int TID, int64_t count) : ItemUnitEx(TID, 0, 0, count, 0) {}
    ItemUnitEx(int TID, int expireType, int expireSec, int64_t count, int effectTID);

    void SetExprie(int type, int seconds);
    bool isValid() const { return itemData && itemCount > 0 && (expireType != expires || !expireTimer.isExpire()); }

    int itemExpireSec = 0;  // from the moment the unit was made
    int itemEffectTID = 0;
    int expireType = 0;
    Row<ItemData> itemData;
    ExpireTimer expireTimer;
};

using ItemUnits = std::vector<ItemUnitEx>;

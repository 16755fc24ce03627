#pragma once
#include "cards/items/ItemTBL.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/base/Format.h"

// So many of an item: a reward, a cost, what a letter holds.
struct ItemUnit {
    int itemTID = 0;
    int64_t itemCount = 0;

    bool isValid() const { return itemTID > 0; }
    // Refused for less than one, and for another item. Nothing goes below 0.
    bool AddCount(int64_t count);
    bool SubCount(int64_t count);
    bool AddCount(const ItemUnit& other) { return other.itemTID == itemTID && AddCount(other.itemCount); }
    bool SubCount(const ItemUnit& other) { return other.itemTID == itemTID && SubCount(other.itemCount); }
    std::string ToString() const { return Format("{0}/{1}", itemTID, itemCount); }
    bool operator==(const ItemUnit&) const = default;
};

// The same with what the item is, and when it runs out.
struct ItemUnitEx : ItemUnit {
    static constexpr int expires = 1;  // every other type doesn't

    ItemUnitEx() = default;
    ItemUnitEx(int TID, int64_t count) : ItemUnitEx(TID, 0, 0, count, 0) {}
    ItemUnitEx(int TID, int expireType, int expireSec, int64_t count, int effectTID);

    void SetExpire(int type, int seconds);
    bool isValid() const { return itemData && itemCount > 0 && (expireType != expires || !expireTimer.isExpire()); }

    int itemExpireSec = 0;  // from the moment the unit was made
    int itemEffectTID = 0;
    int expireType = 0;
    Row<ItemData> itemData;
    ExpireTimer expireTimer;
};

using ItemUnits = std::vector<ItemUnitEx>;

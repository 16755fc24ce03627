#pragma once
#include <vector>

#include "cards/items/ItemUnit.h"

class PlayerBase;

namespace Net {
// What came of a purchase.
struct ShopBuyList {
    int shopUID = 0;
    ItemUnits getItems;
    int openUID = 0, openCount = 0;  // packs among them, to be opened at once
    ItemEffectType itemEffectType = ItemEffectType::None;
    bool useFilter = false;  // the player may choose what they are drawn from
};

// New cards out of a pack.
struct CardPackOpen {
    int packTID = 0;  // the item
    std::vector<Shared<PlayerBase>> cardList;
};

// What came of using an item.
struct ItemUseResult {
    int useItemTID = 0, useItemCount = 0;
    ItemUnits getItems;
    int64_t getExp = 0;
    bool isOpen = false;  // it was bought a moment ago
};
}  // namespace Net

#pragma once
#include "cards/items/ItemUnit.h"
#include "foundation/Singleton.h"
#include "runtime/object/Signal.h"

// One of the player's items, by the number that the service gave it.
struct ItemBase {
    int itemTID() const { return itemUnit.itemTID; }
    int64_t itemCount() const { return itemUnit.itemCount; }
    Row<ItemData> itemData() const { return itemUnit.itemData; }
    bool isValid() const { return itemUID > 0 && itemUnit.isValid(); }

    int itemUID = 0;
    ItemUnitEx itemUnit;
};

// What the player owns besides cards and money. An item that has run out is gone when somebody next looks.
class ItemManager : public Singleton<ItemManager> {
public:
    static inline Signal changed;

    void Initialize() { itemList.clear(); }
    void Destroy() { itemList.clear(); }

    // More of one that is there already, or a new one. None for an item that the game doesn't have, and for what can't
    // be owned: the rest of a damaged list is still there.
    Shared<ItemBase> AddItem(int UID, int TID, int64_t count, int expireType, int expireSec, int effectTID);
    void AddCount(int UID, int64_t count);
    Shared<ItemBase> UseItem(int UID, int64_t count);  // the last one takes it away, and is still given back
    Shared<ItemBase> DelItem(int UID);

    Shared<ItemBase> GetItemByUID(int UID);
    Shared<ItemBase> GetItemByTID(int TID);
    Shared<ItemBase> GetItemByEffectType(ItemEffectType type);

    // The newest first, of one inventory, effect or kind.
    struct Filter {
        ItemStorageCategory gameMode = ItemStorageCategory::None;
        ItemEffectType type = ItemEffectType::None;
        int kind = -1;
    };
    std::vector<Shared<ItemBase>> GetItems(const Filter& filter);
    int count() const { return int(itemList.size()); }

private:
    void OptimizeValid();
    template <class Test>
    Shared<ItemBase> Find(Test test);

    std::vector<Shared<ItemBase>> itemList;
};

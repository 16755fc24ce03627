/*
 * Keeps the player's items in one list and adds, spends, finds and removes them by the service's
 * number. Lookups through Find and GetItems first sweep out what has expired, run out or has no
 * table row, so reading can shrink the list. The methods that add, spend or remove raise the
 * changed signal before they touch the list, whether or not they then find the item.
 */
#include "cards/items/ItemManager.h"

#include "foundation/app/AppData.h"
#include "foundation/app/RefreshUI.h"
#include "runtime/base/Log.h"

static const bool itemAdded = AppData::Add<ItemManager>("ItemManager");
// A box that closes may have changed what lies below it.
static const bool itemsHearOfBoxes =
    RefreshUI::Listen(RefreshKey::GetMyClubPoint, [] { ItemManager::changed.Raise(); });

void ItemManager::OptimizeValid() {
    std::erase_if(itemList, [](auto& item) { return !item->isValid(); });
}

template <class Test>
Shared<ItemBase> ItemManager::Find(Test test) {
    OptimizeValid();
    auto found = std::ranges::find_if(itemList, [&](auto& item) { return test(*item); });
    return found == itemList.end() ? nullptr : *found;
}

Shared<ItemBase> ItemManager::GetItemByUID(int UID) {
    return Find([=](const ItemBase& item) { return item.itemUID == UID; });
}
Shared<ItemBase> ItemManager::GetItemByTID(int TID) {
    return Find([=](const ItemBase& item) { return item.itemTID() == TID; });
}
Shared<ItemBase> ItemManager::GetItemByEffectType(ItemEffectType type) {
    return Find([=](const ItemBase& item) { return item.itemData()->itemEffectType == type; });
}

Shared<ItemBase> ItemManager::AddItem(int UID, int TID, int64_t count, int expireType, int expireSec, int effectTID) {
    if (UID < 1 || count < 1 || !ItemTBL::GetData(TID)) {
        Log::Warning(Format("item {0} is refused: {1} of {2}", UID, count, TID));
        return {};
    }
    changed.Raise();
    auto item = GetItemByUID(UID);
    if (item) {
        // An item that is there keeps its expiry and effect; only the count is taken over.
        item->itemUnit.AddCount(count);
    } else {
        item = MakeShared<ItemBase>(UID, ItemUnitEx(TID, expireType, expireSec, count, effectTID));
        itemList.push_back(item);
    }
    return item;
}

void ItemManager::AddCount(int UID, int64_t count) {
    changed.Raise();
    auto item = std::ranges::find(itemList, UID, [](auto& item) { return item->itemUID; });
    if (item != itemList.end()) (*item)->itemUnit.AddCount(count);
}

Shared<ItemBase> ItemManager::UseItem(int UID, int64_t count) {
    changed.Raise();
    auto item = GetItemByUID(UID);
    // SubCount refuses only counts below 1 and stops at 0, so using 5 of 3 leaves none and the
    // item goes.
    if (!item || !item->itemUnit.SubCount(count)) return {};
    return item->itemCount() > 0 ? item : DelItem(UID);
}

Shared<ItemBase> ItemManager::DelItem(int UID) {
    changed.Raise();
    // Searched directly, not through GetItemByUID: that would first sweep out the item UseItem has
    // just brought to 0, and there would be nothing to give back.
    auto found = std::ranges::find(itemList, UID, [](auto& item) { return item->itemUID; });
    if (found == itemList.end()) return {};
    auto item = *found;
    itemList.erase(found);
    return item;
}

std::vector<Shared<ItemBase>> ItemManager::GetItems(const Filter& filter) {
    OptimizeValid();
    std::vector<Shared<ItemBase>> items;
    for (auto& item : itemList) {
        // The sweep has dropped items without a table row, so itemData can be dereferenced here.
        auto& data = *item->itemData();
        if ((filter.gameMode == ItemStorageCategory::None || data.storageCategory == filter.gameMode) &&
            (filter.type == ItemEffectType::None || data.itemEffectType == filter.type) &&
            (filter.kind == -1 || data.itemKindTID == filter.kind))
            items.push_back(item);
    }
    std::ranges::sort(items, std::greater(), [](auto& item) { return item->itemUID; });
    return items;
}

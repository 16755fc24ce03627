/*
 * Changes how many of an item there are, within 0 and INT64_MAX, and sets when it runs out.
 */
#include "cards/items/ItemUnit.h"

bool ItemUnit::AddCount(int64_t count) {
    if (count < 1) return false;
    // Adds no more than the room left: at 5 below INT64_MAX, adding 9 adds 5.
    itemCount += std::min(count, INT64_MAX - std::max(itemCount, int64_t(0)));
    return true;
}

bool ItemUnit::SubCount(int64_t count) {
    if (count < 1) return false;
    itemCount = std::max(itemCount - count, int64_t(0));
    return true;
}

ItemUnitEx::ItemUnitEx(int TID, int expireType, int expireSec, int64_t count, int effectTID)
    : ItemUnit{TID, count}, itemEffectTID(effectTID), itemData(ItemTBL::GetData(TID)) {
    SetExpire(expireType, expireSec);
}

void ItemUnitEx::SetExpire(int type, int seconds) {
    expireType = type;
    itemExpireSec = seconds;
    expireTimer.Active(seconds);
}

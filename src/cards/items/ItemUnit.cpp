#include "cards/items/ItemUnit.h"

ItemUnitEx::ItemUnitEx(int TID, int expireType, int expireSec, int64_t count, int effectTID)
    : ItemUnit{TID, count}, itemEffectTID(effectTID), itemData(ItemTBL::GetData(TID)) {
    SetExprie(expireType, expireSec);
}

void ItemUnitEx::SetExprie(int type, int seconds) {
    expireType = type;
    itemExpireSec = seconds;
    expireTimer.Active(seconds);
}

#pragma once
#include "cards/PlayerBaseList.h"
#include "cards/items/ItemManager.h"
#include "facts/club/equipment/EquipType.h"

namespace MyClub {
// An item of the inventory that the whole team wears.
class TeamWear {
public:
    void Clear() { uID = -1; }
    void SetItem(int itemUID) { uID = itemUID; }

    Shared<ItemBase> itemBase() const { return uID < 1 ? nullptr : ItemManager::Inst().GetItemByUID(uID); }
    bool isValid() const { return bool(itemBase()); }  // not once it has run out
    int itemTID() const { return isValid() ? itemBase()->itemTID() : 0; }
    int effectTID() const;  // 0 too when nothing is worn
    ExpireTimer remainTimer() const;

    int uID = 0;
};
using TeamUniform = TeamWear;
using TeamPatch = TeamWear;

class TeamEquip {
public:
    TeamWear* Find(EquipType type);

    // These two leave the cards to the caller.
    void OnEquip(EquipType type, int itemUID);
    void UnEquip(EquipType type);
    void Reset(const PlayerList& cards);

    // A card that no effect covers keeps what it had: clear first.
    void ApplyBuff(EquipType type, const PlayerList& cards);
    void ReSetting(const PlayerList& cards);
    static void ClearBuff(EquipType type, const PlayerList& cards);
    static void ClearBuff(const PlayerList& cards);

    TeamUniform uniform;
    TeamPatch patch;
};
}  // namespace MyClub

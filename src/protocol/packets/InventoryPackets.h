/*
 * Uses up or deletes one inventory item, named by its invenUID, and tells what came of it. Each
 * kind of item has its own request and answer, the answer's id being one higher. An answer brings
 * the item that was used, then what it yielded, and mostly ends with the wallet; experience and
 * deletion bring no wallet.
 */
#pragma once
#include "protocol/packets/SharedBlocks.h"

// Opening packs, and using up other items.
namespace Net {
// Opens the answers for packages, money packs, random packs and experience, so a change to its
// fields moves everything behind it in four packets.
struct USED_ITEM {
    int32_t invenUID = 0, count = 0, unused = 0;
    uint8_t isOpen = 0;  // it was bought a moment ago
    WIRE(invenUID, count, unused, isOpen)
};
struct ITEM_COUNT {
    int32_t itemTID = 0, count = 0;
    WIRE(itemTID, count)
};

// What was chosen of a FilterManager's list.
struct CARD_FILTER {
    uint8_t kind = 0;
    int32_t minValue = 0, maxValue = 0;
    // One byte, where the other TIDs in these packets have four: 256 would be stored as 0.
    uint8_t gachaTID = 0;
    WIRE(kind, minValue, maxValue, gachaTID)
};
struct NEW_CARD {
    int32_t cardUID = 0, cardTID = 0, conditionTID = 0;
    uint8_t enhanceCount = 0;
    std::array<int32_t, 3> attributeTIDs{};
    uint8_t isTradeable = 0;
    WIRE(cardUID, cardTID, conditionTID, enhanceCount, attributeTIDs, isTradeable)
};
struct R_INVENTORY_ITEM_USE_CARDPACK {
    int32_t invenUID = 0, useCount = 0;
    bool isShopOpen = false;
    std::vector<CARD_FILTER> filters;
    PACKET(28000, invenUID, useCount, isShopOpen, filters)
};
// Spells out its own head, because the order differs from USED_ITEM: here an unused number stands
// between invenUID and the count, and there is no isOpen.
struct A_INVENTORY_ITEM_USE_CARDPACK {
    int32_t invenUID = 0, unused1 = 0, usedCount = 0, unused2 = 0;
    uint8_t unused3 = 0;
    std::vector<NEW_CARD> cards;
    std::vector<GAMEMONEY> wallet;
    PACKET(28001, invenUID, unused1, usedCount, unused2, unused3, cards, wallet)
};

// Has the same three fields as the three use requests after it; only a card pack takes filters as
// well.
struct R_INVENTORY_ITEM_USE_PACKAGE {
    int32_t invenUID = 0, useCount = 0;
    bool isShopOpen = false;
    PACKET(28002, invenUID, useCount, isShopOpen)
};
struct A_INVENTORY_ITEM_USE_PACKAGE {
    USED_ITEM used;
    std::vector<ITEM_COUNT> contents;
    std::vector<ITEM_INFO> items;
    // Only a package answer has this list. The random pack's answer is otherwise laid out alike,
    // so the two can't be read by the same code.
    std::vector<ITEM_TEAM_EQUIPMENT> teamEquipment;
    std::vector<EMBLEM_INFO> emblems;
    std::vector<UISKIN_INFO> skins;
    std::vector<GAMEMONEY> wallet;
    PACKET(28003, used, contents, items, teamEquipment, emblems, skins, wallet)
};

struct R_INVENTORY_ITEM_USE_MONEYPACK {
    int32_t invenUID = 0, useCount = 0;
    bool isShopOpen = false;
    PACKET(28004, invenUID, useCount, isShopOpen)
};
struct A_INVENTORY_ITEM_USE_MONEYPACK {
    USED_ITEM used;
    int32_t moneyTID = 0;         // its item
    // Three packs opened at once give three numbers here, all of the one moneyTID.
    std::vector<int32_t> counts;  // one of each pack
    std::vector<ITEM_INFO> items;
    std::vector<EMBLEM_INFO> emblems;
    std::vector<UISKIN_INFO> skins;
    std::vector<GAMEMONEY> wallet;
    PACKET(28005, used, moneyTID, counts, items, emblems, skins, wallet)
};

struct R_INVENTORY_ITEM_USE_RANDOMPACK {
    int32_t invenUID = 0, useCount = 0;
    bool isShopOpen = false;
    PACKET(28006, invenUID, useCount, isShopOpen)
};
struct A_INVENTORY_ITEM_USE_RANDOMPACK {
    USED_ITEM used;
    std::vector<ITEM_COUNT> contents;
    std::vector<ITEM_INFO> items;
    std::vector<EMBLEM_INFO> emblems;
    std::vector<UISKIN_INFO> skins;
    std::vector<GAMEMONEY> wallet;
    PACKET(28007, used, contents, items, emblems, skins, wallet)
};

struct R_INVENTORY_ITEM_USE_EXP {
    int32_t invenUID = 0, useCount = 0;
    bool isShopOpen = false;
    PACKET(28008, invenUID, useCount, isShopOpen)
};
struct A_INVENTORY_ITEM_USE_EXP {
    USED_ITEM used;
    int64_t gained = 0, accountExp = 0;
    PACKET(28009, used, gained, accountExp)
};

// Takes no count, so a part of a stack can't be asked for.
struct R_INVENTORY_ITEM_DELETE {
    int32_t invenUID = 0;
    PACKET(28010, invenUID)
};
struct A_INVENTORY_ITEM_DELETE {
    int32_t invenUID = 0;
    uint8_t isPatchOff = 0, isUniformOff = 0;  // the team wore it
    PACKET(28011, invenUID, isPatchOff, isUniformOff)
};
}  // namespace Net

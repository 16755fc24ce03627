#pragma once
#include "foundation/tables/Table.h"

namespace Service {
struct PackContentsData {
    int packTID = 0;  // the itemEffectValue of its item
    int itemTID = 0;
    int itemCount = 0;
    int chance = 0;  // in percent; a package, which gives all it holds, has none

    COLUMNS(packTID, itemTID, itemCount, chance)
};

// What is in bundles, lockers and bags.
class PackContentsTBL : public GroupTable<PackContentsTBL, PackContentsData, &PackContentsData::packTID> {};

struct CardPackChanceData {
    int ruleTID = 0;  // RuleKindTBL
    int cardKindTID = 0;
    int chance = 0;  // in percent

    COLUMNS(ruleTID, cardKindTID, chance)
};

// How often a card pack holds which kind of card.
class CardPackChanceTBL : public GroupTable<CardPackChanceTBL, CardPackChanceData, &CardPackChanceData::ruleTID> {};
}  // namespace Service

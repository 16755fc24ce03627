/*
 * Gives names to the numbers of item kinds and of item categories, in two keyed tables where a
 * number may stand on several rows.
 */
#pragma once
#include "foundation/tables/Table.h"

struct ItemKindData {
    int TID = 0;
    std::string kindName;

    COLUMNS(TID, kindName)
};

class ItemKindTBL : public KeyedTable<ItemKindTBL, ItemKindData, &ItemKindData::TID, Repeats::Allowed> {};

struct ItemCategoryData {
    int TID = 0;
    std::string categoryName;

    COLUMNS(TID, categoryName)
};

class ItemCategoryTBL : public KeyedTable<ItemCategoryTBL, ItemCategoryData, &ItemCategoryData::TID, Repeats::Allowed> {
};

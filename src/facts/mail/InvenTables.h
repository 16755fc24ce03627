#pragma once
#include "cards/items/ItemTBL.h"

struct InvenCategoryData {
    int TID = 0;  // the first tab is 1
    std::string categoryName;
    ItemStorageCategory itemCategory = ItemStorageCategory::None;  // None: all
    std::string atlasName, rescName;                               // its icon
    int isUsing = 0;

    COLUMNS(TID, categoryName, itemCategory, atlasName, rescName, isUsing)
};

// The inventory's tabs.
class InvenCategoryTBL : public ListTable<InvenCategoryTBL, InvenCategoryData> {
public:
    static std::vector<Row<InvenCategoryData>> GetList();  // those in use
};

struct InvenFilterData {
    int TID = 0;  // the first option is 1
    std::string kindName;
    int itemKind = -1;  // -1: all

    COLUMNS(TID, kindName, itemKind)
};

// The options of its dropdown.
class InvenFilterTBL : public ListTable<InvenFilterTBL, InvenFilterData> {};

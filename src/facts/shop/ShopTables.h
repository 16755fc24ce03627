#pragma once
#include "foundation/tables/Table.h"

struct ShopCategoryData {
    int TID = 0;  // ten times its kind, and 1 to 5
    int kindTID = 0;
    std::string name, rescName;
    bool isNotification = false;
    int priority = 0;
    bool isOn = false;
    int colorID = 0;  // behind its goods

    COLUMNS(TID, kindTID, name, rescName, IfOne(isNotification), priority, IfOne(isOn), colorID)
};

// The shelves of each department of the shop. Those that are switched off aren't here.
class ShopCategoryTBL : public GroupTable<ShopCategoryTBL, ShopCategoryData, &ShopCategoryData::kindTID> {
public:
    static const ShopCategoryData* GetData(int TID);
    static const ShopCategoryData* GetFirstData(int kindTID);

protected:
    void AddData(const ShopCategoryData& row) override;
};

struct ShopTagData {
    int TID = 0;  // its ShopTag, and 1
    std::string name;
    int backColorID = 0, nameColorID = 0;

    COLUMNS(TID, name, backColorID, nameColorID)
};

// The badges of goods. Limits and bonuses have none: a line of the tile says them better.
class ShopTagTBL : public KeyedTable<ShopTagTBL, ShopTagData, &ShopTagData::TID> {};

struct ShopNoticeProbData {
    int itemTID = 0;
    bool isActive = false, isFull = false;
    std::string url;

    COLUMNS(itemTID, IfOne(isActive), IfOne(isFull), url)
};

// The pages that tell what a pack may hold, and how often.
class ShopNoticeProbTBL : public KeyedTable<ShopNoticeProbTBL, ShopNoticeProbData, &ShopNoticeProbData::itemTID> {};

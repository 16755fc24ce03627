#include "lobby/shop/ShopTables.h"

#include "foundation/tables/TableRegister.h"
#include "lobby/shop/ShopKindTBL.h"
#include "lobby/shop/ShopPopUpTBL.h"

TABLE(ShopPopUpTBL)
TABLE(ShopKindTBL)
TABLE(ShopCategoryTBL)
TABLE(ShopTagTBL)
TABLE(ShopNoticeProbTBL)

void ShopCategoryTBL::AddData(const ShopCategoryData& row) {
    if (row.isOn) GroupTable::AddData(row);
}

const ShopCategoryData* ShopCategoryTBL::GetDefaultData() {
    auto all = ListTable::GetDatas();
    auto first = std::ranges::find(all, true, &ShopCategoryData::isOn);
    return first == all.end() ? nullptr : &*first;
}

const ShopCategoryData* ShopCategoryTBL::GetFirstData(int kindTID) {
    auto ofKind = GetDatas(kindTID);
    return ofKind.empty() ? nullptr : &ofKind[0];
}

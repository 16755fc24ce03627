/*
 * Registers the shop's tables and looks up categories, by their own TID or as the first of a kind.
 */
#include "facts/shop/ShopTables.h"

#include "facts/shop/ShopKindTBL.h"
#include "facts/shop/ShopPopUpTBL.h"
#include "facts/shop/ShopEntryTables.h"
#include "foundation/tables/TableRegister.h"

TABLE(ShopPopUpTBL)
TABLE(ShopKindTBL)
TABLE(ShopCategoryTBL)
TABLE(ShopTagTBL)
TABLE(ShopNoticeProbTBL)
TABLE(ShopIntroTBL)
TABLE(ShopBannerTBL)

void ShopCategoryTBL::AddData(const ShopCategoryData& row) {
    // If all rows of a kind are off, its group stays empty and GetFirstData returns null.
    if (row.isOn) GroupTable::AddData(row);
}

const ShopCategoryData* ShopCategoryTBL::GetData(int TID) {
    auto all = GetDatas();
    auto found = std::ranges::find(all, TID, &ShopCategoryData::TID);
    return found != all.end() && found->isOn ? &*found : nullptr;
}

const ShopCategoryData* ShopCategoryTBL::GetFirstData(int kindTID) {
    auto ofKind = GetDatas(kindTID);
    // First in the group's order; priority isn't compared here.
    return ofKind.empty() ? nullptr : &ofKind[0];
}

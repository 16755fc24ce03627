#include "facts/missions/Hof.h"

#include <algorithm>

#include "facts/missions/AchievementTables.h"
#include "foundation/AppString.h"

namespace {
void SetHolder(HofItem& item, const HofItem& holder) {
    item.accountID = holder.accountID;
    item.accountExp = holder.accountExp;
    item.accountName = holder.accountName;
    item.emblemTID = holder.emblemTID;
    item.record = holder.record;
}

HofCategory CategoryOf(const AchievementCategoryTBLData& row) {
    return {std::string(AppString::GetString(row.titleID)), row.TID};
}

// The kinds of records on a page, in the order of their first records.
std::vector<int> SubCategoriesOf(int pageTID) {
    std::vector<int> kinds;
    for (auto& record : MissionHofTBL::GetDatas()) {
        auto page = AchievementCategoryTBL::GetParentData(record.subCategory);
        if (page && page->TID == pageTID && !std::ranges::count(kinds, record.subCategory))
            kinds.push_back(record.subCategory);
    }
    return kinds;
}
}  // namespace

void Hof::Init() {
    *this = {};
    InitCategories();
    lstItems.reserve(MissionHofTBL::GetDatas().size());
    for (auto& record : MissionHofTBL::GetDatas()) {
        auto* kind =
            categoryTree.FindCategory([&](auto& category) { return category.categoryID == record.subCategory; });
        if (!kind) continue;
        auto& item = lstItems.emplace_back();
        item.achievementGroupTID = record.TID;
        item.subCategory = record.subCategory;
        item.positionType = HofItem::PositionType(record.positionUiType);
        item.title = kind->title;
        item.subTitle = AppString::GetString(record.descStringID);
        kind->itemList.push_back(&item);
    }
}

void Hof::InitCategories() {
    for (auto& row : AchievementCategoryTBL::GetChildren(0)) {
        auto category = CategoryOf(*row);
        category.subCategoryIDs = SubCategoriesOf(row->TID);
        if (category.subCategoryIDs.empty()) continue;
        auto& page = categoryTree.AddCategory(category);
        for (int kind : category.subCategoryIDs) page.AddCategory(CategoryOf(*AchievementCategoryTBL::GetData(kind)));
    }
}

std::vector<std::string> Hof::GetSubCategoryStrings(int contentsIndex) const {
    std::vector<std::string> titles;
    for (auto* kind : categoryTree.GetSubCategories({contentsIndex})) titles.push_back(kind->title);
    return titles;
}

HofItemList Hof::GetAllItemsWithPingPong(int contentsIndex) const {
    auto kinds = categoryTree.GetSubCategories({contentsIndex});
    HofItemList items;
    for (size_t pass = 0;; ++pass) {
        size_t before = items.size();
        for (auto* kind : kinds)
            if (pass < kind->itemList.size()) items.push_back(kind->itemList[pass]);
        if (items.size() == before) return items;
    }
}

void Hof::ResetData() {
    for (auto& item : lstItems) SetHolder(item, {});
}

void Hof::SetData(const PacketData::OtherItemList& others) {
    for (auto& holder : others.hofItems)
        if (auto* item = Find(holder.achievementGroupTID)) SetHolder(*item, holder);
}

void Hof::SetData(const PacketData::MyInfoList& own) {
    for (auto& info : own.seasonInfos)
        if (auto* item = Find(info.TID)) item->mySeasonRecord = info.record;
    for (auto& info : own.totalInfos)
        if (auto* item = Find(info.TID)) item->myTotalRecord = info.record;
}

HofItem* Hof::Find(int achievementGroupTID) {
    auto found = std::ranges::find(lstItems, achievementGroupTID, &HofItem::achievementGroupTID);
    return found == lstItems.end() ? nullptr : &*found;
}

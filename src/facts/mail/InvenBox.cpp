#include "facts/mail/InvenBox.h"

#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/mail/InvenTables.h"
#include "foundation/app/DataCenter.h"

namespace InvenBox {
std::vector<Shared<ItemBase>> SetInfo::GetItems() const {
    ItemManager::Filter filter;
    if (auto tabs = InvenCategoryTBL::GetList(); size_t(curTab) < tabs.size())
        filter.gameMode = tabs[size_t(curTab)]->itemCategory;
    if (auto kinds = InvenFilterTBL::GetDatas(); size_t(filterIndex) < kinds.size())
        filter.kind = kinds[size_t(filterIndex)].itemKind;
    return ItemManager::Inst().GetItems(filter);
}

bool IsEquipped(const ItemBase& item) {
    auto& option = DataCenter::Inst::myClubMgr->teamOption;
    return option && (option->equip.uniform.uID == item.itemUID || option->equip.patch.uID == item.itemUID);
}
}  // namespace InvenBox

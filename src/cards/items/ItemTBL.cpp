/*
 * Finds items by what they do and links them with the currencies in both directions. GetMoneyType
 * maps an effect to its currency; AddData uses it on each row to fill moneyTIDs, from which
 * GetMoneyTID answers, so that gives 0 until the currency's row has been added.
 */
#include "cards/items/ItemTBL.h"

#include "cards/items/ItemKindTBL.h"
#include "cards/items/RulePackageTBL.h"
#include "foundation/AppString.h"
#include "foundation/tables/TableRegister.h"

TABLE(ItemTBL)
TABLE(RulePackageTBL)
TABLE(ItemKindTBL)
TABLE(ItemCategoryTBL)

std::string ItemData::itemName() const { return AppString::GetString(nameStringTID); }
std::string ItemData::itemDesc() const { return AppString::GetString(descStringTID); }

Row<ItemData> ItemTBL::GetData(ItemEffectType type) {
    auto items = GetDatas();
    auto found = std::ranges::find(items, type, &ItemData::itemEffectType);
    return found == items.end() ? nullptr : &*found;
}

int ItemTBL::GetItemTID(ItemEffectType type) {
    auto item = GetData(type);
    return item ? item->TID : 0;
}

int ItemTBL::GetMoneyTID(MoneyType type) {
    auto& money = Inst().moneyTIDs;
    return +type >= 0 && +type < +MoneyType::Max ? money[size_t(+type)] : 0;
}

MoneyType ItemTBL::GetMoneyType(ItemEffectType type) {
    switch (type) {
        case ItemEffectType::Gold: return MoneyType::Gold;
        case ItemEffectType::Cash: return MoneyType::Cash;
        case ItemEffectType::Mileage: return MoneyType::Mileage;
        case ItemEffectType::MyClubTP: return MoneyType::MyClubTP;
        case ItemEffectType::MyClubSP: return MoneyType::MyClubSP;
        // FreeCash ends up here too, so its row can't replace that of Cash in moneyTIDs.
        default: return MoneyType::Max;
    }
}

void ItemTBL::AddData(const ItemData& row) {
    KeyedTable::AddData(row);
    // With several rows for one currency the last is kept, while GetData by effect gives the
    // first.
    if (auto money = GetMoneyType(row.itemEffectType); money != MoneyType::Max) moneyTIDs[size_t(+money)] = row.TID;
}

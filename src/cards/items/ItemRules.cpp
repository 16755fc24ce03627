#include "cards/items/ItemRules.h"

#include "cards/items/ItemTBL.h"
#include "cards/utility/TextUtility.h"

using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

std::string Items::Utility::GetItemNameWithCount(int itemTID, int64_t count) {
    auto item = ItemTBL::GetData(itemTID);
    if (!item) return "";
    // With a number, and for nothing
    auto money = [&](int some, int none) {
        return count > 0 ? GetStringFormat(some, Manage::Utility::GetNumberString(count)) : GetString(none);
    };
    switch (item->itemEffectType) {
        case ItemEffectType::Gold: return money(900701, 900704);
        case ItemEffectType::Cash:
        case ItemEffectType::FreeCash: return money(900702, 900705);
        case ItemEffectType::Mileage: return money(900703, 900706);
        case ItemEffectType::MyClubTP: return money(900711, item->nameStringTID);
        case ItemEffectType::MyClubSP: return money(900712, item->nameStringTID);
        case ItemEffectType::MyClubTeamSP: return money(900713, item->nameStringTID);
        default: return count > 0 ? GetStringFormat(900710, item->itemName(), count) : item->itemName();
    }
}

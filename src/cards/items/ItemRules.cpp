/*
 * Words an item together with its amount, by what the item does: currencies and points have texts
 * of their own, everything else its name with a count. Below 1 the number is left out and only the
 * name stays.
 */
#include "cards/items/ItemRules.h"

#include "cards/items/ItemTBL.h"
#include "cards/utility/TextUtility.h"
#include "texts/String.h"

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
        case ItemEffectType::Gold: return money(Texts::soMuchGold, Texts::gold);
        case ItemEffectType::Cash:
        case ItemEffectType::FreeCash: return money(Texts::soManyGems, Texts::gems);
        case ItemEffectType::Mileage: return money(Texts::soManyStamps, Texts::stamps);
        // Points without a number use the item's own name, where gold, gems and stamps have a
        // fixed text.
        case ItemEffectType::MyClubTP: return money(Texts::soManyTrainingPoints, item->nameStringTID);
        case ItemEffectType::MyClubSP: return money(Texts::soManySkillPoints, item->nameStringTID);
        case ItemEffectType::MyClubTeamSP: return money(Texts::soManyTeamSkillPoints, item->nameStringTID);
        // The count goes in as it is here, while money passes it through GetNumberString first.
        default: return count > 0 ? GetStringFormat(Texts::itemTimes, item->itemName(), count) : item->itemName();
    }
}

/*
 * Words items and their amounts, and picks one reward out of several. What a count means depends
 * on the item's effect, so it is turned into a plain number, a length of time, a fixed text or a
 * multiple.
 */
#include "cards/items/ItemUtility.h"

#include "cards/utility/TextUtility.h"
#include "texts/String.h"
#include "texts/TranslatedString.h"

using Manage::Utility::GetNumberString;
using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

std::string Items::Utility::GetItemName(int itemTID) {
    auto item = ItemTBL::GetData(itemTID);
    return item ? item->itemName() : "";
}

std::string Items::Utility::GetItemCountByEffectType(int itemTID, int64_t count) {
    auto item = ItemTBL::GetData(itemTID);
    if (!item) return "";
    switch (item->itemEffectType) {
        case ItemEffectType::Gold:
        case ItemEffectType::Cash:
        case ItemEffectType::FreeCash:
        case ItemEffectType::Mileage:
        case ItemEffectType::MyClubTP:
        case ItemEffectType::MyClubSP:
        case ItemEffectType::MyClubTeamSP:
        case ItemEffectType::ChallengePoint: return GetNumberString(count);
        // For these the count is a span of time, not a number of pieces.
        case ItemEffectType::Uniform:
        case ItemEffectType::UniformPatch:
        case ItemEffectType::Emblem_Period:
        case ItemEffectType::Skin_Period: return Manage::Utility::ToTimeString(count, true);
        // Kept for good, so the count plays no part.
        case ItemEffectType::Emblem:
        case ItemEffectType::Skin: return GetString(Texts::forGood);
        default: return GetStringFormat(Texts::times, GetNumberString(count));
    }
}

std::string Items::Utility::GetItemCountByEffectType(const Shared<ItemBase>& item) {
    return item ? GetItemCountByEffectType(item->itemTID(), item->itemCount()) : "";
}

std::string Items::Utility::GetItemContentsName(int itemTID) {
    return ItemTBL::GetData(itemTID) ? GetString(Texts::allModes) : "";
}

ItemUnitEx Items::Utility::GetReward(int64_t gold, int64_t cash, int64_t mileage, int itemTID, int64_t itemCount) {
    // The first amount above 0 wins and the rest is dropped: gold 0, cash 30 and mileage 5 give 30
    // of the cash item. With no money the item is returned as given, even with a count of 0.
    if (gold > 0) return {ItemTBL::GetMoneyTID(MoneyType::Gold), gold};
    if (cash > 0) return {ItemTBL::GetMoneyTID(MoneyType::Cash), cash};
    if (mileage > 0) return {ItemTBL::GetMoneyTID(MoneyType::Mileage), mileage};
    return {itemTID, itemCount};
}

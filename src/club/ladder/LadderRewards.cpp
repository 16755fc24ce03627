#include "club/ladder/LadderRewards.h"

#include "cards/items/ItemRules.h"
#include "cards/items/RulePackageTBL.h"
#include "cards/utility/TextUtility.h"
#include "ui/UIUtil.h"

static std::string InPackage(const RulePackageData& package) {
    std::string lines;
    for (auto& content : std::span(package.items).first(size_t(package.itemCount)))
        if (auto item = ItemTBL::GetData(content.itemTID))
            lines +=
                (lines.empty() ? "" : "\n") + Items::Utility::GetItemNameWithCount(content.itemTID, content.itemCount);
    return lines;
}

void MyClub::Utility::ShowLadderReward(const ItemUnit* prize, const Ref<UnitItemUI>& uiItem,
                                       const Ref<ToolTipUI>& toolTip) {
    auto item = prize ? ItemTBL::GetData(prize->itemTID) : Row<ItemData>();
    auto package = item && item->itemEffectType == ItemEffectType::Package
                       ? RulePackageTBL::GetData(item->itemEffectValue)
                       : Row<RulePackageData>();
    UIUtil::SetActive(uiItem, bool(item));
    if (item) uiItem->Apply(prize->itemTID, Items::Utility::GetItemNameWithCount(prize->itemTID, prize->itemCount), "");
    if (toolTip) toolTip->object().SetActive(bool(package));
    if (toolTip && package) toolTip->SetString(InPackage(*package));
}

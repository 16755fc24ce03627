#pragma once
#include "ui/ToolTipUI.h"
#include "ui/widgets/UnitItemUI.h"

namespace MyClub::Utility {
// A prize of the week with what is in it, when it is a package. Nothing is shown without one.
void ShowLadderReward(const ItemUnit* prize, const Ref<UnitItemUI>& uiItem, const Ref<ToolTipUI>& toolTip);
}  // namespace MyClub::Utility

#include "club/growth/training/PointSumUI.h"

#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(PointSumUI)

void PointSumUI::Apply(int64_t owned, int64_t used) {
    using namespace Manage::Utility;
    constexpr int enoughColor = 12, shortColor = 21;
    const bool isShort = owned < used;
    UIUtil::SetText(text_Own, GetMoneyText(owned));
    UIUtil::SetText(text_Use, GetMoneyText(used));
    UIUtil::SetText(text_Remain, isShort && shortString ? GetString(shortString) : GetMoneyText(owned - used));
    UIUtil::SetColor(text_Remain, isShort ? shortColor : enoughColor);
}

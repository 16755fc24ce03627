/*
 * Shows a choice either as plain text or as a money icon with text, by switching between two
 * groups, and colours the one in use by its state. The type set in the full Apply decides which
 * text is read and coloured afterwards.
 */
#include "ui/widgets/UnitFluidScrollItemUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
#include "ui/style/ColorSetter.h"

COMPONENT(UnitFluidScrollItemUI)

void UnitFluidScrollItemUI::Apply(std::string_view text, int UID, ItemType newType, MoneyType newMoney,
                                  State newState) {
    uid = UID;
    type = newType;
    money = newMoney;
    shown = newState;
    bool isCost = type == ItemType::Cost;
    UIUtil::SetActive(group_Cost, isCost);
    UIUtil::SetActive(group_Default, !isCost);
    UIUtil::SetText(isCost ? text_Cost : text_DefaultName, text);
    if (isCost) Manage::Utility::SetMoneyIcon(image_Cost, money);
    ApplyColor();
}

// Takes over the other's uid and text but keeps its own type, money and state. The text goes to
// text_DefaultName, even when it was read from the other's text_Cost.
void UnitFluidScrollItemUI::Apply(const UnitFluidScrollItemUI& itemUI) {
    uid = itemUI.uid;
    UIUtil::SetText(text_DefaultName, itemUI.NameText());
    ApplyColor();
}

std::string UnitFluidScrollItemUI::NameText() const {
    auto& text = type == ItemType::Cost ? text_Cost : text_DefaultName;
    return text ? text->GetText() : "";
}

void UnitFluidScrollItemUI::ApplyColor() {
    // Indexed by State in its declared order: NonSelected takes Custom0, Selected Custom1, Disable
    // Custom2. A new state needs an entry here.
    constexpr ColorSetter::State colors[] = {ColorSetter::State::Custom0, ColorSetter::State::Custom1,
                                             ColorSetter::State::Custom2};
    auto color = colors[+shown];
    if (type == ItemType::Default) return ColorSetterUtil::SetColorSetter(text_DefaultName, color);
    ColorSetterUtil::SetColorSetter(image_Cost, color);
    ColorSetterUtil::SetColorSetter(text_Cost, color);
}

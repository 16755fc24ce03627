/*
 * Paints a slot from two states, chosen and usable, where chosen wins; SetUsable stores its flag
 * before it calls Adjust, which reads it to pick the colour.
 */
#include "cardviews/detail/bonus/BonusSlotUI.h"

#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(BonusSlotUI)

void BonusSlotUI::SetUsable(bool value) {
    usable = value;
    UIUtil::SetButtonEnabled(button_OnClick, usable);
    Adjust(false);
}

void BonusSlotUI::Adjust(bool isSelected) {
    using enum ColorUnit::State;
    UIUtil::SetActive(img_Select, isSelected);
    for (auto& text : {text_Name, text_Desc}) text->SetColorOption(isSelected ? Custom0 : usable ? Normal : Custom1);
}

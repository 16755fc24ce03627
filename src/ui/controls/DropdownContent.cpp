/*
 * Shows a dropdown item's chosen and locked state, and picks which of the open list's two arrows
 * is visible.
 */
#include "ui/controls/DropdownContent.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(DropdownContent)
COMPONENT(DropdownItemBG)
COMPONENT(DropdownTemplete)

void DropdownItemBG::Block(bool isBlock) { UIUtil::SetActive(image_Block, isBlock); }

void DropdownItemBG::OnValueChanged(bool isOn) {
    auto state = isOn ? ColorSetter::State::Custom1 : ColorSetter::State::Custom0;
    UIUtil::SetActive(image_Line, isOn);
    ColorSetterUtil::SetColorSetter_Graphics(image_Line, state);
    if (textColor) textColor->SetColor(state);
}

void DropdownTemplete::OnLateFrame() {
    // OnShown clears bInit, so the arrow is chosen once for each showing and stays even if the
    // anchor changes meanwhile.
    if (bInit) return;
    bool liesAbove = rectTransform()->AnchorMax().y != 0;
    UIUtil::SetActive(go_TopArrow, liesAbove);
    UIUtil::SetActive(go_BotArrow, !liesAbove);
    bInit = true;
}

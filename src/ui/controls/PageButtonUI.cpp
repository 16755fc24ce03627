/*
 * Fills a page button with its name, action and dividing line, and sets its colours to Custom0,
 * whatever an earlier use left there.
 */
#include "ui/controls/PageButtonUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"

COMPONENT(PageButtonUI)

void PageButtonUI::Apply(int stringTID, Action<> onClick, bool isViewBorderGraphic) {
    ColorSetterUtil::SetColorSetter(button, ColorSetter::State::Custom0);
    UIUtil::SetButtonName(button, stringTID);
    UIUtil::SetButtonAction(button, {std::move(onClick)});
    UIUtil::SetActive(image_Line, isViewBorderGraphic);
}

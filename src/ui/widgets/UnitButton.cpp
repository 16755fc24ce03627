/*
 * Ties a button to a stored action, with a label, a click sound and a price group that can be
 * hidden. The priced Apply runs the plain one first, which hides the price, and then shows it
 * again.
 */
#include "ui/widgets/UnitButton.h"

#include "cards/utility/TextUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"

COMPONENT(UnitButton)

void UnitButton::Init() { UIUtil::SetButtonAction(button_Object, {Bind(this, &UnitButton::OnClick)}); }

void UnitButton::OnClick() {
    // Copied before the action runs, because the action may apply this button anew; the click
    // still plays the sound it began with.
    auto sound = uiSound;
    onAction();
    if (sound) AppSound::PlayUISound(*sound);
}

void UnitButton::Apply(std::string_view name, Action<> newAction, UIEffectSound clickSound) {
    UIUtil::SetText(text_Name, name);
    onAction = std::move(newAction);
    uiSound = clickSound;
    UIUtil::SetActive(go_MoneyGroup, false);
}

void UnitButton::Apply(std::string_view name, MoneyType moneyType, int64_t moneyValue, Action<> newAction,
                       UIEffectSound clickSound) {
    Apply(name, std::move(newAction), clickSound);
    UIUtil::SetActive(go_MoneyGroup, true);
    Manage::Utility::SetMoneyIcon(image_MoneyIcon, moneyType);
    UIUtil::SetText(text_MoneyText, Manage::Utility::GetNumberString(moneyValue));
}

void UnitButton::SetEnable(bool bEnable) { UIUtil::SetButtonEnabled(button_Object, bEnable); }

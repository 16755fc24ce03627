/*
 * Keeps a text's colour and an object's visibility in step with a toggle.
 */
#include "ui/controls/ToggleEx.h"

#include "runtime/object/Reflect.h"
#include "ui/UIBase.h"

COMPONENT(ToggleEx)

void ToggleEx::OnStarted() {
    Toggle::OnStarted();
    onChange.Add(Bind(this, &ToggleEx::OnToggle));
    // Shows the off look only if OnToggle hasn't run yet, so a SetOn from before the start isn't
    // undone.
    if (!isInit) OnToggle(false);
}

void ToggleEx::SetOn(bool value) {
    Toggle::SetOn(value);
    OnToggle(value);
}

void ToggleEx::OnToggle(bool isOn) {
    isInit = true;
    if (mTextColor) mTextColor->SetColor(isOn ? mOnState : mOffState);
    if (!mObject || mObject->Active() == isOn) return;
    if (auto ui = mObject->Get<UIBase>())
        ui->SetActive(isOn);
    else
        mObject->SetActive(isOn);
}

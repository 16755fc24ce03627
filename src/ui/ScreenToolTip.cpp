#include "ui/ScreenToolTip.h"

#include "runtime/object/Reflect.h"
#include "ui/ScreenToolTipUI.h"

COMPONENT(ScreenToolTip)

bool ScreenToolTip::OnPointerDown(const Pointer&) {
    if (!triggered) CallLater(&ScreenToolTip::Open, delay);
    return triggered = true;
}

bool ScreenToolTip::OnPointerUp(const Pointer&) {
    triggered = false;
    CancelCall(&ScreenToolTip::Open);
    ScreenToolTipUI::Close();
    return true;
}

void ScreenToolTip::OnHidden() {
    if (triggered) OnPointerUp({});
}

void ScreenToolTip::Open() {
    ScreenToolTipUI::Open(pivot ? Vec2(pivot->WorldPosition()) : Touches::pointer().position, text);
}

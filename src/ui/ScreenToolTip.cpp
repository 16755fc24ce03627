#include "ui/ScreenToolTip.h"

#include "foundation/AppString.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Screen.h"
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

// Above the finger, or below it where that would hide what lies at the top of the screen.
static Vec2 BesidePointer() {
    constexpr float drop = 80;
    const Vec2 at = Touches::pointer().position;
    return at.y > float(Screen::size().y) / 2 ? at - Vec2(0, drop * Screen::scale()) : at;
}

void ScreenToolTip::Open() {
    ScreenToolTipUI::Open(pivot ? Vec2(pivot->WorldPosition()) : BesidePointer(),
                          stringTID ? AppString::GetString(stringTID) : text);
}

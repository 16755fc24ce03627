#include "modes/quickmatch/room/QuickMatchCountDown.h"

#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(QuickMatchCountDown)

void QuickMatchCountDown::Start(int seconds) {
    timer.Active(seconds);
    UIUtil::SetText(label_Count, "{0}", seconds);
    SetActive(true);
}

void QuickMatchCountDown::OnFrame() {
    if (!timer.isExpire()) return UIUtil::SetText(label_Count, "{0}", int(timer.totalSeconds()));
    Stop();
    onExpire();
}

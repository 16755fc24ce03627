#include "ui/controls/CountControllerUI.h"

#include <algorithm>

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(CountControllerUI)

void CountControllerUI::Apply(Action<> onRefresh) {
    OnRefresh = std::move(onRefresh);
    Count = minCount;
    Refresh();
}

void CountControllerUI::Refresh() {
    OnRefresh();
    UIUtil::SetText(text_Count, ToText(Count));
}

void CountControllerUI::SetEnable(bool enable) { UIUtil::SetActive(group_Disable, !enable); }

void CountControllerUI::Add(int count) { Count = std::clamp(Count + count, minCount, std::max(minCount, maxCount)); }

void CountControllerUI::StartCounting(CountingMode mode) {
    Add(+mode);
    countingMode = mode;
    currentTime = holdonTimePerSec * Clock::Delta();
}

// A short tap ends before the first step of game time.
void CountControllerUI::OnTouchUp() {
    Refresh();
    currentTime = 0;
    countingMode = CountingMode::None;
}

// The hold is never taken back, so from its first second on the number moves with each step, then twice as far ...
void CountControllerUI::OnStep() {
    if (countingMode == CountingMode::None) return;
    bool isFast = Count >= accelerationStartCount;
    currentTime += Clock::Delta() * (4 + (isFast ? holdonAccelerationTimePerSec : 0));
    Add(countUnit * int(currentTime * float(+countingMode)));
    Refresh();
}

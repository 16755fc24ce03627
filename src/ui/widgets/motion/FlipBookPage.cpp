/*
 * Fades one page in or out a little each frame and derives its state from the alpha reached. The
 * FlipBookTrigger reads that state to time its pages and supplies the speed.
 */
#include "ui/widgets/motion/FlipBookPage.h"

#include <algorithm>

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "ui/widgets/motion/FlipBookTrigger.h"

COMPONENT(FlipBookPage)

void FlipBookPage::Init() {
    // Both OnStarted and the book call this; a second run must not hide a page already fading in.
    if (group) return;
    group = object().GetOrAdd<CanvasGroup>();
    group->SetAlpha(0);
}

void FlipBookPage::TurnOn() {
    isPlus = true;
    SetActive(true);
}

void FlipBookPage::Show(float alpha) {
    if (group) group->SetAlpha(alpha);
    shown = State::Visible;
    isPlus = false;
}

void FlipBookPage::Reset(bool isOne) {
    Init();
    Show(isOne ? 1 : 0);
    isPlaying = !isOne;
    isPlus = isOne;
}

void FlipBookPage::OnFrame() {
    if (!isPlaying || !trigger || !group) return;
    // At a speed of 3 and a frame of 0.02 seconds, alpha moves by 0.06.
    float by = trigger->FadeSpeed() * Clock::Delta(),
          alpha = std::clamp(group->Alpha() + (isPlus ? by : -by), 0.0f, 1.0f);
    group->SetAlpha(alpha);
    shown = alpha <= 0 ? State::Invisible : alpha >= 1 ? State::Visible : isPlus ? State::FadeIn : State::FadeOut;
}

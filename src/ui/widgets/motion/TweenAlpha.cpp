/*
 * Moves alpha between its two limits, clamping it and turning round at each: from 0.3 to 1 at 0.5
 * a second takes 1.4 seconds.
 */
#include "ui/widgets/motion/TweenAlpha.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Graphic.h"

COMPONENT(TweenAlpha)

void TweenAlpha::OnFrame() {
    auto graphic = object().Get<Graphic>();
    if (!graphic) return;
    alpha += tweenMulti * Clock::Delta();
    if (alpha > maxAlpha) {
        alpha = maxAlpha;
        tweenMulti = -0.5f;
    } else if (alpha < minAlpha) {
        alpha = minAlpha;
        tweenMulti = 0.5f;
    }
    Color color = graphic->GetColor();
    color.a = alpha;
    graphic->SetColor(color);
}

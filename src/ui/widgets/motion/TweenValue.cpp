#include "ui/widgets/motion/TweenValue.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"

COMPONENT(TweenValue)

void TweenValue::Play(float startValue, float endValue, float time) {
    from = startValue;
    to = endValue;
    rate = time > 0 ? 1 / time : 0;
    part = time > 0 ? 0.0f : 1.0f;
    playing = true;
}

void TweenValue::Reset() {
    Stop();
    from = to = rate = part = 0;
    onPlaying = onFinish = {};
}

void TweenValue::OnFrame() {
    if (!playing) return;
    // While the game stands still there is nothing to watch: it is there at once.
    part = Clock::TimeScale() == 0 ? 1 : part + Clock::UnscaledDelta() * rate;
    if (part < 1) return onPlaying(from + (to - from) * part);
    playing = false;
    onFinish(to);
}
